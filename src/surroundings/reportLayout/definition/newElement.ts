import type { StoredElement } from './bands';
import { type ElementProperties, NEW_ELEMENT, writeProperties } from './elements';

/** An element that has these properties, and for the rest what new ones have. The band that takes it gives it an id. */
export function newElement(type: number, properties: Partial<ElementProperties>): StoredElement {
  const nothing: StoredElement = { type, fields: [], look: [], more: {} };
  return writeProperties(nothing, { ...NEW_ELEMENT, ...properties });
}
