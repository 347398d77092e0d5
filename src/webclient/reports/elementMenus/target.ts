/** What the open menu is for, as its entries ask. */
import type { Key } from '../../data/catalogue/cubes';
import { type ElementTarget, elementTarget } from '../choices/target';
import { isOneOf } from '../elementTypes';

export function elementOfMenu(): ElementTarget {
  const target = elementTarget();
  if (!target) throw new Error('No element has its menu open.');
  return target;
}

/** An indicator may also be a text. */
export function isNumericIndicator(type: Key): boolean {
  return isOneOf(type, 'RepIndicator') && !elementOfMenu().node.Rep_bNotNumeric;
}

/** "header", "body", "footer", "before", "after" or the name of a part around the sections. */
export function bandKind(): string {
  return elementOfMenu().band?.divPart.id ?? '';
}
