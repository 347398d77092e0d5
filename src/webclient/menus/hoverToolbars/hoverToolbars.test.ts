import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, type StagePage } from '../../../page';
import { set_ToolbarButton } from '../../chart/requests/wizard';
import { switchSetting } from '../dashboards/keepSettings';
import { Action_TB } from './actions/reportActions';
import { ShowTBGraph } from './charts';
import { ShowTBGauge, ShowTBMap } from './gaugesAndMaps';
import { ShowTBPeriod } from './periods';
import { ShowTB } from './reports';
import { ShowTBTable } from './tables';
import { removeChild_oDivTB, SetTimerRemoveChild_oDivTB } from './toolbar';

const stage = window as unknown as StagePage;
const box = (left: number, top: number) =>
  `style="position:absolute;left:${left}px;top:${top}px;width:400px;height:90px"`;

beforeEach(() => {
  removeChild_oDivTB();
  document.body.innerHTML = `
    <form id="ScenForm" action="report.php"><input id="ReportPageNo" value="1"><input id="pdf" name="pdf" value="0"></form>
    <div id="DTD1" ${box(24, 100)}><p></p></div><div id="DTD101" ${box(24, 10)}><p></p></div>
    <div id="DFI_2" svalidpks="4,5" ${box(500, 100)}><p></p></div>
    <div id="DTD3_CHART" sGoPar="0" ${box(24, 300)}></div>`;
  Object.assign(page, {
    bLoading: 1,
    bShowTB: true,
    ucfFLOATING_MENUS: true,
    showChartMenu: 1,
    sWhatOpt: 'stage',
    aMetaTD: {},
    bSeg_PDF: '1',
    bSeg_PPT: '1',
    bSeg_Excel: 0,
    aChartsHC: { DTD3_CHART: {} },
    LastMenuShowed: '',
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const buttons = () => [...(page.oDivTB?.querySelectorAll('img') ?? [])];
const names = () => buttons().map(({ title }) => title);
const place = () => [page.oDivTB?.style.left, page.oDivTB?.style.top];

/** A move of the pointer over an element, at this place of it. */
function over(selector: string, show: (event: MouseEvent) => void, x = 10, y = 10): void {
  const element = document.querySelector(selector) as Element;
  const { left, top } = element.getBoundingClientRect();
  element.addEventListener('mousemove', (event) => show(event as MouseEvent), { once: true });
  element.dispatchEvent(new MouseEvent('mousemove', { clientX: left + x, clientY: top + y, bubbles: true }));
}

const KEYS = ['TD1', -1, 3, 'PrintTableTD1'];
const LABELS = [
  '',
  'Analysis_XWSep_tb_new_eas.gif',
  '---',
  'Explorer_XWSep_toolbar_ver_menu_chico.gif',
  'Print_XWSep_printbook.gif',
];
const showTable = (event: MouseEvent) => ShowTBTable(event, '', KEYS, LABELS);

test('a table has the buttons that the server names, above it or over its first rows', () => {
  over('#DTD1 p', showTable);
  expect(names()).toEqual(['Analysis', 'Print']);
  expect(place()).toEqual(['30px', '68px']);
  removeChild_oDivTB();
  over('#DTD101 p', showTable);
  expect(place()).toEqual(['30px', '10px']);
  expect(page.LastMenuShowed).toBe('TD101');
  page.ucfFLOATING_MENUS = false;
  removeChild_oDivTB();
  over('#DTD1 p', showTable);
  expect(page.oDivTB).toBeNull();
});

test('the menus of a table are offered where the page has them, but not over values that are typed', () => {
  const setWDMenuComp = vi.fn();
  const getAddMenu = vi.fn((keys: unknown[], labels: unknown[]) => [keys.push('ADD'), labels.push('Region')].length);
  Object.assign(stage, { getAddMenu, setWDMenuComp });
  over('#DTD1 p', (event) => ShowTBTable(event, '', ['SaveBDTD1'], ['', 'Save_XWSep_tb_save_bd.gif']));
  expect(names()).toEqual(['Save']);
  removeChild_oDivTB();
  over('#DTD1 p', showTable);
  buttons().at(-1)?.click();
  expect(getAddMenu.mock.calls[0]?.slice(2, 5)).toEqual([0, 155, '155_1']);
  expect(page.oDivTB).toBeNull();
  [...document.querySelectorAll('tr')].find(({ cells }) => cells[1]?.textContent === 'Region')?.click();
  expect(setWDMenuComp).toHaveBeenCalledWith('ADD');
  Reflect.deleteProperty(window, 'getAddMenu');
});

test('what is chosen in the menus of a table changes that one, also when the pointer has crossed another', () => {
  const getAddMenu = vi.fn((keys: unknown[], labels: unknown[]) => [keys.push('ADD'), labels.push('Region')].length);
  Object.assign(stage, { getAddMenu });
  over('#DTD1 p', showTable);
  SetTimerRemoveChild_oDivTB();
  over('#DTD101 p', showTable); // on its way to the bar
  buttons().at(-1)?.click();
  expect(page.oComponentMenuSet?.id).toBe('DTD1');
  Reflect.deleteProperty(window, 'getAddMenu');
});

test('the toolbar waits a moment for the pointer to reach it', () => {
  vi.useFakeTimers();
  over('#DTD1 p', showTable);
  SetTimerRemoveChild_oDivTB();
  vi.advanceTimersByTime(500);
  buttons()[0]?.dispatchEvent(new MouseEvent('mouseover', { bubbles: true }));
  vi.advanceTimersByTime(5000);
  expect(page.oDivTB?.isConnected).toBe(true);
  page.oDivTB?.dispatchEvent(new MouseEvent('mouseout'));
  vi.advanceTimersByTime(550);
  expect(document.querySelector('.hoverToolbar, [style*=bg_icons]')).toBeNull();
});

test('the toolbar of a chart waits for the pointer to come back, unless people switch toolbars off', () => {
  vi.useFakeTimers();
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
  Object.assign(stage, { ShowTBGraph, SetTimerRemoveChild_oDivTB });
  set_ToolbarButton('DTD3_CHART');
  over('#DTD3_CHART', ShowTBGraph);
  document.getElementById('DTD3_CHART')?.dispatchEvent(new MouseEvent('mouseleave'));
  page.oDivTB?.dispatchEvent(new MouseEvent('mouseout'));
  vi.advanceTimersByTime(5000);
  SetTimerRemoveChild_oDivTB(); // as a table between its buttons does
  buttons()[1]?.dispatchEvent(new MouseEvent('mouseover', { bubbles: true }));
  vi.advanceTimersByTime(5000);
  expect(page.oDivTB?.isConnected).toBe(true);
  switchSetting('ucfFLOATING_MENUS');
  expect(page.oDivTB).toBeNull();
  for (const name of ['ShowTBGraph', 'SetTimerRemoveChild_oDivTB']) Reflect.deleteProperty(window, name);
});

test('only the command of a table says which one the explorer changes', () => {
  vi.spyOn(window, 'open').mockReturnValue(null);
  over('#DTD1 p', showTable);
  buttons()[1]?.click();
  expect(page.LastTableEASTree).toBe('TD1');
  removeChild_oDivTB();
  over('#DFI_2 p', ShowTBPeriod);
  expect(page.sValidPKsTB).toBe('4,5');
  buttons()[1]?.click();
  expect([page.LastTableEASTree, page.sValidPKsTB]).toEqual(['', '']);
});

test('a chart shows its buttons in its corner, and finds its settings', () => {
  document.body.insertAdjacentHTML('beforeend', '<i id="CHART_DTD3_CHART_MDWzd">a?AMP?b</i>');
  over('#DTD3_CHART', ShowTBGraph, 60, 10);
  expect(page.oDivTB).toBeNull();
  over('#DTD3_CHART', ShowTBGraph);
  expect(names()).toEqual([
    'Enterprise Analysis',
    'Chart properties',
    'Effects',
    'Gallery',
    'Change attribute',
    'Indicators',
  ]);
  over('#DTD3_CHART', ShowTBGraph, 200, 70);
  buttons()[1]?.click();
  expect([page.ChartTableID, page.TDId, page.ChartTableMD]).toEqual(['DTD3', 'DTD3_CHART', 'a&b']);
  over('#DTD3_CHART', ShowTBGraph, 300, 10);
  expect(page.oDivTB).toBeNull();
});

test.each([
  ['a gauge', ShowTBGauge, 10],
  ['a map, beside its own buttons at the edge,', ShowTBMap, 30],
])('%s shows the way to its menu, and takes it away again', (_, show, x) => {
  const GetWDComponentMenu = vi.fn();
  Object.assign(stage, { GetWDComponentMenu });
  over('#DTD3_CHART', show, 300);
  expect(page.oDivTB).toBeNull();
  over('#DTD3_CHART', show, x);
  expect([page.LastMenuShowed, ...place()]).toEqual(['DTD3', '53px', '600px']); // it stands at "24, 300" within itself
  document.getElementById('DTD3_CHART')?.setAttribute('id', 'DTD3');
  buttons()[0]?.click();
  expect(GetWDComponentMenu).toHaveBeenCalledWith(expect.anything(), document.getElementById('DTD3'));
  over('#DTD3', show, x, 61);
  expect(page.oDivTB).toBeNull();
  Reflect.deleteProperty(window, 'GetWDComponentMenu');
});

test('a chart that the server has drawn also moves, and has the menu of its table', () => {
  document.body.insertAdjacentHTML('beforeend', '<input id="DTD3Menu" value="saved"><i id="CHART_DTD3"></i>');
  Object.assign(stage, { getPropsMenu: vi.fn() });
  page.aChartsHC = {};
  over('#DTD3_CHART', ShowTBGraph);
  const last = ['Animation', 'Change attribute', 'Indicators', 'Properties'];
  expect(names()).toEqual(['Enterprise Analysis', 'Save', 'Chart properties', 'Effects', 'Gallery', ...last]);
  removeChild_oDivTB();
  document.getElementById('CHART_DTD3')?.setAttribute('empty', '1');
  over('#DTD3_CHART', ShowTBGraph);
  expect(page.oDivTB).toBeNull();
  Reflect.deleteProperty(window, 'getPropsMenu');
});

test('a report offers its pages and files; what is not possible keeps its place', () => {
  page.ucfDISABLE_REPORT_EDITION = true;
  ShowTB(new MouseEvent('pointermove', { clientX: 20, clientY: 20 }));
  expect(buttons().map(({ style, ariaDisabled }) => [style.left, ariaDisabled])).toEqual([
    ['5px', 'true'],
    ['45px', 'true'],
    ['80px', null],
    ['115px', null],
    ['150px', 'true'], // the server makes no slides
  ]);
  ShowTB(new MouseEvent('pointermove', { clientX: 300, clientY: 20 }));
  expect(page.oDivTB).toBeNull();
  page.bEditionMode = '1'; // the next page would come without what was changed on this one
  ShowTB(new MouseEvent('pointermove', { clientX: 20, clientY: 20 }));
  expect(page.oDivTB).toBeNull();
  page.bEditionMode = false;
});

test('a report is made a file by one post, behind which its form is as before', () => {
  vi.spyOn(window, 'open').mockReturnValue(null);
  const posts: unknown[] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.getAttribute('action'), new FormData(this).get('pdf')]);
  });
  page.bAddBodyEvtReportTB = true;
  Action_TB('pdf');
  expect(posts).toEqual([['../../easmain.php', '1']]);
  const form = document.getElementById('ScenForm');
  expect([form?.getAttribute('action'), form?.getAttribute('target')]).toEqual(['report.php', null]);
  expect(new FormData(form as HTMLFormElement).get('pdf')).toBe('0');
});
