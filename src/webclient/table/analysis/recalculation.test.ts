import { expect, test } from 'vitest';
import { NFA_Add, NFT_Calculated, NFT_Dimension, NFT_Indicator, NFV_80_20, NFV_Higher_Avg } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { addRow, columnOf, tableOf } from '../model/testTable';

/** Notes whose visibility rule is applied. */
function rulesApplied(table: cJovrelTable): number[] {
  const applied: number[] = [];
  table._ApplyVisibility = (column) => applied.push(Number(column.nId));
  return applied;
}

test('the last rule picks the rows, once for each filling', () => {
  const table = tableOf(
    { nType: NFT_Dimension },
    { nType: NFT_Indicator, nVisibility: NFV_80_20 },
    { nType: NFT_Indicator, nVisibility: NFV_Higher_Avg },
    { nType: NFT_Calculated, nVisibility: NFV_80_20 },
  );
  const applied = rulesApplied(table);
  table.bShowRowSubtotal = false;
  table._refresh(1, true);
  table._refresh();
  expect(applied).toEqual([3]);
  table.bApplyVisibility = false;
  table._refresh();
  expect(applied).toEqual([3, 4]);
});

test('a calculated column has its values at once, wherever the columns stand that it refers to', () => {
  const calculated = (sFormula: string) => ({ nType: NFT_Calculated, sFormula });
  const table = tableOf(
    { nType: NFT_Dimension },
    calculated('{(3) Double} + 1'),
    calculated('{(4) Sales} * 2'),
    { nType: NFT_Indicator },
    calculated('{(6) Circle} + 1'),
    calculated('{(5) Circle} + 1'),
  );
  addRow(table, { nLevel: 1 }, 'Tea', '', '', 10, '', '');
  table._refresh(1);
  const values = [2, 3, 5, 6].map((id) => table.Table._get_KeyValue(1, columnOf(table, id).nColumn));
  expect(values).toEqual([21, 20, 1, 2]);
});

test('the first recalculation knows what the columns add up to', () => {
  const table = tableOf(
    { nType: NFT_Dimension },
    { nType: NFT_Indicator, nTotalType: NFA_Add },
    { nType: NFT_Calculated, sFormula: '{(2) Sales} / {(2)(+) Total Sales}' },
  );
  addRow(table, { nLevel: 1 }, 'Milk', 10, '');
  addRow(table, { nLevel: 1 }, 'Tea', 30, '');
  table._refresh();
  expect([1, 2].map((row) => table.Table._get_KeyValue(row, 2))).toEqual([0.25, 0.75]);
});
