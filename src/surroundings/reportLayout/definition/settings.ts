/** Settings by name: what a text gives for them, and which of them have changed since. */
import type { Settings } from './marks';

export type Value = string | number | boolean;
export type Values = Record<string, Value>;

/** The text as a value of the same kind as this one, which also stands in for a text that gives none. */
export function readValue(text: string, initial: Value): Value {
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

function isValue(value: unknown): value is Value {
  return ['string', 'number', 'boolean'].includes(typeof value);
}
