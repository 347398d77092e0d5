/** What the open menu is for. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ElementNode, ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { GroupBreak } from '../../../surroundings/reportLayout/sections/groupBreak';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';
import { isPart } from '../bandMenus/target';
import '../menuState';

export interface ElementTarget {
  readonly element: ReportElement;
  /** The element's node, with its properties. */
  readonly node: ElementNode;
  /** What it lies on. */
  readonly band: Band | null;
  /** None for what lies on a part around the sections. */
  readonly section: Section | null;
}

export interface ContainerTarget {
  /** None in the menu of a whole section. */
  readonly band: Band | null;
  /** None for the parts around the sections. */
  readonly section: Section | null;
  readonly groupBreak: GroupBreak | null;
}

/** Carries out a choice. Behind the keys of some stands more: a number, a name. */
export type ElementChoice = (target: ElementTarget, detail: string) => unknown;
export type ContainerChoice = (target: ContainerTarget, detail: string) => unknown;

/** What a choice gives back that people have to change something for first: their press isn't over. */
export const REFUSED = Symbol('refused');

export function elementTarget(): ElementTarget | null {
  const element = page.oElementMenu;
  return element
    ? { element, node: element.element, band: page.oSubSectionMenu ?? null, section: sectionOfMenu() }
    : null;
}

export function containerTarget(): ContainerTarget | null {
  return page.oSectionMenu ? { band: bandOfMenu(), section: sectionOfMenu(), groupBreak: page.oCutMenu } : null;
}

/** A part around the sections has a single one. */
export function bandOfMenu(): Band | null {
  const { oSectionMenu: opened, oSubSectionMenu: band = null, sSubSectionTypeMenu: kind } = page;
  return opened && 'oPart' in opened && (!kind || isPart(kind)) ? opened.oPart : band;
}
