import { expect, test } from 'vitest';
import { NFT_Dimension, NFT_Indicator } from '../../model/codes';
import type { cJovrelTable } from '../../model/table';
import { addRow, tableOf } from '../../model/testTable';

/** A table of two dimensions with rows on these levels. */
function rowsOn(levels: readonly number[], settings: Partial<cJovrelTable>): cJovrelTable {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Dimension }, { nType: NFT_Indicator });
  for (const nLevel of levels) addRow(table, { nLevel }, '', '', 1);
  return Object.assign(table, settings);
}

function shown({ Table }: cJovrelTable): number[] {
  return Table.cells.slice(1).flatMap(({ nLevel, bVisible }) => (bVisible ? nLevel : []));
}

test('details fold away below their subtotals, and come back', () => {
  const table = rowsOn([2, 2, 1, 0], { bShowDetail: false, bShowTotal: true });
  table._ShowDetail();
  expect(shown(table)).toEqual([1, 0]);
  table.bShowDetail = true;
  table._ShowDetail(true);
  expect(shown(table)).toEqual([2, 2, 1, 0]);
  Object.assign(table, { bShowRowSubtotal: false, bShowDetail: false, bShowTotal: false });
  table._ShowDetail();
  expect(shown(table)).toEqual([2, 2]);
});

test('subtotals show or not, without the total', () => {
  const table = rowsOn([2, 1, 0], { bShowRowSubtotal: false });
  expect(table._ShowSubtotalsRows()).toBe(true);
  expect(shown(table)).toEqual([2, 0]);
  table.bShowRowSubtotal = true;
  table._ShowSubtotalsRows();
  expect(shown(table)).toEqual([2, 1, 0]);
});

test('no more rows show below one parent than their level allows', () => {
  const levels = [0, 1, 2, 3, 3, 3, 2, 3, 1, 1, 2, 0, 1];
  const table = rowsOn(levels, { sRowsxLevel: '2,0,2' });
  table._ApplyRowsxLevel();
  expect(shown(table)).toEqual([0, 1, 2, 3, 3, 2, 3, 1, 0, 1]);
});
