/** What the values of earlier periods tell: their extremes, their average, where they lead to. */
import { escapeMarkup } from '../../../common/markup';
import { numberMarkup } from '../../../common/masks/numberMarkup';
import type { cBIFLXCell } from '../../grid/cell';
import type { PeriodValue } from '../../grid/periodSeries';
import { storedNumber } from '../../grid/readingCells';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import { Regresion } from '../../model/regression';
import type { cJovrelTable } from '../../model/table';
import { countsAsShown } from '../totals/groupTotals';
import { cellsOf, show } from './columnCells';

interface Finding {
  value: number;
  /** Shown instead, where the column asks when it was. */
  period?: string;
}

export const pastPeriods = {
  /** Shows the minimum, maximum or average of the compared periods, or the value of the earliest. */
  _SeeAsTrend_PP_MMAMob(this: cJovrelTable, column: cJovrelTableColumn, onlyTotal = false): void {
    const compared = comparedPeriods(column);
    showFindings(this, column, onlyTotal, (cell) => {
      const periods = Array.from(cell.aTrendDates).flatMap(([date, period]) => (compared.has(date) ? [period] : []));
      if (column.nMask === codes.NFM_Mobile_Average) return average(column, cell, periods);
      return column.nMask === codes.NFM_Previous_Periods ? earliest(periods) : extreme(column, periods);
    });
  },

  /** Shows what the next period brings when the values go on along a straight line. */
  _SeeAsTrend_LinearRegresion(this: cJovrelTable, column: cJovrelTableColumn, onlyTotal = false): void {
    const compared = comparedPeriods(column);
    showFindings(this, column, onlyTotal, ({ aTrendDates }) =>
      forecast(Array.from(aTrendDates, ([date, { Value }]) => (compared.has(date) ? Number(Value) : 0))),
    );
  },
};

function comparedPeriods({ TempCompAllPeriods }: cJovrelTableColumn): ReadonlySet<string> {
  return new Set(TempCompAllPeriods.split(','));
}

function showFindings(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  onlyTotal: boolean,
  find: (cell: cBIFLXCell) => Finding | undefined,
): void {
  const write = numberMarkup(column.sFormat);
  for (const { row, cell } of cellsOf(table, column)) {
    if (!countsAsShown(row) || (onlyTotal && row.nLevel !== 0)) continue;
    const found = find(cell);
    const value = found?.value ?? 0;
    const text = found?.period === undefined ? write(value) : escapeMarkup(found.period);
    show(cell, value, found && (value !== 0 || table.bShowZeros) ? text : '');
    if (!onlyTotal || row.bOthers) continue;
    cell.FontBold = true;
    column.nTotalMask = value;
  }
}

function earliest([first]: readonly PeriodValue[]): Finding | undefined {
  return first && hasValue(first) ? { value: Number(first.Value) } : undefined;
}

/** Among equal values the earliest counts. */
function extreme({ nMask, nEstFuncType }: cJovrelTableColumn, periods: readonly PeriodValue[]): Finding | undefined {
  const direction = nMask === codes.NFM_Mobile_Minimum ? -1 : 1;
  let found: Finding | undefined;
  for (const { Value, DateDesc } of periods.filter(hasValue)) {
    const value = Number(Value);
    if (!found || (value - found.value) * direction > 0) found = { value, period: DateDesc };
  }
  return found && nEstFuncType === codes.NFS_Value ? { value: found.value } : found;
}

/** Over as many periods as the column says, whether or not all have values. */
function average(
  { nPreviousPeriods, bUseTrendCurrentPeriod }: cJovrelTableColumn,
  cell: cBIFLXCell,
  periods: readonly PeriodValue[],
): Finding | undefined {
  const values = periods.filter(hasValue).map(({ Value }) => Number(Value));
  if (bUseTrendCurrentPeriod) values.push(storedNumber(cell));
  if (values.length === 0 || nPreviousPeriods === 0) return undefined;
  return { value: values.reduce((total, value) => total + value) / nPreviousPeriods };
}

/** A single period leads to no line: the next one is like it. */
function forecast(values: readonly number[]): Finding | undefined {
  const [first, ...others] = values;
  if (first === undefined) return undefined;
  if (others.length === 0) return { value: first };
  const periods = values.map((_, index) => index - values.length); // the next one is 0
  const line = new Regresion(periods, values);
  line.lineal();
  return { value: line.a };
}

function hasValue({ Value }: PeriodValue): boolean {
  return Value !== '';
}
