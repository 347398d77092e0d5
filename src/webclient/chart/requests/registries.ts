/** Where others find what was drawn. */
import { page, type StagePage } from '../../../page';
import type { ChartSpec, DrawnChart } from '../../../surroundings/drawing/surface';
import { readablePage } from '../../common/windows/otherPages';
import '../../data/stageState/charts';
import type { cJovrelTable } from '../../table/model/table';

/** The table is that of a chart which stands in its own place. */
export function registerChart(chart: DrawnChart, table: cJovrelTable | undefined): void {
  const { element, spec } = chart;
  page.aChartsHC[element.id] = chart;
  if (!table?.EscId) return;
  const { oCharts, aChartActive } = dashboardPage();
  if (oCharts) oCharts[keyOf(table)] = chart;
  if (aChartActive && (spec.chart.view3D || isLabelledPie(spec))) aChartActive[keyOf(table)] = spec;
}

function isLabelledPie({ chart, model }: ChartSpec): boolean {
  return chart.type === 'pie' && Boolean(model?.Series.oData[0]?.dataLabels?.enabled);
}

/** A page may ask to see the same chart from another side. It is drawn as before, without reading its data again. */
export function chartToTurn(table: cJovrelTable | undefined): ChartSpec | undefined {
  const dashboard = dashboardPage();
  if (!table || dashboard.sExecutingClickOnChart !== 'redraw3D') return undefined;
  dashboard.sExecutingClickOnChart = '';
  return dashboard.aChartActive?.[keyOf(table)] as ChartSpec | undefined;
}

function keyOf({ EscId }: cJovrelTable): string {
  return `D${EscId}_CHART`;
}

/** In the app a dashboard is alone; an analysis may stand inside one, or beside it in the main page. */
function dashboardPage(): Partial<StagePage> {
  const own = window as unknown as StagePage;
  if (own.sLogginFromForApp === 'appDashboards') return own;
  const around = readablePage(parent);
  if (around?.aMetaTD) return around;
  return readablePage(Reflect.get(around ?? {}, 'mainFrame')) ?? own;
}
