import { page } from '../../../page';

/** A value as it is given, or that of the variable which it names: "[goal]". A variable without a value counts as 0. */
export function getValueForVariables(text: string): number | string {
  return page.aVariables?.[text.toLowerCase()] ?? (/^\[.*\]$/.test(text) ? 0 : text);
}
