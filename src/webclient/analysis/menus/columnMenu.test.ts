import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { progressBar } from '../../../surroundings/ui/progressBar';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { type Rows, rowsOf } from '../../common/menus/testMenus';
import { LOADED } from '../../table/model/arrival';
import * as codes from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { columnOf, tableOf } from '../../table/model/testTable';
import { initializeEASVars } from '../page/tableVariables';
import { watchCommands } from '../requests/testCommands';
import { openWorkspace } from '../workspace/testWorkspace';
import { colAction } from './columnActions';
import { colMenu } from './columnMenu';

const REGION = 1;
const SALES = 2;
const COSTS = 3;
const MARGIN = 4;
let table: cJovrelTable;
let commands: ReturnType<typeof watchCommands>;

beforeEach(() => {
  commands = watchCommands();
  table = tableOf(
    { nType: codes.NFT_Dimension, nKey: 1, sName: 'Region' },
    { nType: codes.NFT_Indicator, nKey: 11, sName: 'Sales' },
    { nType: codes.NFT_Indicator, nKey: 12, sName: 'Costs' },
    { nType: codes.NFT_Calculated, sName: 'Margin', sFormula: '2 * {(3) Costs}' },
  );
  Object.assign(table, { nCubeKey: 3, sShowHideCols: '2_3', nShowHideCons: 2 });
  Object.assign(page, { oEASJovrelTable: table, bLoading: 1, bNewEas: false, sLogginFrom: 'XYLAR' });
  Object.assign(page, {
    cellEasProps: null,
    objWindows: null,
    nCube: 3,
    aDimKeys: { 3: [1, 2] },
    aDimNames: { 3: ['Region', 'Product'] },
    aDimGroups: { 3: ['', ''] },
  });
  initializeEASVars();
});

/** The names in a menu, with those of its submenus in brackets. */
const outline = (rows: Rows): string => rows.map((row) => (Array.isArray(row) ? `[${outline(row)}]` : row)).join(' ');
function menuFor(id: number): string {
  page.jovrelRootMenu = null;
  colMenu(new MouseEvent('click'), columnOf(table, id).nType, id);
  return outline(rowsOf(page.jovrelRootMenu));
}
const choose = (id: number, key: string | number) => {
  menuFor(id);
  colAction(key);
};

test('each kind of column has a menu of its own, and the phone app offers less', () => {
  expect(menuFor(SALES)).toMatch(/^Edit .*\[Show Column Costs\].*\[Total .*Hide Delete$/);
  expect(menuFor(COSTS)).toMatch(/^Edit(?!.*(Show Column|Delete))/); // a formula needs it
  expect(menuFor(MARGIN)).toMatch(/Delete$/);
  expect(menuFor(REGION)).toMatch(/\[Change attribute.*Delete$/);
  page.sLogginFrom = 'appDashboards';
  expect(menuFor(SALES)).toMatch(/^\[Order (?!.*(Edit|Show Column|\[Total|Colours))/);
});

test('in the single-page layout an open panel for properties takes the place of the menu', () => {
  table = openWorkspace();
  page.cellEasProps?.expand();
  progressBar.done(); // as though the page for the table had come
  expect(menuFor(SALES)).toBe('');
  expect(page.objWindows?.get(page.lastWinViewId)?.title).toBe('Column - Sales');
  page.cellEasProps?.collapse();
  expect(menuFor(SALES)).toMatch(/^Edit/);
});

test.each([
  ['Order1', 'ORDER', 'ORDER,0,1,2'],
  ['TOT,3', 'ColTotal', '2,3'],
  ['CMP,1', 'CompPeriods', '2,1,'],
  ['DUP,11,999,1', 'DuplicateAs', '2,11,999,1'],
  ['SEE,1', 'SeeAs', '2,1'],
  ['VDynProp_6,12', 'Visibility', '2,6,12'],
  ['SubTotal', 'SubDim', '2'],
  ['SHOWCOL_3', 'SHOWCOL', '3'],
  [7, 'ChangeDim', '3,7_XWS_2'],
])('the choice %s sends %s with %s', (key, word, value) => {
  choose(SALES, key);
  expect(commands).toEqual([[word, value]]);
});

test('a table with its data does at once what it can', () => {
  table.nDataFromGJD = LOADED;
  const easdrop = vi.spyOn(table, '_easdrop').mockImplementation(() => {});
  for (const key of ['HIDE', 'DUP,1', 'DUP,11,999', 'DelCol']) choose(SALES, key);
  expect(easdrop.mock.calls).toEqual([
    ['HIDE', '2'],
    ['DuplicateAs', '2,1'],
  ]);
  expect(commands).toEqual([
    ['DuplicateAs', '2,11,999'],
    ['DelCol', '2'],
  ]);
});

test('a number of periods goes to the column that it was asked for, whatever menu opened since', () => {
  const dialogs = watchDialogs();
  choose(SALES, 'DUP,23');
  menuFor(COSTS);
  dialogs[0]?.answer('3');
  page.bNFTPeriod = true; // the rows are periods
  choose(SALES, 'DUP,21');
  expect(commands).toEqual([
    ['DuplicateAs', '2,23,3'],
    ['DuplicateAs', '2,21,0'],
  ]);
  choose(SALES, 'DUP,24');
  expect(dialogs).toHaveLength(2);
});
