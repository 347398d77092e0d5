import type { StagePage } from '../../../../page';
import { formatNumber } from '../../../common/masks/formatNumber';
import { isAnalysis } from '../../../common/pageKind';
import { analysisTable } from '../tablesOfPage';
import { getRegExpVariables } from './keys';

type Variables = readonly (readonly [key: string, value: number | string])[];

/** Puts in the values of the page: on a stage those of its value cells, on the analysis page those of its table. */
export function subsVariables(text: string, asShown = false): string {
  const variables = isAnalysis() ? Object.entries(analysisTable()?.aVariables ?? {}) : pageVariables();
  return putIn(text, asShown ? variables.map(([key, value]) => [key, shownValue(value)]) : variables);
}

/** No formula refers to more. What a longer text has besides is left alone. */
const MOST_REFERENCES = 1001;

/** References that no variable answered count as 0. Those to members ("[a].[b]", "[a]}") are none and stay. */
export function subsVariablesInexis(text: string): string {
  const known = new Set<string>();
  return text.replace(/\[[^\]]*\](?![.}])/g, (reference) => {
    if (known.size < MOST_REFERENCES) known.add(reference);
    return known.has(reference) ? '0.0' : reference;
  });
}

export function pageVariables(): Variables {
  return Object.entries((window as unknown as StagePage).aVariables ?? {});
}

/** Puts values in the places of their keys, one variable after the other. An empty value or 0 is "0.00". */
export function putIn(text: string, variables: Variables): string {
  if (!/[[@]/.test(text)) return text; // every key has one of them, and most formulas none
  return variables.reduce(
    (result, [key, value]) => result.replace(getRegExpVariables(key), () => String(value || '0.00')),
    text,
  );
}

/** A value as people read it. */
export function shownValue(value: number | string): string {
  return formatNumber(value, /[.,]/.test(String(value)) ? '#,##0.00' : '#,##0');
}
