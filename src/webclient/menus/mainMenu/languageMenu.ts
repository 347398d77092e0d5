/** The labels of the language menu: its title first, then one for each language. */
import { page } from '../../../page';
import '../../data/stageState/userValues';

declare module '../../../page' {
  interface PageState {
    /** The languages to choose from: their keys, counted from `FIRST_LANGUAGE`, and the labels of their menu. */
    aLanguageKeys: number[];
    aLanguageDescs: string[];
  }
}
/** Languages to choose from have their number behind this one; the person's own is told without. */
export const FIRST_LANGUAGE = 900;

page.aLanguageKeys ??= [];
page.aLanguageDescs ??= [];

/** Ticks the user's language. */
export function SetCheckLang(labels: string[]): string[] {
  const position = positionOfLanguage();
  const label = labels[position];
  if (label !== undefined) labels[position] = `*${label}`;
  return labels;
}

export function getCheckLang(labels: readonly string[] = page.aLanguageDescs): string {
  return labels[positionOfLanguage()] ?? '';
}

/** Past the end when the user's language is none of them. */
function positionOfLanguage(): number {
  const index = page.aLanguageKeys.findIndex((key) => Number(key) - FIRST_LANGUAGE === Number(page.userlangkey));
  return index < 0 ? Number.POSITIVE_INFINITY : index + 1;
}
