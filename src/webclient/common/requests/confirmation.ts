/** Servers confirm as they like that they have stored something: without a word, with one for yes, or in JSON. */

const YES = new Set(
  ['ok', 'okay', 'yes', 'true', '1', 'done', 'saved', 'stored', 'updated', 'deleted', 'success', 'successful'].concat([
    'successfully',
    'sí',
    'si',
    'hecho',
    'guardado',
    'guardada',
    'actualizado',
    'eliminado',
    'eliminada',
    'correcto',
  ]),
);

/** Whether this says no more than yes, or has a field for it, such as `{"ok":true,"id":7}`. */
export function saysYes(words: string): boolean {
  const fields = Object.entries(fieldsIn(words) ?? { ok: words });
  const verdicts = fields.filter(([name]) => isYes(name) || /^(?:status|result)$/i.test(name));
  return verdicts.length > 0 && verdicts.every(([, verdict]) => isYes(String(verdict)));
}

function isYes(text: string): boolean {
  return text.match(/[\p{L}\d]+/gu)?.every((word) => YES.has(word.toLowerCase())) ?? false;
}

/** In characters. Nobody reads more in a message. */
const LONGEST = 300;

/** What the server says instead; nothing where that is not for people. */
export function reasonIn(words: string): string | undefined {
  const fields = fieldsIn(words);
  const reason = fields
    ? Object.values(fields)
        .filter((value) => typeof value === 'string')
        .join(' ')
    : words;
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
