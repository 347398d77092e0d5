import { sameKey } from '../../common/values/sameKey';
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { NO_TOTALS } from '../model/column/noTotals';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';
import { columnsById, columnsOf } from '../model/table/columns';
import { dataFor } from '../queries/dataRequests';
import { originalLook } from './columnData';

type Key = number | string;

/** By the id of a table, the columns whose indicator took the place of another one beside them, with its key. */
const keptBeside = new Map<string, Map<ColumnId, number>>();

/** Another indicator or dimension in the place of the one that a table shows. It is filled again afterwards. */
export const replacement = {
  /** Replaces an indicator in all its columns. The clicked element may name them. */
  _ChangeInd(this: cJovrelTable, from: Key, to: Key, clicked?: Element): void {
    const columns = columnsToReplace(this, from, to);
    for (const column of columns) {
      Object.assign(column, NO_TOTALS, { nKey: Number(to) });
    }
    for (const column of columns) {
      if (column.bUseOriginalFormat) takeOriginalFormat(this, column);
      const title = clicked?.getAttribute('celltitle');
      const usesOriginal = clicked?.getAttribute('bUseOriginalFormat') ?? undefined;
      if (title) column.sName = title;
      if (usesOriginal !== undefined) column.bUseOriginalFormat = usesOriginal === '1';
    }
  },

  /**
   * Shows another dimension: "3_7" (cube and dimension) in the place of the first one, "3_7_1" in that of the first pivot.
   * False: the table can't.
   */
  _ExecDimsChange(this: cJovrelTable, variant: string): boolean {
    if (variant === `${this.nCubeKey}_${this._getFirstDim()}`) return true;
    const [cube = '', dimension = '', place] = variant.split('_');
    return this._ChangeDim(cube, dimension, place === '1', variant);
  },

  _ChangeDim(this: cJovrelTable, cube: Key, dimension: Key, ofPivot: boolean | undefined, variant: string): boolean {
    if (!sameKey(cube, this.nCubeKey) || !this._DimNoPresent(dimension)) return false;
    if (ofPivot && this.sPivots) {
      this.aPivots = [String(dimension), ...this.sPivots.split(',').slice(1)];
      this.sPivots = this.aPivots.join();
      this.aEscIdEnlReplDim.piv = variant;
      return true;
    }
    const column = columnsOf(this).find(({ nType }) => nType === NFT_Dimension);
    if (!column) return false;
    column.nKey = Number(dimension);
    column.sName = getDimensionName(dimension, cube);
    this.aEscIdEnlReplDim.col = variant;
    return true;
  },

  /** No column shows the dimension. It may be a pivot. */
  _DimNoPresent(this: cJovrelTable, dimension: Key, _inLevels?: boolean): boolean {
    return !columnsById(this).some(({ nType, nKey }) => nType === NFT_Dimension && sameKey(nKey, dimension));
  },
};

/** Columns that show the new one already keep it, also when the next one is chosen: else nothing would bring it back. */
function columnsToReplace(table: cJovrelTable, from: Key, to: Key): cJovrelTableColumn[] {
  const indicators = columnsOf(table).filter(({ nType }) => nType === NFT_Indicator);
  const kept = keptBeside.get(table.EscId) ?? new Map<ColumnId, number>();
  const isKept = (column: cJovrelTableColumn) => kept.get(column._getOriginalId()) === column.nKey;
  if (indicators[0] && isKept(indicators[0])) kept.clear(); // it has come to stand first
  const replaced = indicators.filter((column) => sameKey(column.nKey, from) && !isKept(column));
  for (const column of indicators) if (sameKey(column.nKey, to)) kept.set(column._getOriginalId(), column.nKey);
  keptBeside.set(table.EscId, kept);
  return replaced;
}

function takeOriginalFormat(table: cJovrelTable, column: cJovrelTableColumn): void {
  const source = table.aColumns[column._getOriginalId()] ?? column;
  Object.assign(column, originalLook(column.nKey, dataFor(table, source)));
}
