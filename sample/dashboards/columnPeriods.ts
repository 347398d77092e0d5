/** Which periods a column shows: those of the table, others that a person chose, and others that it sets these against. */
import * as codes from '../../src/webclient/table/model/codes';
import {
  ALL_PERIODS,
  MONTHLY,
  nearestWithData,
  type Period,
  periodAt,
  periodNumber,
  periodsOf,
  startOf,
} from '../business/periods';
import { monthsShown, type PeriodRange, withinOne } from './periodRange';
import type { ColumnSettings } from './tableDefinition';
import type { View } from './view';

export interface ColumnPeriods {
  shown: PeriodRange;
  compared: readonly Period[];
  /** All of them. */
  asked: PeriodRange;
}

/** Not the table's. */
export function hasOwnPeriod({ nMovePeriods = 0, nPerWiz = -1, bUseTableDate = true }: ColumnSettings): boolean {
  return nMovePeriods !== 0 || nPerWiz !== -1 || !bUseTableDate;
}

/** `months` stand side by side. */
export function periodsOfColumn(view: Pick<View, 'period'>, column: ColumnSettings, months = 1): ColumnPeriods {
  const { key } = view.period;
  const periods = periodsOf(key);
  const inYear = key === MONTHLY ? 12 : 1;
  const { nMovePeriods = 0, nPerWiz, nMask = 0, nVariationType, nPreviousPeriods = 5 } = column;
  const { bUseTableDate = true, oFI = '' } = column;
  const chosen = bUseTableDate ? view.period : nearestWithData(periodAt(Number(key), oFI));
  const current = (chosen.from * inYear) / 12; // which may have no data
  const together = ((chosen.to - chosen.from + 1) * inYear) / 12; // what is before a range is as long
  const place = current + (nMovePeriods === -12 ? -inYear : nMovePeriods * together);
  const { from } = periodNumber(key, place); // before the first one there are no data
  const last = key === ALL_PERIODS ? view.period : { key, from, to: from + chosen.to - chosen.from };
  let shown = monthsShown({ period: last }, months);
  if (nPerWiz === 1) shown = withinOne({ ...last, from: Math.floor(last.from / 12) * 12 });

  let compared: Period[] = [];
  if (nMask === codes.NFM_Comparative) {
    const before = place - (nVariationType === codes.NFV_Previous_Year ? inYear : together);
    const other = periods[before];
    const start = periods[nPerWiz === 1 ? before - (before % inYear) : before];
    compared = other && start ? [{ key, from: start.from, to: other.from + last.to - last.from }] : []; // also a year so far
  } else if (codes.PERIOD_MASKS.includes(nMask)) {
    const own = column.bUseTrendCurrentPeriod ? 1 : 0; // one of them; the client itself adds it to averages
    const end = nMask === codes.NFM_GraphTrend ? place + own : place;
    compared = periods.slice(Math.max(0, place + own - nPreviousPeriods), Math.max(0, end));
  }
  const [first] = compared;
  const dates = [...new Set([...compared.map(startOf), ...shown.dates.split(',')])].join();
  return { shown, compared, asked: first ? { first, last, dates } : shown };
}
