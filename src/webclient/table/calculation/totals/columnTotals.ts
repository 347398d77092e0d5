/** A column's totals and subtotals: as the data gave them, or worked out from the rows that show. */
import { numberMarkup } from '../../../common/masks/numberMarkup';
import type { cBIFLXCell } from '../../grid/cell';
import { storedNumber } from '../../grid/readingCells';
import type { cBIFLXRow } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsById, detailLevel, showsHiddenColumns } from '../../model/table/columns';
import { Tally } from '../../model/tally';
import { detailRows, rowsBelowHeader } from '../detailRows';
import { show } from '../seeAs/columnCells';
import { countsAsShown, totalGroups } from './groupTotals';

const RUNNING_SUMS: readonly number[] = [codes.NFM_Acumulated, codes.NFM_AcumulatedSup];
const RUNNING_SHARES: readonly number[] = [codes.NFM_AcumulatedPorc, codes.NFM_AcumulatedPorcSup];

/** In these columns every row, totals too, says what it has to say; there is nothing to add up. */
const OWN_IN_EVERY_ROW: readonly number[] = [
  codes.NFM_PorcentageSup,
  codes.NFM_RankingAsc,
  codes.NFM_RankingDesc,
  codes.NFM_Count,
  codes.NFM_KPI_Value,
  codes.NFM_KPI_Goal,
  codes.NFM_KPI_Status,
  codes.NFM_KPI_Trend,
  codes.NFM_KPI_Weight,
  codes.NFM_Ulvren_Comms,
  codes.NFM_GraphTrend,
  codes.NFM_Gauge,
  codes.NFM_Bullet,
];

/** All rows of a group show the same figure. */
const GROUP_FIGURES: readonly number[] = [codes.NFM_Average, codes.NFM_Maximum, codes.NFM_Minimum, codes.NFM_Median];

/** What the total is seen as, where that is no total of what the rows are seen as. */
const SEES_TOTAL_ITSELF = new Map<
  number,
  `_SeeAs${'Icon' | 'Alarm' | 'RowPerc' | 'RowRank' | 'Trend_PP_MMAMob' | 'Trend_LinearRegresion'}`
>([
  [codes.NFM_Icon, '_SeeAsIcon'],
  [codes.NFM_Alarm, '_SeeAsAlarm'],
  [codes.NFM_Start, '_SeeAsAlarm'],
  [codes.NFM_Target, '_SeeAsAlarm'],
  [codes.NFM_Row_Porcentage, '_SeeAsRowPerc'],
  [codes.NFM_Row_Ranking_Ascending, '_SeeAsRowRank'],
  [codes.NFM_Row_Ranking_Descending, '_SeeAsRowRank'],
  [codes.NFM_Mobile_Minimum, '_SeeAsTrend_PP_MMAMob'],
  [codes.NFM_Mobile_Maximum, '_SeeAsTrend_PP_MMAMob'],
  [codes.NFM_Mobile_Average, '_SeeAsTrend_PP_MMAMob'],
  [codes.NFM_Previous_Periods, '_SeeAsTrend_PP_MMAMob'],
  [codes.NFM_Linear_Regresion, '_SeeAsTrend_LinearRegresion'],
]);

interface DetailSums {
  column: cJovrelTableColumn;
  all: number;
  /** Where totals count the rows that show, the figure of the total row. */
  shown: number;
}

/** What the details add up to in these columns, and those of them that show. */
export function detailSums(table: cJovrelTable, columns: readonly cJovrelTableColumn[]): DetailSums[] {
  const details = detailLevel(table);
  const sums = columns.map((column) => ({ column, all: 0, values: new Tally() }));
  for (const row of rowsBelowHeader(table)) {
    if (row.nLevel !== details) continue;
    const isShown = countsAsShown(row);
    for (const sum of sums) {
      const cell = row.Col[sum.column.nColumn];
      const value = storedNumber(cell);
      sum.all += value;
      if (isShown && mayCount(cell, sum.column)) sum.values.add(value);
    }
  }
  const shownTotal = table.bShowTotalVis ? totalOfShown(table) : (_: cJovrelTableColumn, { sum }: Tally) => sum;
  return sums.map(({ column, all, values }) => ({ column, all, shown: shownTotal(column, values) }));
}

function totalOfShown(table: cJovrelTable): (column: cJovrelTableColumn, values: Tally) => number {
  const isFromData = countsShownRows(table);
  const total = rowsBelowHeader(table).find(({ nLevel, bOthers }) => nLevel === 0 && !bOthers);
  return ({ nColumn, nMask, nTotalType }, values) => {
    const isOfData = isFromData && (nMask !== codes.NFM_None || nTotalType === codes.NFA_Sum);
    return total && isOfData ? storedNumber(total.Col[nColumn]) : values.total(nTotalType);
  };
}

/**
 * Whether the totals that the data gave are those of the rows that show: they were asked for with the rule that hides
 * rows, or made anew since, none is hidden, or a row gathers the hidden ones.
 */
function countsShownRows(table: cJovrelTable): boolean {
  const isAdapted = table.filled.visibleRowsFilter !== '' || table.filled.sentTotals !== null;
  return isAdapted || table.filled.bAppliedOthers || detailRows(table).every(countsAsShown);
}

