import type { cJovrelTable } from '../model/table';
import type { StageSize } from './painting';

/** The scroll bar stands right beside the table and covers nothing of it, however wide the browser makes it. */
const TABLE_AND_SCROLL_BAR = 'max-content';

/**
 * How large a stage lets the table be. One that adjusts its container fills it at most to the edges of the stage;
 * `margin` is what the container is wider than the table. Another fills a container that is wider than it was designed.
 */
export function stageSize(table: cJovrelTable, margin: number): StageSize {
  const { bAdjustTable, nTableWidth, nWidth, nLeft, nStageW } = table;
  if (table.bEAS) return bAdjustTable ? {} : { blockWidth: `${nTableWidth}px` };
  const isWider = nTableWidth > nWidth;
  const blockWidth = TABLE_AND_SCROLL_BAR;
  const tableWidth = isWider ? nTableWidth : undefined;
  if (!bAdjustTable) return { blockWidth, tableWidth, designedWidth: nWidth };
  const containerHeight = cutHeight(table);
  if (Math.max(nTableWidth, nWidth) + nLeft > nStageW) {
    return { containerHeight, containerWidth: nStageW - nLeft, blockWidth, tableWidth };
  }
  return { containerHeight, containerWidth: isWider ? nTableWidth + margin : undefined, blockWidth };
}

/** The room down to the edge of the stage, where the rows need more. */
function cutHeight(table: cJovrelTable): number | undefined {
  const { Table: grid, nRowHeight, nTop, nStageH, nTCEncRowHeight } = table;
  const rows = table.filled.bHaveColVisibility || !table.bShowDetail ? grid._get_visible_rows() : grid._get_rows();
  const headerHeight = table.bIndRows && nTCEncRowHeight > 0 ? nTCEncRowHeight : nRowHeight;
  return (rows - 1) * nRowHeight + headerHeight + nTop > nStageH ? nStageH - nTop : undefined;
}
