import type { StoredBand } from '../../../../src/surroundings/reportLayout/definition/bands';
import { type ElementProperties, readProperties } from '../../../../src/surroundings/reportLayout/definition/elements';

/** What lies on a band, by the names of its properties. */
export interface ReportElement extends Readonly<ElementProperties> {
  /** One of `ELEMENT_TYPES`. */
  readonly type: number;
  /** All on its band, which a formula may name. */
  readonly neighbours: readonly ReportElement[];
}

export function elementsOn(band: StoredBand): readonly ReportElement[] {
  const elements: ReportElement[] = [];
  for (const stored of band.elements) {
    elements.push({ ...readProperties(stored), type: stored.type, neighbours: elements });
  }
  return elements;
}
