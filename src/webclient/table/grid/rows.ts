/** What a row is and whether it shows. */
import type { cBIFLXTable } from './grid';
import type { cBIFLXRow } from './row';

export const rows = {
  _get_row(this: cBIFLXTable, row: number): cBIFLXRow | undefined {
    return this.cells[row];
  },

  _get_row_id(this: cBIFLXTable, row: number): number {
    return this.cells[row]?.nRowId ?? -1;
  },

  _get_row_dimdata(this: cBIFLXTable, row: number): string | null {
    return this.cells[row]?.sDimData ?? null;
  },

  _get_RowLevel(this: cBIFLXTable, row: number): number {
    return this.cells[row]?.nLevel ?? 0;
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

  _IsSubtotalDown(this: cBIFLXTable, row: number): boolean | 0 {
    return this.cells[row]?.bSubtotalDown ?? 0;
  },

  _is_row_others(this: cBIFLXTable, row: number): boolean {
    return this.cells[row]?.bOthers ?? false;
  },

  _is_RowVisible(this: cBIFLXTable, row: number): boolean {
    return this.cells[row]?.bVisible ?? false;
  },

  _is_RowDetailHidden(this: cBIFLXTable, row: number): boolean {
    return this.cells[row]?.bDetailHidden ?? false;
  },

  /** A row that was hidden as a detail stays marked so when it is shown again. */
  _set_RowVisible(this: cBIFLXTable, row: number, isVisible: boolean, isDetailHidden = false): void {
    const changed = this.cells[row];
    if (!changed) return;
    if (changed.bVisible && isDetailHidden && !isVisible) changed.bDetailHidden = true;
    changed.bVisible = isVisible;
  },

  /** Counts the header too. */
  _get_visible_rows(this: cBIFLXTable): number {
    return this.cells.filter((row) => row.bVisible).length;
  },
};
