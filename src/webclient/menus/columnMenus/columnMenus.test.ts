import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { labelsOf, type MenuEntry } from '../../common/menus/entries';
import { chooseInMenu, keysOf, pressOn, rowsOf, submenu } from '../../common/menus/testMenus';
import { EASParams } from '../../stage/tableCommands/commandsForServer';
import { LOADED } from '../../table/model/arrival';
import * as codes from '../../table/model/codes';
import { cJovrelTableRow } from '../../table/model/row';
import type { cJovrelTable } from '../../table/model/table';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { columnOf, tableOf } from '../../table/model/testTable';
import { setMenuTarget } from '../menuTarget';
import { colMenuGraph } from './chartColumnMenus';
import { colMenuTC } from './chronologicalColumnMenu';
import { colAction } from './columnActions';
import { columnEntries } from './columnMenu';
import { rowIndTCMenu, TCIndDD } from './rowHeadMenus';

const REGION = { nType: codes.NFT_Dimension, nKey: 1, sName: 'Region' };
const SALES = { nType: codes.NFT_Indicator, nKey: 11, sName: 'Sales' };
const COSTS = { nType: codes.NFT_Indicator, nKey: 12, sName: 'Costs' };
const MARGIN = { nType: codes.NFT_Calculated, sName: 'Margin', sFormula: '{(2) Sales}-{(3) Costs}' };

let table: cJovrelTable;
/** "word value" of each command that went to the server. */
let sent: string[];

