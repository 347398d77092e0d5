/** What a row is and whether it shows. */
import type { cBIFLXTable } from './grid';
import type { cBIFLXRow } from './row';

export const rows = {
  _get_row(this: cBIFLXTable, row: number): cBIFLXRow | undefined {
    return this.cells[row];
  },

  _get_RowLevel(this: cBIFLXTable, row: number): number {
    return this.cells[row]?.nLevel ?? 0;
  },

  _is_row_others(this: cBIFLXTable, row: number): boolean {
    return this.cells[row]?.bOthers ?? false;
  },

  _is_RowVisible(this: cBIFLXTable, row: number): boolean {
    return this.cells[row]?.bVisible ?? false;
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
