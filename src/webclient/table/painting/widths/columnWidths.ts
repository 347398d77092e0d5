import { doAtOnce, type Slices } from '../../../common/doInSlices';
import { getWidthPix, provideMeasuring } from '../../grid/textWidths';
import { NFT_Scenario } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { ColumnId } from '../../model/ids';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, countIndicators, detailLevel, isIndented, showsHiddenColumns } from '../../model/table/columns';
import { measureColumn, measureKeys } from './measuring';

/** What measuring a column hands on to the next one. */
export interface WidthPass {
  readonly levels: number; // the row level of details
  readonly hasOneIndicator: boolean;
  dimensions: number; // measured so far
  hasPeriodTitle: boolean; // a column has been widened for it
  lastMembers?: string | undefined; // of pivots, and groups of indicators: each widens one column
  lastGroup?: string | undefined;
  widestIndented?: number; // indented dimensions share one column
  widestKeys: number; // and one for their keys
}

/** Around the row number. */
const PADDING = 4;
/** For the box that ticks a row of an analysis. */
const TICK = 25;
/** Browsers place texts a little wider or narrower than they were measured. */
const TOLERANCE = 5;

/** How wide the columns are, from all the texts they show; the browser is not asked to lay out any of them. */
export const columnWidths = {
  /** `onlyNew` measures the columns that have no width yet; the others count as they are. */
  _setColsWidth(this: cJovrelTable, onlyNew = false): void {
    doAtOnce(measuringColumns(this, onlyNew));
  },

  /** Measures one column and adds it to the width of the table. What is returned is for the next one. */
  _setColWidth(
    this: cJovrelTable,
    column: cJovrelTableColumn,
    isFirst = true,
    dimensions = 0,
    needsPeriodTitle = true,
    hasOneIndicator: boolean = countIndicators(this) === 1,
    widestIndented = 0,
    idOfWidest: ColumnId = -1,
    levels: number = detailLevel(this),
    lastMembers?: string,
    lastGroup?: string,
    onlyNew = false,
  ): [boolean, number, boolean, number, ColumnId, string | undefined, string | undefined] {
    const pass: WidthPass = {
      levels,
      hasOneIndicator,
      dimensions,
      hasPeriodTitle: !needsPeriodTitle,
      lastMembers,
      lastGroup,
      widestIndented,
      widestKeys: 0,
    };
    setColumnWidth(this, column, pass, onlyNew);
    const widest = pass.widestIndented ?? 0;
    const id = widest > widestIndented ? column.nId : idOfWidest;
    return [isFirst, pass.dimensions, !pass.hasPeriodTitle, widest, id, pass.lastMembers, pass.lastGroup];
  },

  /** Starts the width of the table with the column of row numbers, which never gets narrower on a dashboard. */
  _setWidthColNumber(this: cJovrelTable): void {
    if (this.bIndRows) return;
    provideMeasuring();
    const line = lineOf(this);
    if (this.bEAS) {
      const number = String(this.filled.nCountNormalRows);
      const width = this.bEditionMode ? 5 : Math.ceil(this.Table._get_width(0, 0, number)) + TICK;
      this.nWidthColNumber = width + PADDING + line;
      this.nTableWidth = this.nWidthColNumber;
    } else if (this.bShowColNumber) {
      const { FontName, FontSize } = this.Table.Body;
      const number = Math.max(highestRowNumber(this), this.nTotalRow); // the total may stand above the rows
      const width = getWidthPix(FontName, FontSize, String(number));
      if (width > this.nWidthColNumber) this.nWidthColNumber = width + PADDING;
      this.nTableWidth = this.nWidthColNumber + line;
    } else if (this.bAdjustTable) this.nTableWidth = PADDING + line + 5;
  },
};

export function* measuringColumns(table: cJovrelTable, onlyNew = false): Slices {
  table.nTableWidth = 0;
  table._setWidthColNumber();
  table.nWidthDims = table.nTableWidth;
  if (table.paddingCell > 2) table.nTableWidth += 8;
  const pass = newPass(table);
  for (const column of columnsOf(table)) {
    setColumnWidth(table, column, pass, onlyNew);
    yield;
  }
  const keys = pass.widestKeys > 0 ? pass.widestKeys + lineOf(table) : 0;
  if (pass.widestIndented !== undefined) table.nTableWidth += keys + pass.widestIndented + lineOf(table);
  table.nWidthDims += keys + (pass.widestIndented ?? 0) + lineOf(table);
  table.nTableWidth += table.bIndRows ? -TOLERANCE : TOLERANCE;
}

function setColumnWidth(table: cJovrelTable, column: cJovrelTableColumn, pass: WidthPass, onlyNew: boolean): void {
  const isVisible = column._Visible(showsHiddenColumns(table));
  if (!isVisible && !table.bHaveShowTab) return;
  provideMeasuring();
  if (column.bShowKeys && column._IsDimensionDesc()) measureKeys(table, column);
  column.ColMinWidth = Math.ceil(column.ColMinWidth);
  if (!onlyNew || column.ColWidth === 0) measureColumn(table, column, pass);
  if (isVisible) addToTable(table, column, pass);
}

function newPass(table: cJovrelTable): WidthPass {
  return {
    levels: detailLevel(table),
    hasOneIndicator: countIndicators(table) === 1,
    dimensions: 0,
    hasPeriodTitle: false,
    widestKeys: 0,
  };
}

function addToTable(table: cJovrelTable, column: cJovrelTableColumn, pass: WidthPass): void {
  const line = lineOf(table);
  const describesRows = column._IsDimensionDesc();
  const add = (width: number, isFixed = describesRows) => {
    table.nTableWidth += width;
    if (isFixed) table.nWidthDims += width;
  };
  const hasPlace = !table.bIndRows || !column.bPivoteDate; // otherwise its clones for the periods have
  const hasKeys = describesRows && column.bShowKeys && hasPlace;
  if (isIndented(table, column)) {
    pass.widestIndented = Math.max(pass.widestIndented ?? 0, column.ColWidth);
    if (hasKeys) pass.widestKeys = Math.max(pass.widestKeys, column.nColKeyWidth);
    return;
  }
  if (hasKeys) add(column.nColKeyWidth + line);
  if (hasPlace) add(column.ColWidth + line, describesRows || (column.nType === NFT_Scenario && !table.bIndRows));
  if (!column.bAtributes) return;
  for (const attribute of column.Atribs) {
    const width = column.WAtribs[attribute];
    if (width !== undefined) add(width + line);
  }
}

/** Details are counted anew below every other row. */
function highestRowNumber(table: cJovrelTable): number {
  const levels = detailLevel(table);
  let number = 0;
  let highest = 0;
  for (const { nLevel } of table.Table.cells) {
    number = nLevel === levels ? number + 1 : 0;
    highest = Math.max(highest, number);
  }
  return highest;
}

function lineOf({ bShowGrid }: cJovrelTable): 0 | 1 {
  return bShowGrid ? 1 : 0;
}
