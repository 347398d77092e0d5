/** Who waits for a chart learns that it is there. */
import { type AnalysisPage, page, pageWith, type StagePage } from '../../../page';
import { markPainted } from '../../common/components/componentMarks';
import { FT_CHART } from '../../common/components/componentTypes';
import type { cJovrelTable } from '../../table/model/table';
import { ANALYSIS_CHART } from './elementIds';

/** The table is that of a chart which stands in its own place. */
export function announceChart(id: string, table: cJovrelTable | undefined): void {
  markPainted(id);
  if (!table) return;
  if (id === ANALYSIS_CHART) pageWith<AnalysisPage>(window, 'window_resize')?.window_resize();
  // below the chart, to choose its periods
  else pageWith<StagePage>(window, 'initializeSliders')?.initializeSliders?.(table.EscId);
  if (page.sLogginFrom === 'appDashboards')
    pageWith<StagePage>(window, 'addFullScreenDiv')?.addFullScreenDiv(FT_CHART, id);
}
