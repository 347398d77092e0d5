/** What the open menu is for. Kept with what a window asks: until it answers, another menu may have opened. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { ReportPart } from '../../../surroundings/reportLayout/parts';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import '../menuState';
import { type SelectedElement, selectedElements } from './selectedElements';

export interface MenuTarget {
  readonly element: ReportElement | null;
  /** One of the parts around the sections is a band by itself. */
  readonly band: Band | null;
  readonly section: Section | null;
  readonly selected: readonly SelectedElement[];
}

export function menuTarget(): MenuTarget {
  const opened = page.oSectionMenu as Section | ReportPart | null | undefined;
  const [section, part] = opened && 'oPart' in opened ? [null, opened.oPart] : [opened ?? null, null];
  const element = (page.oElementMenu ?? null) as ReportElement | null;
  return { element, band: part ?? page.oSubSectionMenu ?? null, section, selected: selectedElements() };
}
