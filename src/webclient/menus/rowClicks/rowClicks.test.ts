import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { forgetCells } from '../../cells/testCells';
import { chooseInMenu, keysOf } from '../../common/menus/testMenus';
import '../../data/catalogue/cubes';
import { UpdateHtml } from '../../stage/replies/elementUpdates';
import { keepInSight } from '../../stage/tables/rowsInSight';
import { LOADED, LOADING, NOT_REQUESTED } from '../../table/model/arrival';
import * as codes from '../../table/model/codes';
import { cJovrelTableRow } from '../../table/model/row';
import { cJovrelTable } from '../../table/model/table';
import { addRow, tableOf } from '../../table/model/testTable';
import { chosenMembers } from '../../table/rowActions/chosenRows';
import { DDRow } from './rowClick';

const NORTH = '[Region].[Key].[7]';
const SOUTH = '[Region].[Key].[8]';
const TEA = '[Product].[Key].[12]';
const COFFEE = '[Product].[Key].[13]';

let sales: cJovrelTable;
let follower: cJovrelTable;
const press = new MouseEvent('click');
const EASParams = vi.fn();

beforeEach(() => {
  forgetCells();
  EASParams.mockClear();
  Object.assign(window, { setJovrelTable2: vi.fn(), EASParams });
  Object.assign(page, { bLoading: 1, jovrelRootMenu: null });
  page.aDimKeys[3] = [1, 2, 3, 5, 7];
  page.aDimNames[3] = ['Region', 'City', 'Product', 'Client', 'Seller'];
  page.aDimGroups[3] = ['', '', '', '', ''];
  Object.assign(page, { bSeg_NF: true, bOffline: false, bHaveMultiFilter: false, chartMultiSelect: '' });
  sales = tableOf(
    { nType: codes.NFT_Dimension, nKey: 1 },
    { nType: codes.NFT_Dimension, nKey: 2 },
    { nType: codes.NFT_Indicator, nKey: 11 },
  );
  addRow(sales, { nLevel: 2, sMD: '2_XWSep_7_XWSep_12' }, 7, 12, 40);
  addRow(sales, { nLevel: 2, sMD: '2_XWSep_8_XWSep_13' }, 8, 13, 50);
  addRow(sales, { nLevel: 1, sMD: '1_XWSep_8' }, 8, '', 50);
  addRow(sales, { nLevel: 0, sMD: '0_XWSep_' }, '', '', 90);
  Object.assign(sales, { nCubeKey: 3, EscId: 'TD1', nDataFromGJD: LOADED, sMenuKeys: '1,2,3,5' });
  follower = Object.assign(new cJovrelTable(), { nDataFromGJD: 1, nCubeKey: 3 });
  page.oEASJovrelTable = { TD1: sales, TD2: follower };
  page.aBISyncTo = { TD1: 'TD2' };
  document.body.innerHTML = `<table id="TableTD1">${[1, 2, 3, 4].map((row) => `<tr trNoF="${row}"></tr>`).join('')}</table>`;
});

const markedRows = () => [...document.querySelectorAll('[aria-current]')].map((row) => row.getAttribute('trNoF'));

test('a clicked row filters what follows the table and stays marked; the total takes that back', () => {
  DDRow(press, 'TD1', 1, 1);
  expect([follower.sFilter, markedRows()]).toEqual([`${NORTH} AND ${TEA}`, ['1']]);
  DDRow(press, 'TD1', 3, 1);
  expect([follower.sFilter, markedRows()]).toEqual([SOUTH, ['3']]);
  DDRow(press, 'TD1', 4, 1);
  expect([follower.sFilter, markedRows()]).toEqual(['', []]);
  expect([page.jovrelRootMenu, EASParams.mock.calls]).toEqual([null, []]);
});

