/** Names that come in the language of the repository, shown in the user's. */
import { page } from '../../../page';
import '../texts/table';

declare module '../../../page' {
  interface PageState {
    /** The server's translations by phrase, most in small letters. A page may come without. */
    METADATA_ML?: Readonly<Record<string, unknown>>;
  }
}

/** The phrase in the user's language, or as it is. */
export function getMultLanFrase(phrase: string): string {
  const lowered = phrase.toLowerCase();
  return page.ML[`ml_${lowered}`] ?? translation(phrase, lowered) ?? phrase;
}

function translation(phrase: string, lowered: string): string | undefined {
  const translations = page.METADATA_ML;
  if (!translations) return undefined;
  const keys = [lowered.replaceAll('_xwnl_', '<br>'), lowered, phrase];
  return keys.map((key) => translations[key]).find((text) => typeof text === 'string');
}

/** A column's title, which may have lines, as menus and lists name the column. */
export function inOneLine(title: string): string {
  return title.replace(/_XWEnter_|<br>/gi, ' ');
}

/** Translates every text of the list and of its inner lists, in place. */
export function getArrayMultLanFrase<List extends object>(list: List): List {
  for (const [key, entry] of Object.entries(list)) {
    if (typeof entry === 'string') Reflect.set(list, key, getMultLanFrase(entry));
    else if (entry !== null && typeof entry === 'object') getArrayMultLanFrase(entry);
  }
  return list;
}
