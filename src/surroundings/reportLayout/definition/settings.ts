/** Settings by name: what a text gives for them, and which of them have changed since. */
import type { Settings } from './marks';

type Value = string | number | boolean;

/** The text as a value of the same kind as this one, which also stands in for a text that gives none. */
function readValue(text: string, initial: Value): Value {
  if (typeof initial === 'string') return text;
  if (text === '' || Number.isNaN(Number(text))) return initial;
  return typeof initial === 'number' ? Number(text) : Number(text) !== 0;
}

export function valueText(value: Value): string {
  return String(typeof value === 'boolean' ? Number(value) : value);
}

/** Takes over what is known here; the rest stays in the stored settings. */
export function readKnown<Known extends object>(stored: Settings, initial: Known): Known {
  const known = Object.entries(initial).map(([name, value]) => {
    const given = Object.hasOwn(stored, name) ? stored[name] : undefined;
    return [name, isValue(given) ? readValue(valueText(given), value) : value];
  });
  return Object.fromEntries(known) as Known;
}

/** The stored settings with what has changed: a setting that nobody touched stays as it was written. */
export function writeKnown<Known extends object>(stored: Settings, initial: Known, now: Known): Settings {
  const before = Object.entries(readKnown(stored, initial));
  const present = now as Readonly<Record<string, unknown>>;
  const changed = before.filter(([name, value]) => present[name] !== value).map(([name]) => [name, present[name]]);
  return { ...stored, ...Object.fromEntries(changed) };
}

/** The names of a list's fields by their places. An empty one keeps the place of a field without a meaning here. */
export type Places<Known extends object> = readonly ((keyof Known & string) | '')[];

export function readList<Known extends object>(
  texts: readonly string[],
  places: Places<Known>,
  initial: Known,
): Partial<Known> {
  const fields = places.flatMap((name, place) => {
    const text = texts[place];
    const value = initial[name as keyof Known] as Value;
    return name ? [[name, text === undefined ? value : readValue(text, value)]] : [];
  });
  return Object.fromEntries(fields) as Partial<Known>;
}

/** The stored list with what has changed. */
export function writeList<Known extends object>(
  texts: readonly string[],
  places: Places<Known>,
  initial: Known,
  now: Readonly<Known>,
): string[] {
  const before = readList(texts, places, initial);
  const written = Array.from(texts);
  const textAt = (place: number) => {
    const name = places[place];
    return name ? valueText(now[name] as Value) : '';
  };
  places.forEach((name, place) => {
    if (!name || now[name] === before[name]) return;
    while (written.length < place) written.push(textAt(written.length));
    written[place] = textAt(place);
  });
  return written;
}

function isValue(value: unknown): value is Value {
  return ['string', 'number', 'boolean'].includes(typeof value);
}
