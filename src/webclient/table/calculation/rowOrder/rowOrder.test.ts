import { expect, test } from 'vitest';
import * as codes from '../../model/codes';
import { cJovrelTableRow } from '../../model/row';
import type { cJovrelTable } from '../../model/table';
import { addRow, tableOf } from '../../model/testTable';

/** Products and regions with their sales, a subtotal for each product and a total; "b" has the greater total. */
function sales(settings: Partial<cJovrelTable> = {}): cJovrelTable {
  const table = tableOf(
    { nType: codes.NFT_Dimension },
    { nType: codes.NFT_Dimension, nDataType: 1 },
    { nType: codes.NFT_Indicator },
  );
  Object.assign(table, { bShowRowSubtotal: true, nIdOrder: 3, bOrderDesc: true }, settings);
  const rows: Parameters<typeof addRow>[] = [
    [table, { nLevel: 2 }, 'a', 10, 5],
    [table, { nLevel: 2 }, 'a', 9, 8],
    [table, { nLevel: 2 }, 'a', 8, 5],
    [table, { nLevel: 1 }, 'a', '', 18],
    [table, { nLevel: 2 }, 'B', 10, 7],
    [table, { nLevel: 2 }, 'B', 9, 20],
    [table, { nLevel: 1 }, 'B', '', 27],
    [table, { nLevel: 0 }, 'Total', '', 45],
  ];
  for (const row of table.bShowRowTotalAbove ? rows.reverse() : rows) addRow(...row);
  return table;
}

/** By product and region: "a9 a10 a= …". */
function order(table: cJovrelTable): string {
  return table.Table.cells
    .slice(1)
    .map(({ Col }) => `${Col[0]?.Text}${Col[1]?.Text || '='}`)
    .join(' ');
}

test('rows are sorted within the groups that have subtotals', () => {
  const cases: [settings: Partial<cJovrelTable>, order: string][] = [
    [{}, 'a9 a10 a8 a= B9 B10 B= Total='],
    [{ bShowRowTotalAbove: true }, 'Total= a= a9 a8 a10 B= B9 B10'],
    [{ nIdOrder: 1 }, 'B9 B10 B= a8 a9 a10 a= Total='],
    [{ nIdOrder: 2, bOrderDesc: false }, 'a8 a9 a10 a= B9 B10 B= Total='],
    [{ nIdOrder: 99, bOrderDesc: true }, 'a8 a9 a10 a= B9 B10 B= Total='],
    [{ sAdvancedOrder: '3_XWS_0_XWS_0_XWSC_1_XWS_0_XWS_0' }, 'a8 a10 a9 a= B10 B9 B= Total='], // equal ones by members
    [{ sAdvancedOrder: '77_XWS_0_XWS_0_XWSC_3_XWS_0_XWS_0_XWSC_2_XWS_0_XWS_0' }, 'a8 a10 a9 a= B10 B9 B= Total='],
  ];
  for (const [settings, expected] of cases) {
    const table = sales(settings);
    table._order();
    table._AdvSortTableCol();
    expect(order(table), JSON.stringify(settings)).toBe(expected);
  }
});

test('rows go back to the order of their members, all or some', () => {
  const table = sales();
  table.Table.cells.splice(1, 7, ...table.Table.cells.slice(1, 8).reverse());
  table._SortDataTable(5, 7);
  expect(order(table)).toBe('B= B9 B10 a= a8 a9 a10 Total=');
  table.Table.cells.splice(1, 0, ...table.Table.cells.splice(8, 1)); // the total
  table._SortDataTable();
  expect(order(table)).toBe('a8 a9 a10 a= B9 B10 B= Total=');
});

test('without subtotals all rows are sorted as one list; the table knows where its rows are', () => {
  const table = sales({ bShowRowSubtotal: false });
  table.Table.cells = table.Table.cells.filter(({ nLevel }) => nLevel !== 1);
  table.filled.RowPos = { a9: 2 };
  table._order();
  expect(order(table)).toBe('B9 a9 B10 a10 a8 Total=');
  expect(table.filled.RowPos.a9).toBe(2);
  table.bOrderDesc = false;
  table._order();
  expect(order(table)).toBe('a10 a8 B10 a9 B9 Total=');
  expect(table.filled.RowPos.a9).toBe(4);
});

test('hidden subtotals go with the rows before them', () => {
  const table = sales({ bShowRowSubtotal: false, nIdOrder: 1, bOrderDesc: false });
  table._order();
  expect(order(table)).toBe('a8 a9 a10 a= B9 B10 B= Total=');
});

test('dates are in order, however they are written', () => {
  const table = tableOf({ nType: codes.NFT_Dimension, nKeyDataType: 2 });
  for (const [key, text] of [
    ['2024-03-01', '01/03/2024'],
    ['2024-01-15', '15/01/2024'],
  ] as const) {
    addRow(table, { nLevel: 1 }, text);
    Object.assign(table.Table.cells.at(-1)?.Col[0] ?? {}, { SoloKeyValue: key });
  }
  table._order();
  expect(table.Table.cells.slice(1).map(({ Col }) => Col[0]?.Text)).toEqual(['15/01/2024', '01/03/2024']);
});

