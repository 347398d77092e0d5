/** Servers confirm as they like that they have stored something: without a word, with one for yes, or in JSON. */
import { page } from '../../../page';
import '../texts/table';

const YES =
  /^(?:1|true|ok|yes|done|success\w*|(?:sav|stor|updat|mov|delet)ed|s[ií]|hecho|correcto|(?:guard|actualiz|elimin)ad[oa])$/i;

/** Whether this says no more than yes, or has a field for it, such as `{"ok":true,"id":7}`. */
export function saysYes(words: string): boolean {
  const fields = fieldsIn(words);
  if (!fields) return isYes(words);
  const verdicts = Object.entries(fields).filter(([name]) => isYes(name) || /^(?:status|result)$/i.test(name));
  return verdicts.length > 0 && verdicts.every(([, verdict]) => isYes(String(verdict)));
}

function isYes(text: string): boolean {
  const isOwnText = text === page.ML[144]; // "Successful Operation", as our pages say it
  return isOwnText || (text.match(/[\p{L}\d]+/gu)?.every((word) => YES.test(word)) ?? false);
}

/** In characters. Nobody reads more in a message. */
const LONGEST = 300;

/** What the server says instead; nothing where that is not for people. */
export function reasonIn(words: string): string | undefined {
  const texts = Object.values(fieldsIn(words) ?? [words]).filter((value) => typeof value === 'string');
  const reason = texts.join(' ');
  return reason.length > LONGEST ? `${reason.slice(0, LONGEST)} …` : reason || undefined;
}

function fieldsIn(words: string): object | undefined {
  try {
    const reply: unknown = JSON.parse(words);
    return reply instanceof Object ? reply : undefined;
  } catch {
    return undefined;
  }
}
