/** Who waits for a chart learns that it is there. */
import { page, pageWith, type StagePage } from '../../../page';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { markPainted } from '../../common/componentMarks';
import { FT_CHART } from '../../common/componentTypes';
import { type DrawingRequest, READY_PACKET, SPARKLINE } from './drawingRequest';
import { ANALYSIS_CHART, isPreview, tableIdIn } from './elementIds';

export function announceChart({ element: { id } }: DrawnChart, { word, options }: DrawingRequest): void {
  markPainted(id);
  if (word === READY_PACKET || word === SPARKLINE || isPreview(id)) return;
  if (id === ANALYSIS_CHART) pageWith<StagePage>(window, 'window_resize')?.window_resize?.();
  // below the chart, to choose its periods
  else pageWith<StagePage>(window, 'initializeSliders')?.initializeSliders?.(tableIdIn(id));
  if (page.sLogginFrom === 'appDashboards' && !options.indexCHART)
    pageWith<StagePage>(window, 'addFullScreenDiv')?.addFullScreenDiv(FT_CHART, id);
}
