import { expect, test } from 'vitest';
import { NFT_Dimension, NFT_Indicator } from '../codes';
import { columnOf, tableOf } from '../testTable';

const VALUE = { nType: NFT_Indicator };

test('of the columns to switch between only one shows, with its clones', () => {
  const cases: [chosen: number, shown: (number | string)[], kept: number][] = [
    [2, [2, '2\tTea', 4], 2],
    [9, [1, 4], 0],
    [4, [4], 4],
  ];
  for (const [nShowHideCons, shown, kept] of cases) {
    const clone = { ...VALUE, nId: '2\tTea', nOriginalId: 2 };
    const table = Object.assign(tableOf({ ...VALUE, ColMinWidth: 40 }, VALUE, clone, VALUE), {
      sShowHideCols: '1_2',
      nShowHideCons,
    });
    table._ExecShowHideCols();
    expect(table.aCoslIDs.filter((id) => columnOf(table, id).bVisible)).toEqual(shown);
    expect([table.nShowHideCons, columnOf(table, 1).ColWidth]).toEqual([kept, shown[0] === 1 ? 40 : 0]);
  }
});

test('a tooltip leaves out the first of several dimensions', () => {
  const dimension = { nType: NFT_Dimension };
  for (const [columns, visible] of [
    [
      [VALUE, dimension, dimension],
      [true, false, true],
    ],
    [
      [VALUE, dimension],
      [true, true],
    ],
  ] as const) {
    const table = Object.assign(tableOf(...columns), { bShowAsTooltip: true });
    table._setAsTooltip();
    expect(table.aCoslIDs.map((id) => columnOf(table, id).bVisible)).toEqual(visible);
  }
});

test('the look of a table has 22 parts', () => {
  const table = Object.assign(tableOf(), { bPautado: true, Palette: 3 });
  const look = table._getDesignMD().split('_XWDesMD_');
  expect([look.length, look[0], look[13], look[15], look[21]]).toEqual([22, '23', '1', '0', '3']);
});
