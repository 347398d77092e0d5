/** What commands have in common: how they end, and how their values name columns. */
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';

/** How a command ends. */
export type Outcome =
  | 'repaint' // the table has to be painted again
  | 'done' // nothing to paint
  | 'refused' // the page stays as it is
  | 'server'; // the server has to do it

/** Changes a table as the value says, in a form of the command's own. */
export type Command = (table: cJovrelTable, value: string) => Outcome;

/** Behind the id of a column may stand that of one of its pivot clones: "5|5_XWSChr9_Tea". */
export function namedColumn({ aColumns }: cJovrelTable, text = ''): { column?: cJovrelTableColumn; clone: string } {
  const [id = '', clone = ''] = text.split('|');
  return { column: aColumns[id], clone: clone.replaceAll('_XWSChr9_', '\t').replaceAll('_XWSComa_', ',') };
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

/** What shows the column's values in the table: its pivot clones where it has some, else itself. */
export function shownFor(table: cJovrelTable, column: cJovrelTableColumn): cJovrelTableColumn[] {
  const clones = clonesOf(table, column);
  return clones.length > 0 ? clones : [column];
}

/** Names may hold what would end a text in a page's script. */
export function readName(text = ''): string {
  return text.replaceAll('_XWBS_', '\\').replaceAll('_XWCS_', "'");
}

/** Off only when it says so. */
export function isOn(flag: string | undefined): boolean {
  return flag !== '0';
}
