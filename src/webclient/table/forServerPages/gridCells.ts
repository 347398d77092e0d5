import type { AlarmTarget } from '../../data/resultSet/cell';
import type { cBIFLXTable } from '../grid/grid';
import type { PeriodSeries } from '../grid/periodSeries';
import { cellAt } from '../grid/readingCells';
import { setterOf } from '../grid/writingCells';

/** Single cells and rows of a grid. */
export const gridCells = {
  _get_DateValue(this: cBIFLXTable, row: number, col: number, whenEmpty = ''): string {
    const cell = cellAt(this, row, col);
    return cell ? cell.Date || whenEmpty : '';
  },

  _get_Alarms(this: cBIFLXTable, row: number, col: number): string {
    return cellAt(this, row, col)?.Alarms ?? '';
  },

  _get_aAlarms(this: cBIFLXTable, row: number, col: number): AlarmTarget[] | null | '' {
    const cell = cellAt(this, row, col);
    return cell ? cell.aAlarms : '';
  },

  _get_DynProp(this: cBIFLXTable, row: number, col: number): boolean | '' {
    return cellAt(this, row, col)?.bApplyDynProp ?? '';
  },

  _get_ImageDimension(this: cBIFLXTable, row: number, col: number, withoutCell = ''): string {
    return cellAt(this, row, col)?.ImageDimension ?? withoutCell;
  },

  _get_aTrendDates(this: cBIFLXTable, row: number, col: number): PeriodSeries {
    return cellAt(this, row, col)?.aTrendDates ?? new Map();
  },

  _get_cell_PicDynProp(this: cBIFLXTable, row: number, col: number): string {
    return cellAt(this, row, col)?.PicDynProp ?? '';
  },

  _get_cell_picture(this: cBIFLXTable, row: number, col: number): string {
    return cellAt(this, row, col)?.Picture ?? '';
  },

  _get_cell_filterstage(this: cBIFLXTable, row: number, col: number): string {
    return cellAt(this, row, col)?.FilterStage ?? '';
  },

  _set_KeyValue: setterOf('KeyValue'),
  _set_SoloKeyValue: setterOf('SoloKeyValue'),
  _set_MaskValueToChart: setterOf('MaskValueToChart'),
  _set_cell_ApplyDynProp: setterOf('bApplyDynProp'),
  _set_ImageDimension: setterOf('ImageDimension'),
  _set_cell_ForeColor: setterOf('ForeColor'),
  _set_cell_BCKG: setterOf('BackColor'),
  _set_Alignment: setterOf('Alignment'),
  _set_cell_PicDynProp: setterOf('PicDynProp'),
  _set_cell_picture: setterOf('Picture'),
  _set_cell_eas: setterOf('EAS'),

  _get_row_id(this: cBIFLXTable, row: number): number {
    return this.cells[row]?.nRowId ?? -1;
  },

  _IsSubtotalDown(this: cBIFLXTable, row: number): boolean | 0 {
    return this.cells[row]?.bSubtotalDown ?? 0;
  },

  _is_RowDetailHidden(this: cBIFLXTable, row: number): boolean {
    return this.cells[row]?.bDetailHidden ?? false;
  },

  _get_row_dimdata(this: cBIFLXTable, row: number): string | null {
    return this.cells[row]?.sDimData ?? null;
  },

  _set_RowLevel(this: cBIFLXTable, row: number, level: number): void {
    const changed = this.cells[row];
    if (changed) changed.nLevel = level;
  },

  _get_RowPreLoadedLevel(this: cBIFLXTable, row: number): number {
    const level = this.cells[row]?.nPreLoadedLevel;
    if (level === undefined) console.log(`get_RowPreLoadedLevel ${row} in ${this.nrows}`);
    return level ?? 0;
  },

  _set_RowPreLoadedLevel(this: cBIFLXTable, row: number, level: number): void {
    const changed = this.cells[row];
    if (changed) changed.nPreLoadedLevel = level;
  },

  _get_cols(this: cBIFLXTable): number {
    return this.ncols;
  },

  _remove_row(this: cBIFLXTable, row: number): void {
    if (!this.cells[row]) return;
    this.cells.splice(row, 1);
    this.nrows--;
  },

  /** Back to the background of the table's body. */
  _set_cell_BCDefault(this: cBIFLXTable, row: number, col: number): void {
    this._set_cell_BCKG(row, col, this.Body.BackColor);
  },
};
