import { expect, test } from 'vitest';
import type { PeriodValue } from '../../grid/periodSeries';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { addRow, columnOf, tableOf } from '../../model/testTable';
import { removeRangesColumn } from './valueRanges';

/** Products with their sales and units, cut by sales. */
function products(sRanges: string, sales: Partial<cJovrelTableColumn> = {}, settings: Partial<cJovrelTable> = {}) {
  const table = tableOf(
    { nType: codes.NFT_Dimension },
    { nType: codes.NFT_Indicator, sFormat: '0', nTotal: 100, ...sales },
    { nType: codes.NFT_Indicator, sFormat: '0', nTotalType: codes.NFA_Average },
  );
  const rows = { Tea: [10, 1], Coffee: [50, 4], Milk: [5, 2], Cocoa: [35, 3] };
  for (const [name, values] of Object.entries(rows)) addRow(table, { nLevel: 1 }, name, ...values);
  addRow(table, { nLevel: 0 }, 'Total', 100, 10);
  Object.assign(table, { nTotalRow: 5, bShowRowSubtotal: false, sRanges }, settings).filled.bAppliedTotal = true;
  table._SeeRanges();
  return table;
}

/** What stands in the rows, those that sum up a range in brackets. */
function shown({ Table }: cJovrelTable, ...columns: number[]): string[] {
  return Table.cells.slice(1).map(({ Col, nLevel }) => {
    const texts = columns.map((column) => Col[column]?.Text).join(' ');
    return nLevel === -2 ? `[${texts}]` : texts;
  });
}

test('rows stand in the range that reaches up to their value, empty ranges too, each with its total', () => {
  const table = products('2_XWSep_10_20_40_XWSep_1_XWSep_AA0000__XWSep__00AA00', {}, { bShowColRanges: false });
  expect(shown(table, 0, 1, 2)).toEqual([
    'Milk 5 2',
    'Tea 10 1',
    '[<= 10 15 2]',
    '[From 10 to 20  ]',
    'Cocoa 35 3',
    '[From 20 to 40 35 3]',
    'Coffee 50 4',
    '[> 40 50 4]',
    'Total 100 10',
  ]);
  expect(table.nTotalRow).toBe(9);
  expect(table.Table.cells[3]?.Col[2]).toMatchObject({ BackColor: 'AA0000', ForeColor: '000000' });
  expect(table.Table.cells[4]?.Col[0]?.ForeColor).toBe('00AA00');
});

test('in a column of their own, equal steps name the range of each row', () => {
  const table = products('2_XWSep_2_XWSep_0', {}, { bShowRowTotalAbove: true });
  expect(table.aCoslIDs).toEqual([4, 1, 2, 3]);
  expect(shown(table, 3, 0, 1)).toEqual([
    '[Lower than 20 Total 15]',
    'Lower than 20 Milk 5',
    'Lower than 20 Tea 10',
    '[Higher or equal than 20 Total 85]',
    'Higher or equal than 20 Cocoa 35',
    'Higher or equal than 20 Coffee 50',
    ' Total 100',
  ]);
  removeRangesColumn(table);
  expect([table.aCoslIDs, table.Table.ncols]).toEqual([[1, 2, 3], 3]);
});

test.each([
  ['the total', codes.NFM_Porcentage],
  ['a group', codes.NFM_PorcentageSup],
])('shares of %s are cut and summed up as shares, and stay right when the table is recalculated', (_, nMask) => {
  const table = products('2_XWSep_0.3', { nMask }, { bShowColRanges: false });
  table._refresh();
  expect(shown(table, 0, 1)).toEqual([
    'Milk 5.00%',
    'Tea 10.00%',
    '[<= 30.00% 15.00%]',
    'Cocoa 35.00%',
    'Coffee 50.00%',
    '[> 30.00% 85.00%]',
    'Total 100.00%',
  ]);
  expect(columnOf(table, 2).nSumTotal).toBe(100);
});

test('the ranges of a pivot member are those of its own column', () => {
  const clone = (nId: string) => ({ nType: codes.NFT_Indicator, nId, nOriginalId: 2, sFormat: '0' });
  const table = tableOf({ nType: codes.NFT_Dimension }, clone('2\tNorth'), clone('2\tSouth'));
  for (const [name, ...values] of [['Tea', 10, 50] as const, ['Milk', 30, 5] as const]) {
    addRow(table, { nLevel: 1 }, name, ...values);
  }
  Object.assign(table, { nPivots: 1, bShowColRanges: false, sRanges: '2\tSouth\t_XWSep_20_XWSep_1' })._SeeRanges();
  expect(shown(table, 0)).toEqual(['Milk', '[<= 20]', 'Tea', '[> 20]']);
});

test('where totals follow a rule, ranges have the shares of their rows, and formulas the changes that they show', () => {
  const sold = { nType: codes.NFT_Indicator, sFormat: '0', nTotal: 100 };
  const rule = {
    nVisibility: codes.NFV_Customized,
    PersonalizedFilterType: codes.NFF_Above,
    PersonalizedFilterValue: '10',
  };
  const table = tableOf(
    { nType: codes.NFT_Dimension },
    { ...sold, ...rule },
    { ...sold, nMask: codes.NFM_Porcentage },
    { ...sold, nMask: codes.NFM_Comparative, nTypeVar: 3 },
    { nType: codes.NFT_Calculated, sFormat: '0', sFormula: '{(4) Change} * 2' },
  );
  const rows = { Tea: [60, 50], Coffee: [20, 25], Milk: [20, 10], Cocoa: [0, 10], Total: [100, 100] };
  for (const [name, [now = 0, before = 0]] of Object.entries(rows)) {
    addRow(table, { nLevel: Number(name !== 'Total') }, name, now, now, now, '');
    table.Table.cells.at(-1)?.Col[3]?._addTrendDate('2023', { Value: before } as PeriodValue);
  }
  Object.assign(table, { nTotalRow: 5, bShowTotalVis: true, bShowColRanges: false }).filled.bAppliedTotal = true;
  table._refresh();
  table.sRanges = '2_XWSep_30_XWSep_1';
  table._SeeRanges();
  const heads = table.Table.cells.filter(({ nLevel }) => nLevel === -2);
  expect(heads.map(({ Col }) => Col.slice(2, 5).map(({ Text }) => Text))).toEqual([
    ['40.00%', '5', '10'],
    ['60.00%', '10', '20'],
  ]);
});

test('a page that cuts rows itself adds the row of a range, and has it summed up', () => {
  const table = products('', {}, { bShowColRanges: false });
  table._FillSubtotalRangeRow(table.Table, 1, 3, 1, 0, 1, 'Hot', -1, 'AA0000');
  table._AddSubtotalRangeRow(table.Table, 1, 1, 'None', -1);
  table._AddSubtotalRangeRow(table.Table, 99, 1, 'Nowhere', -1);
  expect(shown(table, 0, 1)).toEqual(['[None ]', 'Tea 10', 'Coffee 50', '[Hot 60]', 'Milk 5', 'Cocoa 35', 'Total 100']);
  expect([table.nTotalRow, table.Table.cells[4]?.Col[1]?.BackColor]).toEqual([7, 'AA0000']);
});
