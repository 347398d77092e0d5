/** The order of the columns that a pivot made. */
import { page } from '../../../page';
import { type Comparator, compareValues } from './comparators';

declare module '../../../page' {
  interface PageState {
    /** The wanted order that `comparaPivCol` reads; each sort fills it. The number of pivot levels, */
    ngbMaxLevelPiv: number;
    /** for each level the members in their order, */
    agbLevelsCols: string[][];
    /** and the ids of the columns that no pivot made. */
    agbIndsCols: (number | string)[];
  }
}
page.ngbMaxLevelPiv ??= 0;
page.agbLevelsCols ??= [];
page.agbIndsCols ??= [];

/** A pivot column's member at each level, and the id of the column it was made from. */
export type PivotPath = readonly (string | undefined)[] & { readonly nId: number | string };

/** For one comparison. A sort makes its `pivotColumnOrder` once. */
export function comparaPivCol(one: PivotPath, other: PivotPath): number {
  return pivotColumnOrder()(one, other);
}

/** The comparator for the order that the page wants now. Members without a place go last, and after them missing ones. */
export function pivotColumnOrder(): Comparator<PivotPath> {
  const levels = Array.from({ length: page.ngbMaxLevelPiv }, (_, level) => places(page.agbLevelsCols[level] ?? []));
  const sources = places(page.agbIndsCols);
  return (one, other) => {
    for (const [level, order] of levels.entries()) {
      const difference = comparePlaces(order, one[level], other[level]);
      if (difference !== 0) return difference;
    }
    return comparePlaces(sources, one.nId, other.nId);
  };
}

type Places = ReadonlyMap<string, number>;

/** Of equal entries the first counts. */
function places(order: readonly (number | string)[]): Places {
  return new Map(order.map((entry, place) => [String(entry), place] as const).reverse());
}

function comparePlaces(order: Places, one: number | string | undefined, other: number | string | undefined): number {
  const place = (entry: typeof one): number =>
    entry === undefined ? Number.POSITIVE_INFINITY : (order.get(String(entry)) ?? Number.MAX_VALUE);
  return compareValues(place(one), place(other));
}
