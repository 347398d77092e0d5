/** What the page tells of its dimension filters, "DIM" and a number each. */
import { fieldWithId, GetElementWithId, textOf } from '../../common/elements';

export interface FilteredDimensions {
  cube: string;
  /** Most filters have one. */
  dimensions: string[];
}

/** What the filter works on. A filter that shows its members on the dashboard itself tells it in another place. */
export function dimensionsOfFilter(filterId: string): FilteredDimensions | undefined {
  const list = GetElementWithId(`IAFD_${filterId.slice(3)}`);
  const cube = textOf(`${filterId}_MD_C`) || list?.getAttribute('cubeK');
  const dimensions = textOf(`${filterId}_MD_D`) || list?.getAttribute('dimK');
  return cube && dimensions ? { cube, dimensions: dimensions.split(',') } : undefined;
}

/** The name of the field that holds the chosen members. */
export function fieldOfFilter(filterId: string): string {
  const { cube, dimensions } = dimensionsOfFilter(filterId) ?? {};
  return textOf(`${filterId}_MD_I`) || `paramDim_${cube}_${dimensions}`;
}

/** Whether the page holds the data of all members. Without them, the server has to apply the filter. */
export function hasAllMembers(filterId: string): boolean {
  return textOf(`${filterId}_PC`) !== '0';
}

export function chosenMembers(filterId: string): string {
  return fieldWithId(fieldOfFilter(filterId))?.value ?? '';
}
