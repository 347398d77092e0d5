import { expect, test } from 'vitest';
import { NFF_First, NFT_Dimension, NFT_Indicator, NFT_Period, NFT_Row_Indicator } from '../codes';
import { cJovrelTableRow } from '../row';
import { addRow, columnOf, tableOf } from '../testTable';
import { rowPaths } from './rowPath';

test('rows sort by the texts of their members, numbers as numbers', () => {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Period }, { nType: NFT_Indicator });
  addRow(table, { nLevel: 2 }, '42', '2024-01-01', 7);
  addRow(table, { nLevel: 0, bSubtotalDown: true }, 'Tea', '', 7);
  const path = rowPaths(table, table.Table, { separator: '|', separatorsBehind: 1 });
  expect([path(1), path(2)]).toEqual(['000000000000042|k42|2024-01-01||', '\u00feTea|kTea|\u00fe|||']);
  expect(table._get_DimensionDesc(1, 1, '|', 0, table.Table)).toBe('000000000000042|k42|');
});

test('the rows are sorted by the column whose first rows a filter keeps', () => {
  const table = tableOf({ nType: NFT_Indicator }, { nType: NFT_Indicator, PersonalizedFilterType: NFF_First });
  const sorts: unknown[][] = [];
  table._order = () => sorts.push([table.nIdOrder, table.bOrderDesc]);
  const [other, column] = [columnOf(table, 1), columnOf(table, 2)];
  table.bShowOthers = true;
  table._SortTofilter(column);
  table._SortTofilter(other);
  table.nIdOrder = '1\t';
  table.bOrderDesc = true;
  table.nPivots = 1;
  table._SortTofilter(other);
  expect(sorts).toEqual([
    [2, true],
    [2, true],
    [1, true],
  ]);
  expect(table.nIdOrder).toBe('1\t');
});

test('the columns of a chronological table stand in the order of a row', () => {
  const table = tableOf(
    { nType: NFT_Indicator },
    { nType: NFT_Row_Indicator },
    { nType: NFT_Indicator },
    { nType: NFT_Indicator },
  );
  table.aRowsIDs = [5];
  table.aRows[5] = Object.assign(new cJovrelTableRow(), { nId: 5, nRowOrder: 2 });
  addRow(table, { nRowId: 4 }, 9, 'Cost', 1, 2);
  addRow(table, { nRowId: 5 }, 3, 'Sales', 8, 3);
  table._SortByRow();
  expect(table.aCoslIDs).toEqual([2, 3, 1, 4]);
});
