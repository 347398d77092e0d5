import { expect, test } from 'vitest';
import * as codes from '../model/codes';
import { addRow, columnOf, tableOf } from '../model/testTable';

test('a page makes totals and subtotals row by row', () => {
  const dimension = { nType: codes.NFT_Dimension };
  const indicator = { nType: codes.NFT_Indicator, nTotalType: codes.NFA_Average, sFormat: '0.0', nTotal: 9 };
  const table = tableOf(dimension, dimension, indicator);
  addRow(table, { nLevel: 2 }, 'Tea', 'North', 2);
  addRow(table, { nLevel: 2 }, 'Tea', 'South', 5);
  addRow(table, { nLevel: 1 }, 'Tea', '', 7);
  addRow(table, { nLevel: 2, bVisible: false }, 'Milk', 'North', 4);
  addRow(table, { nLevel: 1 }, 'Milk', '', 4);
  addRow(table, { nLevel: 0 }, 'Total', '', 11);
  const { Table: grid } = table;
  const column = columnOf(table, 3);
  let values: number[] = [];
  let state: ReturnType<typeof table._process_HideSubt_Rows> = [true, [], false];
  for (const row of [1, 2, 3, 4, 5]) {
    values = table._setSubtotalValues(row, grid, 2, values, 0, column, 1);
    const [isEmpty, marks, hasMarks] = state;
    state = table._process_HideSubt_Rows(row, grid, 1, isEmpty, 2, marks, hasMarks);
  }
  expect([3, 5].map((row) => grid._get_KeyValue(row, 2))).toEqual([3.5, 0]);
  expect([state[2], Object.keys(state[1]), grid._is_RowVisible(5)]).toEqual([true, ['5'], false]);

  let sums: ReturnType<typeof table._setTotalsValues> = [[], 0];
  for (const row of [1, 2, 3, 4, 5]) sums = table._setTotalsValues(row, grid, 2, sums[0], column, 0, sums[1]);
  expect(sums).toEqual([[2, 5], 7]);
  expect(table._setTotalsValues(6, grid, 2, sums[0], column, 0, sums[1])).toEqual([[], 7]);
  expect([column.nTotalMask, grid._get_Textmatrix(6, 2)]).toEqual([9, '9.0']);
});
