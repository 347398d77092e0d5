import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { JovrelMenu } from '../../common/menus/menu';
import { type MenuLabels, quickMenu } from '../../common/menus/quickMenu';
import { pressOn } from '../../common/menus/testMenus';
import { tableOf } from '../../table/model/testTable';
import { drillMenu } from './published';

const CELL = 'TD1_XWId_1_xws_7_XWC_11_xws_3_XWF_2024-03-01';
const MARCH = '11;0|1|4|2024-03-01|2024-03-01|-1|1|0_1||-1_XWSDSS_';

beforeEach(() => {
  document.body.innerHTML = `
    <table><tr><td id="${CELL}"><b id="text">7</b></td></tr></table>
    <table id="plain"><tr><td id="CELL1">8</td></tr></table>
    <table id="CELLP2"><tr><td IDx="XCELLP2_x"><i id="CELLP2_VId">9</i></td></tr></table>
    <div id="CHART1"><p><i id="bar"></i></p></div>`;
  const catalogue = {
    aDimKeys: [1, 2, 3, 4],
    aDimNames: ['Region', 'Product', 'Group', 'Year'],
    aDimGroups: ['', '', '', ''],
  };
  const names = { aDimFNames: ['Region', 'Product', 'Group', 'Year'].map((name) => `[${name}].[Key]`) };
  for (const [name, list] of Object.entries({ ...catalogue, ...names })) Reflect.set(Reflect.get(page, name), 3, list);
  Object.assign(page, {
    aPeriodKeys: { 3: [4, 5] },
    aPeriodDescs: { 3: ['Month', 'Year'] },
    aMenuConf: { 1005: false },
    aMetaTD: {},
    oEASJovrelTable: {},
  });
  Object.assign(page, {
    bLoading: 1,
    bSeg_NFPlantillas: 1,
    bSeg_NFLinea: 1,
    sLogginFrom: 'XYLAR',
    sUserName: 'Ana',
  });
});

/** All rows of the menu that opens, "path / name: key". */
function menuAt(id: string, value = MARCH, offered = [2, 1]): string[] {
  drillMenu.EASMenu(pressOn(document.getElementById(id) as Element), 3, [offered], value);
  return rows(page.jovrelRootMenu);
}

function rows(menu: JovrelMenu | null, path = ''): string[] {
  return (menu?.items ?? []).flatMap((item) => {
    if (item.type === 'separator') return `${path}---`;
    const name = path + item.label;
    return item.type === 'menu' ? rows(item.object, `${name} / `) : `${name}: ${item.object}`;
  });
}

test('a value is drilled by its dimensions, as an analysis or a report, or in other periods', () => {
  expect(menuAt('bar')).toEqual([
    'Trend: T1',
    '---',
    'Product: 2',
    'Region: 1',
    '---',
    'Advanced / Report / Product: REP2',
    'Advanced / Report / Region: REP1',
    'Advanced / Period / Month: D4',
    'Advanced / Period / Year: D5',
  ]);
  Object.assign(page, { bSeg_NFPlantillas: '0' });
  expect(menuAt('bar')[0]).toBe('Product: 2');
  Object.assign(page, { bSeg_NFPlantillas: '1' });
  const allPeriods = menuAt('bar', MARCH.replace('|4|', '|-99|')).join();
  expect(allPeriods).not.toMatch(/Trend|Period/);
  page.sLogginFrom = 'appDashboards';
  expect(menuAt('bar')).toEqual(['Product: 2', 'Region: 1']);
});

test('of a table that the server paints, its page tells what the value shows already', () => {
  const filter = '[Year].[Key].[1] OR [Year].[Key].[2]';
  expect(menuAt('text', MARCH + filter).join()).toMatch(/Year: \d.*Period/);
  page.aMetaTD.TD1 = Object.assign([], { 48: 1, 55: '4' });
  expect(menuAt('text', MARCH + filter).join()).not.toMatch(/Year: \d|Period/);
});

test.each([
  ['text', 'TD1', CELL.slice(9), 1],
  ['CELLP2_VId', '', 'XCELLP2_x', 1],
  ['CELL1', '', '', 0],
  ['bar', '', '', 0],
])('a click on %s is about the place that its comments belong to', (id, table, cell, count) => {
  expect(menuAt(id).filter((row) => row.includes('Comments /'))).toHaveLength(count);
  expect([page.IdTD, page.IdCell]).toEqual([table, cell]);
});

test('on a street map the menu opens at the marker', () => {
  drillMenu.EASMenu('googleMaps|212px|188px', 3, [[1]], MARCH);
  const style = page.jovrelRootMenu?.div?.style;
  expect([style?.left, style?.top]).toEqual(['212px', '188px']);
  expect([page.objClicked, page.ev_id_DChart, page.x, page.y]).toEqual([null, 'MapReg', 212, 188]);
  menuAt(CELL);
  expect([page.x, page.y]).toEqual([null, null]);
});

