import { doAtOnce, type Slices } from '../../common/doInSlices';
import type { cJovrelTable } from '../model/table';
import { calculateRows } from './calculatedRows/calculateRows';
import {
  calculateColumns,
  calculateTotals,
  calculateWhatFollowsOrder,
  showMemberImages,
  sumUpForFormulas,
} from './columnPasses';
import { removeFormats } from './conditionalFormats/conditionalFormats';
import { isDivided } from './divisor';
import { totalRanges } from './ranges/rangeTotals';
import { applyRowRule } from './rowRule';
import { adaptSentTotals } from './totals/sentTotals';

export const recalculation = {
  /**
   * Turns a filled grid into the table that is painted. The order of the steps binds: each reads what those before it
   * wrote. While the grid has no subtotals yet, `sMayReturn` 1 ends it with the values and `bShowRowSubtotal` says that
   * subtotals will come.
   */
  _refresh(this: cJovrelTable, sMayReturn = 0, bShowRowSubtotal = false): void {
    if (sMayReturn !== 1) {
      doAtOnce(recalculating(this, bShowRowSubtotal));
      return;
    }
    workOutValues(this, bShowRowSubtotal);
    this._ApplyOrderPivots();
  },
};

export function* recalculating(table: cJovrelTable, subtotalsFollow = false): Slices {
  workOutValues(table, subtotalsFollow);
  yield;
  if (table.bIndRows) finishDefinedRows(table);
  else hideEmptyRows(table);
  yield;
  orderRows(table);
  yield;
  colour(table);
  yield;
  table._setRowEAS(table.Table, 0);
  yield;
  finishColumns(table);
}

/** Calculations, what values are seen as, totals, and the rows that a visibility rule leaves. */
function workOutValues(table: cJovrelTable, subtotalsFollow: boolean): void {
  if (!isDivided(table)) table._applyDivisor();
  table._ExecShowHideCols(); // formulas may count the columns that show
  if (table.bIndRows) prepareDefinedRows(table);
  if (!table.bIndRows && table.nPivots > 0) table._InheritVisibility();
  showMemberImages(table);
  sumUpForFormulas(table);
  calculateColumns(table);
  const hidesRows = applyRowRule(table, subtotalsFollow);
  if (hidesRows && table.filled.bAppliedTotal) {
    // the totals came with the rows: what depends on those that show is worked out again
    adaptSentTotals(table);
    sumUpForFormulas(table);
    calculateColumns(table);
  }
  table._setColTotals();
  if (table.filled.bHaveColVisibility && table.bShowTotalVis) calculateTotals(table);
}

/** Calculated columns take values from calculated rows, and from the shares that other columns show. */
function prepareDefinedRows(table: cJovrelTable): void {
  calculateRows(table);
  table._SeeAsTC();
}

function finishDefinedRows(table: cJovrelTable): void {
  if (!table.bFillCalcRowsFirst) calculateRows(table); // where both are calculated, the row's formula holds
  table._SeeAsTC();
  table._ApplyRowsxLevel();
  table._RemoveRowsEmpty();
  table._setStrForUnavailableData();
}

function hideEmptyRows(table: cJovrelTable): void {
  table._setShowZeros(true);
  table._ShowTotal();
  if (!table.bShowDetail) table._ShowDetail(); // a visibility rule has shown the details again
}

/** Sorts the rows, and works out what depends on where they stand. */
function orderRows(table: cJovrelTable): void {
  table._order();
  table._AdvSortTableCol();
  table._SortSubTotalsTable();
  calculateWhatFollowsOrder(table);
  if (table.filled.applyRanges) totalRanges(table);
}

/** Dimension columns have colours of their own while the rows are striped. Conditional formats go over all others. */
function colour(table: cJovrelTable): void {
  const dimensions = table._countDimensions();
  removeFormats(table);
  table._SetTemporalColorsCol(dimensions);
  table._SetPautado();
  if (table.bIndRows) {
    table._SortByRow();
    table._moveColumnTC();
  } else {
    table._SetColorsCol();
    table._SetColorsRowsSels();
  }
  table._SetTemporalColorsCol(dimensions, false);
  table._EvaluateDynProps();
}

function finishColumns(table: cJovrelTable): void {
  table._MovePivCalcCols();
  table._BuildTableFilter();
  table._setEscCols();
  table._processTimeScrollChartDefault();
  table._setAsTooltip();
}
