/** The colours of a column, or of a table as a whole, as the dialog for them reads it: see `EditColorCol`. */
import { getBoolStr } from '../../common/values/storedValues';
import type { cBIFLXCell } from '../../table/grid/cell';
import type { cBIFLXTable } from '../../table/grid/grid';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';

/** Rows of details (D), and of values: all (I), with subtotals (S) and totals (T) of pivots. */
type Group = '' | 'D' | 'I' | 'S' | 'T';

export function coloursText(table: cJovrelTable, column?: cJovrelTableColumn): string {
  return [switches(table, column), ...(column ? ofColumn(table, column) : [ofTable(table, '')])].join('|');
}

function switches({ bPautado, bShowColorAlarm, bShowGrid }: cJovrelTable, column?: cJovrelTableColumn): string {
  const own = column?.Colors
    ? [column.bPautado, column.bUseSubTotPColor, column.bUseTotPColor]
    : [bPautado, false, false];
  return [...own, bShowColorAlarm, bShowGrid].map(getBoolStr).join();
}

function ofColumn(table: cJovrelTable, column: cJovrelTableColumn): string[] {
  const group = (own: cBIFLXTable | null, name: Group) => (own ? ownColours(table, own, name) : ofTable(table, name));
  if (column._IsDimensionDesc()) return [group(column.Colors, 'D'), ofTable(table, 'I')];
  const { Colors, SubTotPColors, TotPColors } = column;
  return [group(Colors, 'I'), group(SubTotPColors, 'S'), group(TotPColors, 'T'), ofTable(table, 'D')];
}

function ofTable(table: cJovrelTable, name: Group): string {
  const { Header, Body, Subtotal, Total } = table.Table;
  const { ForeColor, FontName, FontSize } = Body;
  const stripes = [table.ColorPautado, ForeColor, FontName, FontSize, table.sImagePautado].join();
  const text = (format: cBIFLXCell) => table._getMDColor(format);
  return parts(name, [text(Header), text(Body), stripes, text(Subtotal), text(Total)]);
}

function ownColours(table: cJovrelTable, { Header, Data, Guidelines, Subtotal, Total }: cBIFLXTable, name: Group) {
  return parts(
    name,
    [Header, Data, Guidelines, Subtotal, Total].map((format) => table._getMDColor(format)),
  );
}

function parts(group: Group, colours: readonly string[]): string {
  const names = ['HEADER', 'DATA', 'GUIDELINES', 'SUBTOTAL', 'TOTAL'];
  return names.map((name, place) => `${name}${group},${colours[place]}`).join('|');
}
