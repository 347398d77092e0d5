/**
 * Carries out what people choose in the menus of a report that is edited.
 *
 * Each topic has a module with a record of its choices by their keys, for elements (`ElementChoice`) or for bands and
 * sections (`ContainerChoice`), and a place in one of the two tables below. A key that ends with "*" stands for all that
 * begin so; the choice gets what follows: `'FONT_W*': ({ node }, size) => …`.
 */
import { page } from '../../../page';
import { attempt } from '../../common/attempt';
import '../../designer/layout/selectionState';
import { adding, addToBand, isAddition } from './adding';
import { backgrounds } from './backgrounds';
import { bands } from './bands';
import { chartChoices } from './charts';
import { copying, pasting } from './copying';
import { elementActionChoices, sectionFilterChoices } from './elementActions';
import { elementDialogs } from './elementDialogs';
import { elementTotals } from './elementTotals';
import { groupChoices } from './groups';
import { looks } from './looks';
import { order } from './order';
import { parameters } from './parameters';
import { pivots } from './pivots';
import { sectionQuestions } from './sectionQuestions';
import { sections } from './sections';
import { switches } from './switches';
import { type ContainerChoice, containerTarget, type ElementChoice, elementTarget, REFUSED } from './target';
import { templateChoices } from './templates';

const elementChoices: Readonly<Record<string, ElementChoice>> = {
  ...chartChoices,
  ...elementActionChoices,
  ...groupChoices,
  ...looks,
  ...copying,
  ...elementDialogs,
  ...elementTotals,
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
  let result: unknown;
  attempt({
    [`setMenuComp ${key}`]: () => {
      result = choose(String(key));
    },
  });
  if (result !== REFUSED) page.bRightClick = false;
}

function choose(key: string): unknown {
  const element = elementTarget();
  if (element) return chooseFrom(elementChoices, element, key);
  const container = containerTarget();
  if (!container) return undefined;
  return isAddition(key) ? addToBand(container, key) : chooseFrom(containerChoices, container, key);
}

function chooseFrom<Target>(
  choices: Readonly<Record<string, (target: Target, detail: string) => unknown>>,
  target: Target,
  key: string,
): unknown {
  if (Object.hasOwn(choices, key)) return choices[key]?.(target, '');
  const beginning = Object.keys(choices).find((each) => each.endsWith('*') && key.startsWith(each.slice(0, -1)));
  return beginning && choices[beginning]?.(target, key.slice(beginning.length - 1));
}
