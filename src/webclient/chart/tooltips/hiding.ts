import { page } from '../../../page';
import { drawing } from '../../../surroundings/drawing/drawing';
import '../model/drawingState';

/** Of the chart that was drawn last. */
export function hideChartTooltip(): void {
  drawing.chartIn(page.indexDIV)?.hideTooltip(0);
}
