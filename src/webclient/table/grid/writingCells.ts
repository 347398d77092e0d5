/** Changes a cell, by row and column. Without such a cell nothing happens. */
import type { cBIFLXCell } from './cell';
import type { cBIFLXTable } from './grid';
import { cellAt } from './readingCells';

export const writingCells = {
  _set_Textmatrix: setterOf('Text'),
  _set_FontBold: setterOf('FontBold'),
  _set_FontItalic: setterOf('FontItalic'),
  _set_cell_FontUnderline: setterOf('FontUnderline'),

  /** What the value is seen as, in the table and in charts. */
  _set_MaskValue(this: cBIFLXTable, row: number, col: number, value: number | null, isSeenAs = true): void {
    const cell = cellAt(this, row, col);
    if (cell) setMaskValue(cell, value, isSeenAs);
  },
};

export function setMaskValue(cell: cBIFLXCell, value: number | null, isSeenAs = true): void {
  if (cell.MaskValue !== value) cell.MaskValue = value;
  if (cell.MaskValueToChart !== value) cell.MaskValueToChart = value;
  if (cell.bMaskValue !== isSeenAs) cell.bMaskValue = isSeenAs;
}

export function setterOf<Name extends keyof cBIFLXCell>(name: Name) {
  return function set(this: cBIFLXTable, row: number, col: number, value: cBIFLXCell[Name]): void {
    const cell = cellAt(this, row, col);
    if (cell) cell[name] = value;
  };
}
