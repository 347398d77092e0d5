import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { fedTable } from '../../table/filling/testFilling';
import { LOADED } from '../../table/model/arrival';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { analysisTable } from '../../table/model/tablesOfPage';
import { tableOf } from '../../table/model/testTable';
import { ColorsCol } from '../menus/coloursDialog';
import { checkPeriodList, DFExec, RangeDates } from '../periods/periodControls';
import { watchCommands } from '../requests/testCommands';
import { FillJovrelTable } from './buildTable';
import { setJovrelTable2 } from './dataFrames';
import { renewPathEntry, setNewNav } from './pathEntry';

const around = parent as unknown as Record<string, unknown>;
const app = parent.parent as unknown as Record<string, unknown>;

beforeEach(() => {
  document.body.innerHTML = '<div id="TDN0"></div><input id="EASMD"><input id="EASMDBack"><input id="sNameFav">';
  Object.assign(page, { bLoading: 1, bNewEas: false, sLogginFrom: 'XYLAR', jsDir: '' });
});
afterEach(() => {
  vi.restoreAllMocks();
  for (const name of ['bUploadData', 'AddNav', 'aOrigNavs', 'setNavs']) Reflect.deleteProperty(around, name);
  for (const name of ['frameAppCacheLoadTable', 'getEASOfflineSelected', 'getMDEASOffline', 'getTitleEAS'])
    Reflect.deleteProperty(app, name);
});

test("without the server, the app's data begin as their first indicator by their first dimension, or as the saved analysis", () => {
  const data = { nCube: 3, nPeriodKey: 4, sInitialDate: '2024-01-01', sFinalDate: '2024-03-01', aDims: [2, 1] };
  const indicators = { aIndKeys: [11, 12], aIndNames: ['Amount', 'Units'], aIndFormats: ['#,##0', '0'] };
  app.frameAppCacheLoadTable = { ...data, ...indicators, getDimensionName: () => 'Product' };
  around.bUploadData = true;
  page.aIndKeysMenu = null;
  page.aPeriodKeys = { 3: [4] };
  page.aPeriodFormats = { 3: ['mmm "<b>"'] };
  FillJovrelTable();
  const { aColumns, nCubeKey, oFF, sFilterDIVEAS } = analysisTable() ?? {};
  const columns = Object.values(aColumns ?? {}).map((column) => [column?.nType, column?.nKey, column?.sName]);
  expect([nCubeKey, oFF, columns]).toEqual([
    3,
    '2024-03-01',
    [
      [NFT_Dimension, 2, 'Product'],
      [NFT_Indicator, 11, 'Amount'],
    ],
  ]);
  expect(page.aIndKeysMenu).toEqual([[11, 12]]);
  expect(sFilterDIVEAS).toBe('Jan &lt;b&gt;, Mar &lt;b&gt;');

  const saved = tableOf({ nType: NFT_Indicator, nKey: 12, sName: 'Units' });
  saved.aColsIdsOriginal = [1];
  const getMDEASOffline = () => saved._Save();
  Object.assign(app, { getEASOfflineSelected: () => '7', getMDEASOffline, getTitleEAS: () => 'Every month' });
  page.sLogginFrom = 'appEASOffline';
  FillJovrelTable();
  expect(Object.values(analysisTable()?.aColumns ?? {}).map((column) => column?.sName)).toEqual(['Units']);
  expect((document.getElementById('sNameFav') as HTMLInputElement).value).toBe('Every month');
});

test('a long table of data frames is filled while the page answers', async () => {
  document.body.innerHTML = '<div id="TD1"></div><div id="DTD1"></div>';
  const data = Array.from({ length: 5500 }, (_, member) => [`${member + 1} Member`, member + 1]);
  const columns = [
    { nType: NFT_Dimension, nKey: 1 },
    { nType: NFT_Indicator, nKey: 11 },
  ];
  const table = fedTable(columns, data, { aDims: ['1'], aIndKeys: ['11'] });
  page.oEASJovrelTable = Object.assign(table, { bEAS: true, nDataFromGJD: LOADED });
  const rows = () => document.querySelectorAll('#BTTD1 tr').length;
  setJovrelTable2('TD1');
  expect(rows()).toBe(0);
  await expect.poll(() => document.getElementById('DTD1')?.inert).toBe(false);
  expect(rows()).toBeGreaterThan(0);
});

