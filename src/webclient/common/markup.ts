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
