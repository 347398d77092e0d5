/** The charts of a table that can show other indicators and dimensions: each of these has a chart of its own. */
import { page } from '../../../page';
import { attempt } from '../../common/attempt';
import { componentOf } from '../../common/components/componentIds';
import { callOwn } from '../../common/components/ownFunctions';
import { GetElementWithId } from '../../common/elements';
import { isFromWebDesigner } from '../../common/pageKind';
import '../../data/stageState/charts';
import { tableWithId } from '../../table/model/tablesOfPage';
import '../lifeCycle/thisStage';

/** How the desktop designer marks the charts that it has made. */
const MADE_ON_DESKTOP = 2;

/** The chart of a table, "TD1", or of what it shows instead, "TD1_3_2_0_11": drawn by the server, or else by this page. */
export function chartOf(id: string): HTMLElement | null {
  return GetElementWithId(`CHART${id}`) ?? drawnChartOf(id);
}

function drawnChartOf(id: string): HTMLElement | null {
  return GetElementWithId(`D${id}_CHART`);
}

/** Shows a chart in the place of the table's own, or starts its film. */
export function ChartActivate(id: string): void {
  attempt({ ChartActivate: () => activate(id) });
}

function activate(id: string): void {
  const tableId = componentOf(id);
  page.aChartActive[tableId] = id;
  if (startsFilm(id, tableId)) return;
  const feedsMap = !page.bOffline && Boolean(tableWithId(tableId)?.sMAP_ID);
  if (!feedsMap) show(id, tableId);
  const isDrawnHere = !GetElementWithId(`CHART${id}`) && drawnChartOf(id) !== null;
  if ((isDrawnHere || feedsMap) && isFromDesigner(tableId)) {
    if (!page.currentChangeDimInd.includes(id)) page.currentChangeDimInd.push(id);
    callOwn(`paintTableForJS_${id}`);
  }
}

/** The server's page has the films of charts, and says which are to run. */
function startsFilm(id: string, tableId: string): boolean {
  if (Reflect.get(window, `ThisChartIsAnimatedAndHasFilterIndDim${tableId}`)) {
    for (const each of [id, tableId]) Reflect.set(window, `doThisAnimation${each}`, 1);
  }
  return Boolean(Reflect.get(window, `doThisAnimation${id}`)) && callOwn(`StartLoadingAnimation${id}`);
}

function show(id: string, tableId: string): void {
  const chart = chartOf(id);
  if (!chart) return;
  const isDrawnHere = chart.id === `D${id}_CHART`;
  const own = isDrawnHere ? drawnChartOf(tableId) : GetElementWithId(`CHART${tableId}`);
  if (own) Object.assign(chart.style, { left: own.style.left, top: own.style.top });
  Object.assign(chart.style, { visibility: isDrawnHere ? 'inherit' : 'visible', display: 'inline' });
  const picture = GetElementWithId(`CHART_${id}`);
  if (picture) picture.style.visibility = 'inherit';
}

/** Such a chart is drawn again when its table changes. */
function isFromDesigner(tableId: string): boolean {
  const { model } = page.oCharts[`D${tableId}_CHART`]?.spec ?? {};
  return isFromWebDesigner() || model?.iChartG8 === MADE_ON_DESKTOP;
}

/** On a slide the chart keeps its place. */
export function hideChartByLink(id: string): void {
  const chart = chartOf(id);
  if (!chart) return;
  chart.style.visibility = 'hidden';
  chart.style.display = chart.hasAttribute('data-slide') ? 'inherit' : 'none';
}

/** The charts of tables that show something else now, each with a chart of its own. */
export function replacedCharts(): Set<HTMLElement | null> {
  const replaced = Object.entries(page.aChartActive).filter(([tableId, shown]) => shown !== tableId);
  return new Set(replaced.map(([tableId]) => chartOf(tableId)));
}
