import { Trim } from './trimAndReplace';

/** A text that is read field by field: each reading takes its field away from the front. */
export type TokenHolder = [text: string];

/** Takes the next field, up to the token, out of the holder. The last field ends with the text. */
export function JOVRELGetSiguiente(holder: TokenHolder, token: string): string {
  const [text] = holder;
  const end = text.indexOf(token);
  if (end < 0 && Trim(text) === '') return '';
  holder[0] = end < 0 ? '' : text.slice(end + token.length);
  return end < 0 ? text : text.slice(0, end);
}
