/** Texts and markup: escaping, and reading character references back. */

const REFERENCES: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Makes a text safe inside markup, as content and in quoted attributes. Everything from data or users passes here. */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>"']/g, (character) => REFERENCES[character] ?? character);
}

/** A description from the data as markup: it may have line breaks, written "<br>", and nothing else. */
export function descriptionMarkup(description: string): string {
  return escapeMarkup(description).replace(/&lt;br *\/?&gt;/gi, '<br>');
}

/** What a person reads in a piece of markup, such as the text of a table's cell: undoes `descriptionMarkup`. */
export function plainText(markup: string): string {
  if (!/[&<]/.test(markup)) return markup;
  const lines = markup.split(/<br *\/?>/i);
  const texts = lines.map((line) => line.replace(/<\/?[a-z][^>]*>/gi, '').replace(/&nbsp;/gi, ' '));
  return texts.map((text) => (text.includes('&') ? html_entity_decode(text) : text)).join('\n');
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

let decoder: HTMLTextAreaElement | undefined;

/** Decodes every character reference. Markup stays text: a text area has no elements in it. */
export function html_entity_decode(text: string): string {
  decoder ??= document.createElement('textarea');
  decoder.innerHTML = text;
  return decoder.value;
}
