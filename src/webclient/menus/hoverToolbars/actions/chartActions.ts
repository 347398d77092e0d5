/** What the toolbar of a chart does: most of it opens the chart's menus. */
import { page } from '../../../../page';
import { GetElementWithId } from '../../../common/elements';
import { choice } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { chartKinds } from '../../../data/catalogue/chartKinds';
import { ChartMenu } from '../../chartMenus/chartChoices';
import { ShowChartSaveMenu } from '../../chartMenus/chartMenu';
import '../../chartMenus/chartOfMenu';
import { ShowChartMenuOfEAS } from '../../chartMenus/effectsMenu';
import { openAboveToolbar } from '../../chartMenus/openAboveToolbar';
import { openChartAsAnalysis } from '../../tableToolbar/openAsAnalysis';

const AS_TABLE = 'SHOWEASTable_';
const AS_CHART = 'SHOWEASGraph_';

export function chooseView(event: MouseEvent, chart: string): void {
  if (!takeSettings(chart)) return;
  const { 386: table, 684: inChart } = page.ML;
  const tableId = chart.replace('DTD', 'TD');
  const entries = [choice(AS_TABLE + tableId, table), choice(AS_CHART + tableId, inChart)];
  openAboveToolbar(event, entries, ShowTGMenu);
}

/** Opens an analysis of the chart's table, which shows the table or again the chart. */
export function ShowTGMenu(choice: string): void {
  if (choice.startsWith(AS_TABLE)) ChartMenu(choice.slice(AS_TABLE.length));
  if (choice.startsWith(AS_CHART)) openChartAsAnalysis(choice.slice(AS_CHART.length));
}

export function saveChart(event: MouseEvent, chart: string): void {
  if (takeSettings(chart)) ShowChartSaveMenu(event, `CHART_Menu_${page.TDId}`);
}

export function openChartWizard(_event: MouseEvent, chart: string): void {
  if (takeSettings(chart)) ChartMenu('-1');
}

export function chooseEffects(event: MouseEvent, chart: string): void {
  if (takeSettings(chart)) ShowChartMenuOfEAS(event, page.ChartTableMD, page.TDId);
}

export function animateChart(_event: MouseEvent, chart: string): void {
  if (takeSettings(chart)) ChartMenu('animateConfig');
}

export function chooseChartKind(event: MouseEvent, chart: string): void {
  if (!takeSettings(chart)) return;
  const kinds = chartKinds.map(({ key, text }) => choice(`CHART,${key}`, page.ML[text] ?? ''));
  openAboveToolbar(event, kinds, ChartMenu);
}

/** Says which chart the menus are for, and finds its settings. A chart without any has no menus. */
function takeSettings(chart: string): boolean {
  page.ChartTableID = chart;
  page.TDId = settingsOf(chart) ? chart : `${chart}_CHART`;
  page.ChartTableMD = '';
  if (!settingsOf(page.TDId)) return false;
  // What a table shows with another indicator or dimension, "DTD3_3_1_0_12", has the chart of the table itself.
  const [table = ''] = page.TDId.split('_');
  const settings = settingsOf(`${table}_CHART`) ?? settingsOf(table);
  page.ChartTableMD = settings?.textContent?.replaceAll('?AMP?', '&') ?? '';
  return page.ChartTableMD !== '';
}

function settingsOf(chart: string): HTMLElement | null {
  return GetElementWithId(`CHART_${chart}_MDWzd`);
}
