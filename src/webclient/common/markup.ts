/** Texts and markup: escaping, and reading character references back. */

import { escapeMarkup, REFERENCES } from '../../surroundings/escapeMarkup';

export { escapeMarkup };

/** A description from the data as markup: it may have line breaks, written "<br>", and nothing else. */
export function descriptionMarkup(description: string): string {
  return escapeMarkup(description).replace(/&lt;br *\/?&gt;/gi, '<br>');
}

/** What a person reads in a piece of markup, such as the text of a table's cell: undoes `descriptionMarkup`. */
export function plainText(markup: string): string {
  const text = markup.includes('<') ? markup.replace(/<br *\/?>/gi, '\n').replace(/<\/?[a-z][^>]*>/gi, '') : markup;
  return text.includes('&') ? html_entity_decode(text).replaceAll('\u00a0', ' ') : text;
}

/** Escapes a name whose character references are to stay references. For plain texts there is `escapeMarkup`. */
export function specialhtmltochars(text: string): string {
  return text.replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;');
}

/** Reads a name as the server writes it: one level of references, line breaks, and the star that is no tick mark. */
export function specialcharstohtml(text: string): string {
  return text
    .replace(/&lt;/gi, '<')
    .replace(/&gt;/gi, '>')
    .replace(/&quot;/gi, '"')
    .replace(/&#039;/g, "'")
    .replace(/&amp;/gi, '&')
    .replace(/<br>|_XWNL_/gi, '\n')
    .replace(/&#42/g, '*');
}

/** What `escapeMarkup` writes is known from the start, so that needs no browser. */
const characters = new Map(Object.entries(REFERENCES).map(([character, reference]) => [reference, character]));

/** Decodes every character reference. Markup stays text. */
export function html_entity_decode(text: string): string {
  return text.replace(/&#?\w+;?/g, (reference) => {
    const known = characters.get(reference) ?? decode(reference);
    characters.set(reference, known);
    return known;
  });
}

/** Asks the browser, which takes its time. */
function decode(reference: string): string {
  const element = document.createElement('textarea');
  element.innerHTML = reference;
  return element.value;
}
