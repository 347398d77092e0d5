import { isEmptyCell } from '../../grid/readingCells';
import type { cBIFLXRow } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { ASCENDING, DESCENDING } from '../../model/table/passingRowOrder';
import { detailRows } from '../detailRows';
import { hasRowRule } from '../rowRule';
import { seenValue, storedValue, sumOf } from './comparedValues';
import { sortedDetails } from './sortedDetails';

/** Picks the rows that show. */
export type RowTest = (row: cBIFLXRow) => boolean;

/** Values this close to the average are the average. */
const TOLERANCE = 0.000001;

/** Only these make other amounts of the values. A rank or a running sum doesn't say how much a row contributes. */
const SEEN_AS_AMOUNTS: readonly number[] = [
  codes.NFM_Comparative,
  codes.NFM_Mobile_Minimum,
  codes.NFM_Mobile_Maximum,
  codes.NFM_Mobile_Average,
  codes.NFM_Previous_Periods,
  codes.NFM_Linear_Regresion,
  codes.NFM_KPI_Value,
  codes.NFM_KPI_Goal,
  codes.NFM_KPI_Weight,
];

export const visibilityRules = {
  /** Shows the detail rows that the column's rule picks, and hides the others. */
  _ApplyVisibility(this: cJovrelTable, column: cJovrelTableColumn): void {
    const rows = detailRows(this);
    for (const row of rows) {
      row.bVisible = true;
      row.bDetailHidden = false;
    }
    const isLeftToClones = !column.bVisiblePivot && column.nType !== codes.NFT_Calculated;
    if (isLeftToClones || !hasRowRule(column)) return;
    column.bShowTotalVis = this.bShowTotalVis;
    applyRule(this, column, rows);
    const stored = storedValue(column);
    column.nSumTotal = sumOf(rows, stored);
    column.nTotalVis = sumOf(
      rows.filter((row) => row.bVisible),
      stored,
    );
    column.nTotalVisQuery = column.nTotalVis;
  },
};

function applyRule(table: cJovrelTable, column: cJovrelTableColumn, rows: readonly cBIFLXRow[]): void {
  const { nVisibility, nAlarm } = column;
  if (nVisibility === codes.NFV_Customized) table._PersonalizedFilter(column);
  else if (nVisibility > codes.NFV_Alarm) table._DynPropFilter(column);
  else if (nVisibility === codes.NFV_80_20 || nVisibility === codes.NFV_80_20_Reverse) {
    showOnly(rows, amongPareto(table, column));
  } else if (nVisibility !== codes.NFV_Alarm) showOnly(rows, besideAverage(table, column, rows));
  else if (nAlarm !== 0) showOnly(rows, withAlarm(column));
}

export function showOnly(rows: readonly cBIFLXRow[], passes: RowTest): void {
  for (const row of rows) row.bVisible = passes(row);
}

/** The highest values, or the lowest, until they make up their share of the total. The one that completes it shows. */
function amongPareto(table: cJovrelTable, column: cJovrelTableColumn): RowTest {
  const isReverse = column.nVisibility === codes.NFV_80_20_Reverse;
  const share = table._GetParetto(column, isReverse);
  const valueIn = SEEN_AS_AMOUNTS.includes(column.nMask) ? seenValue(column) : storedValue(column);
  const rows = sortedDetails(table, () => table._SortTempCol(column, isReverse ? ASCENDING : DESCENDING, true));
  rows.sort((one, other) => (valueIn(one) - valueIn(other)) * (isReverse ? 1 : -1));
  const total = sumOf(rows, valueIn);
  const picked = new Set<cBIFLXRow>();
  let sum = 0;
  for (const row of rows) {
    const value = valueIn(row);
    if (value === 0 || isWithoutData(table, column, row)) continue;
    picked.add(row);
    sum += value;
    if (total !== 0 && sum / total >= share) break;
  }
  return (row) => picked.has(row);
}

/** The average itself counts with the better values, which may be the lower ones. */
function besideAverage(table: cJovrelTable, column: cJovrelTableColumn, rows: readonly cBIFLXRow[]): RowTest {
  const { nMask, nType, nVisibility, decrement, bTargetDesc } = column;
  const valueIn = nMask === codes.NFM_Porcentage ? storedValue(column) : seenValue(column);
  const average = sumOf(rows, valueIn) / rows.length;
  const better = (nType === codes.NFT_Indicator ? decrement : bTargetDesc) ? -1 : 1;
  return (row) => {
    const value = valueIn(row);
    if (isWithoutData(table, column, row) || !table._GetShowRow(nVisibility, column, value)) return false;
    const isBetter = (value - average) * better >= -TOLERANCE;
    return isBetter === (nVisibility === codes.NFV_Higher_Avg);
  };
}

/** An alarm counts where it is the first that holds: the one that colours the cell. */
function withAlarm({ nColumn, nAlarm }: cJovrelTableColumn): RowTest {
  return ({ Col }) => Number.parseInt(Col[nColumn]?.Alarms ?? '', 10) === nAlarm;
}

/** Where there are pivots, a row without a value in one of them has others. */
function isWithoutData(table: cJovrelTable, { nColumn }: cJovrelTableColumn, { Col }: cBIFLXRow): boolean {
  return table.nPivots === 0 && isEmptyCell(Col[nColumn]);
}
