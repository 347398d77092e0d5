/** A period in words, as value cells, gauges and the analysis page show it. */
import { page } from '../../../page';
import '../../common/texts/table';
import { isSet } from '../../common/values/flags';
import type { Key } from '../catalogue/cubes';
import { positionOf } from '../catalogue/keyedLists';
import { formatDate } from './periodValue';

const ALL_PERIODS = -99;
const NO_PERIOD = -1;

/** The dates, "Mar 2024" or "Jan 2024, Mar 2024"; with `isNamed` behind the kind of period, "Period(Monthly: …)". */
export function getPeriodDescription(cube: Key, period: Key, start: Key, end: Key, isNamed: unknown = false): string {
  if (Number(period) === ALL_PERIODS) return `${page.ML[83]}(${page.ML[431]})`;
  if (Number(period) === NO_PERIOD) return '';
  const position = positionOf(period, page.aPeriodKeys[cube]);
  const dates = position < 0 ? [start, end] : datesIn(page.aPeriodFormats[cube]?.[position], start, end);
  const name = page.aPeriodDescs[cube]?.[position] ?? '';
  return isSet(isNamed) ? `${page.ML[83]}(${name}: ${dates.join(', ')})` : dates.join(', ');
}

/** Both dates, or one where they are the same. The page keeps the format. */
function datesIn(format: string | undefined, start: Key, end: Key): string[] {
  if (format) page.theFormat = format;
  return [...new Set([start, end].map((date) => formatDate(String(date).replaceAll('-', ''))))];
}
