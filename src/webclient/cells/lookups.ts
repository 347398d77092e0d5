/** Finds cells, and needles of gauges, by what names them. */
import { page } from '../../page';
import { componentOf } from '../common/components/componentIds';
import { sameKey } from '../common/values/sameKey';
import type { Key } from '../data/catalogue/cubes';
import { entryOf } from '../data/catalogue/keyedLists';
import type { cCellFill } from './declaration/cell';
import './declaration/declaring';

/** The place of a value from a cube, or -1. */
export function getCELL_idx(id: string): number {
  return page.aCellsIdsIndex[id] ?? -1;
}

/** The same, for who asks while cells are still being declared. */
export function getIndexCellByID(sID: string): number {
  return page.aCells.findIndex(({ sId }) => sId === sID);
}

/** Values from cubes only, whatever the name says. */
export function get_CalCellForID(id: string): cCellFill | undefined {
  return page.aCells[getCELL_idx(id)] ?? page.aCells.find(({ sId }) => sId === id);
}

/** Whether a reply has painted another value than the one that the page knows. */
export function isOutOfDate(elementId: string): boolean {
  const cell = page.aCells[getCELL_idx(elementId)] ?? page.aCalcCells[page.aCalcCellsIdsIndex[elementId] ?? -1];
  return cell?.isPainted ?? false;
}

/** The cell whose value the element shows now: a period control may have moved it on to one for another period. */
export function shownCell(cell: cCellFill): cCellFill {
  return get_CalCellForID(cell.sId + cell.sCurrentParamDate) ?? cell;
}

/** Where the cells stand whose values the component, "GAU1", shows now. */
export function shownPlacesOf(component: string): number[] {
  const cells = page.aCells.filter(({ sId }) => componentOf(sId) === component && !sId.includes('_paramDate_'));
  return cells.map((cell) => getCELL_idx(shownCell(cell).sId));
}

/** The name that stands where the key does; empty for none. */
export function getIndicatorNameFromIndKeys(
  aIndKeys: readonly Key[],
  aIndNames: readonly string[],
  keyIndicator: Key,
): string {
  return entryOf(keyIndicator, aIndKeys, aIndNames) ?? '';
}

interface Needle {
  key: Key;
  /** The needle's id. */
  height: Key;
}

export function get_NeedleIdxOnGauge(needles: readonly Needle[], needle: Needle): number {
  return needles.findIndex(({ key, height }) => sameKey(key, needle.key) && height === needle.height);
}
