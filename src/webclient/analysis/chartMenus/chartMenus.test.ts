import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { chooseInMenu, keysOf, rowsOf } from '../../common/menus/testMenus';
import { watchCommands } from '../requests/testCommands';
import { ShowChartMenu, ShowChartMenuAppDashboards } from './menus';
import { ShowTableGrap } from './tableOrChart';

const press = new MouseEvent('click');
Object.assign(document.createElement('img'), { id: 'CHART_Menu_TDN0_CHART' }).dispatchEvent(press);
let commands: ReturnType<typeof watchCommands>;
const sent = () => commands.splice(0).at(-1);

beforeEach(() => {
  commands = watchCommands();
  Object.assign(page, { bLoading: 1, DestPage: 'eas.php', bGraphEASVisible: true, jovrelRootMenu: null });
  document.body.innerHTML = '';
});

/** Puts a chart on the page, with series of these kinds. */
function showChart(kinds: readonly string[], { grid = '0,-1,1,14737632,1,4', zoom = '0' } = {}): void {
  const general = ['0', '0', grid, ...Array(26).fill('0'), zoom, '0'].join('_');
  const series = kinds.map((kind, at) => `Serie ${at}_Name_S${at}_255_-1_0_${kind}@circle_font_F_1_${at}_0_0`);
  const axes = ['0_0_1_0_0_1', '1_0_0_0_1_', '2_0_1_0_1_1'].join('*');
  const settings = document.createElement('span');
  settings.id = 'CHART_TDN0_CHART_MDWzd';
  settings.textContent = `_TitIzq_${general}|GENERAL|${series.join('*SerSEP*')}|SERIES|${axes}|EJES|`;
  document.body.append(settings);
}

test.each([
  [['bar', 'line', 'area'], 'LineC1', 'barSide@lineCurve@area', 'barSide@lineCurve@area'],
  [['bar', 'gantt'], 'Area0', 'area@gantt', undefined],
  [['bar', 'pie'], 'Line0', undefined, undefined],
])('of a chart with %j, %s changes one series where its kinds go together', (kinds, key, fromToolbar, fromOwn) => {
  showChart(kinds);
  const kind = { LineC1: 'lineCurve', Area0: 'area', Line0: 'line' }[key];
  const expected = (several?: string) =>
    several ? ['CHARTGalleryMultiple', `barSide#${several}`] : ['CHARTGallery', kind];
  ShowChartMenuAppDashboards(press, 'series');
  chooseInMenu(key);
  expect(sent()).toEqual(expected(fromToolbar));
  ShowChartMenu(press);
  chooseInMenu(key);
  expect(sent()).toEqual(expected(fromOwn));
});

test("the chart's own menu says how it is, and enlarges it", () => {
  showChart(['bar'], { zoom: '-300' });
  ShowChartMenu(press);
  const [, , grid, zoom, expand] = rowsOf(page.jovrelRootMenu);
  expect(grid).toEqual(['Grid', 'Both', '*Vertical', 'Horizontal', 'None']);
  expect([zoom, expand?.slice(5, 8)]).toEqual([
    ['Zoom', '150%', '125%', '100%'],
    ['500%', '400%', '*300%'],
  ]);
  chooseInMenu('Expand200');
  expect(sent()).toEqual(['CHARTExpand', 'Expand200']);
  ShowChartMenu(press);
  chooseInMenu('GHor');
  expect(sent()).toEqual(['CHARTGH', '-1,1,14737632,1,4']);
});

test('without a chart there is no menu, and while its pictures move they can only be stopped', () => {
  ShowChartMenuAppDashboards(press, 'grid');
  expect(page.jovrelRootMenu).toBeNull();
  showChart(['bar']);
  document.body.insertAdjacentHTML('beforeend', '<img id="CHART_TD1" style="visibility: hidden">');
  ShowChartMenuAppDashboards(press, 'grid');
  expect(keysOf(page.jovrelRootMenu)).toEqual(['animateStop']);
});

test('one button leads from the chart to the table at once, and from there to all kinds of charts', () => {
  ShowTableGrap(press);
  expect(sent()).toEqual(['ShowTable', '']);
  page.bGraphEASVisible = false;
  ShowTableGrap(press);
  expect(keysOf(page.jovrelRootMenu).slice(0, 4)).toEqual(['ShowTable', '---', 'CHART,line', 'CHART,barSide']);
});
