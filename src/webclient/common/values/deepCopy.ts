/** Copies of the client's nested lists: by index, keyed by name, or records, down to texts and numbers. */
import { getMultLanFrase } from './translatedNames';

/**
 * Copies every entry into the target, which keeps what only it has. Inner lists and records become new lists. Another
 * window may lack the list that a page wants to copy.
 */
export function copy(source: object | null | undefined, target: object, translate = false): void {
  copyEntries(source ?? {}, target, translate ? translated : (leaf) => leaf);
}

/** Copies with the prefix in front of every text and number. */
export function copy_WReplace(source: object, target: object, prefix: string): void {
  copyEntries(source, target, (leaf) => `${prefix}${leaf}`);
}

/** A new list of all entries but one. Inner lists are copied; records stay the same objects. */
export function duplicate(source: object, translate = false, keyToLeaveOut?: string | number): unknown[] {
  const target: unknown[] = [];
  const leftOut = keyToLeaveOut?.toString();
  for (const [key, entry] of Object.entries(source)) {
    if (key !== leftOut) Reflect.set(target, key, duplicateEntry(entry, translate));
  }
  return target;
}

function duplicateEntry(entry: unknown, translate: boolean): unknown {
  if (Array.isArray(entry)) return duplicate(entry, translate);
  return translate ? translated(entry) : entry;
}

function copyEntries(source: object, target: object, copyLeaf: (leaf: unknown) => unknown): void {
  for (const [key, entry] of Object.entries(source)) {
    Reflect.set(target, key, copyEntry(entry, copyLeaf));
  }
}

function copyEntry(entry: unknown, copyLeaf: (leaf: unknown) => unknown): unknown {
  if (entry === null) return null;
  if (typeof entry !== 'object') return copyLeaf(entry);
  const list: unknown[] = [];
  if (Array.isArray(entry)) list.length = entry.length;
  copyEntries(entry, list, copyLeaf);
  return list;
}

function translated(leaf: unknown): unknown {
  return typeof leaf === 'string' ? getMultLanFrase(leaf) : leaf;
}

/** A copy in which lists, records and dates are new. Functions stay the same. */
export function clone<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null) return value;
  if (value instanceof Date) return new Date(value) as Value;
  if (Array.isArray(value)) return value.map(clone) as Value;
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, clone(entry)])) as Value;
}
