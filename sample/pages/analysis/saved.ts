/** The analyses that the explorer offers, by their keys there. */
import { amount, cost, product, region, target, units } from '../../business/cube';
import { analyses } from '../library';
import { defined } from './asked';

const definitions: Partial<Record<number, () => string>> = {
  21: () => defined([region], [amount, units, target]),
  22: () => defined([product], [amount, cost]),
};

export function savedAnalysis(key: number): { name: string; definition: string } | undefined {
  const definition = definitions[key]?.();
  return definition ? { name: analyses.find((each) => each.key === key)?.name ?? '', definition } : undefined;
}
