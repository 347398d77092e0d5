/** Columns whose dates aren't those of their analysis. */
import { indicatorWith } from '../../business/cube';
import { endOf, type Period, startOf } from '../../business/periods';
import { askWithTotals, type Question, type Result } from '../../business/query';
import { hasOwnPeriod, periodsOfColumn } from '../../dashboards/columnPeriods';
import { spanOf } from '../../dashboards/periodRange';
import type { ColumnExtra, ColumnSettings } from '../../dashboards/tableDefinition';
import type { Language } from '../../server/language';
import { keyOf } from './earlierPeriods';

/** Finds what a row has in such a column; nothing in the others. */
export function ownValues(
  columns: readonly ColumnSettings[],
  period: Period,
  { filter, dimensions }: Omit<Question, 'periods'>,
): (column: ColumnSettings, row: Result | undefined) => number | undefined {
  const values = new Map(
    columns.filter(hasOwnPeriod).map((column) => {
      const { first, last } = periodsOfColumn({ period }, column).shown;
      const periods = [{ ...first, to: last.to }];
      const results = askWithTotals({ filter, dimensions, periods });
      return [column.nId, new Map(results.map(({ members, totals }) => [keyOf(members), totals]))];
    }),
  );
  return (column, row) => {
    const { measure } = indicatorWith(Number(column.nKey)) ?? {};
    const own = values.get(column.nId);
    return own && row && measure && (own.get(keyOf(row.members))?.[measure] ?? 0);
  };
}

/** What the head of such a column tells. */
export function ownDates(column: ColumnSettings, period: Period, { texts }: Language): ColumnExtra {
  if (!hasOwnPeriod(column)) return {};
  const { shown } = periodsOfColumn({ period }, column);
  const [dFechaIni, dFechaFin] = [startOf(shown.first), endOf(shown.last)];
  return { dFechaIni, dFechaFin, TempFI: dFechaIni, TempFF: dFechaIni, periodTitle: spanOf(shown, texts) };
}
