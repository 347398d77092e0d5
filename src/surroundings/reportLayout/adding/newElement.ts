import { elementText, type StoredElement } from '../definition/bands';
import { type ElementProperties, NEW_ELEMENT, writeProperties } from '../definition/elements';

/** The text of an element that has these properties, and for the rest what new ones have. */
export function newElementText(type: number, properties: Partial<ElementProperties>): string {
  const nothing: StoredElement = { type, fields: [], look: [], more: {} };
  return elementText(writeProperties(nothing, { ...NEW_ELEMENT, ...properties }));
}