export const columnTotals = {
  /** Works out the column's subtotal and total rows from the details that show; false for a column without totals. */
  _SetTotalsTable(this: cJovrelTable, column: cJovrelTableColumn): boolean {
    if (this.bIndRows || column.nMask === codes.NFM_Comparative || column._IsDimensionDesc(true)) return false;
    if (hasTotals(column)) writeTotals(this, column);
    const seeTotal = SEES_TOTAL_ITSELF.get(column.nMask);
    if (seeTotal) this[seeTotal](column, true);
    return true;
  },

  /** The sums of each visible column over all details and over those that show, for rules, shares and formulas. */
  _setColTotals(this: cJovrelTable): void {
    const columns = columnsById(this).filter((column) => {
      return !column._IsDimensionDesc(true) && column._Visible(showsHiddenColumns(this));
    });
    for (const { column, all, shown } of detailSums(this, columns)) {
      Object.assign(column, { nSumTotal: all, nTotalVis: shown, nTotalVisQuery: shown });
    }
  },
};

/** The extremes of several members may be of different periods: their sum never was. */
function hasTotals({ nMask, nTotalType, nEstFuncType, bNotNumeric }: cJovrelTableColumn): boolean {
  const isMovingExtreme = nMask === codes.NFM_Mobile_Minimum || nMask === codes.NFM_Mobile_Maximum;
  const hasOwnExtreme = isMovingExtreme && (nEstFuncType === codes.NFS_Period || nTotalType === codes.NFA_Sum);
  return !hasOwnExtreme && !bNotNumeric && !OWN_IN_EVERY_ROW.includes(nMask);
}

/** Whether totals add up the values, whatever these are seen as: to add up a group's figure says nothing. */
export function addsUpValues({ nMask, nTotalType }: cJovrelTableColumn): boolean {
  return nTotalType === codes.NFA_Sum && GROUP_FIGURES.includes(nMask);
}

function writeTotals(table: cJovrelTable, column: cJovrelTableColumn): void {
  const { isFromData, valueIn, write } = totalsOf(table, column);
  const needsStored = column.nMask !== codes.NFM_None;
  let shown = 0;
  totalGroups(
    table,
    (row) => {
      if (isFromData) return 0;
      const value = valueIn(row);
      if (needsStored && value !== undefined) shown += storedNumber(row.Col[column.nColumn]);
      return value;
    },
    (row, values) => write(row, values, shown),
  );
}

interface ColumnTotals {
  /** The totals stand as the data gave them. */
  isFromData: boolean;
  /** What a detail adds; nothing when it is left out. */
  valueIn(row: cBIFLXRow): number | undefined;
  /** Writes a total of these values. `shown` is what all rows so far that show have stored. */
  write(row: cBIFLXRow, values: Tally, shown: number): void;
}

export function totalsOf(table: cJovrelTable, column: cJovrelTableColumn): ColumnTotals {
  const { nColumn, nMask, nTotalType } = column;
  const isSum = nTotalType === codes.NFA_Sum;
  const isSeenAs = nMask !== codes.NFM_None && !addsUpValues(column);
  const followsRows = table.bShowTotalVis || column.bShowTotalVis;
  const isFromData = isSum && !isSeenAs && (!followsRows || countsShownRows(table));
  const format = numberMarkup(codes.SHARE_MASKS.includes(nMask) ? table.PorcFormat : column.sFormat);
  return {
    isFromData,
    valueIn({ Col }) {
      const cell = Col[nColumn];
      if (!mayCount(cell, column)) return undefined;
      return isSeenAs ? (cell?.MaskValue ?? 0) : storedNumber(cell);
    },
    write({ nLevel, Col }, values, shown) {
      const cell = Col[nColumn];
      if (!cell) return;
      let total = isFromData ? storedNumber(cell) : values.total(nTotalType);
      if (nLevel === 0) {
        total = grandTotal(table, column, total, shown);
        column.nTotalMask = total;
      } else if (RUNNING_SHARES.includes(nMask)) total = 1;
      const emptyText = nLevel === 0 || values.hasRows ? '' : cell.Text; // a group that doesn't show keeps its text
      show(cell, total, total !== 0 || table.bShowZeros ? format(total) : emptyText);
    },
  };
}

/** A cell that shows no value is no lowest one. An icon says nothing of it. */
export function mayCount(cell: cBIFLXCell | undefined, { nMask, nTotalType }: cJovrelTableColumn): boolean {
  if (nTotalType !== codes.NFA_Minimum) return true;
  return Boolean(cell) && (nMask === codes.NFM_Icon ? cell?.KeyValue : cell?.Text) !== '';
}

/** The total of all rows stands, unless totals follow those that show: `total` is theirs, and `shown` their sum. */
function grandTotal(table: cJovrelTable, column: cJovrelTableColumn, total: number, shown: number): number {
  const { nMask, nType, nTotal } = column;
  if (!codes.SHARE_MASKS.includes(nMask)) {
    if (!table.bShowTotalVis) return nTotal;
    return RUNNING_SUMS.includes(nMask) ? shown : total;
  }
  const isShareOfAll = nMask === codes.NFM_Porcentage && table.filled.bHaveColVisibility && nTotal !== 0;
  if (isShareOfAll && !table.bShowTotalVis && !column.bShowTotalVis) {
    return nType === codes.NFT_Calculated ? total : shown / nTotal; // a calculated total need not be the sum
  }
  return shown === 0 ? 0 : 1;
}
