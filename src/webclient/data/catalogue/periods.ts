/** The periods by which the user can look at the business. */
import { page } from '../../../page';
import { getMultLanFrase } from '../../common/values/translatedNames';
import '../periods/settings';
import type { Key } from './cubes';
import { entryOf } from './keyedLists';

/** A period whose ranges the server lists one by one, such as seasons. Both lists run in parallel, in date order. */
export interface PeriodRanges {
  /** First and last date, with or without hyphens. */
  Rang: [first: string, last: string][];
  Desc: string[];
}

declare module '../../../page' {
  interface PageState {
    /** The periods to choose from: keys and descriptions, in parallel. */
    gaPeriodKeys: Key[];
    gaPeriodDescs: string[];
    /** By period key. Periods of the calendar have no entry. */
    aPeriodData: Record<Key, PeriodRanges | undefined>;
  }
}
page.gaPeriodKeys ??= [];
page.gaPeriodDescs ??= [];
page.aPeriodData ??= {};

/** Empty for a period that the page doesn't have. */
export function getPeriodName(period: Key): string {
  return getMultLanFrase(entryOf(period, page.gaPeriodKeys, page.gaPeriodDescs) ?? '');
}

/**
 * The description of the range that holds the date; the date itself where the period has no ranges, or none for it.
 * Before the first and after the last range, the nearest one counts. The pattern matches the hyphens in dates.
 */
export function getCatPeriodDesc(date: string, pattern: string | RegExp): string {
  const { Rang: ranges = [], Desc: descriptions = [] } = page.aPeriodData[page.sTBPeriod_Key] ?? {};
  const compact = (text: string): string => text.replaceAll(pattern, '');
  const day = compact(date);
  const within = ranges.findIndex(([first, last]) => compact(first) <= day && day <= compact(last));
  if (within >= 0) return descriptions[within] ?? date;
  const earliest = ranges.at(0);
  const latest = ranges.at(-1);
  if (earliest && day < compact(earliest[0])) return descriptions[0] ?? date;
  if (latest && day > compact(latest[1])) return descriptions[ranges.length - 1] ?? date;
  return date;
}
