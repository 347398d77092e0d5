import { page } from '../../../page';
import { doAtOnce, type Slices } from '../../common/doInSlices';
import '../../common/texts/table';
import { rowsBelowHeader } from '../calculation/detailRows';
import { placeRows } from '../calculation/rowOrder/placing';
import { applyRowRule, hasRowRule } from '../calculation/rowRule';
import { hasMemberRules } from '../calculation/visibility/pivotRules';
import { NFColPivoteTotal, NFColTotal, NFT_Calculated, NFV_Alarm, OLAP } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { NO_TOTALS } from '../model/column/noTotals';
import type { cJovrelTable } from '../model/table';
import { columnsById, columnsOf } from '../model/table/columns';
import { getInputVariables } from '../model/variables/inputVariables';
import { colourHeader } from './clones';
import { completeColumns } from './columnsFromData';
import { forgetLastFilling } from './forgetLastFilling';
import { addMapDimension } from './mapTooltip';
import { DETAILS, TOTAL } from './pass';
import { addRowSums, dropRowSums, fillPivotSums, fillWithPivotSums } from './pivotSums';
import { fillDataAlone, fillingData } from './resultPass';
import { fillingSubtotals } from './subtotals';
import { fillTotals } from './totals';

export const filling = {
  /**
   * The normal way, with and without a connection: fills the grid from the data frames, once all that the table waits for
   * have loaded. In between the details are recalculated, as rules about them decide what is summed up. The whole table has
   * yet to be.
   */
  _setcellsoffline(this: cJovrelTable): void {
    doAtOnce(fillingTable(this));
  },
};

export function* fillingTable(table: cJovrelTable): Slices {
  startAnew(table);
  if (table.sPreloadedDims !== '') openLevelByLevel(table);
  colourHeaders(table);
  if (table.bIndRows) {
    table._TCChangePivoteDate();
    table._setClonePivoteDate();
    table._setcellsofflineTC();
    return;
  }
  const hasSlider = (table.bTimeScrollChart && table.nCubeType !== OLAP) || table.bZoomScrollChart;
  if (hasSlider && !table.bEAS) table.filled.bSaveDataTable = true;
  if (table.bShowAsTooltipForMap) addMapDimension(table);
  table._setAsTooltip(); // what names a group stands in the first column that shows
  addRowSums(table);
  yield* fillingDetails(table);
  yield;
  yield* fillingSubtotals(table);
  if (applyRowRule(table)) {
    // it is about a calculation, which may need subtotals: those of the rows that it leaves are made anew
    table.RemoveSubtotalRows();
    table._setsWhereWithVisibility();
    yield* fillingSubtotals(table);
  }
  dropRowSums(table);
  table._ShowDetail();
  yield;
  fillTotals(table);
  showPivots(table);
  table._SeeRanges();
}

function startAnew(table: cJovrelTable): void {
  forgetLastFilling(table);
  if (!table.bEAS && !table.bIndRows) table.filled.aInputVars = getInputVariables();
  Object.assign(table, { nTotalRow: -1, bStartSetCells: 2 });
  table.filled.divisor = table.nDivisor; // whatever is filled comes divided
  completeColumns(table);
  for (const column of columnsOf(table)) Object.assign(column, NO_TOTALS); // those of other data don't hold
  table.Table._set_rows(1);
}

/**
 * Preloaded dimensions stand first, each with its subtotals, so that people can open one level after the other. They share
 * a column, which leaves no room for attributes.
 */
function openLevelByLevel(table: cJovrelTable): void {
  table.filled.bPreloadedDims = true;
  const columns = columnsOf(table);
  const describing = columns.filter((column) => column._IsDimensionDesc(true));
  const settings = { bVisible: true, bShowRowSubtotal: true, bAtributes: false };
  for (const column of describing) Object.assign(column, settings);
  const others = columns.filter((column) => !column._IsDimensionDesc(true));
  table.aCoslIDs = [...describing, ...others].map(({ nId }) => nId);
  Object.assign(table, { bShowRowTotalAbove: true, bShowRowSubtotal: true, bIndent: true });
  if (table.bShowTotal) table.sTotalTitle ||= page.ML[106];
  table._setHeaders();
}

function colourHeaders(table: cJovrelTable): void {
  for (const column of columnsOf(table)) {
    if (column.Colors && column.nColumn !== -1) colourHeader(table, column, column.Colors);
  }
}

function* fillingDetails(table: cJovrelTable): Slices {
  table.filled.awaitsSubtotals = true;
  yield* fillingData(table, DETAILS);
  fillDataAlone(table, DETAILS);
  table._RemoveRowsEmpty();
  table.filled.nCountNormalRows = table.Table.nrows - table.nFirstDataRow;
  fillPivotSums(table, DETAILS);
  yield;
  calculateDetails(table);
  table.filled.awaitsSubtotals = false;
  if (table.filled.bHaveColVisibility) table._setsWhereWithVisibility();
}

/** A rule may compare with totals. They have a row for so long, which is made anew of the rows that the rule leaves. */
function calculateDetails(table: cJovrelTable): void {
  const details = new Set(rowsBelowHeader(table));
  if (columnsById(table).some(mayCompareWithTotals)) fillWithPivotSums(table, TOTAL); // the columns know their totals from then on
  table._refresh(1, table.bShowRowSubtotal);
  placeRows(
    table,
    rowsBelowHeader(table).filter((row) => details.has(row)),
  );
}

/** Whether a formula decides which rows show: the column's own, or the condition of a format. */
function mayCompareWithTotals(column: cJovrelTableColumn): boolean {
  if (hasMemberRules(column)) return true; // a clone will have it
  return hasRowRule(column) && (column.nType === NFT_Calculated || column.nVisibility > NFV_Alarm);
}

/** Clones stand in charts for the column that they are made from. Some columns show only what sums up their pivots. */
function showPivots(table: cJovrelTable): void {
  if (table.nPivots === 0) return;
  for (const column of columnsOf(table)) {
    if (column._IsDimensionDesc(true)) continue;
    if (column.nOriginalId === -1 && !column.bVisiblePivot) column.bPlotted = false;
    if (!column.bJustTotalPiv) continue;
    const isSum = column.sPivotKey.includes(NFColPivoteTotal) || column.sPivotKey.includes(NFColTotal);
    if (isSum) column.bVisible = true;
    else column.bVisiblePivot = false;
  }
}
