/** Which of its categories a chart shows above its slider. */
import { page } from '../../../page';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { GetElementWithId, textOf } from '../../common/elements';
import { logFailure, myLogD } from '../../common/log';
import { requestCallback } from '../../common/requests/callbackRequests';
import '../../common/menus/settings';
import { isReadDashboard } from '../../common/pageKind';
import '../../common/pageContext';
import '../../data/stageState/charts';

/** Only a chart with so many categories has one for each stop of the slider. */
export function showCategories(tableId: string, first: number, last: number, count: number): void {
  const axis = page.oCharts[`D${tableId}_CHART`]?.xAxis;
  if (axis?.spec.categories?.length === count && count > 0) axis.update({ min: first, max: last });
}

/**
 * The rows up to this one, counted from 1, as many before it as the slider says, and the next one. Nobody zooms while
 * designing.
 */
export function updateZoomPos(tableId: string, position: number): void {
  if (!isReadDashboard()) return;
  const chartId = `D${tableId}_CHART`;
  if (GetElementWithId(`CHART${tableId}`) || !GetElementWithId(chartId)) {
    void sendZoomPosition(tableId, position);
    return;
  }
  const { aValuesK: rows = [], zoomStep = 0 } = page.oSliderRanges[tableId] ?? {};
  const chart = page.oCharts[chartId];
  const shown = new Set(rows.slice(Math.max(position - zoomStep - 1, 0), position + 1).map(Number));
  const places = rowsInChart(chart, rows).flatMap((row, place) => (shown.has(row) ? place : []));
  const min = places[0];
  const max = places.at(-1) ?? min;
  if (min === undefined || max === undefined) return;
  myLogD(`The chart of ${tableId} shows its categories ${min} to ${max}.`);
  chart?.xAxis.update({ min, max });
}

/** By category, where there are any. Charts may leave out subtotals, and begin with the last row. */
function rowsInChart(chart: DrawnChart | undefined, rows: readonly unknown[]): number[] {
  const count = chart?.xAxis.spec.categories?.length ?? 0;
  const cells = chart?.spec.model?.Series.oData[0]?.dataRC ?? [];
  return cells.length === count ? cells.map((cell) => Number.parseInt(cell, 10)) : rows.slice(0, count).map(Number);
}

/** The server draws the chart the same way the next time. */
async function sendZoomPosition(tableId: string, position: number): Promise<void> {
  if (page.bWaitAjax) return;
  page.bWaitAjax = true;
  const fields = {
    updateZoomPosSlider: '',
    qTableId: tableId,
    qPosZoom: String(position),
    qStage: textOf('nStage'),
  };
  try {
    await requestCallback(`${page.jsDir}update_zoom_pos_slider.php`, 'retrieveZoomPos', fields);
  } catch (error) {
    logFailure('updateZoomPos', error);
  }
  retrieveZoomPos();
}

/** The answer says nothing, but that the next request may go. */
export function retrieveZoomPos(): void {
  page.bWaitAjax = false;
}
