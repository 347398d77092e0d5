import { page } from '../../../page';
import { isSet } from '../../common/values/flags';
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
  /** The cells' dates, where each may have another: the first, the last, all of them, and how many they are. */
  PeriodKey?: Key;
  InitialDate?: string;
  FinalDate?: string;
  AllPeriods?: Readonly<Record<string, string>>;
  countperiods?: number;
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
  return {
    pCubeKey: first.nCube,
    pDims: dimensions.join(),
    nAllDims: dimensions.length,
    pAtribs: first.sAttributes && [page.aCells.indexOf(first), first.sDims, first.sAttributes].join(';'),
    pPeriod: periodOf(first),
    ...(first.bMayPeriods && {
      PeriodKey: first.PeriodKey,
      InitialDate: dates[0],
      FinalDate: dates.at(-1),
      AllPeriods: Object.fromEntries(dates.map((date) => [date, date])),
      countperiods: dates.length,
    }),
    bMaySubquerys: first.bMustCalcSubs,
    bMayPeriods: first.bMayPeriods,
    bMayFilter: first.bMayFilter,
    pFilters: requestFilter(cells),
    pOperand: first.Operand,
    pAttDate: first.nAttDate,
    sCPMd: first.sCPMd,
  };
}

/** Asks for several dates as single ones. */
export function settleDates(request: GroupRequest): void {
  const { PeriodKey, InitialDate, FinalDate, AllPeriods = {}, countperiods } = request;
  if (!isSet(request.bMayPeriods) || !(Number(countperiods) > 1)) return;
  request.bMayPeriods = false;
  request.pPeriod = [PeriodKey, InitialDate, FinalDate, ...Object.keys(AllPeriods).sort()].join();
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
