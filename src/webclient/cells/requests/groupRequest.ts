import { page } from '../../../page';
import type { cCellFill } from '../declaration/cell';
import { combinations } from './combinations';
import { requestFilter } from './filter';

/** What is asked for a group of cells. Lists are texts joined by ",", as the server takes them. */
export interface GroupRequest {
  dimensions: string;
  indicators: string;
  /** In place of indicators. */
  formulas: string[];
  /** Key, first and last date, and perhaps single dates: then each has its own rows. */
  period: string;
  filter: string;
  attributes: string;
  /** Sub-results that the server works out besides, each a list, joined by "_". */
  combinations: string;
  bMayPeriods: boolean;
}

/** All combinations of so many dimensions are asked for at most: each further one would double them. */
const MOST_DIMENSIONS = 16;

/** Nothing when the cells need more sub-results than a server can be asked for. */
export function requestFor(cells: readonly [cCellFill, ...cCellFill[]]): GroupRequest | undefined {
  const [first] = cells;
  const dimensions = cells.map(({ sAllDims }) => sAllDims.split(',').filter(Boolean)).reduce(longer);
  if (first.bMustCalcSubs && dimensions.length > MOST_DIMENSIONS) return undefined;
  const indicators = cells.map(({ nIndicator }) => Number.parseInt(String(nIndicator), 10));
  const dates = [...new Set(cells.map(({ InitialDate }) => InitialDate))].sort();
  const hasSeveralDates = first.bMayPeriods && dates.length > 1;
  return {
    dimensions: dimensions.join(),
    indicators: [...new Set(indicators.filter((indicator) => indicator !== -1))].join(),
    formulas: cells.filter((_, index) => indicators[index] === -1).map(({ sFormula }) => sFormula),
    period: hasSeveralDates ? [first.PeriodKey, dates[0], dates.at(-1), ...dates].join() : periodOf(first),
    filter: requestFilter(cells),
    attributes: first.sAttributes && [page.aCells.indexOf(first), first.sDims, first.sAttributes].join(';'),
    combinations: first.bMustCalcSubs ? combinations(dimensions).map(String).join('_') : '',
    bMayPeriods: first.bMayPeriods && !hasSeveralDates,
  };
}

function longer(one: string[], other: string[]): string[] {
  return other.length > one.length ? other : one;
}

function periodOf({ PeriodKey, InitialDate, FinalDate, AllPeriods }: cCellFill): string {
  const dates = [InitialDate, FinalDate];
  return [PeriodKey, ...dates, ...(AllPeriods && !dates.includes(AllPeriods) ? [AllPeriods] : [])].join();
}
