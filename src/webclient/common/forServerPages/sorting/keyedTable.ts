/** Sorting the entries of a table by their values. */
import { page } from '../../../../page';
import type { Comparator } from '../../comparators/comparators';

/** The page may name its comparator: a function of its own, or an object's method. */
type NamedComparator = string | readonly [owner: object, method: string];

/** The entries as pairs of key and value, in order; equal ones stay in the order of the keys. */
export function uasort<Value>(
  table: Readonly<Record<string, Value>> | readonly Value[],
  comparator: Comparator<Value> | NamedComparator,
): [key: string, value: Value][] {
  const compare = typeof comparator === 'function' ? comparator : named(comparator);
  return Object.entries(table).sort(([, one], [, other]) => compare(one, other));
}

function named(name: NamedComparator): Comparator<unknown> {
  const [owner, method] = typeof name === 'string' ? [page, name] : name;
  return (one, other) => Reflect.get(owner, method).call(owner, one, other);
}