test('a clicked row filters a table of typed values once people have said what becomes of these', () => {
  page.aMetaTD = { TD2: Object.assign([], { 37: [1] }, { C1: Object.assign([], { 3: 4, 19: 7 }) }) };
  document.body.insertAdjacentHTML('beforeend', '<input name="TD2_inputValue" oldValue="5" value="8">');
  const renewed = Object.assign(new cJovrelTable(), { EscId: 'TD1' });
  const answer = (label: string) => {
    page.oEASJovrelTable = { TD1: sales, TD2: follower };
    DDRow(press, 'TD1', 3, 1);
    page.oEASJovrelTable = { TD1: renewed, TD2: follower };
    const buttons = [...document.querySelectorAll<HTMLElement>('dialog button')];
    buttons.find(({ textContent }) => textContent === label)?.click();
    return follower.sFilter;
  };
  expect([answer('Cancel'), answer('No')]).toEqual(['', SOUTH]);
  expect(chosenMembers(renewed)).toEqual([['1=8']]);
  Object.assign(document.querySelector('[name=TD2_inputValue]') ?? {}, { value: '9' });
  follower.nDataFromGJD = NOT_REQUESTED;
  page.oEASJovrelTable = { TD1: sales, TD2: follower };
  DDRow(press, 'TD1', 1, 1);
  expect(chosenMembers(sales), 'nobody is asked about what stays as the server has painted it').toEqual([
    ['1=7', '2=12'],
  ]);
});

test('while new data are on their way, the rows in sight still filter, and stay marked in the new ones', () => {
  const replaceBy = (...dimensions: number[]) => {
    const awaited = tableOf(...dimensions.map((nKey) => ({ nType: codes.NFT_Dimension, nKey })));
    Object.assign(awaited, { EscId: 'TD1', nDataFromGJD: LOADING });
    keepInSight(sales, awaited);
    page.oEASJovrelTable = { TD1: awaited, TD2: follower };
    return awaited;
  };
  replaceBy(3);
  DDRow(press, 'TD1', 3, 1);
  expect(follower.sFilter, 'the choice would be out of sight').toBe('');
  const awaited = replaceBy(1, 2);
  DDRow(press, 'TD1', 3, 1);
  expect([follower.sFilter, markedRows(), chosenMembers(awaited)]).toEqual([SOUTH, ['3'], [['1=8']]]);
});

test.each([
  { layout: 'plain', rows: '<tr><td colid="1">8<td colid="2">13', filter: `${SOUTH} AND ${COFFEE}` },
  { layout: 'unknown here', rows: '<tr><td colid="1">8<td colid="2">14', filter: NORTH },
  {
    layout: 'merged',
    rows: '<tr><td colid="1" rowspan="2">8<td colid="2">14<tr><td colid="2">13',
    filter: `${SOUTH} AND ${COFFEE}`,
  },
  {
    layout: 'with keys',
    rows: '<tr><td colid="1">k8<td colid="1">8<td colid="2">13',
    column: { bShowKeys: true },
    filter: `${SOUTH} AND ${COFFEE}`,
  },
  {
    layout: 'indented',
    rows: '<tr><td colid="1">7<tr><td colid="2">12<tr><td colid="1">8',
    table: { bIndent: true },
    filter: SOUTH,
  },
  {
    layout: 'a total below others',
    rows: '<tr><td colid="1">8<td colid="2">13<tr><td colid="1" colspan="2">',
    filter: '',
  },
])('a row that a reply has painted in another place filters by its own members: $layout', (painted) => {
  Object.assign(sales, painted.table);
  const { cells } = sales.Table;
  if (sales.bIndent) cells.splice(2, 0, ...cells.splice(3, 1)); // sums stand above their rows
  Object.assign(sales.aColumns[1] ?? {}, painted.column);
  document.body.innerHTML = '<div id="DTD1"></div>';
  UpdateHtml('DTD1', `<table>${painted.rows}</table>`);
  follower.sFilter = NORTH;
  document.body.addEventListener('click', (event) => DDRow(event, 'TD1', 1, 1), { once: true });
  [...document.querySelectorAll('td')].at(-1)?.click();
  expect(follower.sFilter).toBe(painted.filter);
});

test('rows chosen on a chart filter together, and the next click is a single one', () => {
  page.chartMultiSelect = '1,2,2,99';
  DDRow(null, 'TD1', 1, 1);
  const together = `((${NORTH} AND ${TEA}) OR (${SOUTH} AND ${COFFEE}))`;
  const members = `${NORTH} OR ${SOUTH} AND ${TEA} OR ${COFFEE}`;
  expect([follower.sFilter, markedRows()]).toEqual([`${members} AND ${together}`, ['1', '2']]);
  DDRow(null, 'TD1', 2, 1);
  expect(follower.sFilter).toBe(`${SOUTH} AND ${COFFEE}`);
});

