import type { cJovrelTable } from '../model/table';
import type { StageSize } from './painting';

/** Its scroll bar stands right beside the table and covers nothing of it, however wide the browser makes it. */
const TABLE_AND_SCROLL_BAR = 'max-content';

/**
 * How large a stage lets the table be. One that adjusts its container fills it at most to the edges of the stage;
 * `margin` is what the container is wider than the table.
 */
export function stageSize(table: cJovrelTable, margin: number): StageSize {
  const { bAdjustTable, nTableWidth, nWidth, nLeft, nStageW } = table;
  const isWider = nTableWidth > nWidth;
  const scrolling = { tableWidth: nTableWidth, blockWidth: TABLE_AND_SCROLL_BAR };
  if (table.bEAS) return bAdjustTable ? {} : { blockWidth: `${nTableWidth}px` };
  if (!bAdjustTable) return isWider ? scrolling : { blockWidth: TABLE_AND_SCROLL_BAR };
  const containerHeight = cutHeight(table);
  if (Math.max(nTableWidth, nWidth) + nLeft > nStageW) {
    return { containerHeight, containerWidth: nStageW - nLeft, ...(isWider && scrolling) };
  }
  return isWider ? { containerHeight, containerWidth: nTableWidth + margin } : { containerHeight };
}

/** The room down to the edge of the stage, where the rows need more. */
function cutHeight(table: cJovrelTable): number | undefined {
  const { Table: grid, nRowHeight, nTop, nStageH, nTCEncRowHeight } = table;
  const rows = table.bHaveColVisibility || !table.bShowDetail ? grid._get_visible_rows() : grid._get_rows();
  const headerHeight = table.bIndRows && nTCEncRowHeight > 0 ? nTCEncRowHeight : nRowHeight;
  return (rows - 1) * nRowHeight + headerHeight + nTop > nStageH ? nStageH - nTop : undefined;
}
