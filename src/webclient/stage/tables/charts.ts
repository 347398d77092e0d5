import type { StagePage } from '../../../page';
import { logFailure } from '../../common/log';
import { tableWithId } from '../../table/model/tablesOfPage';

/** Draws again what charts show of the table: beside it, in its cells, and elsewhere on the dashboard. */
export function refreshTableCharts(tableId: string): void {
  const table = tableWithId(tableId);
  if (!table) return;
  const stage = window as unknown as StagePage;
  try {
    if (table.bChart) stage.easdrop_chart?.('CHARTGallery', 'redrawChart', table);
    if (table.bHaveGraphTrend || table.bHaveGraphGauge || table.bHaveGraphBullet) table._SparklingCols();
    stage.MakeMultiDimensionCharts?.(tableId);
  } catch (error) {
    logFailure('refreshChart', error);
  }
}
