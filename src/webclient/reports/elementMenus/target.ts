/** The element whose menu is open, and where it lies. */
import { page, type ReportPage } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ELEMENT_TYPES } from '../../../surroundings/reportLayout/definition/elements';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { sameKey } from '../../common/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import '../menuState';

/** The page has the script that draws the report, which may be the server's own: its types are known by name only. */
export const report = window as unknown as ReportPage;

type ElementType = keyof typeof ELEMENT_TYPES;

export interface MenuTarget {
  element: ReportElement['element'];
  /** None for an element of the parts around the sections. */
  section: Section | null;
  band: Band | null;
}

export function menuTarget(): MenuTarget {
  const { element } = page.oElementMenu as ReportElement;
  return { element, section: page.oSectionMenu as Section | null, band: page.oSubSectionMenu ?? null };
}

export function isOneOf(type: Key, ...names: ElementType[]): boolean {
  return names.some((name) => sameKey(type, report[name]));
}

/** An indicator may also be a text. */
export function isNumericIndicator(type: Key): boolean {
  return isOneOf(type, 'RepIndicator') && !menuTarget().element.Rep_bNotNumeric;
}

/** In place of a cube, a section can show a concept. */
export function isOfCube(section: Section): boolean {
  return sameKey(section.divSection.subtype, report.JovrelCube);
}
