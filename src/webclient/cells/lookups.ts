import { page } from '../../page';
import type { cCellFill } from './declaration/cell';
import './declaration/declaring';

/** The place of a value from a cube, or -1. */
export function getCELL_idx(id: string): number {
  return page.aCellsIdsIndex[id] ?? -1;
}

export function get_CalCellForID(id: string): cCellFill | undefined {
  return page.aCells[getCELL_idx(id)];
}
