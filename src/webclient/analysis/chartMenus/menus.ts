/** The menus that change the chart of an analysis, ticked as it is now: three of the toolbar, and its own with all. */
import { page } from '../../../page';
import '../../chart/requests/changeOfMenu';
import { ANALYSIS_CHART } from '../../chart/requests/elementIds';
import { GetElementWithId } from '../../common/elements';
import { choice, type MenuEntry, openMenu } from '../../common/menus/entries';
import '../../common/texts/table';
import { setChartOfMenu } from '../../menus/chartMenus/chartOfMenu';
import { type ChartSettings, readChartSettings, settingsTextOf } from '../../menus/chartMenus/chartSettings';
import { axisMenus, type GridLines, gridEntries, seriesMenus } from '../../menus/chartMenus/effectsEntries';
import { placeOf } from '../menus/belowToolbar';
import { ChartMenu } from './choices';
import { keepSettings } from './shownSettings';

const ICON = 'CHART_Menu_';
const ZOOMS = [150, 125, 100];
const EXPANSIONS = [900, 800, 700, 600, 500, 400, 300, 200, 100];

/** Below the toolbar. */
export function ShowChartMenuAppDashboards(press: MouseEvent | null | undefined, subject: string): void {
  const settings = chartFor('TD1', /bar|area|line|gantt/);
  if (!settings) return;
  const menus: Readonly<Record<string, MenuEntry[]>> = {
    series: seriesMenus(settings),
    axis: axisMenus(settings),
    grid: gridEntries(linesOf(settings)),
  };
  openMenu(press, isMoving() ? stopEntry() : (menus[subject] ?? []), ChartMenu, ...placeOf(press));
}

/** The chart's own menu, which the icon on it opens. */
export function ShowChartMenu(press: MouseEvent): void {
  const settings = chartFor((press.target as Element).id.replace(ICON, ''), /bar|area|line/);
  if (settings) openMenu(press, isMoving() ? stopEntry() : allEntries(settings), ChartMenu);
}

function allEntries(settings: ChartSettings): MenuEntry[] {
  const { 241: grid, 250: series, 251: axis, 339: effects, 415: colours, 802: expand, 803: zoom } = page.ML;
  const shown = Number.parseInt(settings.zoom, 10);
  return [
    { title: series, entries: seriesMenus(settings) },
    { title: axis, entries: axisMenus(settings) },
    { title: grid, entries: gridEntries(linesOf(settings)) },
    { title: zoom, entries: ZOOMS.map((percent) => choice(`Zoom${percent}`, `${percent}%`, shown === percent)) },
    {
      title: expand,
      entries: EXPANSIONS.map((percent) => choice(`Expand${percent}`, `${percent}%`, shown === -percent)),
    },
    choice('efectos', effects),
    choice('chartColors', colours),
  ];
}

/**
 * The settings of the chart, under the first id that the page has them under. Each series can have a kind of its own
 * while all are of kinds that go together.
 */
function chartFor(chartId: string, together: RegExp): ChartSettings | undefined {
  const id = [chartId, 'TD0', ANALYSIS_CHART].find((each) => settingsTextOf(each) !== '');
  if (id === undefined) return undefined;
  setChartOfMenu(id);
  keepSettings(page.ChartTableMD);
  const settings = readChartSettings(page.ChartTableMD);
  page.bComplexChart = settings.series.some(({ kind }) => !together.test(kind));
  page.sParam = settings.lines;
  return settings;
}

/** A line without colour is none. */
function linesOf({ grid }: ChartSettings): GridLines {
  const [, lying = -1, , upright = -1] = grid.split(',').map(Number);
  if (lying > -1) return upright > -1 ? 'GBoth' : 'GHor';
  return upright > -1 ? 'GVer' : 'GNone';
}

/** The server's pictures show the chart period by period, in its place. */
function isMoving(): boolean {
  return GetElementWithId('CHART_TD1')?.style.visibility === 'hidden';
}

function stopEntry(): MenuEntry[] {
  return [choice('animateStop', page.ML[443])];
}
