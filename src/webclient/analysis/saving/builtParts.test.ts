import { expect, test } from 'vitest';
import { NFT_Calculated, NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { columnOf, tableOf } from '../../table/model/testTable';
import { builtParts } from './builtParts';

test.each<[string, (table: cJovrelTable) => unknown, isBuilt: boolean]>([
  ['another period', (table) => Object.assign(table, { nPeriodKey: 5, oFI: '2024-02-01' }), false],
  ['a filter', (table) => Object.assign(table, { sFilter: '[R].[1]' }), false],
  ['an order', (table) => Object.assign(columnOf(table, 2), { bApplyOrder: true, bOrderDesc: true }), false],
  ['a column in another place', (table) => table.aColsIdsOriginal.reverse(), false],
  ['a drill', (table) => Object.assign(columnOf(table, 1), { nKey: 2 }), false],
  ['a formula', (table) => Object.assign(columnOf(table, 3), { sFormula: '{(2) Amount} / 2' }), true],
  ['ranges', (table) => Object.assign(table, { sRanges: '0_XWSep_100' }), true],
  ['a column less', (table) => table.aColsIdsOriginal.pop(), true],
])('%s: whether that was built', (_, change, isBuilt) => {
  const table = tableOf(
    { nType: NFT_Dimension, nKey: 1 },
    { nType: NFT_Indicator, nKey: 11 },
    { nType: NFT_Calculated, sFormula: '{(2) Amount}' },
  );
  table.aColsIdsOriginal = [...table.aCoslIDs];
  const before = builtParts(table._Save());
  change(table);
  expect(builtParts(table._Save()) !== before).toBe(isBuilt);
});
