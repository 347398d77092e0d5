import { english } from '../../src/webclient/common/texts/english';
import type { Language as Texts } from '../../src/webclient/common/texts/language';
import { spanish } from '../../src/webclient/common/texts/spanish';
import { spanishPhrases } from '../business/spanishNames';
import type { PageRequest } from './request';

export interface Language {
  /** Name of its script. */
  code: 'BE' | 'ES';
  locale: 'en' | 'es';
  /** How the client's language menu calls it. */
  key: number;
  name: string;
  texts: Texts;
  /** The names of the business, by their English names in lower case. */
  phrases: Readonly<Record<string, string>>;
}

export const languages: readonly [Language, ...Language[]] = [
  { code: 'BE', locale: 'en', key: 2, name: 'English', texts: english, phrases: {} },
  { code: 'ES', locale: 'es', key: 1, name: 'Español', texts: spanish, phrases: spanishPhrases },
];

/** The language that the person just chose in the menu, else earlier, else the browser's. */
export function languageOf({ form, headers }: PageRequest): Language {
  const earlier = /(?:^|;\s*)language=(\w+)/.exec(headers.cookie ?? '')?.[1];
  return (
    chosenLanguage(form) ??
    languages.find(({ code }) => code === earlier) ??
    languages.find(({ locale }) => headers['accept-language']?.startsWith(locale)) ??
    languages[0]
  );
}

/** Of the page that asks to be brought up to date: another tab may have changed the language since it came. */
export function languageOfPage(request: PageRequest): Language {
  return languages.find(({ code }) => code === request.form.get('PageLanguage')) ?? languageOf(request);
}

/** The header that keeps a choice in the menu for all pages to come. */
export function rememberLanguage({ form }: PageRequest): Record<string, string> {
  const chosen = chosenLanguage(form);
  return chosen ? { 'Set-Cookie': `language=${chosen.code}; Path=/; SameSite=Lax` } : {};
}

/** What the person has just chosen in the menu. */
export function chosenLanguage(form: URLSearchParams): Language | undefined {
  const ofAnalysis = form.get('EASOption') === 'LAN' ? form.get('EASNewValue') : undefined;
  const key = ofAnalysis ?? /^LANG_XWSSep_(\d+)/.exec(form.get('EASMD') ?? '')?.[1];
  return languages.find((language) => language.key === Number(key));
}

/** The name of something of the business in this language. */
export function translated(name: string, { phrases }: Language): string {
  return phrases[name.toLowerCase()] ?? name;
}

/** As the client writes it in this language, also where that has its own habits for small ones: "6.797". */
export function numberText(value: number, { locale }: Language): string {
  return value.toLocaleString(locale, { useGrouping: 'always' });
}
