import { expect, test } from 'vitest';
import * as codes from '../model/codes';
import { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { addRow, tableOf } from '../model/testTable';

test('members without a value go; those that show a zero stay', () => {
  const table = tableOf({ nType: codes.NFT_Dimension }, { nType: codes.NFT_Indicator }, { nType: codes.NFT_Indicator });
  addRow(table, { nLevel: 1 }, 'a', '', 5);
  addRow(table, { nLevel: 1 }, 'b', '', '');
  addRow(table, { nLevel: 1 }, 'c', 0, '');
  table._RemoveRowsEmpty();
  expect(table.Table.cells.slice(1).map(({ Col }) => Col[0]?.Text)).toEqual(['a', 'c']);
});

/** Indicators of which the second and the third have no value; members stand below the second. */
function statement(settings: Partial<cJovrelTable>): string {
  const table = tableOf({ nType: codes.NFT_Row_Indicator }, { nType: codes.NFT_Indicator });
  Object.assign(table, { bIndRows: 1, bHideEmptyRows: true }, settings);
  const rows: [name: string, type: number, level: number, value: number | string][] = [
    ['Sales', codes.NFT_Indicator, 0, 0],
    ['Gifts', codes.NFT_Indicator, 0, ''],
    ['North', codes.NFT_Dimension, 1, 0],
    ['Margin', codes.NFT_Calculated, 0, 0],
    ['Costs', codes.NFT_Indicator, 0, 7],
    ['Staff', codes.NFT_Indicator, 0, 9],
  ];
  for (const [index, [name, nType, nLevel, value]] of rows.entries()) {
    const nId = index + 1;
    table.aRows[nId] = Object.assign(new cJovrelTableRow(), { nId, nType, nRow: nId });
    addRow(table, nLevel > 0 ? { nLevel } : {}, name, value); // the grid doesn't know yet whose rows these are
  }
  table._RemoveRowsEmpty();
  const shown = table.Table.cells.slice(1).filter(({ bVisible }) => bVisible);
  return shown.map(({ nRowId, Col }) => (table.aRows[nRowId]?.bHiddenAtLast ? '-' : Col[0]?.Text)).join(' ');
}

test('a chronological table hides indicators without a value, or shows them as blank lines further down', () => {
  expect(statement({ bHideEmptyRows: false })).toBe('Sales Gifts North Margin Costs Staff');
  expect(statement({})).toBe('Sales Costs Staff');
  expect(statement({ bShowHiddenRowsAtLast: true })).toBe('Sales Costs Staff - -');
  expect(statement({ bShowHiddenRowsAtLast: true, nPosHiddenRowsAtLast: 1 })).toBe('Sales Costs - - Staff');
  expect(statement({ bShowHiddenRowsAtLast: true, nPosHiddenRowsAtLast: 9 })).toBe('Sales - - Costs Staff');
});
