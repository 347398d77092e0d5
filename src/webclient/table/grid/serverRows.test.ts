import { expect, test } from 'vitest';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import { tableOf } from '../model/testTable';
import { MAX_ROWS } from './grid';
import type { ServerCell, ServerCells, ServerRow } from './serverCells';

function serverRow(level: number, ...cells: ServerCells): ServerRow {
  return Object.assign([level, 1] satisfies ServerRow, { 12: cells });
}

function serverCell(text: string, isBold: string | number = 0, column?: number): ServerCell {
  const cell: ServerCell = [text];
  cell[10] = isBold;
  return column === undefined ? cell : Object.assign(cell, { 30: column });
}

function filled(...rows: ServerRow[]) {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator }, { nType: NFT_Indicator });
  table.Table._set_rows(9);
  table._setcells(rows);
  return table;
}

test("a table takes the server's rows, each cell at its column", () => {
  const table = filled(
    serverRow(-1, serverCell('Region')),
    serverRow(1, serverCell('North', '0'), serverCell('7', '1', 2), null),
    serverRow(0, serverCell('Total'), [], serverCell('<b>7</b>')),
  );
  const cells = table.Table.cells.map(({ Col }) => Col.map(({ Text, FontBold }) => (FontBold ? `*${Text}` : Text)));
  expect(cells).toEqual([
    ['Region', '', ''],
    ['North', '', '*7'],
    ['*Total', '', '*<b>7</b>'],
  ]);
  expect(table.filled.nCountNormalRows).toBe(2);
});

test('numbers may come as texts', () => {
  const cell = Object.assign(serverCell('7'), { 13: '9', 17: '1', 26: '0' });
  const [, total] = filled(serverRow(-1), Object.assign(JSON.parse('["0","1","-1"]'), { 12: [cell] })).Table.cells;
  expect(total).toMatchObject({ nLevel: 0, bVisible: true, nRowId: -1 });
  expect(total?.Col[0]).toMatchObject({ FontSize: 9, Alignment: 1, bSetBackColor: false });
});

test('an empty row ends the reading, and no list at all changes nothing', () => {
  const table = filled(serverRow(-1), serverRow(1), [], serverRow(1));
  expect(table.Table.nrows).toBe(2);
  table._setcells(null);
  expect(table.Table.nrows).toBe(2);
  table._setcells([serverRow(-1)]);
  expect(table.filled.nCountNormalRows).toBe(0);
});

test('a table that is cut knows it', () => {
  const rows = Array.from({ length: MAX_ROWS + 1 }, () => serverRow(1));
  expect(filled(...rows)).toMatchObject({ Table: { nrows: MAX_ROWS }, filled: { hasMoreRows: true } });
  expect(filled(...rows.slice(1))).toMatchObject({ Table: { nrows: MAX_ROWS }, filled: { hasMoreRows: false } });
});
