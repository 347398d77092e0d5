/** Changes a cell, by row and column. Without such a cell nothing happens. */
import type { cBIFLXCell } from './cell';
import type { cBIFLXTable } from './grid';
import { cellAt } from './readingCells';

export const writingCells = {
  _set_Textmatrix: setterOf('Text'),
  _set_KeyValue: setterOf('KeyValue'),
  _set_SoloKeyValue: setterOf('SoloKeyValue'),
  _set_MaskValueToChart: setterOf('MaskValueToChart'),
  _set_cell_ApplyDynProp: setterOf('bApplyDynProp'),
  _set_ImageDimension: setterOf('ImageDimension'),
  _set_FontBold: setterOf('FontBold'),
  _set_FontItalic: setterOf('FontItalic'),
  _set_cell_FontUnderline: setterOf('FontUnderline'),
  _set_cell_ForeColor: setterOf('ForeColor'),
  _set_cell_BCKG: setterOf('BackColor'),
  _set_Alignment: setterOf('Alignment'),
  _set_cell_PicDynProp: setterOf('PicDynProp'),
  _set_cell_picture: setterOf('Picture'),
  _set_cell_eas: setterOf('EAS'),

  /** What the value is seen as, in the table and in charts. */
  _set_MaskValue(this: cBIFLXTable, row: number, col: number, value: number | null, isSeenAs = true): void {
    const cell = cellAt(this, row, col);
    if (cell) setMaskValue(cell, value, isSeenAs);
  },

  /** Back to the background of the table's body. */
  _set_cell_BCDefault(this: cBIFLXTable, row: number, col: number): void {
    this._set_cell_BCKG(row, col, this.Body.BackColor);
  },
};

export function setMaskValue(cell: cBIFLXCell, value: number | null, isSeenAs = true): void {
  if (cell.MaskValue !== value) cell.MaskValue = value;
  if (cell.MaskValueToChart !== value) cell.MaskValueToChart = value;
  if (cell.bMaskValue !== isSeenAs) cell.bMaskValue = isSeenAs;
}

function setterOf<Name extends keyof cBIFLXCell>(name: Name) {
  return function set(this: cBIFLXTable, row: number, col: number, value: cBIFLXCell[Name]): void {
    const cell = cellAt(this, row, col);
    if (cell) cell[name] = value;
  };
}
