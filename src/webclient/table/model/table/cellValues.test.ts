import { expect, test } from 'vitest';
import { NFA_Add, NFA_Average, NFA_Maximum, NFM_Comparative, NFM_Icon, NFT_Calculated, NFT_Indicator } from '../codes';
import { addRow, columnOf, tableOf } from '../testTable';

test('a column is totalled over the rows of a level and the row of hidden members', () => {
  const table = tableOf({ nType: NFT_Indicator });
  addRow(table, { nLevel: 1 }, 2);
  addRow(table, { nLevel: 0 }, 100);
  addRow(table, { nLevel: 1, bVisible: false }, 4);
  addRow(table, { nLevel: 0, bOthers: true }, 9);
  const total = (type?: number, onlyVisible = false) => table._GetColTotal(0, 1, 0, 1, 4, onlyVisible, false, type);
  expect([total(), total(NFA_Average), total(NFA_Maximum), total(NFA_Add, true)]).toEqual([15, 5, 9, 11]);
  expect(table._GetColTotal(0, 2, 0, 1, 3, false, false, NFA_Average)).toBe(0);
});

test('a cell has data when it shows a text, or has a value where it shows a picture', () => {
  const table = tableOf({ nType: NFT_Calculated }, { nType: NFT_Indicator });
  addRow(table, {}, 0, 0);
  const calculated = columnOf(table, 1);
  const indicator = columnOf(table, 2);
  const has = (column: typeof indicator, ...flags: boolean[]) => table._HaveDataCell(table.Table, column, 1, ...flags);
  expect([has(calculated, true, true), has(indicator, true, true), has(indicator, true, true, false)]).toEqual([
    false,
    true,
    false,
  ]);
  table.Table._set_Textmatrix(1, 1, '');
  const masks = [
    { nMask: 0 },
    { nMask: NFM_Icon },
    { nMask: NFM_Comparative },
    { nMask: NFM_Comparative, nTypeVar: 3 },
  ];
  expect(masks.map((mask) => has(Object.assign(indicator, mask)))).toEqual([false, true, true, false]);
});
