/** The analyses that the explorer offers, by their keys there. */
import { amount, cost, product, region, target, units } from '../../business/cube';
import type { PageRequest } from '../../server/request';
import { analyses } from '../library';
import { defined } from './asked';
import { savedBy } from './saving';

const definitions: Partial<Record<number, () => string>> = {
  21: () => defined([region], [amount, units, target]),
  22: () => defined([product], [amount, cost]),
};

export function savedAnalysis(request: PageRequest): { name: string; definition: string } | undefined {
  const key = Number(request.query.get('key'));
  const own = savedBy(request).find((each) => each.key === key);
  if (own) return own;
  const definition = definitions[key]?.();
  return definition ? { name: analyses.find((each) => each.key === key)?.name ?? '', definition } : undefined;
}
