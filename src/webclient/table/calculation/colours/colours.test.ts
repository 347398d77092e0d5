import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { cBIFLXTable } from '../../grid/grid';
import * as codes from '../../model/codes';
import { cJovrelTableRow } from '../../model/row';
import { JOVRELColor } from '../../model/rowColour';
import type { cJovrelTable } from '../../model/table';
import { addRow, columnOf, tableOf } from '../../model/testTable';

beforeEach(() => {
  Object.assign(page, { bIsWDScs: false, aUniqueMasterFilter: {}, TCColorLevels: undefined });
});

/** Two shops in the north and three in the south, with their sales. */
function shops(settings: Partial<cJovrelTable> = {}): cJovrelTable {
  const dimension = { nType: codes.NFT_Dimension };
  const table = tableOf({ ...dimension, nKey: 5 }, { ...dimension, nKey: 6 }, { nType: codes.NFT_Indicator });
  addRow(table, { nLevel: 2 }, 'North', 'Oslo', 1);
  addRow(table, { nLevel: 2 }, 'North', 'Bergen', 2);
  addRow(table, { nLevel: 1 }, 'North', 'Total', 3);
  addRow(table, { nLevel: 2 }, 'South', 'Rome', 4);
  addRow(table, { nLevel: -2 }, '> 4', '', 4);
  addRow(table, { nLevel: 2 }, 'South', 'Bari', 5);
  addRow(table, { nLevel: 2 }, 'South', 'Pisa', 6);
  addRow(table, { nLevel: 0 }, 'Total', '', 18);
  const { Body, Subtotal, Total } = table.Table;
  for (const [format, BackColor] of [
    [Body, 'B'],
    [Subtotal, 'U'],
    [Total, 'T'],
  ] as const)
    Object.assign(format, { BackColor });
  return Object.assign(table, { bPautado: true, ColorPautado: 'S' }, settings);
}

function backColours({ Table }: cJovrelTable, column: number): string {
  return Table.cells
    .slice(1)
    .map(({ Col }) => (Col[column]?.BackColor ?? '').replace('FFFFFF', '-'))
    .join('');
}

function colour(table: cJovrelTable): void {
  table._SetTemporalColorsCol(table._countDimensions());
  table._SetPautado();
  table._SetColorsCol();
  table._SetTemporalColorsCol(table._countDimensions(), false);
}

test('details are striped, anew below each subtotal; a member that stands for several rows has one stripe', () => {
  const table = shops();
  colour(table);
  expect([0, 1, 2].map((column) => backColours(table, column))).toEqual(['BBBS-BBT', 'BSUB-SBT', 'BSUB-SBT']);
  expect(columnOf(table, 1).Colors).toBeNull();
  expect(table.Table.Body.Alignment).toBe(2);
});

test('a column with colours of its own keeps those of its alarms', () => {
  const table = shops({ bPautado: false });
  const colours = new cBIFLXTable();
  Object.assign(colours.Data, { BackColor: 'D', ForeColor: 'F' });
  columnOf(table, 3).Colors = colours;
  for (const [row, Alarms] of [
    [1, '7'],
    [2, '-1'],
  ] as const) {
    Object.assign(table.Table.cells[row]?.Col[2] ?? {}, { Alarms, BackColor: 'A', ForeColor: 'A' });
  }
  colour(table);
  expect(backColours(table, 2)).toBe('AD-D-DD-');
  expect([1, 2, 4].map((row) => table.Table.cells[row]?.Col[2]?.ForeColor)).toEqual(['A', 'A', 'F']);
});

test('the rows of a chronological table look like their level, or as they are told to', () => {
  const table = Object.assign(tableOf({ nType: codes.NFT_Row_Indicator }), { bIndRows: 1, bShowAlarms: false });
  page.TCColorLevels = [
    ['L0', 9, '', 0, 1],
    ['L1', 0, '', 0, 0, 0, '', 'S1'],
  ];
  const own = Object.assign(new JOVRELColor(), { BackColor: 'own' });
  const rows = [{ nLevel: 0, cColor: own }, { nLevel: 0 }, { nLevel: 1 }];
  for (const [nId, row] of rows.entries()) {
    table.aRows[nId] = Object.assign(new cJovrelTableRow(), { nId }, row);
    table.aRowsIDs.push(nId);
  }
  for (const nRowId of [0, 1, 2, 2, 1, 2]) addRow(table, { nRowId, nLevel: rows[nRowId]?.nLevel ?? 0 }, '');
  table._SetPautado();
  expect(table.Table.cells.slice(1).map(({ Col }) => Col[0]?.BackColor)).toEqual(['own', 'L0', 'S1', 'L1', 'L0', 'S1']);
  expect(table.Table._get_FontBold(1, 0)).toBe(true);
});

test('rows are marked when the master filter selects all their members', () => {
  const table = shops({ nCubeKey: 3, colorSelectedRow: '#M' });
  page.aUniqueMasterFilter = { 'North|3|5': true, 'Oslo|3|': true };
  table._SetColorsRowsSels();
  expect(backColours(table, 0)).toBe('M-M-----');
});

test('members have the path of their picture, and those without one their description', () => {
  const table = shops();
  const column = Object.assign(columnOf(table, 2), { aMembersImg: { kOslo: 'oslo.svg' } });
  table.Table._set_SoloKeyValue(2, 1, 'a/surveyimages/b.png');
  table.Table._set_Textmatrix(4, 1, '/pictures?of=tea&amp;size=2');
  table.Table._set_Textmatrix(5, 1, 'Tea.SVG');
  table._SeeDimImage(column);
  const images = table.Table.cells.slice(1).map(({ Col }) => Col[1]?.ImageDimension);
  const addresses = ['/pictures?of=tea&size=2', 'Tea.SVG'];
  expect(images.slice(0, 5)).toEqual(['oslo.svg', '../../a/surveyimages/b.png', 'Total', ...addresses]);
  expect(images.at(-1)).toBe('');
});
