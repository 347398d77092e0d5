import { NFT_Calculated, NFV_80_20, NFV_80_20_Reverse, NFV_Below_Avg, NFV_Customized, NFV_Higher_Avg } from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';

/** Which rows a visibility rule or value ranges pick. */
export const rowsShown = {
  /** Whether a rule lets a row with this value in the column pass. Most rules leave out zeros. */
  _GetShowRow(this: cJovrelTable, rule: number, column: cJovrelTableColumn, value: number | string): boolean {
    const isPareto = rule === NFV_80_20 || rule === NFV_80_20_Reverse;
    if (Number(value) !== 0 || (this.bShowZeros && !isPareto)) return true;
    return column.nType === NFT_Calculated && [NFV_Customized, NFV_Higher_Avg, NFV_Below_Avg].includes(rule);
  },

  /** The share of the total that the most important rows of a column make up, or that the others do. */
  _GetParetto(this: cJovrelTable, column: cJovrelTableColumn, ofOthers = false): number {
    const share = column.paretto > 0 ? column.paretto / 100 : 0.8;
    return ofOthers ? 1 - share : share;
  },

  /** Which range a value falls into: ranges reach up to their bound, the last has none. */
  _GetRange(this: cJovrelTable, value: number, bounds: readonly number[]): number {
    const range = bounds.findIndex((bound) => bound >= value);
    return range < 0 ? bounds.length : range;
  },

  /** Starts counting rows anew on every level below the given one. */
  _RestartRowsxLevel(this: cJovrelTable, level = 0, counts: number[] = []): number[] {
    const levels = this.sRowsxLevel.split(',').length;
    for (let below = level + 1; below <= levels; below++) counts[below] = 0;
    return counts;
  },
};
