import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { keysOf, pressOn } from '../../common/menus/testMenus';
import '../../data/catalogue/cubes';
import { RANGE_LEVEL } from '../../table/grid/row';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import { cJovrelTableRow } from '../../table/model/row';
import type { cJovrelTable } from '../../table/model/table';
import { addRow, columnOf, tableOf } from '../../table/model/testTable';
import { DDCell } from './cellClick';

const EASNav = vi.fn();

/** Regions and products with a total, a subtotal, a detail and a row for others. */
function salesTable(settings: Partial<cJovrelTable> = {}, column: Partial<cJovrelTableColumn> = {}): cJovrelTable {
  const table = tableOf(
    { nType: codes.NFT_Dimension, nKey: 1 },
    { nType: codes.NFT_Dimension, nKey: 2 },
    { nType: codes.NFT_Indicator, nKey: 11, aEASMD: { 2: '[[3,5]]_XWSep_1,2' }, ...column },
  );
  addRow(table, { nLevel: 1, sMD: '1_XWSep_7' }, 7, '', 90);
  addRow(table, { nLevel: 2, sMD: '2_XWSep_7_XWSep_12' }, 7, 12, 40);
  addRow(table, { nLevel: 2, sMD: '2_XWSep_others', bOthers: true }, 'Others', '', 50);
  addRow(table, { nLevel: 2, sMD: '2_XWSep_8_XWSep_12' }, 8, 12, '');
  const period = { nPeriodKey: 4, dFechaIni: '2024-01-01', dFechaFin: '2024-03-01' };
  Object.assign(table, { nCubeKey: 3, bShowAlarms: false, ...period }, settings);
  page.oEASJovrelTable = { TD1: table };
  return table;
}

/** The clicked value as the menu gets it: its head, then its filter. */
function clicked(row: number, column: number | string = 3): string[] {
  page.jovrelRootMenu?.close();
  DDCell(pressOn(document.body), 'TD1', row, column, 'line');
  return (page.jovrelRootMenu?.isOpen ? page.EASMD : '').split('_XWSDSS_');
}

/** The dimensions that the open menu offers. */
const offered = () => keysOf(page.jovrelRootMenu).filter(Number);

beforeEach(() => {
  page.bSeg_NF = true;
  page.aDimKeys[3] = [1, 2, 5, 3];
  page.aDimNames[3] = ['Region', 'Product', 'Year', 'Channel'];
  page.aDimGroups[3] = ['', '', '', ''];
  page.aDimFNames[3] = ['[Region].[Key]', '[Product].[Key]', '[Year].[Key]', '[Channel].[Key]'];
  Object.assign(window, { EASNav, bLoading: 1 });
});

test('a value is described by its indicator, its period and all that it is filtered by', () => {
  salesTable({ sFilter: '[Year].[Key].[2024]', sAdvancedFilter: '{1}>5' });
  expect(clicked(2)).toEqual([
    '11;0|1,2|4|2024-01-01|2024-03-01|-1|1|0_1||-1',
    '[Year].[Key].[2024] AND [Region].[Key].[7] AND [Product].[Key].[12]',
    '{1}>5',
    'line',
  ]);
  expect([page.EASCube, offered(), page.EASComp]).toEqual([3, [3, 5], 'TD1']);
  expect(clicked(1)[1]).toBe('[Year].[Key].[2024] AND [Region].[Key].[7]');
  expect(offered()).toEqual([]);
});

test('the row for others stands for what the table does not show', () => {
  salesTable().filled.sWhereWithVisibility = '([Region].[Key].[7])';
  expect(clicked(3)[1]).toBe('[EXCEPT] ([Region].[Key].[7])');
});

test('the sum of a range stands for the rows of that range, above or below it', () => {
  const table = salesTable();
  table.Table.cells.splice(3); // up to the first product
  addRow(table, { nLevel: RANGE_LEVEL }, '', '', 40);
  for (const region of [8, 9]) addRow(table, { nLevel: 2, sMD: `2_XWSep_${region}_XWSep_12` }, region, 12, 60);
  addRow(table, { nLevel: RANGE_LEVEL }, '', '', 120);
  const products = (...regions: number[]) =>
    `((${regions.map((key) => `[Region].[Key].[${key}] AND [Product].[Key].[12]`).join(') OR (')}))`;
  expect([clicked(3)[1], clicked(6)[1]]).toEqual([products(7), products(8, 9)]);
  Object.assign(table, { bShowRowTotalAbove: true, bShowColRanges: true });
  expect(clicked(3)[1]).toBe(products(8, 9));
});

