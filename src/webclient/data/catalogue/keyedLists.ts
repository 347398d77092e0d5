/** The catalogue keeps what it knows of one kind of thing in parallel lists: their keys, their names, their groups. */
import { sameKey } from '../../common/values/sameKey';
import type { Key } from './cubes';

/** Where each key stands. Cells ask for keys again and again, so a list is walked once. */
const indexes = new WeakMap<readonly Key[], ReadonlyMap<string, number>>();

/** The first position of the key, or -1. Pages may go on changing their lists. */
export function positionOf(key: Key, keys: readonly Key[] | undefined): number {
  if (!keys) return -1;
  const known = indexes.get(keys)?.get(String(key));
  if (known !== undefined && sameKey(keys[known], key)) return known;
  const position = keys.findIndex((each) => sameKey(each, key));
  if (position >= 0) indexes.set(keys, indexOf(keys));
  return position;
}

/** What the parallel list holds for the key. */
export function entryOf<Entry>(
  key: Key,
  keys: readonly Key[] | undefined,
  entries: readonly Entry[] | undefined,
): Entry | undefined {
  return entries?.[positionOf(key, keys)];
}

function indexOf(keys: readonly Key[]): ReadonlyMap<string, number> {
  const index = new Map<string, number>();
  for (const [position, key] of keys.entries()) if (!index.has(String(key))) index.set(String(key), position);
  return index;
}
