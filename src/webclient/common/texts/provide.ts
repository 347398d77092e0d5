import { page } from '../../../page';
import type { Language } from './language';

/** Gives the page its language. Runs before every other script: some read their texts while they load. */
export function provideTexts(language: Language): void {
  page.ML = Object.assign([], language);
  page.lang = language.lang;
}
