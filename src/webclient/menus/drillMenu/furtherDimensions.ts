import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import { readClickedValue } from '../../data/clickedValue';
import { FiltertoArray, type JovrelFilter, membersIn } from '../../data/filterText/terms';
import '../clickState';
import { dimensionsShown } from '../tableContents';
import { getHierarUserCube } from './levels';

declare module '../../../page' {
  interface PageState {
    /** Dimensions that menus leave out, as ",3_5,3_7,": each with its cube. */
    sNoVisibleDims?: string;
  }
}

/**
 * Adds the dimensions of which the value's filter names several members: what it lets through can be split up by them.
 * What the table shows already is left out.
 */
export function getDimsInfilter<Lists extends [offered: Key[], ...others: unknown[]]>(
  value: string,
  lists: Lists,
  tableId: string,
): Lists {
  const [offered] = lists;
  const shown = new Set([...offered.map(String), ...dimensionsShown(tableId)]);
  const added = dimensionsIn(readClickedValue(value).filter, page.EASCube).filter((key) => !shown.has(String(key)));
  if (added.length > 0) page.bDimsFilterAdded = true;
  offered.push(...added.map(Number));
  return lists;
}

function dimensionsIn(filter: string, cube: Key): Key[] {
  if (!filter || getHierarUserCube() !== 0) return [];
  const terms = FiltertoArray(filter);
  const split = new Set(terms.map(dimensionWithSeveral));
  for (const fixed of terms.map(dimensionWithOne)) split.delete(fixed);
  return (page.aDimKeys[cube] ?? []).filter((key, place) => {
    return split.has(page.aDimFNames[cube]?.[place]) && !page.sNoVisibleDims?.includes(`,${cube}_${key},`);
  });
}

/** None for a single member, and for combinations of several dimensions. */
function dimensionWithSeveral({ choices }: JovrelFilter): string | undefined {
  const [first, ...others] = choices.flatMap(({ text }) => membersIn(text));
  const isOfOne = others.length > 0 && others.every(({ dimension }) => dimension === first?.dimension);
  return isOfOne ? first?.dimension : undefined;
}

/** A table may show several regions: the value in the row of one of them is of that region alone. */
function dimensionWithOne({ text, aF, bNot }: JovrelFilter): string | undefined {
  const [member, ...others] = bNot || aF.length > 0 ? [] : membersIn(text);
  return others.length === 0 ? member?.dimension : undefined;
}
