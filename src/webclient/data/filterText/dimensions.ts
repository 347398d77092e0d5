/** Finds the dimensions that filter texts name, in the page's catalogue. */
import { page } from '../../../page';
import type { Key } from '../catalogue/cubes';
import { entryOf } from '../catalogue/keyedLists';
import '../catalogue/cubes';
import { AddDimFilter } from './merging';
import { FiltertoArray, isExcept, membersIn, NO_FILTER } from './terms';

declare module '../../../page' {
  interface PageState {
    /** Tells the server that a person chose this value in a control. Filters inside the page never carry it. */
    sDIC: string;
  }
}
page.sDIC ??= 'DIC ';

/** The name of a dimension in filter texts, "[Region].[RegionKey]", or null. */
export function getDimFName(cube: Key, dimension: Key): string | null {
  return entryOf(dimension, page.aDimKeys[cube], page.aDimFNames[cube]) ?? null;
}

/** The names of dimensions given as "1,2" or as a single key, null for one that the catalogue lacks. */
export function getDimsFNames(cube: Key | null, dimensions: Key | null): (string | null)[] {
  if (cube === null || dimensions === null) return [];
  return String(dimensions)
    .split(',')
    .map((dimension) => getDimFName(cube, dimension));
}

/** The dimensions that a filter restricts, in catalogue order: their keys as "1,2", and their names. */
export function getLevelsFilter(cube: Key, filter: string): [keys: string, fullNames: string[]] {
  const names = page.aDimFNames[cube] ?? [];
  const keys = names.flatMap((name, index) => (filter.includes(name) ? [page.aDimKeys[cube]?.[index] ?? ''] : []));
  return [keys.join(','), names.filter((name) => filter.includes(name))];
}

/** The key of the first dimension that a filter names, or -1. The catalogue may be another window's. */
export function getFDimKey(cube: Key, filter: string, catalogue: Partial<typeof page> = page): Key {
  const position = catalogue.aDimFNames?.[cube]?.findIndex((name) => filter.includes(name)) ?? -1;
  return catalogue.aDimKeys?.[cube]?.[position] ?? -1;
}

/** The filter without the terms of the given dimensions, "1,2". */
export function removeFilterDims(dimensions: Key, cube: Key, filter: string): string {
  // A table's selection that was taken away names its dimensions by key only. Named in full, it goes with the others.
  const selection = `${cube}_XWSep2_${dimensions}_XWSep2_`;
  const keys = String(dimensions).split(',');
  return getDimsFNames(cube, dimensions).reduce<string>((remaining, name, index) => {
    if (!name || !keys[index]?.trim()) return remaining;
    const named = remaining.replace(selection + NO_FILTER, () => `${selection}${name}.[${NO_FILTER}]`);
    return AddDimFilter(named, name, NO_FILTER);
  }, filter);
}

/**
 * The keys of the members that a filter names, joined by the separator; "*" first when it excludes them. A key that is
 * a path, "«P».«F».&«12»", gives its last step. Cube and dimension are not needed.
 */
export function GetRawData(_cube: Key, _dimension: Key, filter: string, separator = ''): string {
  const keys = memberKeysIn(filter);
  return (isExcept(filter) && separator !== '' ? ['*', ...keys] : keys).join(separator);
}

/** The same as a list. */
export function memberKeysIn(filter: string): string[] {
  const choices = FiltertoArray(filter).flatMap((term) => term.choices);
  return choices.flatMap(({ text }) => membersIn(text)).map(({ key }) => lastStep(key));
}

function lastStep(key: string): string {
  for (const step of ['».&«', '».«']) {
    const start = key.lastIndexOf(step);
    if (start >= 0) return key.slice(start + step.length).replace(/».*/s, '');
  }
  return key;
}
