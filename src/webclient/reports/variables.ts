/** Elements whose values other formulas of the report can use, by name. */
import { page } from '../../page';
import type { ElementNode } from '../../surroundings/reportLayout/elements/reportElement';
import './menuState';

/** The names that elements had when we last looked, by the list in which we have noted them. */
const noted = new WeakMap<object, readonly string[]>();

/** Elements come, go and get other names. What others have noted by hand stays. */
export function variablesOfReport(): string[] {
  const nodes = document.querySelectorAll<ElementNode>('[sectionId] > *');
  const now = [...nodes].filter(({ Rep_bAsVariable }) => Rep_bAsVariable).map(({ Rep_name }) => Rep_name);
  const { aVarsNams } = page;
  for (const name of noted.get(aVarsNams) ?? []) aVarsNams[name] = undefined;
  for (const name of now) aVarsNams[name] = 1;
  noted.set(aVarsNams, now);
  return Object.keys(aVarsNams).filter((name) => aVarsNams[name]);
}

/** It has become a variable, or is none any more. */
export function noteVariable({ Rep_name, Rep_bAsVariable }: ElementNode): void {
  page.aVarsNams[Rep_name] = Rep_bAsVariable ? 1 : undefined;
  variablesOfReport();
}

/** What formulas name: an element by its id, "{(Element2) Amount}", or a variable, "[Sales]" or "[Sales [EU]]". */
const NAMED = /\{[^}]*\}|\[(?:[^[\]]|\[[^\]]*\])*\]/g;

/** Formulas know a variable by its name: they follow it. */
export function followVariable({ Rep_name: now, Rep_bAsVariable }: ElementNode, before: string): void {
  if (!Rep_bAsVariable || before === now) return;
  for (const node of document.querySelectorAll<ElementNode>('[sectionId] > *')) {
    node.Rep_formula = (node.Rep_formula ?? '').replace(NAMED, (named) =>
      named === `[${before}]` ? `[${now}]` : named,
    );
  }
}
