/** What the page tells of its dimension filters, "DIM" and a number each. */
import { page } from '../../../page';
import { fieldWithId, GetElementWithId, textOf } from '../../common/elements';
import { PutHtmlNonChar } from '../../common/requests/escapeCodes';
import '../../data/filterText/dimensions';
import { termsInValue } from '../../data/filterText/terms';
import { listsOf } from '../../data/stageState/components';
import './followers';

export interface FilteredDimensions {
  cube: string;
  /** Most filters have one. */
  dimensions: string[];
}

/** What the filter works on. A filter that shows its members on the dashboard itself tells it in another place. */
export function dimensionsOfFilter(filterId: string): FilteredDimensions | undefined {
  if (!filterId.startsWith('DIM')) return undefined; // "MAP1" has a number of its own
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

/** The filter whose choice stands in this field. Another dashboard may have passed on a choice that has none here. */
export function filterWithField(field: string): string | undefined {
  const filters = Object.keys(page.aBISyncTo).filter((source) => source.startsWith('DIM'));
  return filters.find((filterId) => fieldOfFilter(filterId) === field || listsOf(filterId) === `SH${field}`);
}

/** A field is named after its dimensions: "paramDim_3_1", and for several "paramDim_3_1,2" or "paramDim_3_1_2". */
export function dimensionsOfField(field: string): FilteredDimensions | undefined {
  const [, cube, dimensions] = /paramDim_(\d+)_(\d+(?:[,_]\d+)*)$/.exec(field) ?? [];
  return cube && dimensions ? { cube, dimensions: dimensions.split(/[,_]/) } : undefined;
}

/**
 * What the filter with this field says, a term for each dimension. The master filter writes what was clicked on a map in
 * its place.
 */
export function termsInField(field: string, read = contentOf): string[] {
  const value = read(fieldWithId(field)).trim();
  const isClicked = /_XWSep2_MAP\d+$/.test(value);
  if (isClicked)
    return PutHtmlNonChar(read(GetElementWithId(`${filterWithField(field)}_MD_K`)).trim()).split('_XWSep_');
  return termsInValue(value);
}

/** What a field of the form holds, or an element says. While a choice is sent, its field bears a mark for the server. */
export function contentOf(place: HTMLElement | null): string {
  return place instanceof HTMLInputElement ? place.value.replace(page.sDIC, '') : (place?.textContent ?? '');
}

/** A filter that depends on others hands on their choices, too. These dimensions are its own. */
export function ownLevels(source: string, levels: readonly string[]): readonly string[] {
  const own = dimensionsOfFilter(source)?.dimensions;
  return own ? levels.filter((level) => own.includes(level)) : levels;
}

/** Whether the page holds the data of all members. Without them, the server has to apply the filter. */
export function hasAllMembers(filterId: string): boolean {
  return textOf(`${filterId}_PC`) !== '0';
}
