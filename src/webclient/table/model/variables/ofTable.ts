import { escapeMarkup } from '../../../common/markup';
import type { cJovrelTable } from '../table';
import { pageVariables, putIn, shownValue, subsVariablesInexis } from './substitution';

/** Variables in the formulas and texts of a table. */
export const variables = {
  /** Puts in the values of the page, then the table's own, then those that only the page's inputs give. */
  _subsVars(
    this: cJovrelTable,
    text: string,
    asShown = false,
    inMarkup = false,
    ofTable?: Readonly<Record<string, string>>,
  ): string {
    const ofPage = pageVariables();
    const own = Object.entries(ofTable ?? this.aVariables).map(
      ([key, value]) => [key, asShown && value && key.startsWith('[') ? shownValue(value) : value] as const,
    );
    const known = new Set([...ofPage, ...own].map(([key]) => key));
    const variables = [...ofPage, ...own, ...Object.entries(this.filled.aInputVars).filter(([key]) => !known.has(key))];
    return putIn(
      text,
      inMarkup ? variables.map(([key, value]) => [key, escapeMarkup(String(value || ''))]) : variables,
    );
  },

  _subsVarsInexis(this: cJovrelTable, text: string): string {
    return subsVariablesInexis(text);
  },

  /** The keys that formula dialogs offer. */
  _getVariables(this: cJovrelTable): string[] {
    return Object.keys(this.aVariables).filter((key) => key !== '@LOGIN');
  },
};
