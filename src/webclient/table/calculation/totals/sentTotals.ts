/**
 * Totals that the server has sent count also the rows that a visibility rule hides on the page. Here they are made anew of
 * those that show. A table that the page fills has such totals from the data (`filling/totals.ts`).
 */
import type { cBIFLXCell } from '../../grid/cell';
import type { PeriodValue } from '../../grid/periodSeries';
import type { cBIFLXRow } from '../../grid/row';
import { NFA_Sum, NFT_Calculated } from '../../model/codes';
import type { cJovrelTable } from '../../model/table';
import { columnsById } from '../../model/table/columns';
import { rowsBelowHeader } from '../detailRows';
import { placeRows } from '../rowOrder/placing';
import { alarmsOfShownRows } from './alarmsOfShownRows';
import { countsAsShown, walkGroups } from './groupTotals';

/** What the server sent, to have it back when all rows show again. */
export interface SentTotals {
  rows: readonly cBIFLXRow[];
  cells: Map<cBIFLXCell, Stored>;
}

interface Stored extends Pick<cBIFLXCell, 'KeyValue' | 'OrKeyValue' | 'Alarms' | 'aAlarms'> {
  periods: Pick<PeriodValue, 'Value' | 'OrigValue'>[];
}

/**
 * The total, where it is to follow the rows that show; subtotals also where their column makes them of their rows. A group
 * without rows has none.
 */
export function adaptSentTotals(table: cJovrelTable): void {
  restoreSentTotals(table);
  const sent: SentTotals = { rows: rowsBelowHeader(table), cells: new Map() };
  const columns = columnsById(table).filter((column) => {
    return !column._IsDimensionDesc(true) && column.nType !== NFT_Calculated && !column.bNotNumeric;
  });
  const adapt = ({ nLevel, Col }: cBIFLXRow, group: ReadonlySet<cBIFLXRow>) => {
    const details = [...group];
    const shown = details.filter(countsAsShown);
    if (shown.length === details.length) return; // no sum says what the server knows, such as the average price
    for (const { nColumn, nTotalType } of columns) {
      const total = Col[nColumn];
      if (!total || !(table.bShowTotalVis || (nLevel > 0 && nTotalType !== NFA_Sum))) continue;
      sent.cells.set(total, storedIn(total));
      const cellsIn = (rows: readonly cBIFLXRow[]) => rows.flatMap((row) => row.Col[nColumn] ?? []);
      store(total, totalOf(total, cellsIn(details), cellsIn(shown)));
    }
  };
  walkGroups(table, Set<cBIFLXRow>, (row) => row, adapt);
  table._HideSubtotalWithoutDetail();
  table.filled.sentTotals = sent;
}

export function restoreSentTotals(table: cJovrelTable): void {
  if (!table.filled.sentTotals) return;
  const { rows, cells } = table.filled.sentTotals;
  table.filled.sentTotals = null;
  placeRows(table, rows);
  for (const [cell, stored] of cells) store(cell, stored);
}

function storedIn({ KeyValue, OrKeyValue, Alarms, aAlarms, aTrendDates }: cBIFLXCell): Stored {
  const periods = Array.from(aTrendDates.values(), ({ Value, OrigValue }) => ({ Value, OrigValue }));
  return { KeyValue, OrKeyValue, Alarms, aAlarms, periods };
}

function store(cell: cBIFLXCell, { periods, ...values }: Stored): void {
  Object.assign(cell, values);
  Array.from(cell.aTrendDates.values()).forEach((period, place) => {
    Object.assign(period, periods[place]);
  });
}

/** What the shown details hold together, by itself and in the total's periods. */
function totalOf(total: cBIFLXCell, details: readonly cBIFLXCell[], shown: readonly cBIFLXCell[]): Stored {
  const KeyValue = sumOfKnown(shown.map((cell) => cell.KeyValue));
  const { Alarms, aAlarms } = alarmsOfShownRows(total, KeyValue, details, shown);
  return {
    KeyValue,
    Alarms,
    aAlarms,
    OrKeyValue: sumOfKnown(shown.map(({ OrKeyValue }) => OrKeyValue)),
    periods: Array.from(total.aTrendDates.keys(), (date) => {
      const periods = shown.flatMap(({ aTrendDates }) => aTrendDates.get(date) ?? []);
      return {
        Value: sumOfKnown(periods.map(({ Value }) => Value)),
        OrigValue: sumOfKnown(periods.map(({ OrigValue }) => OrigValue)),
      };
    }),
  };
}

/** Nothing where no value is known. */
function sumOfKnown(values: readonly (number | string)[]): number | '' {
  const known = values.filter((value) => value !== '' && Number.isFinite(Number(value)));
  return known.length === 0 ? '' : known.reduce<number>((sum, value) => sum + Number(value), 0);
}
