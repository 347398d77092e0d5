/**
 * Carries out what people choose in the menus of a report that is edited.
 *
 * Each topic has a module with a record of its choices by their keys, for elements (`ElementChoice`) or for bands and
 * sections (`ContainerChoice`), and a place in one of the two tables below. A key that ends with "*" stands for all that
 * begin so; the choice gets what follows: `'FONT_W*': ({ node }, size) => …`.
 */
import { page } from '../../../page';
import '../../designer/layout/selectionState';
import { backgrounds } from './backgrounds';
import { chartChoices } from './charts';
import { elementActionChoices, sectionFilterChoices } from './elementActions';
import { groupChoices } from './groups';
import { looks } from './looks';
import { pivots } from './pivots';
import { switches } from './switches';
import { type ContainerChoice, containerTarget, type ElementChoice, elementTarget } from './target';

const elementChoices: Readonly<Record<string, ElementChoice>> = {
  ...chartChoices,
  ...elementActionChoices,
  ...groupChoices,
  ...looks,
  ...switches,
};

const containerChoices: Readonly<Record<string, ContainerChoice>> = {
  ...sectionFilterChoices,
  ...backgrounds,
  ...pivots,
};

export function setMenuComp(key: string | number): void {
  const element = elementTarget();
  const container = element ? null : containerTarget();
  if (element) choose(elementChoices, element, String(key));
  else if (container) choose(containerChoices, container, String(key));
  page.bRightClick = false;
}

function choose<Target>(
  choices: Readonly<Record<string, (target: Target, detail: string) => void>>,
  target: Target,
  key: string,
): void {
  const beginning = Object.keys(choices).find((each) => each.endsWith('*') && key.startsWith(each.slice(0, -1)));
  if (Object.hasOwn(choices, key)) choices[key]?.(target, '');
  else if (beginning) choices[beginning]?.(target, key.slice(beginning.length - 1));
}
