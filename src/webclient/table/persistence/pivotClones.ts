/** Columns that the server cloned for members or periods. */
import { NFT_Indicator, NFT_Row_Indicator } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';

/** Says which clones are drawn in the chart, and puts those of a chronological table in order. */
export function preparePivotClones(table: cJovrelTable): void {
  const columns = columnsOf(table);
  const indicators = columns.filter(({ nType }) => nType === NFT_Indicator);
  const sources = indicators.filter(({ nOriginalId }) => nOriginalId === -1);
  const clones = clonesBySource(indicators);
  for (const source of sources.filter(({ bPivoteDate }) => bPivoteDate)) {
    const plotted = source.sPlotted ? source.sPlotted.split('|') : [];
    for (const [place, clone] of (clones.get(source.nId) ?? []).entries()) {
      clone.bPlotted = plotted[place] === undefined ? source.bPlotted : plotted[place] === '1';
    }
  }
  if (!table.bIndRows || !sources.some(({ bPivoteDate, sPivots }) => bPivoteDate || sPivots)) return;
  const rowNames = columns.findLast(({ nType }) => nType === NFT_Row_Indicator);
  if (rowNames) rowNames.bSetHFormatDate = true;
  table._orderTCPivotsCols();
}

function clonesBySource(indicators: readonly cJovrelTableColumn[]): Map<ColumnId, cJovrelTableColumn[]> {
  const clones = new Map<ColumnId, cJovrelTableColumn[]>();
  for (const column of indicators) {
    if (column.nOriginalId === -1) continue;
    const known = clones.get(column.nOriginalId);
    if (known) known.push(column);
    else clones.set(column.nOriginalId, [column]);
  }
  return clones;
}
