/** What the text of an answer tells: whether it is a page at all, and came to its end. */

/** The server's programs may end in the middle of a script, and the browser would take the rest for nothing. */
export function isCutOff(text: string): boolean {
  const markup = text.toLowerCase();
  return markup.lastIndexOf('<script') > markup.lastIndexOf('</script') || endsInError(markup.slice(-LONGEST_ERROR));
}

/** In characters. */
const LONGEST_ERROR = 10_000;

/** What ended a program, such as too little memory, is the last that it writes: the answer still says that all went well. */
function endsInError(markup: string): boolean {
  const isLast = /\bon line (?:<b>)?\d+(?:<\/b>)?\s*(?:<br ?\/?>)?\s*$/.test(markup);
  return isLast && /\b(?:fatal|parse) error(?:<\/b>)?:/.test(markup);
}

/** Pages come to life by their scripts. */
export function hasScript(text: string): boolean {
  return /<script\b/i.test(text);
}

/** Messages of programs may have markup in them, too. */
export function isDocument(text: string): boolean {
  return /<(?:!doctype|html|body)\b/i.test(text);
}
