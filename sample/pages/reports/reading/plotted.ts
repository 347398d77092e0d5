/** The data of charts, gauges and progress bars. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import { type Language, translated } from '../../../server/language';
import type { PlottedData, Series } from '../charts/plottedData';
import { formatOf } from './contents';
import { OF_BODY, type ReportElement } from './elements';
import { type Group, isRow, type Place, placeOfRow } from './groups';
import { namesOf, type PivotMembers } from './pivotColumns';
import type { ValueAt } from './values';

/**
 * Gathers the names and series of values that charts, gauges and progress bars draw. `plotter` is
 * called once for a section and returns a function that is called for an element at a place. A
 * progress bar plots its own value against the highest of its band, while the others plot the
 * elements they refer to, found by id in the body or among their neighbours. Each series has its
 * values in the order of `names`. The highest values are kept between calls, so the returned
 * function should be reused and not made anew for each element.
 */
interface PlottedSection {
  readonly body: readonly ReportElement[];
  readonly whole: Group;
  /** The number of its groups in each other. */
  readonly depth: number;
  readonly columns: PivotMembers;
  readonly valueAt: ValueAt;
  readonly language: Language;
}

export function plotter(section: PlottedSection): (element: ReportElement, place: Place) => PlottedData {
  const { body, whole, depth, columns, valueAt, language } = section;
  /** The highest values of progress bars, by the column of a pivot in which they stand. */
  const highest = new Map<ReportElement, Map<Place['pivot'], number>>();

  return (element, place) => {
    if (element.type === ELEMENT_TYPES.RepPBar) {
      const names = [nameOf(place, 0)];
      return { names, series: [seriesOf(element, element.Rep_id, [place])], highest: highestOf(element, place) };
    }
    const shown = shownElements(element, body);
    const isChart = element.type === ELEMENT_TYPES.RepChart;
    // One element of the body is enough to make a chart run over the rows of its place. A gauge,
    // or a chart without such elements, has a single point in each series.
    const isByRow = isChart && shown.some(({ id }) => id.startsWith(OF_BODY));
    // `placeOfRow` is given the row alone, so the pivot column in which the chart stands has to be
    // added to each row again.
    const pivot = place.pivot && { pivot: place.pivot };
    const places = isByRow ? place.rows.map((row): Place => ({ ...placeOfRow(row), ...pivot })) : [place];
    // The place itself keeps its full name. Rows drop the names of the groups around them, which
    // would be the same at each point.
    const names = places.map((each) => nameOf(each, each === place ? 0 : depth));
    const sumsUpColumns = isChart && element.Rep_bPivResumen && columns.length > 0;
    const series = shown.flatMap(({ id, found }) =>
      sumsUpColumns ? seriesOfColumns(found, id, places) : seriesOf(found, id, places),
    );
    return { names, series, highest: 0 };
  };

  /** Among what has the same band: all rows, or all groups of one level. */
  function highestOf(element: ReportElement, place: Place): number {
    const { pivot } = place;
    const compared = isRow(place) ? whole.rows.map(placeOfRow) : groupsOfLevel(whole, place.members.length);
    const known = highest.get(element) ?? new Map<Place['pivot'], number>();
    // Computed at the first bar and then looked up. The 0 keeps the result from being negative and
    // gives 0 where nothing can be compared: -5, no value and 40 give 40, and -5 alone gives 0.
    // The map compares pivots by identity, so places share a result only if they carry the same
    // array of members.
    const found = known.get(pivot) ?? Math.max(0, ...compared.map((each) => valueIn(element, each, pivot) ?? 0));
    highest.set(element, known.set(pivot, found));
    return found;
  }

  function valueIn(element: ReportElement, place: Place, pivot: Place['pivot']): number | undefined {
    return valueAt(element, { ...place, ...(pivot && { pivot }) });
  }

  function seriesOf(shown: ReportElement, id: string, places: readonly Place[]): Series {
    const name = translated(shown.Rep_caption || shown.Rep_name, language);
    return { id, name, format: formatOf(shown), values: places.map((each) => valueAt(shown, each)) };
  }

  function seriesOfColumns(shown: ReportElement, id: string, places: readonly Place[]): Series[] {
    return columns.map((pivot) => {
      // The total column has no members, so its joined name is empty and the text for the total
      // takes its place.
      const column = namesOf(pivot).join(' ') || (language.texts[106] ?? '');
      // The column is part of the id as well, which keeps the series of one element apart.
      const { name, ...series } = seriesOf(
        shown,
        `${id} ${column}`,
        places.map((each) => ({ ...each, pivot })),
      );
      return { ...series, name: `${name} ${column}` };
    });
  }
}

/**
 * Ids of the body carry the prefix `OF_BODY`, which is cut off for the search but kept in the
 * returned id, as `plotter` tells body elements by it. Ids that match nothing are left out.
 */
function shownElements({ Rep_sElems, neighbours }: ReportElement, body: readonly ReportElement[]) {
  return Rep_sElems.split('_XWElem_').flatMap((id) => {
    const isOfBody = id.startsWith(OF_BODY);
    const own = isOfBody ? id.slice(OF_BODY.length) : id;
    const found = (isOfBody ? body : neighbours).find(({ Rep_id }) => Rep_id === own);
    return found ? { id, found } : [];
  });
}

/**
 * A group has as many members as its level, so the whole has level 0. The search goes down until
 * the number fits and does not look inside a group that matches.
 */
function groupsOfLevel(group: Group, level: number): readonly Group[] {
  return group.members.length === level ? [group] : group.groups.flatMap((inner) => groupsOfLevel(inner, level));
}

/** Without the groups around it, unless it is one itself. */
function nameOf({ members }: Place, depth: number): string {
  // With the members Spain, Shoes, Boots, a depth of 1 gives "Shoes, Boots" and a depth of 2 gives
  // "Boots". A depth of 3 leaves nothing, so the last member is taken, "Boots" again.
  const own = members.length > depth ? members.slice(depth) : members.slice(-1);
  return own.map(({ name }) => name).join(', ');
}
