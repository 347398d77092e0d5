import type { StagePage } from '../../../../page';
import { isAnalysis } from '../../../common/pageKind';
import {
  NFT_Calculated,
  NFT_Dimension,
  NFT_Indicator,
  NFT_Indicator_Column,
  NFT_None,
  NFT_Period,
  NFT_Ranges,
  NFT_Row_Indicator,
} from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';

/** The columns that exist, in the order they are shown. */
export function columnsOf({ aCoslIDs, aColumns }: cJovrelTable): cJovrelTableColumn[] {
  return aCoslIDs.flatMap((id) => aColumns[id] ?? []);
}

/** The columns by their ids: the numbered ones first, then pivot clones as they were made. */
export function columnsById({ aColumns }: cJovrelTable): cJovrelTableColumn[] {
  return Object.values(aColumns).filter((column) => column !== undefined);
}

/** Shows the columns in another order; pivot clones take it up by their ids too. */
export function showInOrder(table: cJovrelTable, columns: readonly cJovrelTableColumn[]): void {
  const shown = Object.fromEntries(columns.map((column) => [column.nId, column]));
  table.aCoslIDs = columns.map(({ nId }) => nId);
  table.aColumns = { ...shown, ...table.aColumns };
}

/** Whether hidden columns count as visible: an analysis shows them while it is edited. */
export function showsHiddenColumns({ bEditionMode, bEAS, bNewEAS }: cJovrelTable): boolean {
  return bEditionMode && (bEAS || bNewEAS || isAnalysis() || Boolean((window as unknown as StagePage).bNewEas));
}

/** Those that show images of their members. */
export function columnsWithImages(table: cJovrelTable): cJovrelTableColumn[] {
  return columnsOf(table).filter((column) => {
    return column.nType === NFT_Dimension && column.bShowColImages && column._Visible(showsHiddenColumns(table));
  });
}

/** How many columns hold an indicator's numbers or a calculation. Pivot clones don't count, hidden columns do. */
export function countIndicators(table: cJovrelTable): number {
  return columnsById(table).filter(({ nType, nOriginalId, bNotNumeric, bCalcPiv }) => {
    if (nOriginalId !== -1 || bNotNumeric) return false;
    return nType === NFT_Indicator || nType === NFT_Indicator_Column || (nType === NFT_Calculated && !bCalcPiv);
  }).length;
}

/** The level of detail rows. A column of value ranges that the page has added gives the rows no level more. */
export function detailLevel(table: cJovrelTable): number {
  return table._countDimensions(true, true) - table.filled.nRangesCols;
}

/** Whether the rows stand in groups, which subtotals sum up. */
export function hasGroups({ bShowRowSubtotal, bTDRowInd, filled }: cJovrelTable): boolean {
  return bShowRowSubtotal && !bTDRowInd && !filled.awaitsSubtotals;
}

/** Whether rows have a level for this column, which `detailLevel` counts. */
export function givesLevel({ filled }: cJovrelTable, column: cJovrelTableColumn): boolean {
  return column._IsDimensionDesc() && !(column.nType === NFT_Ranges && filled.nRangesCols > 0);
}

/** Whether it shares one place with other dimensions, where each row shows the member of its own level. */
export function isIndented({ bIndent }: cJovrelTable, column: cJovrelTableColumn): boolean {
  return bIndent && column._IsDimensionDesc() && column.nType !== NFT_Ranges;
}

/** What columns there are. */
export const columns = {
  /** Hidden ones count too. */
  _countDimensions(this: cJovrelTable, withRowIndicator = true, withRanges = false): number {
    const kinds = [NFT_Dimension, NFT_Period, NFT_None];
    if (withRowIndicator) kinds.push(NFT_Row_Indicator);
    if (withRanges) kinds.push(NFT_Ranges);
    return columnsById(this).filter((column) => kinds.includes(column.nType)).length;
  },

  /** The level of detail rows: how many dimensions are shown, or with `all` how many columns describe the rows. */
  countRealDimensions(this: cJovrelTable, all = false, withRowIndicator = false): number {
    const counted = columnsOf(this).filter((column) => {
      if (column.nType === NFT_Dimension) return true;
      return all && column._IsDimensionDesc() && (withRowIndicator || column.nType !== NFT_Row_Indicator);
    });
    return counted.length - (all ? this.filled.nRangesCols : 0);
  },

  /** How many visible columns are seen as this. */
  _HaveColWithThisMask(this: cJovrelTable, mask: number): number {
    return columnsOf(this).filter((column) => column.bVisible && column.nMask === mask).length;
  },

  /** Whether a column has rules of its own about which rows are shown. */
  _haveVisibilities(this: cJovrelTable): boolean {
    return columnsOf(this).some((column) => Object.values(column.aVisibilities).some(Boolean));
  },

  /** The widest of the visible columns that describe rows, or of their keys. */
  _GetMaxColumnIndent(this: cJovrelTable, ofKeys = false): number {
    const describing = columnsOf(this).filter(
      (column) => column._IsDimensionDesc(true) && column._Visible(showsHiddenColumns(this)),
    );
    return Math.max(0, ...describing.map((column) => (ofKeys ? column.nColKeyWidth : column.ColWidth)));
  },

  _ApplyOrderPivots(this: cJovrelTable): void {
    if (this.nPivots > 0) this._SortCols();
  },

  /** In a chronological table a column has no clones for periods while its dates leave it a single one. */
  _TCChangePivoteDate(this: cJovrelTable): void {
    for (const column of columnsOf(this)) {
      if (column.nType !== NFT_Indicator || !column.bPivoteDate || column.TempFI !== column.TempFF) continue;
      column.splitNames = column.sName;
      column.bPivoteDate = false;
      if (column.sWidths.includes('|')) column.sName = column.sName.split('|', 1)[0] ?? '';
    }
  },
};
