/** Columns whose dates aren't those of their analysis. */
import { endOf, type Period, startOf } from '../../business/periods';
import { askByKeys, keyOf, type Question, type Result } from '../../business/query';
import { hasOwnPeriod, periodsOfColumn } from '../../dashboards/columnPeriods';
import { spanOf } from '../../dashboards/periodRange';
import type { ColumnExtra, ColumnSettings } from '../../dashboards/tableDefinition';
import type { Language } from '../../server/language';
import { ownFilter, questionOf } from './filters';

/** What a column shows where the others show `period`. */
export function periodOf(column: ColumnSettings, period: Period): Period {
  if (!hasOwnPeriod(column)) return period;
  const { first, last } = periodsOfColumn({ period }, column).shown;
  return { ...first, to: last.to };
}

/** Finds what a row has in the period of a column, and of what it counts. */
export function resultsOfColumns(
  columns: readonly ColumnSettings[],
  period: Period,
  question: Omit<Question, 'periods'>,
): (column: ColumnSettings, row: Result | undefined) => Result | undefined {
  const own = new Map(
    columns
      .filter((column) => hasOwnPeriod(column) || ownFilter(column, columns))
      .map((column) => {
        const asked = { ...question, periods: [periodOf(column, period)] };
        return [column.nId, askByKeys(questionOf(column, columns, asked))];
      }),
  );
  return ({ nId }, row) => (row && own.has(nId) ? own.get(nId)?.get(keyOf(row.members)) : row);
}

/** What the head of such a column tells. */
export function ownDates(column: ColumnSettings, period: Period, { texts }: Language): ColumnExtra {
  if (!hasOwnPeriod(column)) return {};
  const { shown } = periodsOfColumn({ period }, column);
  const dFechaIni = startOf(shown.first);
  const dFechaFin = endOf(shown.last);
  return { dFechaIni, dFechaFin, TempFI: dFechaIni, TempFF: dFechaIni, periodTitle: spanOf(shown, texts) };
}
