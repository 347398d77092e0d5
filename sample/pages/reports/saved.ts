/** The reports that the explorer offers, by their keys there. */
import type { PageRequest } from '../../server/request';
import { allSavedBy, type SavedAnalysis } from '../analysis/saving';
import { reports } from '../library';
import { hotelOrders } from './given/hotelOrders';
import { monthlySales } from './given/monthlySales';

const definitions: Partial<Record<number, () => string>> = { 31: monthlySales, 32: hotelOrders };

/** Dashboards name it in their form, everybody else in the address. */
export function savedReport(request: PageRequest): Pick<SavedAnalysis, 'name' | 'definition'> | undefined {
  const key = keyIn(request);
  const own = allSavedBy(request).find((each) => each.key === key);
  if (own) return own;
  const name = reports.find((each) => each.key === key)?.name;
  const definition = name && definitions[key]?.();
  return definition ? { name, definition } : undefined;
}

/** Somebody asks for one that has been deleted. */
export function isMissing(request: PageRequest): boolean {
  return request.path === '/openfav.php' && keyIn(request) > 0 && !savedReport(request);
}

function keyIn({ query, form }: PageRequest): number {
  return Number(query.get('key') ?? form.get('key'));
}