beforeEach(() => {
  sent = [];
  document.body.innerHTML = `<form id="ScenForm"><input id="TD1Option" name="word"><input id="TD1Value" name="value"></form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    sent.push([...new FormData(this).values()].join(' '));
    document.getElementById(this.target)?.remove(); // the next post waits for no answer
  });
  Object.assign(window, { EASParams });
  Object.assign(page, {
    aMetaTD: { TD1: Object.assign([], { 37: [1, 2, 3, 4], 44: 2 }) },
    aDimsKeysOrig: {},
    bDesigner: false,
    bLoading: 1,
  });
  table = showTable(REGION, SALES, COSTS, MARGIN);
});
afterEach(() => vi.restoreAllMocks());

function showTable(...columns: Parameters<typeof tableOf>): cJovrelTable {
  const shown = Object.assign(tableOf(...columns), { EscId: 'TD1', nCubeKey: 2 });
  setTableWithId('TD1', shown);
  return shown;
}

/** The names in a menu, with those of its submenus in brackets. */
function outline(entries: readonly MenuEntry[]): string {
  const text = (labels: unknown): string =>
    Array.isArray(labels) ? `[${labels.map(text).join(' ')}]` : String(labels);
  const [, ...labels] = labelsOf('', entries);
  return labels.map(text).join(' ');
}

const menuFor = (id: number) => outline(columnEntries({ type: columnOf(table, id).nType, id, tableId: 'TD1' }));

test('a column can be removed unless a formula needs it, or it is the last indicator', () => {
  expect([1, 2, 3, 4].map((id) => menuFor(id).includes('Remove'))).toEqual([true, false, false, true]);
  const double = { nType: codes.NFT_Calculated, sName: 'Double', sFormula: '{(4) Margin}*2' };
  table = showTable(REGION, SALES, COSTS, MARGIN, double);
  expect([4, 5].map((id) => menuFor(id).includes('Remove'))).toEqual([false, true]);
  table = showTable(REGION, { ...SALES, nType: codes.NFT_Indicator_Column }, COSTS, MARGIN);
  expect([2, 3].map((id) => menuFor(id).includes('Remove'))).toEqual([true, false]);
  table = showTable(REGION, SALES, COSTS);
  expect(menuFor(2)).toContain('Remove');
  table = showTable(REGION, SALES);
  expect(menuFor(2)).not.toContain('Remove');
});

test('only what holds for the table is offered, and what is set is ticked', () => {
  Object.assign(table, { nIdOrder: 2, bOrderDesc: true, bEditionMode: true });
  Object.assign(columnOf(table, 2), { nTotalType: codes.NFA_Add, nMask: codes.NFM_Advance, nVisibility: 4 });
  const menu = menuFor(2);
  for (const part of ['[Order Ascendent *Descendent]', '*Sum]', '*Higher than Average', '[Configure (Progress)']) {
    expect(menu).toContain(part);
  }
  expect(menu).toMatch(/\*Edition Mode$/);
  columnOf(table, 2).nMask = codes.NFM_GraphTrend;
  expect(menuFor(2)).toContain('--- Configure (Chart) ---');
  table.nPivots = 1;
  expect(menuFor(2)).not.toContain('[Order');
  expect(menuFor(1)).toContain('[Order');
  expect(menuFor(2)).toContain('*Show Pivot Details');
});

test('where the table shows all dimensions that it may, there is none to exchange one for', () => {
  page.aDimsKeysOrig = { TD1: [1] };
  expect(menuFor(1)).toContain('[Change attribute]');
});

test('rows can be chosen by conditional formats, or without them by alarms', () => {
  const alarm = { alarm_key: 5, is_target: false, is_init: false };
  Object.assign(parent, { aInds: { 11: { a_alarms: [alarm, { ...alarm, alarm_key: 6 }] } } });
  page.aProperties = { 5: [5, 'Too low', '', '', '', '', false, false, false, ''] };
  Object.assign(columnOf(table, 2), { nVisibility: codes.NFV_Alarm, nAlarm: 5 });
  expect(menuFor(2)).toContain('Lower than Average --- *Too low]');
  Object.assign(columnOf(table, 2), { aDynamicProps: [{ sName: 'Red' }, { sName: '*Bold' }], nVisibility: 7 });
  expect(menuFor(2)).toContain('Lower than Average --- *Red &#42Bold]');
});

test.each([
  ['Order1', 'ORDER ORDER,0,1,2'],
  ['Order3', 'ORDER ORDER,1,1,2'],
  ['TOT,3', 'ColTotal 2,3'],
  ['CMP,1', 'CompPeriods 2,1,'],
  ['SEE,11,999,1', 'SeeAs 2,11,999,1'],
  ['VDynProp_6,12', 'Visibility 2,6,12'],
  ['SubTotal', 'SubDim 2'],
  ['DelCol', 'DelCol 2'],
  ['EditionModeTD1', 'EditionMode '],
  [1234, 'ChangeDim 2,1234_XWS_2'],
])('the choice %s sends %s', (key, command) => {
  setMenuTarget({ type: codes.NFT_Indicator, id: 2, tableId: 'TD1' });
  colAction(key);
  expect(sent).toEqual([command]);
});

test('a table with its data does at once what it can', () => {
  table.nDataFromGJD = LOADED;
  const easdrop = vi.spyOn(table, '_easdrop').mockImplementation(() => {});
  setMenuTarget({ type: codes.NFT_Indicator, id: 2, tableId: 'TD1' });
  for (const key of ['HIDE', 'SEE,1', 'SEE,12']) colAction(key);
  expect(easdrop.mock.calls).toEqual([
    ['HIDE', '2'],
    ['SeeAs', '2,1'],
  ]);
  expect(sent).toEqual(['SeeAs 2,12']);
});

test('the formula of a row opens as it is now, not as the server has sent it', () => {
  const dialogs = watchDialogs();
  const row = { nId: 4, nType: codes.NFT_Calculated, sName: 'Margin', sFormula: '{(1) Sales}*2', sFormat: '0' };
  table.aRows[4] = Object.assign(new cJovrelTableRow(), row);
  page.aColsEdit = { TD1: { R4: [4, '', 'Sales', '{(1) Sales}', ''] } };
  setMenuTarget({ type: codes.NFT_Calculated, id: 4, tableId: 'TD1' });
  colAction('CalcRow');
  expect(dialogs[0]?.given.slice(5, 9)).toEqual(['Margin', 1, '{(1) Sales}*2', '0']);
});

test('a column that the page has added itself has colours and a filter, too', () => {
  const dialogs = watchDialogs();
  Object.assign(page, {
    aStyle_Col: { TD1: { 2: 'of values' } },
    aColsEdit: { TD1: { 2: [2, 'Sales'] } },
    jsDir: '',
  });
  for (const [id, key] of [
    [3, 'Colors'],
    [3, 'ColumnFilter'],
    [2, 'ColumnFilter'], // the server's page tells none
  ] as const) {
    setMenuTarget({ type: codes.NFT_Indicator, id, tableId: 'TD1' });
    colAction(key);
    dialogs.at(-1)?.cancel();
  }
  expect(dialogs.map(({ address }) => address.split('?')[0])).toEqual(['EditColorCol.php', 'filterwiz.php']);
  expect(dialogs[0]?.address).toContain('DATAI');
});

test('an answer goes to the column that was asked about, whatever menu opened since', () => {
  const dialogs = watchDialogs();
  for (const [key, answer, command] of [
    ['SEE,23', '3', 'SeeAs 2,23,3'],
    ['CONFIGTREND', '8', 'SeeAs 2,35,8'],
    ['VDynProp_3', '2@100', 'Visibility 2,3,2@100'],
  ] as const) {
    setMenuTarget({ type: codes.NFT_Indicator, id: 2, tableId: 'TD1' });
    colAction(key);
    setMenuTarget({ type: codes.NFT_Dimension, id: 7, tableId: 'TD5' });
    dialogs.at(-1)?.answer(answer);
    expect(sent.pop()).toBe(command);
  }
});

test('the menu of months ticks their order when the rows follow one of them', () => {
  Object.assign(table, { nIdOrder: 3, bOrderDesc: true });
  columnOf(table, 3).nOriginalId = 2; // the month's own column
  setMenuTarget({ type: codes.NFT_Indicator, id: 2, tableId: 'TD1', clone: '2_XWTab_2024-01-01' });
  colAction('Order1');
  expect(sent).toEqual(['ORDER ORDER,0,1,2|2_XWSChr9_2024-01-01']);
  const orderIn = (clone?: string) => {
    colMenuTC(pressOn(document.body), codes.NFT_Indicator, 2, 'TD1', clone);
    return submenu(rowsOf(page.jovrelRootMenu), 'Order').slice(1);
  };
  expect([orderIn(), orderIn('3')]).toEqual(Array(2).fill(['Ascendent', '*Descendent']));
  expect(orderIn('4')).toEqual(['Ascendent', 'Descendent']);
});

test('a period that is split by every dimension there is can be put together again', () => {
  Object.assign(page, {
    arrTCPivsDims: { TD101: [5] },
    arrTCPivotCub: { TD101: 2 },
    arrTCPivotCol: { TD101: { 2: '5' } },
  });
  colMenuTC(pressOn(document.body), codes.NFT_Indicator, 2, 'TD101');
  expect(rowsOf(page.jovrelRootMenu)).toContainEqual(['Pivot dimension', 'Delete Pivot Dimension']);
  expect(keysOf(page.jovrelRootMenu)).toContainEqual(['DPD,']);
});

test('a row of a chronological table opens into members, and closes', () => {
  Object.assign(page, { aDimKeys: { 2: [7] }, aDimNames: { 2: ['Shop'] }, aDimGroups: { 2: [''] } });
  const drilled = [[7], []] as const;
  rowIndTCMenu(pressOn(document.body), codes.NFT_Indicator, 4, 1, 2, drilled, 'row 4', 'TD1');
  chooseInMenu(7);
  rowIndTCMenu(pressOn(document.body), codes.NFT_Indicator, 4, 0, 2, drilled, 'row 4', 'TD1');
  chooseInMenu('Colapse');
  TCIndDD(-1); // no choice
  expect(sent).toEqual(['DrillDown 7_XWSep_row 4', 'Colapse 4']);
});

test('a choice in the menu of a chart is for the column that it stands under', () => {
  colMenuGraph(pressOn(document.body), codes.NFT_Indicator, -1, 'DTD1');
  const menu = page.jovrelRootMenu;
  const keysOfCosts = [keysOf(menu)[rowsOf(menu).findIndex(([title]) => title === 'Costs')]].flat(3);
  chooseInMenu(keysOfCosts.find((key) => String(key).endsWith('Order1')));
  expect(sent).toEqual(['ORDER ORDER,0,1,3']);
});
