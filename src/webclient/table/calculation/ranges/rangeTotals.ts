/** What the rows of each value range add up to. */

import { numberMarkup } from '../../../common/masks/numberMarkup';
import type { cBIFLXCell } from '../../grid/cell';
import { type cBIFLXRow, RANGE_LEVEL } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsById, detailLevel } from '../../model/table/columns';
import { Tally } from '../../model/tally';
import { rowsBelowHeader } from '../detailRows';
import { calculation, operandsOf } from '../formulas/columnFormulas';
import { inOrderOfNeed } from '../orderOfNeed';
import { show } from '../seeAs/columnCells';
import { addsUpValues } from '../totals/columnTotals';
import { countsAsShown } from '../totals/groupTotals';
import { seenValue, storedValue, type ValueIn } from '../visibility/comparedValues';
import { maskOf } from './definition';
import { wholeOf } from './rangedValues';

/** Ranks, targets, pictures and comments add up to nothing. */
const WITHOUT_TOTAL: readonly number[] = [
  codes.NFM_RankingAsc,
  codes.NFM_RankingDesc,
  codes.NFM_Row_Ranking_Ascending,
  codes.NFM_Row_Ranking_Descending,
  codes.NFM_Alarm,
  codes.NFM_Start,
  codes.NFM_Target,
  codes.NFM_Icon,
  codes.NFM_KPI_Status,
  codes.NFM_KPI_Trend,
  codes.NFM_GraphTrend,
  codes.NFM_Gauge,
  codes.NFM_Bullet,
  codes.NFM_Ulvren_Comms,
];

/** These run on from range to range. */
const RUNNING: readonly number[] = [codes.NFM_Acumulated, codes.NFM_AcumulatedPorc];

const SHARES: readonly number[] = [codes.NFM_Porcentage, codes.NFM_AcumulatedPorc, codes.NFM_AcumulatedPorcSup];
const SUMS: readonly number[] = [codes.NFM_Acumulated, codes.NFM_AcumulatedSup];

interface Range {
  /** The row that sums it up. */
  head: cBIFLXRow;
  rows: cBIFLXRow[];
}

/** Fills the rows that sum up these ranges, or all. Formulas take what the other columns have there. */
export function totalRanges(table: cJovrelTable, ranges: readonly Range[] = rangesOf(table)): void {
  const columns = columnsById(table).filter((column) => !column._IsDimensionDesc(true));
  for (const column of inOrderOfNeed(columns, (one) => operandsOf(table, one))) {
    const total = totalOf(table, column);
    const write = numberMarkup(maskOf(table, column));
    for (const { head, rows } of ranges) {
      const cell = head.Col[column.nColumn];
      if (!cell) continue;
      writeTotal(cell, total({ head, rows }), table.bShowZeros, write);
      if (column.nMask === codes.NFM_Comparative) cell.MaskValue = 0; // who reads a change takes this off the value
    }
  }
}

/** Whether ranges are summed up above their rows. */
export function headsAbove({ bShowRowTotalAbove, bShowColRanges }: cJovrelTable): boolean {
  return bShowRowTotalAbove && bShowColRanges;
}

function rangesOf(table: cJovrelTable): Range[] {
  const details = detailLevel(table);
  const ranges: Range[] = [];
  let rows: cBIFLXRow[] = [];
  const all = rowsBelowHeader(table);
  for (const row of headsAbove(table) ? all.reverse() : all) {
    if (row.nLevel === details) {
      if (countsAsShown(row)) rows.push(row);
      continue;
    }
    if (row.nLevel === RANGE_LEVEL) ranges.push({ head: row, rows });
    rows = [];
  }
  return ranges;
}

function totalOf(table: cJovrelTable, column: cJovrelTableColumn): (range: Range) => number | undefined {
  const { nMask, nType, nTotalType } = column;
  if (WITHOUT_TOTAL.includes(nMask)) return () => undefined;
  if (nType === codes.NFT_Calculated && nMask === codes.NFM_None) {
    const calculate = calculation(table, column);
    return ({ head }) => calculate(head);
  }
  const valueIn = addedValue(table, column);
  const isSum = [...SHARES, ...SUMS, codes.NFM_Count, codes.NFM_Comparative].includes(nMask);
  let values = new Tally();
  return ({ rows }) => {
    if (!RUNNING.includes(nMask)) values = new Tally();
    for (const row of rows) values.add(valueIn(row));
    return values.total(isSum ? codes.NFA_Sum : nTotalType);
  };
}

function addedValue(table: cJovrelTable, column: cJovrelTableColumn): ValueIn {
  const { nColumn, nMask } = column;
  const stored = storedValue(column);
  if (nMask === codes.NFM_Count) return () => 1;
  if (nMask === codes.NFM_PorcentageSup) return ({ Col }) => Col[nColumn]?.MaskValue ?? 0;
  if (SUMS.includes(nMask) || addsUpValues(column)) return stored;
  if (!SHARES.includes(nMask)) return seenValue(column);
  const whole = wholeOf(table, column);
  return (row) => stored(row) / whole;
}

function writeTotal(
  cell: cBIFLXCell,
  total: number | undefined,
  showsZeros: boolean,
  write: (value: number) => string,
): void {
  cell.KeyValue = total ?? 0;
  cell.FontBold = true;
  show(cell, total ?? 0, total === undefined || (total === 0 && !showsZeros) ? '' : write(total));
}
