import { type cBIFLXRow, RANGE_LEVEL } from '../../grid/row';
import type { cJovrelTable } from '../../model/table';
import { detailLevel } from '../../model/table/columns';
import { colourByLevel } from './levelFormats';

export const striping = {
  /** Gives every row that shows its colours: details their stripes, totals and subtotals theirs. */
  _SetPautado(this: cJovrelTable): void {
    if (this.bIndRows) colourByLevel(this);
    else if (this.bPautado || !(this.bShowAlarms && this.bShowColorAlarm)) stripe(this);
  },
};

/** Stripes begin anew below each total and subtotal. The rows of value ranges have their own colours. */
function stripe(table: cJovrelTable): void {
  const { Table: grid, bPautado, ColorPautado, sImagePautado, bShowAlarms } = table;
  const { Body, Subtotal, Total } = grid;
  const details = detailLevel(table);
  const isBold = !(table.bIndent && table.bDDSameTable);
  let isStriped = false;
  for (const [at, row] of grid.cells.entries()) {
    if (at === 0 || !row.bVisible || row.nLevel === RANGE_LEVEL) continue;
    if (isDetail(row, details)) {
      if (isStriped && bPautado) grid._set_row_guideline(at, ColorPautado, sImagePautado, '', false, -1, true, true);
      else grid._set_row_guideline(at, Body.BackColor, Body.Picture);
      isStriped = !isStriped;
    } else {
      const isTotal = row.nLevel === 0 && !row.bOthers;
      const format = isTotal ? Total : Subtotal;
      grid._set_row_guideline(at, format.BackColor, format.Picture, format.ForeColor, bShowAlarms);
      if (!isTotal && isBold) grid._set_row_FontBold(at);
      isStriped = false;
    }
  }
}

/** The row of hidden members looks like a detail. */
export function isDetail({ nLevel, bOthers, bSubtotalDown }: cBIFLXRow, details: number): boolean {
  return (nLevel === details || bOthers) && !bSubtotalDown;
}
