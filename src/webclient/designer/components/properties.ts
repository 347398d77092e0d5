/** Reads single properties for menus, which tick or disable entries by what comes back. */
import type { StagePage } from '../../../page';

type Properties = Readonly<Record<string, readonly unknown[] | undefined>>;

/** The result, when the entry has this value at that place; else an empty value of the same kind. */
export function IsSelected<Result>(
  map: Properties | null | undefined,
  key: string | number,
  place: number,
  value: unknown,
  result: Result,
): Result | '' | 0 | false {
  const properties = map?.[key];
  return properties && equals(properties[place], value) ? result : emptyLike(result);
}

/** "*" ticks an entry in the server's menus. `section`: a part of what the designer knows of its components. */
export function GetIfSelected(section: 'INFO' | 'SYNC', component: string, place: number, value: unknown): string {
  const { aCompsInfo } = window as unknown as StagePage;
  return IsSelected(aCompsInfo?.[section] as Properties | undefined, component, place, value, '*') || '';
}

/** A column as a list of its properties, or with a name for each. */
type Column = readonly unknown[] | Readonly<Record<string, unknown>>;

/**
 * A property of a column, by its place or its name; "_arrPeriods()" names a method. The result stands for one that is
 * missing. With a value, it is the answer where the property has that value.
 */
export function getPropertyCol(
  column: Column | null | undefined,
  place: number,
  name: string,
  result: unknown,
  value?: unknown,
): unknown {
  const property = column ? propertyOf(column, place, name) : undefined;
  if (value === undefined) return property ?? result;
  return equals(property, value) ? result : emptyLike(result);
}

function propertyOf(column: Column, place: number, name: string): unknown {
  const placed: unknown = Reflect.get(column, place);
  if (placed !== undefined && placed !== null) return placed;
  const named: unknown = Reflect.get(column, name.replace('()', ''));
  return name.endsWith('()') && typeof named === 'function' ? named.call(column) : named;
}

/** The server writes numbers as texts in some places: "1" is 1. */
function equals(property: unknown, value: unknown): boolean {
  // biome-ignore lint/suspicious/noDoubleEquals: see above
  return property == value;
}

function emptyLike(result: unknown): '' | 0 | false {
  if (typeof result === 'string') return '';
  return typeof result === 'number' ? 0 : false;
}
