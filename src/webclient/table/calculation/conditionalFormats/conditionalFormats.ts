import type { cBIFLXCell } from '../../grid/cell';
import type { CellLook } from '../../grid/look';
import { isEmptyCell, storedNumber } from '../../grid/readingCells';
import { NFM_Comparative, NFM_Icon, NFT_Calculated, NFV_Alarm } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import { type cDynProp, readConditionalFormats } from '../../model/conditionalFormat';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, detailLevel } from '../../model/table/columns';
import { detailRows, rowsBelowHeader } from '../detailRows';
import { isPivotTotal } from '../formulas/referencedColumns';
import { conditionsOf } from './conditions';

/** The form of a comparison that shows a number. */
const AS_NUMBER = 3;

/** How the formatted cells of each table looked before. */
const plainLooks = new WeakMap<cJovrelTable, Map<cBIFLXCell, CellLook>>();

/** Formats that cells have while a condition holds. */
export const conditionalFormats = {
  /** Gives every cell the format of the first condition that holds in its row. */
  _EvaluateDynProps(this: cJovrelTable): void {
    const looks = plainLooks.get(this) ?? new Map<cBIFLXCell, CellLook>();
    plainLooks.set(this, looks);
    for (const column of columnsOf(this)) {
      if (column.aDynamicProps.length > 0 && showsFormats(this, column)) formatColumn(this, column, looks);
    }
  },

  /** A visibility rule: shows the details that would have the format which the rule names. */
  _DynPropFilter(this: cJovrelTable, column: cJovrelTableColumn): void {
    const named = column.nVisibility - NFV_Alarm - 1;
    const { aDynamicProps, sDynProp } = column;
    const formats = aDynamicProps.length > 0 ? aDynamicProps : readConditionalFormats(sDynProp);
    const conditions = conditionsOf(this, column, formats);
    if (named >= conditions.length) return;
    for (const row of detailRows(this)) {
      const cell = row.Col[column.nColumn];
      const isEmpty = column.nType === NFT_Calculated ? !cell?.Text : isEmptyCell(cell);
      row.bVisible = !isEmpty && conditions.findIndex((holds) => holds(row)) === named;
      if (row.bVisible) column.nTotalVis += storedNumber(cell);
    }
  },

  /**
   * Conditions were once saved as tokens, each behind "Æ ": how many comparisons there are, and for each the operand, the
   * operator, the value and what joins it to the next. "Indicador 1" is the column itself, here given as a reference.
   */
  _subsFormula_OldVersion(condition: string, reference: string): string {
    const [, ...tokens] = condition.split('Æ ').map((token) => token.trim());
    let formula = '';
    while (tokens.some(Boolean)) {
      const [operand, ...comparison] = tokens.splice(0, 4);
      formula += [...(operand === 'Indicador 1' ? [reference] : []), ...comparison]
        .map((token) => ` ${token}`)
        .join('');
    }
    return formula;
  },
};

/** Cells look as before, so that the rows can be coloured anew and conditions that hold no more leave nothing behind. */
export function removeFormats(table: cJovrelTable): void {
  for (const [cell, look] of plainLooks.get(table) ?? []) cell.look = look;
  plainLooks.delete(table);
}

function showsFormats({ bShowAlarms }: cJovrelTable, { nMask, nTypeVar, bWDDynProp }: cJovrelTableColumn): boolean {
  if (nMask === NFM_Comparative && nTypeVar !== AS_NUMBER) return false;
  return bShowAlarms || nMask === NFM_Icon || bWDDynProp;
}

function formatColumn(table: cJovrelTable, column: cJovrelTableColumn, looks: Map<cBIFLXCell, CellLook>): void {
  const { aDynamicProps, nColumn, nMask, sPathImgDPDef } = column;
  const inRows = conditionsOf(table, column, aDynamicProps, { isCondition: true });
  const inTotal = table.bIndRows
    ? inRows
    : conditionsOf(table, column, aDynamicProps, { isCondition: true, ofTotals: true });
  const details = detailLevel(table);
  const isSum = isPivotTotal(column);
  for (const row of rowsBelowHeader(table)) {
    const cell = row.Col[nColumn];
    if (!cell || isEmptyCell(cell)) continue;
    const conditions = row.nLevel === 0 && !row.bOthers ? inTotal : inRows;
    const format = aDynamicProps[conditions.findIndex((holds) => holds(row))];
    const image = format ? format.sImage : sPathImgDPDef;
    if (!format && !image) continue;
    if (!looks.has(cell)) looks.set(cell, cell.look);
    if (image && !(format && table.bIndRows)) cell.PicDynProp = image;
    if (nMask === NFM_Icon) {
      cell.Text = '';
      cell.Picture = image;
      if (format && row.nLevel <= 0) cell.BackColor = table.Table.Body.BackColor;
    } else if (format) {
      const isDetail = row.nLevel === details;
      if ((isDetail || table.bIndRows || row.bOthers) && !isSum) cell.FontBold = format.bBold;
      setFormat(cell, format, takesBackColor(table, column, isDetail));
    }
  }
}

function setFormat(cell: cBIFLXCell, format: cDynProp, takesBackColor: boolean): void {
  cell.FontUnderline = format.bUnderline;
  cell.FontItalic = format.bItalic;
  if (format.sForecolor) cell.ForeColor = format.sForecolor.replace('#', '');
  const backColor = format.sBackcolor.replace('#', '');
  if (takesBackColor && backColor && backColor.toLowerCase() !== 'transparent') cell.BackColor = backColor;
  cell.bApplyDynProp = true;
}

/** Among stripes, totals and subtotals keep their own background. */
function takesBackColor(table: cJovrelTable, { bWDDynProp }: cJovrelTableColumn, isDetail: boolean): boolean {
  if (table.bIndRows) return (table.bShowAlarms && table.bShowColorAlarm) || bWDDynProp;
  return (table.bShowColorAlarm || bWDDynProp) && (isDetail || !table.bPautado);
}
