/** The data of charts, gauges and progress bars. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import { type Language, translated } from '../../../server/language';
import type { PlottedData, Series } from '../charts/plottedData';
import { formatOf } from './contents';
import type { ReportElement } from './elements';
import { type Group, type Place, placeOfRow } from './groups';
import type { ValueAt } from './values';

const OF_BODY = 'body.';

/** A chart shows the rows of its place when it names their elements, and else the place itself. */
export function plottedData(
  element: ReportElement,
  place: Place,
  body: readonly ReportElement[],
  whole: Group,
  depth: number,
  valueAt: ValueAt,
  language: Language,
): PlottedData {
  const pivot = place.pivot && { pivot: place.pivot };
  const rows = place.rows.map((row): Place => ({ ...placeOfRow(row), ...pivot }));
  if (element.type === ELEMENT_TYPES.RepPBar) {
    const all = whole.rows.map((row) => valueAt(element, { ...placeOfRow(row), ...pivot }) ?? 0);
    const highest = Math.max(0, ...all);
    return { names: [nameOf(place, 0)], series: [seriesOf(element, element.Rep_id, [place])], highest };
  }
  const named = element.Rep_sElems.split('_XWElem_').flatMap((id) => {
    const isOfBody = id.startsWith(OF_BODY);
    const candidates = isOfBody ? body : element.neighbours;
    const found = candidates.find(({ Rep_id }) => Rep_id === (isOfBody ? id.slice(OF_BODY.length) : id));
    return found ? { id, found } : [];
  });
  const isByRow = element.type === ELEMENT_TYPES.RepChart && named.some(({ id }) => id.startsWith(OF_BODY));
  const shown = isByRow ? rows : [place];
  const names = shown.map((each) => nameOf(each, each === place ? 0 : depth));
  return { names, series: named.map(({ id, found }) => seriesOf(found, id, shown)), highest: 0 };

  function seriesOf(shownElement: ReportElement, id: string, places: readonly Place[]): Series {
    const { Rep_caption, Rep_name } = shownElement;
    const values = places.map((each) => valueAt(shownElement, each));
    return { id, name: translated(Rep_caption || Rep_name, language), format: formatOf(shownElement), values };
  }
}

/** Without the groups around it, unless it is one itself. */
function nameOf({ members }: Place, depth: number): string {
  const own = members.length > depth ? members.slice(depth) : members.slice(-1);
  return own.map(({ name }) => name).join(', ');
}