test('an analysis that was left as a chart opens as one', () => {
  const saved = tableOf({ nType: NFT_Dimension, nKey: 1 }, { nType: NFT_Indicator, nKey: 11 });
  Object.assign(saved, { bChart: true, aColsIdsOriginal: [1, 2] });
  (document.getElementById('EASMD') as HTMLInputElement).value = saved._Save();
  const easdrop_chart = vi.fn();
  Object.assign(window, {
    easdrop_chart,
    StartSetCells: () => Object.assign(analysisTable() ?? {}, { nDataFromGJD: LOADED }),
  });
  FillJovrelTable();
  for (const name of ['easdrop_chart', 'StartSetCells']) Reflect.deleteProperty(window, name);
  expect(easdrop_chart).toHaveBeenCalledOnce();
  expect(document.getElementById('TDN0')?.style.display).toBe('none');
});

test('an analysis announces itself for the path, with the look of its table', () => {
  const AddNav = vi.fn();
  Object.assign(around, { AddNav, setNavs: vi.fn() });
  const entry = { sNameNav: 'Tea', sEASMDNav: 'definition', sEASOptionNav: 'AddInd_XWOption_12' };
  Object.assign(page, { ...entry, oEASJovrelTable: tableOf({}) });
  setNewNav();
  expect(AddNav).toHaveBeenCalledWith(
    'Tea',
    'definition',
    expect.stringMatching(/^AddInd_XWOption_12_XWOption_.*_XWDesMD_/),
  );
  page.sNameNav = ''; // the server names no entry
  setNewNav();
  analysisTable()?._updateInputMD();
  Object.assign(page, { ...entry, sLogginFrom: 'appDashboards' });
  setNewNav();
  expect([AddNav.mock.calls.length, page.sEASOptionNav]).toEqual([1, entry.sEASOptionNav]);
});

test('the path leads back to what people made of the analysis; a single page says so when they go on', () => {
  const AddNav = vi.fn();
  Object.assign(around, { AddNav, aOrigNavs: ['Tea'] });
  const table = Object.assign(tableOf({}), { bEAS: true, aColsIdsOriginal: [1] });
  const changed = ['Tea', table._Save(), expect.stringMatching(/^_XWOption__XWOption_/)];
  Object.assign(page, { bNewEas: false, sNameNav: 'Tea' });
  table._updateInputMD();
  expect(AddNav.mock.calls).toEqual([changed]);
  page.bNewEas = true;
  table._updateInputMD();
  expect(AddNav).toHaveBeenCalledOnce();
  renewPathEntry();
  expect(AddNav.mock.calls).toEqual([changed, changed]);
  around.aOrigNavs = []; // back to an earlier analysis
  renewPathEntry();
  expect(AddNav).toHaveBeenCalledTimes(2);
});

test('lists, calendar and range ask for another period', () => {
  const commands = watchCommands();
  const dialogs = watchDialogs();
  document.body.innerHTML += '<img id="IPDate1_1"><img id="IPDate1_2"><i id="list" mperiodkey="5"></i>';
  checkPeriodList(1, 2, 3, '20240101', '', true, document.getElementById('list'));
  expect(commands).toEqual([['ChangeDate', '20240101_XWSep_5']]);
  const ticks = [...document.images].map((image) => image.getAttribute('src'));
  expect(ticks).toEqual(['images/transparent.gif', 'images/checked.gif']);

  const dates = { dFechaIni: '2024-01-01', dFechaFin: '2024-03-01', sPerFormat: 'mmm yyyy' };
  page.oEASJovrelTable = Object.assign(tableOf({}), dates);
  DFExec(-3);
  dialogs[0]?.cancel();
  RangeDates();
  expect(dialogs.map(({ given }) => given.slice(1, 4))).toEqual(Array(2).fill(['20240101', '20240301', 'mmm yyyy']));
});

test('the dialog for colours gets those of a column, and of the table where it has none', () => {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator });
  Object.assign(table, { bPautado: true, ColorPautado: 'EEEEEE', bShowGrid: true, bShowColorAlarm: false });
  page.oEASJovrelTable = table;
  const dialogs = watchDialogs();
  const parts = (column: number) => {
    ColorsCol(column);
    const address = new URL(String(dialogs.at(-1)?.address), location.href);
    dialogs.at(-1)?.cancel();
    const [switches, ...colours] = (address.searchParams.get('style') ?? '').split('|');
    return [switches, colours.map((part) => part.split(',')[0]).join(' ')];
  };
  const names = (...groups: string[]) =>
    groups
      .flatMap((group) => ['HEADER', 'DATA', 'GUIDELINES', 'SUBTOTAL', 'TOTAL'].map((name) => name + group))
      .join(' ');
  expect(parts(-1)).toEqual(['1,0,0,0,1', names('')]);
  expect(parts(1)).toEqual(['1,0,0,0,1', names('D', 'I')]);
  expect(parts(2)).toEqual(['1,0,0,0,1', names('I', 'S', 'T', 'D')]);
});
