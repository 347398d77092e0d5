import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import type { cCellFill } from '../declaration/cell';
import { requestFilter } from './filter';

/** What is asked for a group of cells, besides their indicators. Lists are texts joined by ",", as the server takes them. */
export interface GroupRequest {
  pCubeKey: Key;
  pDims: string;
  nAllDims: number;
  pAtribs: string;
  /** Key, first and last date, and perhaps single dates: then each has its own rows. */
  pPeriod: string;
  /** The server works out a sub-result for every combination of the dimensions besides. */
  bMaySubquerys: boolean;
  bMayPeriods: boolean;
  bMayFilter: boolean;
  pFilters: string;
  pOperand: Key;
  pAttDate: Key;
  sCPMd: string;
}

export function requestFor(cells: readonly [cCellFill, ...cCellFill[]]): GroupRequest {
  const [first] = cells;
  const dimensions = cells.map(({ sAllDims }) => sAllDims.split(',').filter(Boolean)).reduce(longer);
  const dates = [...new Set(cells.map(({ InitialDate }) => InitialDate))].sort();
  const hasSeveralDates = first.bMayPeriods && dates.length > 1;
  return {
    pCubeKey: first.nCube,
    pDims: dimensions.join(),
    nAllDims: dimensions.length,
    pAtribs: first.sAttributes && [page.aCells.indexOf(first), first.sDims, first.sAttributes].join(';'),
    pPeriod: hasSeveralDates ? [first.PeriodKey, dates[0], dates.at(-1), ...dates].join() : periodOf(first),
    bMaySubquerys: first.bMustCalcSubs,
    bMayPeriods: first.bMayPeriods && !hasSeveralDates,
    bMayFilter: first.bMayFilter,
    pFilters: requestFilter(cells),
    pOperand: first.Operand,
    pAttDate: first.nAttDate,
    sCPMd: first.sCPMd,
  };
}

/** Each once. Where a cell has a formula in its place, there is none. */
export function indicatorsOf(cells: readonly cCellFill[]): number[] {
  return [...new Set(cells.map(indicatorOf))].filter((indicator) => indicator !== -1);
}

export function formulasOf(cells: readonly cCellFill[]): string[] {
  return cells.filter((cell) => indicatorOf(cell) === -1).map(({ sFormula }) => sFormula);
}

function indicatorOf({ nIndicator }: cCellFill): number {
  return Number.parseInt(String(nIndicator), 10);
}

function longer(one: string[], other: string[]): string[] {
  return other.length > one.length ? other : one;
}

function periodOf({ PeriodKey, InitialDate, FinalDate, AllPeriods }: cCellFill): string {
  const dates = [InitialDate, FinalDate];
  return [PeriodKey, ...dates, ...(AllPeriods && !dates.includes(AllPeriods) ? [AllPeriods] : [])].join();
}
