/** What the open menu is for. Kept with what a window asks: until it answers, another menu may have opened. */
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { containerTarget, elementTarget } from '../choices/target';
import { type SelectedElement, selectedElements } from './selectedElements';

export interface MenuTarget {
  readonly element: ReportElement | null;
  readonly band: Band | null;
  readonly section: Section | null;
  readonly selected: readonly SelectedElement[];
}

export function menuTarget(): MenuTarget {
  const { band = null, section = null } = containerTarget() ?? {};
  return { element: elementTarget()?.element ?? null, band, section, selected: selectedElements() };
}