test('dimensions of which the filter names several members are offered too', () => {
  const offeredBy = (filter: string) =>
    menuAt('bar', MARCH + filter, [1]).flatMap((row) => /^(\w+): \d/.exec(row)?.[1] ?? []);
  expect(offeredBy('[Year].[Key].[1] OR [Year].[Key].[2] AND [Group].[Key].[5] AND [Product].[Key].[4]')).toEqual([
    'Region',
    'Year',
  ]);
  expect(offeredBy('[Year].[Key].[1] OR [Year].[Key].[2] AND [Year].[Key].[2]')).toEqual(['Region']);
  const pairs = '(([Year].[Key].[1] AND [Group].[Key].[5]) OR ([Year].[Key].[2] AND [Group].[Key].[6]))';
  expect(offeredBy(pairs)).toEqual(['Region']);
  page.aComCubeUserHier = { 3: 2 };
  expect(offeredBy('[Year].[Key].[1] OR [Year].[Key].[2]')).toEqual(['Region']);
  page.aComCubeUserHier = {};
});

test('people change their own comments, and print all', () => {
  const comments =
    '<b>1_XWC_Ana: 2024-04-02</b><br><i>Month 2024-03-01</i><br>red_XWStyle_Why <b>so</b> low?<br>Ask' +
    '<b>2_XWC_Bea_USRK_7: 2024-04-03</b><br><i>All 9999-99-99</i><br>Holidays';
  document.getElementById(CELL)?.setAttribute('comment', comments);
  const own = '2024-03-01_XWCOMM_Ana_XWCOMM_2024-04-02_XWCOMM_1';
  const other = '9999-99-99_XWCOMM_Bea_USRK_7_XWCOMM_2024-04-03_XWCOMM_2';
  const menu = menuAt('text').flatMap((row) => row.split('Comments / ')[1] ?? []);
  expect(menu).toEqual([
    'Add: COM_ADD',
    `Edit / 02/04/2024 - Month 01/03/2024 - Why: COM_EDT${own}`,
    `Delete / 02/04/2024 - Month 01/03/2024 - Why: COM_DEL${own}`,
    'Print / All: COM_PRT-1',
    'Print / ---',
    `Print / 02/04/2024 - Month 01/03/2024 - Why: COM_PRT${own}`,
    `Print / 03/04/2024 - All All - Holidays: COM_PRT${other}`,
  ]);
  expect(page.aDesc_Comms[own]).toBe('red_XWStyle_Why &lt;b>so&lt;/b> low?<br>Ask');

  document.getElementById(CELL)?.removeAttribute('comment'); // the client has painted the table
  const [owner] = CELL.slice(9).split('_XWF_');
  const aCommentary = { [`${owner}_XWF_${own}`]: 'Why?', [`other_XWF_${own}`]: 'Because' };
  page.oEASJovrelTable = { TD1: Object.assign(tableOf({}), { aCommentary }) };
  expect(menuAt('text').filter((row) => row.includes('COM_PRT'))).toHaveLength(2);
  expect(page.aAll_Comms).toEqual([`${own}_XWSep_Why?`]);
});

test('an online indicator is offered where the value is fixed in what it needs', () => {
  Object.assign(page, { aILKeys: [21, 22, 23], aILDescs: ['Price', 'Stock', 'Rate'], aILInds: ['11,12', '11', '12'] });
  Object.assign(page, { aILNoRes: [0, 1, 1], aILLLaves: ['1|6', '9', ''], ComCubeUserLevels: {} });
  const online = () => menuAt('bar').flatMap((row) => row.split('Online Indicators / ')[1] ?? []);
  expect(online()).toEqual(['Stock: IL22']);
  page.ComCubeUserLevels = { 3: '6' };
  expect(online()).toEqual(['Price: IL21', 'Stock: IL22']);
});

test('reports come by name: those of the indicator, and those of the clicked element', () => {
  Object.assign(page, { aIndsARS: { 11: ['ARS_4', 'ARS_5'] }, aARSNames: { 5: 'Margins' } });
  document.getElementById(CELL)?.setAttribute('sLinkers', '8_XWSLinkSep_Ana_#XWQuote#_s costs');
  const reports = menuAt('text').filter((row) => /ARS|LNK/.test(row));
  expect(reports).toEqual(['Advanced / ARS / Margins: ARS_5', "Advanced / Reports / Ana's costs: LNK_8"]);
});

test('a report that is linked to a component is not about the value that was clicked before', () => {
  menuAt('text');
  const component = document.getElementById('CHART1') as Element;
  component.setAttribute('sLinkers', '4_XWSLinkSep_Costs');
  drillMenu.ComponentMenu(pressOn(component));
  expect(rows(page.jovrelRootMenu)).toEqual(['Costs: LNK_4']);
  expect([page.EASCube, page.EASMD, page.EASComp]).toEqual([0, '', '']);
});

test('a page that makes the menu itself gets keys and labels that belong together', () => {
  Object.assign(page, { EASMD: MARCH.replace('11;', '13;'), EASCube: 3, IdTD: '', IdCell: '', bShowComm: false });
  page.bNFTPeriod = false;
  const lists: Parameters<typeof drillMenu.getMenuDesc>[0] = [[2, 1]];
  const labels = drillMenu.getMenuDesc(lists, 3) as [0, MenuLabels];
  expect(rows(quickMenu(vi.fn(), drillMenu.DDMenuKeys(lists), drillMenu.DDMenuDescs(labels)))).toEqual([
    'Product: 2',
    'Region: 1',
    '---',
    'Advanced / Report / Product: REP2',
    'Advanced / Report / Region: REP1',
    'Advanced / Period / Month: D4',
    'Advanced / Period / Year: D5',
  ]);
  expect([MARCH, MARCH.replace('11;', 'Cx3x5x11;'), '15;0|1|4'].map(drillMenu.getMDIndicator)).toEqual([11, -1, -1]);
});
