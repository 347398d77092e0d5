/**
 * Carries out what people choose in the menus of a report that is edited.
 *
 * Each topic has a module with a record of its choices by their keys, for elements (`ElementChoice`) or for bands and
 * sections (`ContainerChoice`), and a place in one of the two tables below. A key that ends with "*" stands for all that
 * begin so; the choice gets what follows: `'FONT_W*': ({ node }, size) => …`.
 */
import { page } from '../../../page';
import '../../designer/layout/selectionState';
import { adding } from './adding';
import { backgrounds } from './backgrounds';
import { bands } from './bands';
import { chartChoices } from './charts';
import { copying, pasting } from './copying';
import { editing } from './editing';
import { elementActionChoices, sectionFilterChoices } from './elementActions';
import { elements } from './elements';
import { groupChoices } from './groups';
import { looks } from './looks';
import { order } from './order';
import { parameters } from './parameters';
import { pivots } from './pivots';
import { sectionQuestions } from './sectionQuestions';
import { sections } from './sections';
import { switches } from './switches';
import { type ContainerChoice, containerTarget, type ElementChoice, elementTarget } from './target';
import { templateChoices } from './templates';

const elementChoices: Readonly<Record<string, ElementChoice>> = {
  ...chartChoices,
  ...elementActionChoices,
  ...groupChoices,
  ...looks,
  ...copying,
  ...editing,
  ...elements,
  ...order,
  ...switches,
};

const containerChoices: Readonly<Record<string, ContainerChoice>> = {
  ...sectionFilterChoices,
  ...backgrounds,
  ...pivots,
  ...adding,
  ...bands,
  ...parameters,
  ...pasting,
  ...sectionQuestions,
  ...sections,
  ...templateChoices,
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
