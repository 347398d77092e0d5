/** What the open menu is for, as its entries ask. */
import type { ELEMENT_TYPES } from '../../../surroundings/reportLayout/definition/elements';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import { type ElementTarget, elementTarget } from '../choices/target';
import { reportPage } from '../reportPage';

type ElementType = keyof typeof ELEMENT_TYPES;

export function elementOfMenu(): ElementTarget {
  const target = elementTarget();
  if (!target) throw new Error('No element has its menu open.');
  return target;
}

export function isOneOf(type: Key, ...names: ElementType[]): boolean {
  return names.some((name) => sameKey(type, reportPage[name]));
}

/** An indicator may also be a text. */
export function isNumericIndicator(type: Key): boolean {
  return isOneOf(type, 'RepIndicator') && !elementOfMenu().node.Rep_bNotNumeric;
}

/** "header", "body", "footer", "before", "after" or the name of a part around the sections. */
export function bandKind(): string {
  return elementOfMenu().band?.divPart.id ?? '';
}
