/** Links and tabs show and hide tables and their charts, with all that belongs to them. */

import { call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import { StageTableScroll } from '../../table/frozen/scrolling';
import { tableWithId } from '../../table/model/tablesOfPage';
import { loadedOwnVariant, variantBlocks } from '../tableVariants/variants';
import { isHiding, setPresence, type Visibility } from './visibility';

/** Shows or hides one block of a table, "DTD1", with its fixed head and columns. */
export function ShowHideEnlTable(blockId: string, visibility: Visibility): void {
  const tableId = blockId.slice(1);
  const frozen = `${blockId}_FreezeDims`;
  setBlock(blockId, visibility);
  setPresence(visibility, [
    `jovrelTable_${tableId}_headerTable`,
    frozen,
    `jovrelTable_${tableId}_FreezeDims_headerTable`,
  ]);
  StageTableScroll(null, tableId);
}

/** Shows or hides a table, whichever dimensions and indicators it shows. It comes back with the same. */
export function ShowHideEnlAllTables(blockId: string, visibility: Visibility): void {
  const tableId = blockId.slice(1);
  if (!tableWithId(tableId)) return;
  const blocks = isHiding(visibility) ? [blockId, ...variantBlocks(tableId)] : [loadedOwnVariant(tableId) ?? blockId];
  for (const block of blocks) ShowHideEnlTable(block, visibility);
}

/** Shows or hides one chart, "DTD1_CHART" or "CHARTTD1", with the slider for its periods. */
export function ShowHideEnlChart(chartId: string, visibility: Visibility): void {
  setBlock(chartId, visibility);
  setPresence(visibility, [periodSliderOf(chartId)]);
}

/** Shows or hides the chart of a table, whichever dimensions and indicators the table shows. */
export function ShowHideEnlAllCharts(chartId: string, visibility: Visibility): void {
  const tableId = tableOfChart(chartId);
  if (!tableWithId(tableId)) return;
  const others = isHiding(visibility)
    ? variantBlocks(tableId, '_CHART')
    : [loadedOwnVariant(tableId, '_CHART') ?? []].flat();
  for (const chart of [chartId, ...others]) ShowHideEnlChart(chart, visibility);
}

/** The block itself, what a phone lays over it, and the small chart that scrolls a large one. */
function setBlock(id: string, visibility: Visibility): void {
  if (isHiding(visibility)) call(window, { removeChild_oDivTB: [] });
  const present = GetElementWithId(id) ? id : otherIdOfChart(id);
  setPresence(visibility, [present, `${present}_zoom`, `${present}_master`]);
}

/** The slider that stands below the chart. */
export function periodSliderOf(chartId: string): string {
  return `div_graphics${tableOfChart(chartId)}`;
}

function tableOfChart(chartId: string): string {
  return chartId.replace(/^CHART|^D/, '').replace(/_CHART.*/, '');
}

/** A chart goes by two names, and one that the server has drawn is a picture with a third: "CHART_TD1". */
function otherIdOfChart(id: string): string {
  const [, drawnTable] = /^.([^_]+)_CHART/.exec(id) ?? [];
  return drawnTable ? `CHART_${drawnTable}` : id.replace(/^.*?CHART(.+)/, 'D$1_CHART');
}
