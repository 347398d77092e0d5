/** By which element the rows of a section are sorted, and the groups of each group break. */
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { SectionNode } from '../../../surroundings/reportLayout/sections/section';
import { getBoolStr } from '../../common/storedValues';
import type { ElementChoice } from './target';

/** The body, or the id of a group break; the element; whether it descends, and goes by key. */
type Sort = readonly string[];

const BETWEEN = '_XWSepSortSubSec_';
const WITHIN = '_XWSepSSS_';
const BODY = 'body';

export const order: Readonly<Record<string, ElementChoice>> = {
  'ORDER,*': ({ node, band, section }, detail) => {
    const [byKey = '0', descending = '0'] = detail.split(',');
    if (section) sortBy(section.divSection, [sortedPart(band), node.Rep_id, descending, byKey]);
  },
};

function sortedPart(band: Band | null): string {
  return band?.divPart.getAttribute('cutId') ?? BODY;
}

function sortBy(section: SectionNode, sort: Sort): void {
  const sorts = changedSorts(section, sort);
  section.nIdOrder = sorts.map((each) => each.join(WITHIN)).join(BETWEEN);
}

function changedSorts({ nIdOrder, bOrderDesc, bOrderByKey }: SectionNode, sort: Sort): Sort[] {
  // Older reports have no more than the element by which the body is sorted.
  const ofBody: Sort = [BODY, nIdOrder, getBoolStr(bOrderDesc), getBoolStr(bOrderByKey)];
  if (!nIdOrder.includes(WITHIN)) return sort[0] === BODY ? [sort] : [sort, ofBody];
  const sorts: Sort[] = nIdOrder.split(BETWEEN).map((each) => each.split(WITHIN));
  const place = sorts.findIndex(([part]) => part === sort[0]);
  return place < 0 ? [...sorts, sort] : sorts.with(place, sort);
}
