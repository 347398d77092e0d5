import type { StoredBand } from '../../../../src/surroundings/reportLayout/definition/bands';
import {
  ELEMENT_TYPES,
  type ElementProperties,
  readProperties,
} from '../../../../src/surroundings/reportLayout/definition/elements';
import { type Dimension, dimensionWith, region } from '../../../business/cube';
import { latitude, longitude } from '../../../business/places';

/** In front of the id of an element that stands with the rows, where another band names it. */
export const OF_BODY = 'body.';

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

/** Whose members it shows, or what is known of them. Lists of orders have their dimensions as attributes. */
export function dimensionOf({ type, Rep_key }: ReportElement): Dimension | undefined {
  if (type !== ELEMENT_TYPES.RepDimension && type !== ELEMENT_TYPES.RepDimensionAtt) return undefined;
  return [longitude, latitude].includes(Number(Rep_key)) ? region : dimensionWith(Number(Rep_key));
}
