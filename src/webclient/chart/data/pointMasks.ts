/** By which masks the values of a table stand in its chart. */
import { isPivotTotal } from '../../table/calculation/formulas/referencedColumns';
import type { cBIFLXCell } from '../../table/grid/cell';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import type { ChartedRow } from './chartedRows';

const SHARES: readonly number[] = [
  codes.NFM_Porcentage,
  codes.NFM_AcumulatedPorc,
  codes.NFM_AcumulatedPorcSup,
  codes.NFM_PorcentageSup,
];

const RANKS: readonly number[] = [codes.NFM_Count, codes.NFM_RankingAsc, codes.NFM_RankingDesc];
/** Among the members of a pivot. */
const RANKS_IN_ROW: readonly number[] = [codes.NFM_Row_Ranking_Ascending, codes.NFM_Row_Ranking_Descending];

/** The mask of a whole series. */
export function seriesMask(column: cJovrelTableColumn, table: cJovrelTable): string {
  if (table.TCSeeAs !== 0) return '#0.00 (%)';
  return SHARES.includes(column.nMask) ? '#0.0# %' : ownMask(column, table);
}

/** Ranks and counts are whole numbers, however the values themselves are written. */
function ownMask(column: cJovrelTableColumn, { bIndRows, nPivots }: cJovrelTable): string {
  const isRankInRow = RANKS_IN_ROW.includes(column.nMask) && nPivots > 0 && !isPivotTotal(column);
  const isRank = isRankInRow || RANKS.includes(column.nMask);
  return isRank && !bIndRows ? '#,##0' : column.sFormat;
}

/** What a column is seen as. In chronological tables, one that has no place beside pivot members shows plain values. */
export function seenAs({ nMask, nOriginalId }: cJovrelTableColumn, { bIndRows }: cJovrelTable): number {
  return bIndRows && nOriginalId === -1 && codes.ROW_MASKS.includes(nMask) ? codes.NFM_None : nMask;
}

/** The masks of its points. */
export function pointMasks(
  rows: readonly ChartedRow[],
  column: cJovrelTableColumn,
  table: cJovrelTable,
): readonly string[] {
  const maskOf = pointMask(column, table);
  return rows.map((row) => {
    const cell = row.line.Col[column.nColumn];
    return cell ? maskOf(row, cell) : '';
  });
}

function pointMask(column: cJovrelTableColumn, table: cJovrelTable): (row: ChartedRow, cell: cBIFLXCell) => string {
  const { nType, sFormat } = column;
  const nMask = seenAs(column, table);
  const { PorcFormat, TCSeeAs, bTDRowInd } = table;
  const isShareOfRow = nMask === codes.NFM_Row_Porcentage && (table.nPivots > 0 || Boolean(table.bIndRows));
  const isShare = SHARES.includes(nMask) || isShareOfRow;
  if (!table.bIndRows) {
    if (TCSeeAs !== 0) return () => '#0.00 (%)';
    if (isShare) return () => PorcFormat;
    const mask = ownMask(column, table);
    return (_, { FormatCell }) => (bTDRowInd && FormatCell) || mask;
  }
  if (TCSeeAs !== 0 || isShare) return () => (hasShareMask(table) ? PorcFormat : '#0.0# %');
  return ({ definition }, { FormatCell }) => {
    if (!definition) return sFormat;
    const isWorkedOut = definition.nType === codes.NFT_Edit || definition.nType === codes.NFT_Calculated;
    const isIndicator = definition.nType === codes.NFT_Indicator && nType !== codes.NFT_Calculated;
    return (isWorkedOut ? FormatCell : isIndicator ? '' : sFormat) || definition.sFormat;
  };
}

/** What the values of a chronological table are multiplied by: a mask with "%" does so itself. */
export function shareFactor(table: cJovrelTable): 1 | 100 {
  return table.bIndRows && hasShareMask(table) && !table.PorcFormat.includes('%') ? 100 : 1;
}

function hasShareMask({ TCSeeAs, PorcFormat }: cJovrelTable): boolean {
  return (TCSeeAs === 1 || TCSeeAs === 2) && PorcFormat !== '';
}
