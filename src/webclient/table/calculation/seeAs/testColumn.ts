/** A column seen in one way or another, for tests. */
import type { cBIFLXCell } from '../../grid/cell';
import type { cBIFLXRow } from '../../grid/row';
import { NFT_Dimension, NFT_Indicator } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { addRow, columnOf, tableOf } from '../../model/testTable';

/** A detail's value, or a value and what is special about its row; "" is an empty cell. */
export type TestRow = number | '' | [value: number | '', row: Partial<cBIFLXRow>];

/** A table with two dimensions and an indicator, whose id is 3. */
export function valueTable(rows: readonly TestRow[], column: Partial<cJovrelTableColumn> = {}): cJovrelTable {
  const dimension = { nType: NFT_Dimension };
  const table = tableOf(dimension, dimension, { nType: NFT_Indicator, ...column });
  for (const row of rows) {
    const [value, special] = Array.isArray(row) ? row : [row, {}];
    addRow(table, { nLevel: 2, ...special }, 'group', 'member', value);
  }
  return table;
}

export function valueCells(table: cJovrelTable): cBIFLXCell[] {
  return table.Table.cells.slice(1).flatMap((row) => row.Col[2] ?? []);
}

/** What the column shows when its values are seen as this, from the first row to the last; twice gives the same. */
export function seenAs(table: cJovrelTable, nMask: number): string[] {
  const column = Object.assign(columnOf(table, 3), { nMask });
  table._SetSeeAS(column);
  table._SetSeeAS(column);
  return valueCells(table).map(({ Text }) => Text);
}

/** The images in a text, by their names and their widths in percent; other texts as they are. */
export function imagesIn(text: string): string {
  const images = Array.from(text.matchAll(/src="([^"]+)\.\w+"(?:[^>]*width="(\d+)%")?/g));
  const names = images.map(([, source = '', width = '']) => source.replace(/^.*\//, '') + width);
  return names.join(' ') || text;
}