test('what looks the same in one column is sorted by the next', () => {
  const value = { nType: codes.NFT_Indicator };
  const table = tableOf({ nType: codes.NFT_Dimension }, value, value);
  for (const [name, sold, cost] of [
    ['e', '', 6], // counts as 0
    ['f', 0, 8],
    ['g', 0.2, 7],
    ['a', 10.1, 3],
    ['b', 10.4, 1],
    ['c', 9.4, 5],
    ['d', 10.2, 2],
  ] as const) {
    addRow(table, { nLevel: 1 }, name, sold, cost);
    Object.assign(table.Table.cells.at(-1)?.Col[1] ?? {}, { Text: sold === '' ? '' : sold.toFixed(0) });
  }
  const names = () => table.Table.cells.slice(1).map(({ Col }) => Col[0]?.Text);
  table.sAdvancedOrder = '2_XWS_0_XWS_0_XWSC_3_XWS_0_XWS_0';
  table._AdvSortTableCol();
  expect(names().join('')).toBe('egfcbda');
  table.sAdvancedOrder = '2_XWS_0_XWS_1_XWSC_3_XWS_0_XWS_0';
  table._AdvSortTableCol();
  expect(names().join('')).toBe('bdacegf');
});

test('groups are sorted by their subtotals, with all their rows', () => {
  const cases: [settings: Partial<cJovrelTable>, order: string][] = [
    [{ nSortBySubtotals: 1 }, 'B9 B10 B= a9 a10 a8 a= Total='],
    [{ nSortBySubtotals: 1, bShowRowTotalAbove: true }, 'Total= B= B9 B10 a= a9 a8 a10'],
    [{ nSortBySubtotals: 0 }, 'a9 a10 a8 a= B9 B10 B= Total='],
    [{ nSortBySubtotals: 0, bSortBySubtotals: true }, 'B9 B10 B= a9 a10 a8 a= Total='],
  ];
  for (const [settings, expected] of cases) {
    const table = sales(settings);
    table._order();
    table._SortSubTotalsTable();
    expect(order(table), JSON.stringify(settings)).toBe(expected);
  }
});

test('in a chronological table rows are sorted under their defined row, or go with it', () => {
  const table = tableOf({ nType: codes.NFT_Row_Indicator }, { nType: codes.NFT_Indicator });
  Object.assign(table, { bIndRows: 1, nIdOrder: 2, bOrderDesc: true });
  for (const nId of [4, 6]) table.aRows[nId] = Object.assign(new cJovrelTableRow(), { nId, nRow: nId - 3 });
  addRow(table, { nLevel: 0, nRowId: 4 }, 'sales', 1);
  addRow(table, { nLevel: 1, nRowId: 5 }, '&nbsp;North', 800);
  addRow(table, { nLevel: 0, nRowId: 6 }, 'Costs', 9);
  addRow(table, { nLevel: 1, nRowId: 7 }, '&nbsp;North', 800);
  addRow(table, { nLevel: 2, nRowId: 8 }, '&nbsp;Shop', 7);
  addRow(table, { nLevel: 1, nRowId: 7 }, '&nbsp;East', 1500);
  const ids = () => table.Table.cells.slice(1).map(({ nRowId, Col }) => `${nRowId}${Col[0]?.Text.at(-1)}`);
  table._order();
  expect(ids()).toEqual(['4s', '5h', '6s', '7t', '7h', '8p']);
  Object.assign(table, { nIdOrder: 1, bOrderDesc: false });
  table._order();
  expect(ids()).toEqual(['6s', '7t', '7h', '8p', '4s', '5h']);
  expect([table.aRows[4]?.nRow, table.aRows[6]?.nRow]).toEqual([5, 1]);
  table.bOrderRowId = true;
  table._SortTable();
  expect(ids()).toEqual(['4s', '5h', '6s', '7t', '7h', '8p']);
  table.nIdOrder = 9;
  table._order();
  expect(table.nIdOrder).toBe(-1);
});

test('a chronological table sorted by a pivoted column notes which of its clones it is', () => {
  const clone = (nId: string) => ({ nId, nType: codes.NFT_Indicator, nOriginalId: 2, sPivotKey: nId.slice(2) });
  const source = { nType: codes.NFT_Indicator, bPivoteDate: true };
  const table = tableOf({ nType: codes.NFT_Row_Indicator }, source, clone('2\tJan'), clone('2\tFeb'));
  Object.assign(table, { bIndRows: 1, nIdOrder: 2, sOrderPiv: '2' });
  table._order();
  expect(table.nIdOrder).toBe('2\tFeb');
  Object.assign(table, { nIdOrder: 9, sOrderPiv: '[Date].[Month].[Jan]' });
  table._order();
  expect(table.nIdOrder).toBe('2\tJan');
});
