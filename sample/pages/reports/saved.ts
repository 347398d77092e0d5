/** The reports that the explorer offers, by their keys there. */
import type { PageRequest } from '../../server/request';
import { named, reports } from '../analysesAndReports';
import { allSavedBy, askedKey, type SavedAnalysis } from '../analysis/saving';
import { hotelOrders } from './given/hotelOrders';
import { monthlySales } from './given/monthlySales';

/**
 * Functions, so that a definition is only built when its report is asked for.
 */
const definitions: Partial<Record<number, () => string>> = { 31: monthlySales, 32: hotelOrders };

/**
 * What the visitor has saved comes before the given reports if both have the key. A given report
 * needs both a name in the list for this request and a definition here; if either is missing, the
 * result is undefined.
 */
export function savedReport(request: PageRequest): Pick<SavedAnalysis, 'name' | 'definition'> | undefined {
  const key = askedKey(request);
  const own = allSavedBy(request).find((each) => each.key === key);
  if (own) return own;
  const name = named(reports, request).find((each) => each.key === key)?.name;
  const definition = name && definitions[key]?.();
  return definition ? { name, definition } : undefined;
}

/** Somebody asks for one that has been deleted. */
export function isMissing(request: PageRequest): boolean {
  // A key of 0 or less counts as asking for none, so it isn't missing.
  return askedKey(request) > 0 && !savedReport(request);
}