test('the sum of a range of values filters by all rows of the range', () => {
  sales.bSyncComps = true;
  addRow(sales, { nLevel: -2 }, '', '', 90);
  addRow(sales, { nLevel: 2, sMD: '2_XWSep_9_XWSep_12' }, 9, 12, 40);
  addRow(sales, { nLevel: 2, sMD: '2_XWSep_7_XWSep_13' }, 7, 13, 40);
  addRow(sales, { nLevel: -2 }, '', '', 80);
  DDRow(null, 'TD1', 8, 1);
  const together = `(([Region].[Key].[9] AND ${TEA}) OR (${NORTH} AND ${COFFEE}))`;
  const both = `[Region].[Key].[9] OR ${NORTH} AND ${TEA} OR ${COFFEE} AND ${together}`;
  expect(follower.sFilter).toBe(both);
  Object.assign(sales, { bShowRowTotalAbove: true, bShowColRanges: true });
  DDRow(null, 'TD1', 4, 1);
  DDRow(null, 'TD1', 5, 1);
  expect(follower.sFilter).toBe(both);
});

test.each([
  { clicked: 1, row: 1, offered: [2, 5, 3], text: '1_XWSep_7' },
  { clicked: 2, row: 1, offered: [5, 3], text: '2_XWSep_7_XWSep_12' },
  { clicked: 2, row: 3, offered: [5, 3], text: '1_XWSep_8' },
  { clicked: 1, row: 1, order: '5-7-9', next: 5, text: '1_XWSep_7' },
  { clicked: 2, row: 1, order: '1-2-9', next: 9, text: '2_XWSep_7_XWSep_12' },
  { clicked: 2, row: 1, order: '1-2', offered: [5, 3], text: '2_XWSep_7_XWSep_12' },
])('without followers, row $row drills from its column $clicked (order "$order")', (drill) => {
  const { clicked, row, order = '', offered = [], next = 5, text } = drill;
  page.aBISyncTo = {};
  sales.sDrilldownOrder = order;
  DDRow(press, 'TD1', row, clicked);
  expect(keysOf(page.jovrelRootMenu)).toEqual(offered);
  if (offered.length > 0) chooseInMenu(next);
  expect([page.TDOption, EASParams.mock.calls]).toEqual(['TD1Option', [['RowNav', `${next}_XWSep_${text}`]]]);
});

test('in a chronological table, a row offers what its indicator allows, and closes what stands below it', () => {
  page.aBISyncTo = {};
  const table = tableOf({ nType: codes.NFT_Row_Indicator }, { nType: codes.NFT_Indicator });
  Object.assign(table, { nCubeKey: 3, bIndRows: true, aRowsIDs: [1] });
  const levels = {
    sAllowedDims: '2,3,5,7',
    sLevels: '2',
    sDrillDownKeys: '3,5',
    aEASMD: { 0: '[[1,2,3,5,7]]_XWSep_' },
  };
  table.aRows[1] = Object.assign(
    new cJovrelTableRow(),
    { nId: 1, nType: codes.NFT_Indicator, sName: 'Amount' },
    levels,
  );
  addRow(table, { nRowId: 1, nLevel: 0, sMD: '0_XWSep_' }, '', 40);
  page.oEASJovrelTable = { TD101: table };
  DDRow(press, 'TD101', 1, 1);
  expect(keysOf(page.jovrelRootMenu)).toEqual([3, 7]);
  chooseInMenu(7);
  expect(EASParams).toHaveBeenLastCalledWith('DrillDown', '7_XWSep_1_XWSep_');

  table.aRowsIDs.push(2);
  table.aRows[2] = Object.assign(new cJovrelTableRow(), { nId: 2, nParentId: 1, nType: codes.NFT_Dimension });
  DDRow(null, 'TD101', 1, 1);
  expect(EASParams).toHaveBeenLastCalledWith('Colapse', '2');
});
