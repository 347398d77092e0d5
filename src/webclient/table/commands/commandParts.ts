/** What commands have in common: how they end, and how their values name columns. */
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';

/** How a command ends. */
export type Outcome =
  | 'refill' // what the table shows has changed: it is filled and painted again
  | 'repaint' // only where it shows it
  | 'done' // nothing to paint
  | 'refused' // the page stays as it is
  | 'server'; // the server has to do it

/** Changes a table as the value says, in a form of the command's own. */
export type Command = (table: cJovrelTable, value: string) => Outcome;

/** Behind the id of a column may stand that of one of its pivot clones: "5|5_XWSChr9_Tea", or as it is painted. */
export function namedColumn({ aColumns }: cJovrelTable, text = ''): { column?: cJovrelTableColumn; clone: string } {
  const [id = '', clone = ''] = text.split('|');
  return { column: aColumns[id], clone: clone.replaceAll(/_XWSChr9_|_XWTab_/g, '\t').replaceAll('_XWSComa_', ',') };
}

/** A column that holds values. */
export function namedValues(table: cJovrelTable, text = ''): { column?: cJovrelTableColumn; clone: string } {
  const { column, clone } = namedColumn(table, text);
  return column?._IsDimensionDesc(true) ? { clone } : { column, clone };
}

/** The pivot clones of a column that holds values. */
export function clonesOf(table: cJovrelTable, source: cJovrelTableColumn): cJovrelTableColumn[] {
  const id = String(source._getOriginalId());
  return columnsOf(table).filter(
    (column) => column.nOriginalId !== -1 && String(column.nOriginalId) === id && !column._IsDimensionDesc(true),
  );
}

/** Changes a column, and its clones: not all of them are made anew. */
export function change(table: cJovrelTable, column: cJovrelTableColumn, values: Partial<cJovrelTableColumn>): void {
  for (const one of [column, ...clonesOf(table, column)]) Object.assign(one, values);
}

/** Names may hold what would end a text in a page's script. */
export function readName(text = ''): string {
  return text.replaceAll('_XWBS_', '\\').replaceAll('_XWCS_', "'");
}

/** Off only when it says so. */
export function isOn(flag: string | undefined): boolean {
  return flag !== '0';
}
