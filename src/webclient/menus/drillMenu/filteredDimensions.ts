import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/users';
import { FiltertoArray, type JovrelFilter, membersIn } from '../../data/filterText/terms';

declare module '../../../page' {
  interface PageState {
    /** Dimensions that menus leave out, as ",3_5,3_7,": each with its cube. */
    sNoVisibleDims?: string;
  }
}

/** The dimensions of which a filter names several members: what it lets through can be split up by them. */
export function getDimsInfilter(filter: string, cube: Key): Key[] {
  if (!filter || Number(page.aComCubeUserHier?.[cube] ?? 0) !== 0) return [];
  const names = new Set(FiltertoArray(filter).map(dimensionWithSeveral));
  return (page.aDimKeys[cube] ?? []).filter((key, place) => {
    return names.has(page.aDimFNames[cube]?.[place]) && !page.sNoVisibleDims?.includes(`,${cube}_${key},`);
  });
}

/** None for a single member, and for combinations of several dimensions. */
function dimensionWithSeveral({ aFilter, aF }: JovrelFilter): string | undefined {
  const [first, ...others] = (aF.length > 0 ? aF : [aFilter]).flatMap(membersIn);
  const isOfOne = others.length > 0 && others.every(({ dimension }) => dimension === first?.dimension);
  return isOfOne ? first?.dimension : undefined;
}
