import { expect, test } from 'vitest';
import { fedTable, shownRows } from '../filling/testFilling';
import {
  NFA_Add,
  NFF_Above,
  NFM_Acumulated,
  NFM_Porcentage,
  NFT_Calculated,
  NFT_Dimension,
  NFT_Edit,
  NFT_Indicator,
  NFT_Row_Indicator,
  NFV_80_20,
  NFV_Customized,
  NFV_Higher_Avg,
} from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { cDynProp } from '../model/conditionalFormat';
import { cJovrelTableRow } from '../model/row';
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
  table.filled.bApplyVisibility = false;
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

test.each([true, false])('the first recalculation knows what a column adds up to, shown or not: %s', (bVisible) => {
  const table = tableOf(
    { nType: NFT_Dimension },
    { nType: NFT_Indicator, nTotalType: NFA_Add, bVisible },
    { nType: NFT_Calculated, sFormula: '{(2) Sales} / {(2)(+) Total Sales}' },
  );
  addRow(table, { nLevel: 1 }, 'Milk', 10, '');
  addRow(table, { nLevel: 1 }, 'Tea', 30, '');
  table._refresh();
  expect([1, 2].map((row) => table.Table._get_KeyValue(row, 2))).toEqual([0.25, 0.75]);
});

/** Three products with their sales, and a calculation; filled for the first time. */
function filled(
  sales: Partial<cJovrelTableColumn>,
  calculation: Partial<cJovrelTableColumn>,
  settings: Partial<cJovrelTable> = {},
): string[] {
  const products = [
    ['1 Tea', 50],
    ['2 Milk', 10],
    ['3 Cake', 40],
  ];
  const columns = [
    { nType: NFT_Dimension, nKey: 1 },
    { nType: NFT_Indicator, nKey: 11, sFormat: '0', ...sales },
    { nType: NFT_Calculated, sFormula: '{(2) Sales} / {(2)(+) Total Sales}', sFormat: '0.0', ...calculation },
  ];
  const table = Object.assign(fedTable(columns, products, { aDims: ['1'], aIndKeys: ['11'] }), settings);
  Object.assign(table, { bShowTotal: true, sTotalTitle: 'All' });
  table._setcellsoffline();
  table._refresh();
  return shownRows(table);
}

test('a rule may compare with totals, and shares may follow it', () => {
  const above = { nVisibility: NFV_Customized, PersonalizedFilterType: NFF_Above, PersonalizedFilterValue: '0.2' };
  const condition = new cDynProp('0|High|{(2) Sales} > {(2)(+) Total Sales} * 0.2');
  const rows = ['Cake | 40 | 0.4', 'Tea | 50 | 0.5', 'All | 100 | 1.0'];
  expect(filled({}, above)).toEqual(rows);
  expect(filled({ nVisibility: 7, aDynamicProps: [condition] }, {})).toEqual(rows);
  expect(filled({}, { ...above, sFormat: '0.00' }, { bShowTotalVis: true })).toEqual([
    'Cake | 40 | 0.44',
    'Tea | 50 | 0.56',
    'All | 90 | 1.00',
  ]);
  expect(filled({ bVisible: false }, { ...above, sFormat: '0.00' }, { bShowTotalVis: true })).toEqual([
    'Cake | 0.44',
    'Tea | 0.56',
    'All | 1.00',
  ]);
});

test('calculations from running sums follow the order of the rows', () => {
  const settings = { nIdOrder: 2, bOrderDesc: true };
  expect(filled({ nMask: NFM_Acumulated }, { sFormula: '{(2) Sales} / 100' }, settings)).toEqual([
    'Tea | 50 | 0.5',
    'Cake | 90 | 0.9',
    'Milk | 100 | 1.0',
    'All | 100 | 1.0',
  ]);
});

test('sums run on through groups that are sorted by their subtotals', () => {
  const dimensions = [1, 2].map((nKey) => ({ nType: NFT_Dimension, nKey }));
  const sales = { nType: NFT_Indicator, nKey: 11, sFormat: '0' };
  const rows = [
    ['1 North', '1 Tea', 5],
    ['1 North', '2 Milk', 40],
    ['2 South', '1 Tea', 10],
  ];
  const table = fedTable([...dimensions, sales, { ...sales, nMask: NFM_Acumulated }], rows, { aIndKeys: ['11'] });
  Object.assign(table, { nSortBySubtotals: 1, nIdOrder: 3, bShowTotal: true });
  table._setcellsoffline();
  table._refresh();
  expect(shownRows(table)).toEqual([
    'South | Tea | 10 | 10',
    'South | Total | 10 | 10',
    'North | Tea | 5 | 15',
    'North | Milk | 40 | 55',
    'North | Total | 45 | 55',
    ' |  | 55 | 55',
  ]);
});

test('in a chronological table columns are calculated from calculated rows and from shares', () => {
  const table = tableOf(
    { nType: NFT_Row_Indicator },
    { nType: NFT_Calculated, sFormula: '{(3) Sales} + {(4) Share}', sFormat: '0.0' },
    { nType: NFT_Indicator },
    { nType: NFT_Indicator, nMask: NFM_Porcentage },
  );
  const rows = [
    { nId: 1, nType: NFT_Indicator },
    { nId: 2, nType: NFT_Edit, aColFormulas: { 2: '(ID1) * 2' }, bCalcBD: false },
  ];
  Object.assign(table, { bIndRows: 1, aRowsIDs: [1, 2] });
  for (const row of rows) table.aRows[row.nId] = Object.assign(new cJovrelTableRow(), { nLevel: 0 }, row);
  addRow(table, { nLevel: 0, nRowId: 1 }, 'Sales', '', 10, 4);
  addRow(table, { nLevel: 0, nRowId: 2 }, 'Plan', '', '', '');
  table._refresh();
  expect(shownRows(table)[0]).toBe('Sales | 11.0 | 10 | 100.00%');
  expect(table.Table._get_KeyValue(2, 1)).toBe(20);
});
