/**
 * A dashboard may go to another period with the data that its page holds. The table is then of that period, for all that
 * is opened, exported or sent from it, while the page still says what the server worked out for the one before.
 */
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';

/** `step` is what stands behind the ids of the period's data. */
export function goToPeriod(table: cJovrelTable, step: string, date: string, description: string): void {
  Object.assign(table, { sCurrentParamDate: step, datekey: date, datedesc: description });
  if (!table.bIndRows) for (const part of [table, ...columnsOf(table)]) defineFor(part, date);
  takeShownPeriod(table);
}

/** To be called once the server's information has been read again. */
export function keepShownPeriod(table: cJovrelTable): void {
  if (table.sCurrentParamDate !== '' && table.datekey !== '') takeShownPeriod(table);
}

/** A period relative to today stays so. */
function defineFor(part: { oFI: string; oFF: string }, date: string): void {
  if (!part.oFI.includes('Act')) Object.assign(part, { oFI: date, oFF: date });
}

function takeShownPeriod(table: cJovrelTable): void {
  const { datekey: date, datedesc } = table;
  const dates = { dFechaIni: date, dFechaFin: date };
  Object.assign(table, dates, { periodTitle: table.periodTitle && datedesc });
  if (table.bIndRows) return; // its columns have periods of their own
  for (const column of columnsOf(table)) {
    const { periodTitle, TempAllPeriods } = column;
    const resolved = { TempFI: date, TempFF: date, TempAllPeriods: TempAllPeriods && date };
    Object.assign(column, dates, resolved, { periodTitle: periodTitle && datedesc });
  }
}
