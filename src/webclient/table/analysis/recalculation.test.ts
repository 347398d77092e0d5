import { expect, test } from 'vitest';
import { NFT_Calculated, NFT_Dimension, NFT_Indicator, NFV_80_20, NFV_Higher_Avg } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { tableOf } from '../model/testTable';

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
