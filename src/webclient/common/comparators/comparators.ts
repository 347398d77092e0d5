/** Comparators for lists of values, pairs and records. */

export type Comparator<Value> = (one: Value, other: Value) => number;

/** Numbers go by size, texts by their character codes. */
export type Sortable = number | string;

export function compareValues(one: Sortable, other: Sortable): number {
  if (one < other) return -1;
  return one > other ? 1 : 0;
}

/** What `uasort` sorts: the number of a row or column with the value to sort it by. */
export type KeyedValue = readonly [key: Sortable, value: Sortable];

export function compararAsc(one: KeyedValue, other: KeyedValue): number {
  return compareValues(one[1], other[1]) || compareKeys(one, other);
}

/** Equal values stay in ascending order of their keys. */
export function compararDesc(one: KeyedValue, other: KeyedValue): number {
  return compareValues(other[1], one[1]) || compareKeys(one, other);
}

function compareKeys(one: KeyedValue, other: KeyedValue): number {
  return one[0] < other[0] ? -1 : 1;
}

/** Compares records by a field; a "-" in front of its name turns the order round. */
export function dynamicSort(fieldName: string): Comparator<object> {
  const descending = fieldName.startsWith('-');
  const field = descending ? fieldName.slice(1) : fieldName;
  const ascending: Comparator<object> = (one, other) =>
    compareValues(Reflect.get(one, field), Reflect.get(other, field));
  return descending ? (one, other) => ascending(other, one) : ascending;
}
