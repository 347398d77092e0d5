/** Which rows of a table become the points of its chart. */
import { myLogD } from '../../common/log';
import type { cBIFLXRow } from '../../table/grid/row';
import type { cJovrelTableRow } from '../../table/model/row';
import type { ChartSetting } from './chartSetting';

/** Series times rows: more values than these are never charted. */
const MOST_VALUES = 10_000;

export interface ChartedRow {
  readonly at: number; // in the grid
  readonly line: cBIFLXRow;
  readonly isTotal: boolean;
  readonly isSubtotal: boolean;
  readonly definition: cJovrelTableRow | undefined; // the topmost defined row above it
}

/** The rows that may be charted, totals among them, in the order of the chart. */
export function availableRows(setting: ChartSetting): ChartedRow[] {
  const { table, detailLevel, isHierarchy, isReversed } = setting;
  const { cells, nfixedrows, nrows } = table.Table;
  const rows = cells.slice(nfixedrows, nrows).flatMap((line, index): ChartedRow[] => {
    const { nLevel, nRowId, bOthers, bVisible } = line;
    const isSubtotal = nLevel > 0 && nLevel < detailLevel;
    const isAlwaysShown = isHierarchy && isSubtotal;
    const own = nRowId > 0 ? table.aRows[nRowId] : undefined;
    const isPlotted = !own || (own.bPlotted && !(table.bIndRows && own.nHeight <= 0));
    if (!isAlwaysShown && !(isPlotted && (bVisible || table.filled.bSaveDataTable))) return [];
    const definition = own && table.aRows[table._GetRowFirstParent(nRowId)];
    return [{ at: nfixedrows + index, line, isTotal: nLevel === 0 && !bOthers, isSubtotal, definition }];
  });
  return isReversed ? rows.reverse() : rows;
}

/** The first rows of the table, if there are too many. Hidden ones and those that the definition leaves out don't count. */
export function withinMostValues(
  rows: readonly ChartedRow[],
  series: number,
  { isReversed }: ChartSetting,
): readonly ChartedRow[] {
  if (series * rows.length <= MOST_VALUES) return rows;
  const most = Math.floor(MOST_VALUES / (series + 1));
  myLogD(`Rows to be plotted limited to ${most}: ${series} series of ${rows.length}`);
  return isReversed ? rows.slice(-most) : rows.slice(0, most);
}

/** Views that show how much each row has: the total would count as one more of them, and everything twice. */
const WITHOUT_TOTALS = ['Grafo', 'Tree', 'TreeMap', 'Venn', 'Wheel'];

/** Of these the rows that the definition asks for. */
export function isCharted({ line, isTotal, isSubtotal }: ChartedRow, setting: ChartSetting): boolean {
  // In chronological tables all rows may be topmost.
  if (isTotal && setting.table.bIndRows) return setting.view !== 'Grafo';
  if (isTotal) return setting.showsTotals && !WITHOUT_TOTALS.includes(setting.view);
  if (isSubtotal && setting.isHierarchy) return true;
  const isDetail = line.bOthers || (line.nLevel >= setting.detailLevel && !line.bSubtotalDown);
  return isDetail ? setting.showsDetails : setting.showsSubtotals;
}
