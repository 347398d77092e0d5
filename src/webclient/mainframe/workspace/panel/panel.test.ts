import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import { Win } from '../../../../surroundings/ui/windows';
import { attachWinImgCollapse } from './folding';
import { closePropsLayout, showPropsLayout } from './showing';
import { resetObjFormTabs } from './tabs';

const load = vi.spyOn(Win.prototype, 'load');
const list = (values: Record<number, unknown>) => Object.assign([], values);
const columns = { 2: { sName: 'Amount', periodTitle: 'Jan' }, 3: { sName: 'Units_XWEnter_sold' } };
const rows = { 1: { nType: 1, nParentId: -1, nKey: 11 }, 2: { nType: 1, nParentId: 1, nKey: 12 } };

beforeEach(() => {
  closePropsLayout('Refresh');
  document.body.innerHTML = '<div id="base"></div><iframe id="mainFrame"></iframe><div id="winVP"></div>';
  const stage = (document.getElementById('mainFrame') as HTMLIFrameElement).contentWindow as Window;
  stage.document.body.innerHTML = '<input id="ckid" value="7f">';
  const INFO = {
    '155_1': list({ 8: 3 }),
    '82_1': list({ 8: 3 }),
    '115_2': list({ 16: 'Sold' }),
    '20_1': list({ 2: '' }),
  };
  const tables = {
    TD1: { aColumns: columns, _getLevels: () => ['1', '2'] },
    TD101: { aColumns: columns, aRows: rows, aRowsIDs: [1, 2] },
  };
  Object.assign(stage, { aCompsInfo: { INFO }, oEASJovrelTable: tables, oXylarMaps: {}, nAuxStage: 12 });
  const layout = ui.layout(document.getElementById('base') as HTMLElement, { row: ['b', 'c'] });
  page.METADATA_ML = { units_xwenter_sold: 'Vendidas_XWEnter_de tienda' };
  Object.assign(page, { objMainLayout: layout, ly_properties: layout.cells('c') });
  load.mockReset();
});

const asked = () => load.mock.lastCall;
const title = () => document.querySelector('#winVP .ui-title-text')?.textContent;

test.each([
  ['115', '2', [], 'editcellwiz.php?ckid=7f', 'Cell 2: Sold'],
  ['175', '1', [], 'editvelwiz.php?ckid=7f', 'Speedometer 1: '],
  ['20', '1', [], 'editimgwiz.php?ckid=7f', 'Image 1'],
  ['170', '1', [], 'editchartwiz.php?Cube=3&ckid=7f', 'Chart 1'],
  ['170', '101', [], 'editchartwiz.php?ckid=7f', 'Chart 101'],
  ['155', '1', [1, 2, 'TD1'], 'edittdwiz.php?Cube=3&ckid=7f', 'Dynamic Table 1'],
  [
    '155',
    '1',
    [1, 2, 'TD1', 'nCol=2&nInd=11'],
    'edittdcolwiz.php?Cube=3&nCol=2&nInd=11&lvls=1,2&ckid=7f',
    'Column - Amount',
  ],
  ['155', '1', [6, 3, 'TD1', 'nCol=3'], 'edittdcolCwiz.php?Cube=3&nCol=3&ckid=7f', 'Column - Vendidas de tienda'],
  ['82', '1', [6, 2, 'TD101', 'nCol=2'], 'edittccolCwiz.php?Inds=0,11&nCol=2&ckid=7f', 'Column - Amount Jan'],
  ['82', '1', [-6, 2, 'TD101', 'nRow=2'], 'edittcrowCwiz.php?Inds=0&nRow=2&ckid=7f', 'Mixed table 1'],
])('the component %s_%s, %j, has the page %4$s', (type, number, column, address, name) => {
  showPropsLayout(type, number, column);
  const sWDComp = [`${type}_${number}`, ...column].join('_XWColInfo_');
  expect(asked()).toEqual([address, { compID: `${type}_${number}`, sWDComp, nAuxStage: 12 }]);
  expect(title()).toBe(name);
});

test('what shows already is not asked for again; what has no properties, or is unknown, closes the panel', () => {
  showPropsLayout('115', '2');
  showPropsLayout('115', '2', []);
  expect(load).toHaveBeenCalledOnce();
  const [opened] = load.mock.contexts as Win[];
  const refused = { title: 'Cell 2: Refused' };
  Object.assign(opened ?? {}, { address: 'editcellwiz.php?ckid=7f', fields: { compID: '115_2' }, ...refused });
  showPropsLayout('115', '2', [], true);
  expect(load.mock.calls.slice(1)).toEqual([['editcellwiz.php?ckid=7f', { compID: '115_2' }]]);
  expect(title()).toBe('Cell 2: Sold');
  for (const [type, number] of [
    ['999', '999'],
    ['180', '4'],
  ] as const) {
    showPropsLayout('115', '2');
    showPropsLayout(type, number);
    expect([page.sWDComp, page.ly_properties?.isCollapsed(), title()]).toEqual(['', true, undefined]);
  }
  showPropsLayout('115', '2');
  closePropsLayout();
  expect(page.sWDComp).toBe('115_2');
});

test('a panel that people have folded stays folded for the next component, whose page waits until they open it', () => {
  showPropsLayout('115', '2');
  page.ly_properties?.collapse();
  showPropsLayout('20', '1');
  expect(load).toHaveBeenCalledOnce();
  expect(page.ly_properties?.collapsedText).toBe('Properties - Image 1');
  page.ly_properties?.expand();
  expect(asked()?.[0]).toBe('editimgwiz.php?ckid=7f');
});

test('a folded panel says what its window is called by now', () => {
  const windows = ui.windows(document.body);
  const opened = windows.open({ id: 'w1', title: 'Cell 2: Sold', width: 300, height: 300 });
  attachWinImgCollapse(windows);
  opened.title = 'Cell 2: Sold out';
  document.getElementById('img_collapse')?.click();
  expect(page.ly_properties?.collapsedText).toBe('Properties - Cell 2: Sold out');
});

test('another dashboard leaves only the tab of the design', () => {
  const tabs = { active: 'design', fit() {}, ids: () => ['design', 'users'], close: vi.fn(), activate: vi.fn() };
  Object.assign(page, { objFormTabs: tabs, objUsersForm: {} });
  resetObjFormTabs(true);
  expect([tabs.close.mock.calls, tabs.activate.mock.calls, page.objUsersForm]).toEqual([[['users']], [], null]);
  resetObjFormTabs();
  expect(tabs.activate).toHaveBeenCalledExactlyOnceWith('design');
  tabs.active = 'users';
  resetObjFormTabs(true);
  expect(tabs.activate, 'it was closed').toHaveBeenCalledTimes(2);
  page.objFormTabs = null;
});
