/** The chart fills its cell, however that changes its size, and so do the charts that are drawn later. */
import { page } from '../../../../page';
import { drawing } from '../../../../surroundings/drawing/drawing';
import type { Cell } from '../../../../surroundings/ui/cell';
import { ANALYSIS_CHART } from '../../../chart/requests/elementIds';
import { enlarge } from '../../../chart/requests/enlarging';
import '../../../chart/model/drawingState';
import '../../page/singlePageValues';

/** In a lower cell it scrolls, in pixels. */
const LOWEST_CHART = 200;

export function keepChartFitting({ content }: Cell): void {
  new ResizeObserver(fitChart).observe(content);
}

/** The size for charts that have none of their own; nothing changes while the cell is hidden. */
export function takeRoomForChart(): void {
  const { clientWidth = 0, clientHeight = 0 } = page.cellEasWorkSpaceGrafica?.content ?? {};
  if (clientWidth === 0 || clientHeight === 0) return;
  page.easWidth = clientWidth;
  page.easHeight = Math.max(LOWEST_CHART, clientHeight);
}

function fitChart(): void {
  takeRoomForChart();
  fitDrawnChart();
}

/** The chart that shows takes the size that the page has for charts now. */
export function fitDrawnChart(): void {
  const chart = drawing.chartIn(ANALYSIS_CHART);
  if (!chart) return;
  enlarge(chart.element, chart.spec.definition ?? ''); // people may have zoomed in
  const { offsetWidth: width, offsetHeight: height } = chart.element;
  if (width > 0 && (width !== chart.width || height !== chart.height)) chart.resize(width, height);
}
