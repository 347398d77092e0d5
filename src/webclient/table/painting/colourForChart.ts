import type { cBIFLXCell } from '../grid/cell';
import { cellAt } from '../grid/readingCells';
import type { cJovrelTable } from '../model/table';

const WHITE = 'FFFFFF';

export const colourForChart = {
  /**
   * The colour that an alarm, a conditional format, stripes or the total row gave a cell, for the point of a chart; empty
   * where the cell looks as its column says. `hasFormats`: the column has conditional formats; `isStriped`: so it is.
   */
  _get_cell_FC_BC(
    this: cJovrelTable,
    row: number,
    column: number,
    ofText: boolean,
    hasFormats: boolean,
    isStriped: boolean,
  ): string {
    const cell = cellAt(this.Table, row, column);
    if (!cell) return '';
    const colour = ofText ? cell.ForeColor : cell.BackColor;
    if (this.bIndRows) return (ofText ? cell.bSetForeColor : cell.bSetBackColor) ? colour : '';
    const isPlain = hasFormats ? !cell.bApplyDynProp : !showsAlarm(this, cell);
    if (cell.bPautado) return ofText && isPlain ? '' : colour;

    const level = this.Table._get_RowLevel(row);
    const isTotal = level === 0 && !this.Table._is_row_others(row);
    const isSubtotal = level > 0 && level < this.countRealDimensions(true);
    const hasTotalColour = isTotal && colour !== WHITE;
    if (isPlain && (hasFormats || !hasTotalColour)) return '';
    if (ofText) return colour;
    if (isStriped && !isTotal && !isSubtotal) return '';
    const hidesAlarmColours = this.bShowAlarms && !this.bShowColorAlarm;
    return hidesAlarmColours && !isSubtotal && !hasTotalColour ? '' : colour;
  },
};

function showsAlarm({ bShowAlarms }: cJovrelTable, { Alarms }: cBIFLXCell): boolean {
  return bShowAlarms && Alarms !== '' && Number.parseInt(Alarms, 10) !== -1;
}
