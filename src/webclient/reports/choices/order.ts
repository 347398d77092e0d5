/** By which element the rows of a section are sorted, and the groups of each group break. */
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { SectionNode } from '../../../surroundings/reportLayout/sections/section';
import { getBoolStr } from '../../common/values/storedValues';
import type { ElementChoice, ElementTarget } from './target';

/** The body, or the id of a group break; the element; whether it descends, and goes by key. */
type Sort = readonly string[];

const BETWEEN = '_XWSepSortSubSec_';
const WITHIN = '_XWSepSSS_';
const BODY = 'body';

export const order: Readonly<Record<string, ElementChoice>> = {
  'ORDER,*': ({ node, band, section }, detail) => {
    const [byKey = '0', descending = '0'] = detail.split(',');
    if (section) changeSort(section.divSection, [sortedPart(band), node.Rep_id, descending, byKey]);
  },
};

/** None where another element sorts these rows. */
export function currentSort({ node, band, section }: ElementTarget): Sort | undefined {
  const sort = section && sortsIn(section.divSection).find(([part]) => part === sortedPart(band));
  return sort?.[1] === node.Rep_id ? sort : undefined;
}

function sortedPart(band: Band | null): string {
  return band?.divPart.getAttribute('cutId') ?? BODY;
}

function sortsIn({ nIdOrder, bOrderDesc, bOrderByKey }: SectionNode): Sort[] {
  if (isListed(nIdOrder)) return nIdOrder.split(BETWEEN).map((each) => each.split(WITHIN));
  return [[BODY, nIdOrder ?? '', getBoolStr(bOrderDesc), getBoolStr(bOrderByKey)]];
}

/** Older reports have no more than the element by which the body is sorted, or nothing. */
function isListed(order: string | undefined): order is string {
  return Boolean(order?.includes(WITHIN));
}

function changeSort(section: SectionNode, sort: Sort): void {
  const sorts = sortsIn(section);
  const place = sorts.findIndex(([part]) => part === sort[0]);
  const added = isListed(section.nIdOrder) ? [...sorts, sort] : [sort, ...sorts];
  const changed = place < 0 ? added : sorts.with(place, sort);
  section.nIdOrder = changed.map((each) => each.join(WITHIN)).join(BETWEEN);
}
