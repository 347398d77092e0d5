/** What people write to have a cell calculated: "([sales] - [cost]) / [sales]". Variables stand in brackets. */

import { escapeMarkup } from '../../common/markup';
import { readExpression, type Value } from '../../common/values/expressions';
import {
  pageVariables,
  putIn,
  shownValue,
  subsVariables,
  subsVariablesInexis,
} from '../../table/model/variables/substitution';

/** Unlike in tables, texts and words mean nothing here, and "equal" is "==" only. */
const FOREIGN = /[^\d\s.e()*/+\-<>=!&|]|<>|(?<![<>=!])=(?!=)/i;

/** Works out numbers, comparisons and what joins them. Fails for anything else. */
export function evaluateCellExpression(text: string): Value {
  if (FOREIGN.test(text)) throw new SyntaxError(`This can't be calculated: ${text}`);
  return readExpression(text)();
}

/** Puts in the variables of the dashboard. Unknown ones count as 0. */
export function withVariables(text: string): string {
  return subsVariablesInexis(subsVariables(text));
}

/** The same for markup that people read: with the values as they are shown elsewhere. Unknown variables stay. */
export function withShownVariables(markup: string): string {
  return putIn(
    markup,
    pageVariables().map(([variable, value]) => [variable, escapeMarkup(shownValue(value))]),
  );
}
