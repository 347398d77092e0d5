import { expect, test } from 'vitest';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { addRow, columnOf, tableOf } from '../../model/testTable';

/** Two regions with two shops each, one of them hidden, as the data total them: 30 + 25 = 55. */
function shops(values: Partial<cJovrelTableColumn>, settings: Partial<cJovrelTable> = {}): cJovrelTable {
  const dimension = { nType: codes.NFT_Dimension };
  const table = tableOf(dimension, dimension, { nType: codes.NFT_Indicator, sFormat: '0.0', nTotal: 55, ...values });
  addRow(table, { nLevel: 2 }, 'North', 'Oslo', 10);
  addRow(table, { nLevel: 2, bVisible: false }, 'North', 'Bergen', 20);
  addRow(table, { nLevel: 1 }, 'North', 'Total', 30);
  addRow(table, { nLevel: 2 }, 'South', 'Rome', 32);
  addRow(table, { nLevel: 2 }, 'South', 'Bari', -7);
  addRow(table, { nLevel: 1 }, 'South', 'Total', 25);
  addRow(table, { nLevel: 0 }, 'Total', '', 55);
  return Object.assign(table, settings);
}

/** The texts of the subtotals and of the total. */
function totalsOf(table: cJovrelTable): string[] {
  expect(table._SetTotalsTable(columnOf(table, 3))).toBe(true);
  return table.Table.cells
    .filter((row) => [0, 1].includes(row.nLevel) && !row.bOthers)
    .map((row) => row.Col[2]?.Text ?? '');
}

test('each kind of total counts the rows that show', () => {
  const ofShown = { bShowTotalVis: true };
  expect(totalsOf(shops({}))).toEqual(['30.0', '25.0', '55.0']);
  expect(totalsOf(shops({}, ofShown))).toEqual(['10.0', '25.0', '35.0']);
  expect(totalsOf(shops({ nTotalType: codes.NFA_Add }))).toEqual(['10.0', '25.0', '55.0']);
  expect(totalsOf(shops({ nTotalType: codes.NFA_Average }, ofShown))).toEqual(['10.0', '12.5', '11.7']);
  expect(totalsOf(shops({ nTotalType: codes.NFA_Maximum }, ofShown))).toEqual(['10.0', '32.0', '32.0']);
  expect(totalsOf(shops({ nTotalType: codes.NFA_Minimum }, ofShown))).toEqual(['10.0', '-7.0', '-7.0']);
});

test('totals above the rows count the rows below them, and hidden details count', () => {
  const table = shops({ nTotalType: codes.NFA_Add }, { bShowTotalVis: true, bShowRowTotalAbove: true });
  const [header, ...rows] = table.Table.cells;
  table.Table.cells = [header, ...rows.reverse()].filter((row) => row !== undefined);
  for (const row of rows)
    if (row.nLevel === 2 && row.bVisible) Object.assign(row, { bVisible: false, bDetailHidden: true });
  expect(totalsOf(table)).toEqual(['35.0', '25.0', '10.0']);
});

test('shares total 100 %, and with a rule the share that its rows have', () => {
  const share = { nMask: codes.NFM_Porcentage, sFormat: '' };
  const withShares = (table: cJovrelTable) => {
    for (const { Col } of table.Table.cells.slice(1)) {
      Object.assign(Col[2] ?? {}, { MaskValue: Number(Col[2]?.KeyValue) / 55, bMaskValue: true });
    }
    return table;
  };
  expect(totalsOf(withShares(shops(share)))).toEqual(['18.18%', '45.45%', '100.00%']);
  const ruled = withShares(shops(share));
  Object.assign(ruled.filled, { bHaveColVisibility: true, bAppliedOthers: true });
  expect(totalsOf(ruled)).toEqual(['18.18%', '45.45%', '63.64%']);
  addRow(ruled, { nLevel: 0, bOthers: true }, 'Others', '', 20);
  ruled.Table._Move_Row(8, 7);
  expect(totalsOf(ruled)).toEqual(['18.18%', '45.45%', '100.00%']);
  expect(totalsOf(shops({ nMask: codes.NFM_AcumulatedPorc }))).toEqual(['100.00%', '100.00%', '100.00%']);
});

test('a total of nothing leaves no old number behind', () => {
  const table = shops({ nTotalType: codes.NFA_Add }, { bShowTotalVis: true });
  for (const row of [1, 4, 5]) table.Table._set_KeyValue(row, 2, row === 4 ? 7 : -7);
  expect(totalsOf(table)).toEqual(['-7.0', '', '-7.0']);
});

test('columns know their sums over all details and over those that show', () => {
  const table = shops({});
  table._setColTotals();
  expect(columnOf(table, 3)).toMatchObject({ nSumTotal: 55, nTotalVis: 35, nTotalVisQuery: 35 });
});
