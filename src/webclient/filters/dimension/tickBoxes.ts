/**
 * The tick boxes of a dimension filter: one for each member, numbered from 1, and perhaps one for all of them. What a
 * click on one does: `dropDownList.ts`.
 */
import { GetElementWithId, textOf } from '../../common/elements';
import { setDataDivInfo } from '../../stage/filterFrames/memberBoxes';

/** A filter's number; panels with lists of several dimensions have a name. */
export type FilterNumber = number | string;

export function boxWithId(id: string): HTMLInputElement | null {
  const box = GetElementWithId(id);
  return box instanceof HTMLInputElement ? box : null;
}

/** The box for all members. A list in which one is chosen has none. */
export function allBoxOf(filter: FilterNumber): HTMLInputElement | null {
  return boxWithId(`DataAll${filter}`);
}

export function memberBoxesOf(filter: FilterNumber): HTMLInputElement[] {
  const count = Number(textOf(`DIM${filter}_count`)) || 0;
  return Array.from({ length: count }, (_, index) => boxWithId(`Data${filter}_${index + 1}`) ?? []).flat();
}

export function tick(box: HTMLInputElement | null, isTicked = true): void {
  if (box) box.checked = isTicked;
}

export function untickMembers(filter: FilterNumber): void {
  setDataDivInfo(Number(filter), false);
}
