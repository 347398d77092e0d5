/** The reports that the explorer offers, by their keys there. */
import { amount, cost, customerGroup, memberTerm, product, region, units } from '../../business/cube';
import type { PageRequest } from '../../server/request';
import { allSavedBy, type SavedAnalysis } from '../analysis/saving';
import { reports } from '../library';
import { newReport } from './newReport';

const HOTELS = 2;

const definitions: Partial<Record<number, (name: string) => string>> = {
  31: (name) => newReport(name, [region, product], [amount, units]),
  32: (name) => newReport(name, [product], [amount, cost], { filter: memberTerm(customerGroup, HOTELS) }),
};

/** Dashboards name it in their form, everybody else in the address. */
export function savedReport(request: PageRequest): Pick<SavedAnalysis, 'name' | 'definition'> | undefined {
  const key = Number(request.query.get('key') ?? request.form.get('key'));
  const own = allSavedBy(request).find((each) => each.key === key);
  if (own) return own;
  const name = reports.find((each) => each.key === key)?.name;
  const definition = name && definitions[key]?.(name);
  return definition ? { name, definition } : undefined;
}
