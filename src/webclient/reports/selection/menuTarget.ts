/** What the open menu is for. Kept with what a window asks: until it answers, another menu may have opened. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';
import { bandOfMenu } from '../choices/target';
import '../menuState';
import { type SelectedElement, selectedElements } from './selectedElements';

export interface MenuTarget {
  readonly element: ReportElement | null;
  readonly band: Band | null;
  readonly section: Section | null;
  readonly selected: readonly SelectedElement[];
}

export function menuTarget(): MenuTarget {
  const { oElementMenu: element = null } = page;
  return { element, band: bandOfMenu(), section: sectionOfMenu(), selected: selectedElements() };
}
