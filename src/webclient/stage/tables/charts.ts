import { page, type StagePage } from '../../../page';
import { logFailure } from '../../common/log';
import { isForExport } from '../../common/pageKind';
import '../../data/stageState/charts';
import { LOADED } from '../../table/model/arrival';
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

/** By the ids of their tables. */
const awaited = new Set<string>();

/**
 * The same, once people have seen the table itself. An exported page is read as soon as its data are in, and only while
 * a click on a chart is carried out is it known which chart has to stay as it is.
 */
export function refreshTableChartsNext(tableId: string): void {
  if (isForExport() || page.sExecutingClickOnChart) {
    refreshTableCharts(tableId);
    return;
  }
  if (awaited.has(tableId)) return;
  awaited.add(tableId);
  setTimeout(() => {
    awaited.delete(tableId);
    // A later answer may have emptied the table since: the charts stay until its data are there.
    if (tableWithId(tableId)?.nDataFromGJD === LOADED) refreshTableCharts(tableId);
  });
}
