import { expect, test } from 'vitest';
import * as codes from '../../model/codes';
import { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { addRow, columnOf, tableOf } from '../../model/testTable';

/** Products by their sales. Together they make 100, on average 20. */
const SALES = { Tea: 10, Coffee: 50, Milk: 5, Cocoa: 30, Water: 0, Juice: 5 };

function products(values: Partial<cJovrelTableColumn>): cJovrelTable {
  const table = tableOf({ nType: codes.NFT_Dimension }, { nType: codes.NFT_Indicator, ...values });
  for (const [name, sales] of Object.entries(SALES)) addRow(table, { nLevel: 1 }, name, sales);
  addRow(table, { nLevel: 0, bOthers: true }, 'Others', 1000);
  return table;
}

/** The products that a rule leaves, as they stand. */
function shown(values: Partial<cJovrelTableColumn>, settings: Partial<cJovrelTable> = {}): string {
  const table = Object.assign(products(values), settings);
  table._SetSeeAS(columnOf(table, 2));
  table._ApplyVisibility(columnOf(table, 2));
  const rows = table.Table.cells.filter(({ nLevel, bVisible }) => nLevel === 1 && bVisible);
  return rows.map(({ Col }) => Col[0]?.Text).join(' ');
}

test('80/20 shows the products that make the share, up to the one that completes it', () => {
  expect(shown({ nVisibility: codes.NFV_80_20 })).toBe('Coffee Cocoa');
  for (const nMask of [codes.NFM_Porcentage, codes.NFM_AcumulatedPorc, codes.NFM_RankingDesc, codes.NFM_Average]) {
    expect(shown({ nVisibility: codes.NFV_80_20, nMask }), `${nMask}`).toBe('Coffee Cocoa');
  }
  expect(shown({ nVisibility: codes.NFV_80_20, paretto: 81 })).toBe('Coffee Cocoa Tea');
  expect(shown({ nVisibility: codes.NFV_80_20_Reverse })).toBe('Milk Juice Tea');
  const table = products({ nVisibility: codes.NFV_80_20 });
  table._ApplyVisibility(columnOf(table, 2));
  expect(columnOf(table, 2)).toMatchObject({ nSumTotal: 100, nTotalVis: 80 });
});

test('rows are compared with the average of all, and lower may be better', () => {
  expect(shown({ nVisibility: codes.NFV_Higher_Avg })).toBe('Coffee Cocoa');
  expect(shown({ nVisibility: codes.NFV_Below_Avg })).toBe('Tea Milk Juice');
  expect(shown({ nVisibility: codes.NFV_Below_Avg }, { bShowZeros: true })).toBe('Tea Milk Water Juice');
  expect(shown({ nVisibility: codes.NFV_Higher_Avg, decrement: true })).toBe('Tea Milk Juice');
});

test('a filter that somebody wrote compares with a value, two values, the average or a place', () => {
  const filter = (PersonalizedFilterType: number, PersonalizedFilterValue: string, others = {}) =>
    shown({ nVisibility: codes.NFV_Customized, PersonalizedFilterType, PersonalizedFilterValue, ...others });
  expect(filter(codes.NFF_Above_or_Equal, '10')).toBe('Tea Coffee Cocoa');
  expect(filter(codes.NFF_Above, '10')).toBe('Coffee Cocoa');
  expect(filter(codes.NFF_Between, '30_XWSep_10')).toBe('Tea Cocoa');
  expect(filter(codes.NFF_Below, '', { PersonalizedFilterUseAverage: true })).toBe('Tea Milk Juice');
  expect(filter(codes.NFF_Equal, 'many')).toBe('');
  expect(filter(codes.NFF_Above_or_Equal, '0.3', { nMask: codes.NFM_Porcentage })).toBe('Coffee Cocoa');
  const sorted = { nMask: codes.NFM_AcumulatedPorc, bApplyOrder: true, bOrderDesc: true };
  expect(filter(codes.NFF_Below_or_Equal, '0.9', sorted)).toBe('Coffee Cocoa Tea'); // 50 %, 80 %, 90 %
  for (const nMask of [codes.NFM_Target, codes.NFM_Bullet]) {
    expect(filter(codes.NFF_Above, '10', { nMask }), `${nMask}`).toBe('Coffee Cocoa');
  }
  expect(filter(codes.NFF_First, '2')).toBe('Milk Juice');
  const first = { nVisibility: codes.NFV_Customized, PersonalizedFilterType: codes.NFF_First };
  expect(shown({ ...first, PersonalizedFilterValue: '2' }, { bShowOthers: true })).toBe('Coffee Cocoa');
});

test('rows keep their places among subtotals', () => {
  const table = products({ nVisibility: codes.NFV_80_20 });
  table.aColumns[3] = Object.assign(new cJovrelTableColumn(), { nType: codes.NFT_Dimension });
  for (const row of table.Table.cells.slice(1, -1)) row.nLevel = 2;
  Object.assign(table.Table.cells[3] ?? {}, { nLevel: 1 });
  table.filled.RowPos.Coffee = 2;
  const before = [...table.Table.cells];
  table._ApplyVisibility(columnOf(table, 2));
  expect(table.Table.cells).toEqual(before);
  expect(table.filled.RowPos.Coffee).toBe(2);
});

test('the first alarm that holds decides', () => {
  const table = products({ nVisibility: codes.NFV_Alarm, nAlarm: 7 });
  for (const [at, Alarms] of ['7', '12,7', '7,12', ''].entries()) {
    Object.assign(table.Table.cells[at + 1]?.Col[1] ?? {}, { Alarms });
  }
  table._ApplyVisibility(columnOf(table, 2));
  expect(table.Table.cells.slice(1, 7).map(({ bVisible }) => bVisible)).toEqual([
    true,
    false,
    true,
    false,
    false,
    false,
  ]);
});

test('the first clone takes the rule of its column, or the one whose member has a rule', () => {
  const clones = ['2\tnorth\t', '2\tsouth\t'];
  const table = tableOf(
    { nType: codes.NFT_Dimension },
    { nType: codes.NFT_Indicator, nVisibility: codes.NFV_80_20 },
    ...clones.map((nId) => ({ nId, nType: codes.NFT_Indicator, nOriginalId: 2 })),
  );
  table.nPivots = 1;
  const rules = () => clones.map((id) => columnOf(table, id).nVisibility);
  table._InheritVisibility();
  expect(rules()).toEqual([codes.NFV_80_20, codes.NFV_All]);
  expect(columnOf(table, 2).bVisiblePivot).toBe(false);
  columnOf(table, clones[0] ?? '').nVisibility = codes.NFV_All;
  const command = `2|south,${codes.NFV_Customized},${codes.NFF_Above}@25@0`;
  Object.assign(columnOf(table, 2), { nVisibility: codes.NFV_All, aPivColsVis: { '2\tsouth': command } });
  table._InheritVisibility();
  expect(rules()).toEqual([codes.NFV_All, codes.NFV_Customized]);
  expect(columnOf(table, clones[1] ?? '')).toMatchObject({ PersonalizedFilterType: 2, PersonalizedFilterValue: '25' });
  expect(table.filled.bInheritVisibility).toBe(false);
});