test('nothing opens on an empty cell, for a column that is gone, or without the right', () => {
  salesTable();
  expect([clicked(4), clicked(2, 9)]).toEqual([[''], ['']]);
  page.bSeg_NF = false;
  expect(clicked(2)).toEqual(['']);
  page.bSeg_NF = undefined; // a page that says nothing of the right denies nothing
  expect(clicked(2)).toHaveLength(4);
});

test.each<[string, Partial<cJovrelTableColumn>, string]>([
  ['previous periods', { nMask: codes.NFM_Previous_Periods, nPreviousPeriods: 3 }, '11;23¬3|…|0_1'],
  ['a comparison', { nMask: codes.NFM_Comparative, nVariationType: 999, nTypeVar: 2 }, '11;11¬999¬2|…|1_1'],
  ['a target', { nMask: codes.NFM_Target }, '11;13|…|1_1'],
  ['an indicator of another cube', { indicatorCubeKey: 4 }, 'Cx3x4x11;0|…|0_1'],
])('a column with %s says so', (_, column, expected) => {
  salesTable({}, column);
  const [indicator, , , , , , , alarms] = (clicked(2)[0] ?? '').split('|');
  expect(`${indicator}|…|${alarms}`).toBe(expected);
  expect(page.EASCube).toBe(column.indicatorCubeKey ?? 3);
});

test('columns for members of the pivots add these; a total adds none, and a period is that of the column', () => {
  const table = salesTable({ sPivots: '5,-1', nPivots: 2 });
  for (const sPivotKey of ['2023\t2024-02-01', `2023\t${codes.NFColPivoteTotal}`]) {
    Object.assign(columnOf(table, 3), { nOriginalId: 1, sPivotKey });
    const [head = '', filter] = clicked(1);
    const isTotal = sPivotKey.includes(codes.NFColPivoteTotal);
    expect(head.split('|').slice(3, 5)).toEqual(isTotal ? ['2024-01-01', '2024-03-01'] : ['2024-02-01', '2024-02-01']);
    expect(filter).toBe('[Region].[Key].[7] AND [Year].[Key].[2023]');
  }
});

test('in a chronological table the indicator and the members stand in the rows', () => {
  const table = tableOf({ nType: codes.NFT_Row_Indicator }, { nType: codes.NFT_Indicator });
  Object.assign(table, { nCubeKey: 3, bIndRows: true, aRowsIDs: [1, 2] });
  const top = { nId: 1, nType: codes.NFT_Indicator, nKey: 12, sFilter: '[Year].[Key].[2024]', sLevels: '5' };
  table.aRows[1] = Object.assign(new cJovrelTableRow(), top, { aEASMD: { 1: '[[2]]' } });
  table.aRows[2] = Object.assign(new cJovrelTableRow(), { nId: 2, nParentId: 1, nType: codes.NFT_Dimension, nKey: 1 });
  addRow(table, { nRowId: 2, nLevel: 1, sMD: '1_XWSep_2_XWSep_7' }, '[Region].[Key].[7]', 40);
  table.filled.RowPos['2_XWSep_7'] = 1;
  page.oEASJovrelTable = { TD1: table };
  const [head = '', filter] = clicked(1, 2);
  expect(head).toMatch(/^12;0\|5\|/);
  expect(filter).toBe('[Year].[Key].[2024] AND [Region].[Key].[7]');
  expect([page.EASCube, offered()]).toEqual([3, [2]]);
});

test('a table that drills in a fixed order goes to its first dimension at once', () => {
  salesTable({ sDrilldownOrder: '5-7-9' });
  expect(clicked(2)).toEqual(['']);
  expect(EASNav).toHaveBeenCalledWith('5');
  expect(page.EASMD).toContain('|5-7-9|');
});
