/** The order in which dimensions and attributes are offered: by group and name, those without a group first. */
import { page } from '../../../../page';
import { swapArray } from '../../../common/forServerPages/sorting/parallelLists';
import { openerPage, readablePage } from '../../../common/windows/otherPages';
import { parentPage } from '../../../common/windows/parentPage';
import type { Key } from '../cubes';
import '../cubes';
import { isSet } from '../../../common/values/flags';

/** The first list holds keys of dimensions; what else there is belongs to the caller. */
type KeyLists<Keys> = [dimensions: Keys, ...others: unknown[]];

interface SortedKey<Name extends Key = Key> {
  key: Name;
  sortText: string;
}

/** Stands among the dimensions of a drill menu: the server suggests what to look at next. Given first, it stays first. */
export const SUGGESTION = 999999999;

/** Puts the first list in order, without dimensions that the cube lacks. */
export function getOrderDims(lists: Readonly<KeyLists<readonly Key[]>>, cube: Key): KeyLists<Key[]> {
  return keepsCatalogueOrder() ? getOrderDimsOld(lists, cube) : orderDimensions(lists, cube, exchangeSort);
}

/** The same in the order of the catalogue. */
export function getOrderDimsOld(lists: Readonly<KeyLists<readonly Key[]>>, cube: Key): KeyLists<Key[]> {
  return orderDimensions(lists, cube, (keys) => keys);
}

/** Dimensions, as "D" and their key, together with all given attributes of indicators, as "I" and theirs. */
export function getOrderAtts(
  dimensions: readonly Key[],
  cube: Key,
  attributes: readonly Key[],
  attributeNames: readonly string[],
  attributeGroups: readonly string[],
): string[] {
  const sortedKeys = [
    ...dimensionsAmong(dimensions, cube).map(({ key, sortText }) => ({ key: `D${key}`, sortText })),
    ...attributes.map((key, index) => ({
      key: `I${key}`,
      sortText: sortTextOf(attributeGroups[index], attributeNames[index]),
    })),
  ];
  return exchangeSort(sortedKeys).map(({ key }) => key);
}

function orderDimensions(
  [given, ...others]: Readonly<KeyLists<readonly Key[]>>,
  cube: Key,
  sort: (keys: SortedKey[]) => SortedKey[],
): KeyLists<Key[]> {
  if (!page.aDimKeys[cube] || given.length <= 1) return [[...given], ...others];
  const suggestion = Number(given[0]) === SUGGESTION ? [{ key: SUGGESTION, sortText: '' }] : [];
  return [sort([...suggestion, ...dimensionsAmong(given, cube)]).map(({ key }) => key)];
}

/** The given dimensions that the cube has, in the order of the catalogue. */
function dimensionsAmong(given: readonly Key[], cube: Key): SortedKey[] {
  const wanted = new Set(given.map(String));
  const names = page.aDimNames[cube] ?? [];
  const groups = page.aDimGroups[cube] ?? [];
  return (page.aDimKeys[cube] ?? []).flatMap((key, index) =>
    wanted.has(String(key)) ? [{ key, sortText: sortTextOf(groups[index], names[index]) }] : [],
  );
}

function sortTextOf(group = '', name = ''): string {
  return `${group.trim()} ${name}`.toUpperCase();
}

/** Keys of equal texts may change places, and they do so just as here: this order is what people are used to. */
function exchangeSort<Name extends Key>(keys: SortedKey<Name>[]): SortedKey<Name>[] {
  const textAt = (index: number): string => keys[index]?.sortText ?? '';
  for (let place = 0; place < keys.length - 1; place++) {
    for (let later = place + 1; later < keys.length; later++) {
      if (textAt(later) < textAt(place)) swapArray(keys, place, later);
    }
  }
  return keys;
}

/** The main page says so: the one around this page, or around the page that opened it. */
function keepsCatalogueOrder(): boolean {
  const opener = openerPage();
  return [parentPage(), opener && readablePage(opener.parent)].some((main) => isSet(main?.cf_USE_ORIGINAL_DIM_ORDER));
}
