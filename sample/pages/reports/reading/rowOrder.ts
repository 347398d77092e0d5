/** The order of the rows and of the groups, as people have chosen it. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import type { SectionSettings } from '../../../../src/surroundings/reportLayout/definition/sections';
import type { Dimension } from '../../../business/cube';
import type { ReportElement } from './elements';
import type { Order, Place } from './groups';
import { memberIn, type ValueAt } from './values';

/**
 * Turns the stored sort settings into comparisons of places, one for the rows and one for each
 * level of groups. `sortsIn` and `advancedSorts` split the stored strings into sorts, `orderOf`
 * looks up their elements in `sortable`, and `compareBy` makes a comparison from each. Dimensions
 * are compared by key or name, other elements by the value that `valueAt` gives for the place.
 * Several sorts are tried in turn until one tells the two places apart.
 */
type Comparison = (one: Place, other: Place) => number;

interface Sorted {
  readonly id: string;
  readonly isDescending: boolean;
  readonly byKey: boolean;
}

/** What can be sorted by: the elements of the rows, and those around each group, by the group's id. */
export interface Sortable {
  readonly dimensions: readonly Dimension[];
  readonly rows: readonly ReportElement[];
  readonly groups: readonly (readonly [id: string, elements: readonly ReportElement[]])[];
}

export function orderOf(settings: SectionSettings, sortable: Sortable, valueAt: ValueAt): Order {
  const chosen = sortsIn(settings);
  const comparison = (elements: readonly ReportElement[], sorts: readonly Sorted[]): Comparison => {
    const comparisons = sorts.flatMap((sorted) => {
      const element = elements.find(({ Rep_id }) => Rep_id === sorted.id);
      // A sort whose element is not in this band is dropped, and the remaining ones still apply.
      return element ? compareBy(element, sorted, sortable.dimensions, valueAt) : [];
    });
    // The first result other than 0 decides. Without any sorts the answer is 0 for each pair.
    return (one, other) => comparisons.map((compare) => compare(one, other)).find((result) => result !== 0) ?? 0;
  };
  // A single advanced sort is enough to replace the sort of the body for the rows. The groups keep
  // theirs from `chosen`.
  const advanced = advancedSorts(settings.sAdvancedOrder);
  return {
    rows: comparison(sortable.rows, advanced.length > 0 ? advanced : (chosen.get('body') ?? [])),
    groups: sortable.groups.map(([id, elements]) => comparison(elements, chosen.get(id) ?? [])),
  };
}

/** "body_XWSepSSS_Element2_XWSepSSS_1_XWSepSSS_0", or no more than the id of the element that sorts the rows. */
function sortsIn({ nIdOrder, bOrderDesc, bOrderByKey }: SectionSettings): ReadonlyMap<string, readonly Sorted[]> {
  const sorts = nIdOrder.split('_XWSepSortSubSec_').map((entry): [string, Sorted[]] => {
    // The first example reads as the body sorted by Element2, descending and by name. An entry
    // without separators has no `id`, so `scope` holds the element, and the direction comes from
    // the settings beside it.
    const [scope = '', id, isDescending, byKey] = entry.split('_XWSepSSS_');
    if (id === undefined) return ['body', [{ id: scope, isDescending: bOrderDesc, byKey: bOrderByKey }]];
    return [scope, [{ id, isDescending: isDescending === '1', byKey: byKey === '1' }]];
  });
  // Of two entries for the same scope, the later one stays.
  return new Map(sorts);
}

/** "Element1_XWS_0_XWS_1", by several elements one after the other. */
function advancedSorts(order: string): Sorted[] {
  return order.split('_XWSC_').flatMap((entry) => {
    // The flags stand the other way round than in `sortsIn`: first the key, then the direction.
    // The example sorts by name, descending. An empty order yields one entry without an id, which
    // is dropped, so the list is empty as `orderOf` expects.
    const [id = '', byKey, isDescending] = entry.split('_XWS_');
    return id ? { id, byKey: byKey === '1', isDescending: isDescending === '1' } : [];
  });
}

function compareBy(
  element: ReportElement,
  { isDescending, byKey }: Sorted,
  dimensions: readonly Dimension[],
  valueAt: ValueAt,
): Comparison {
  const direction = isDescending ? -1 : 1;
  if (element.type !== ELEMENT_TYPES.RepDimension) {
    // A place without a value counts as lower than any number: first when ascending, last when
    // descending.
    const value = (place: Place) => valueAt(element, place) ?? Number.NEGATIVE_INFINITY;
    // Two missing values subtract to NaN, which `|| 0` turns into a tie. Otherwise `orderOf` would
    // take the NaN for a decision and ignore the sorts that follow.
    return (one, other) => direction * (Math.sign(value(one) - value(other)) || 0);
  }
  return (one, other) => {
    const [first, second] = [one, other].map((place) => memberIn(dimensions, element, place));
    if (byKey) return direction * ((first?.key ?? 0) - (second?.key ?? 0));
    return direction * (first?.name ?? '').localeCompare(second?.name ?? '');
  };
}
