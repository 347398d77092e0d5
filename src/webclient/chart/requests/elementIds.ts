/** The ids of the elements that charts are drawn in. */
import type { cJovrelTable } from '../../table/model/table';
import { analysisTable, tableWithId } from '../../table/model/tablesOfPage';
import { paintedId } from '../../table/painting/paintedIds';

/** The chart of an analysis: it is made when it is first drawn. */
export const ANALYSIS_CHART = 'TDN0_CHART';

/** The element of a table's own chart: "DTD1_CHART" for "TD1". */
export function chartIdOf(table: cJovrelTable): string {
  const id = table.EscId === '' ? 'TD0' : paintedId(table);
  return `${id.replaceAll('TD', table.bEAS ? 'TDN' : 'DTD').replace('TDNN', 'TDN')}_CHART`;
}

/** "TD1", whether it is the chart of that table, one made from it, or the same chart in full screen. */
export function tableIdIn(elementId: string): string {
  const [id = ''] = elementId.replace('graphCont_', '').split('_', 1);
  return id.replace('DTD', 'TD');
}

/** The table that a chart was made from. */
export function tableOfChart(elementId: string): cJovrelTable | undefined {
  return analysisTable() ?? tableWithId(tableIdIn(elementId));
}

/** A small chart that stands in a row of a table, such as "TD1_R3_C2". */
export function isInTableRow(elementId: string): boolean {
  return /^[^_]*TD[^_]*_R|^.+_R.*_C|^.+_C.*_R/.test(elementId);
}

/** Previews of templates are drawn outside of the dashboard's life. */
export function isPreview(elementId: string): boolean {
  return elementId.includes('ktmpl');
}
