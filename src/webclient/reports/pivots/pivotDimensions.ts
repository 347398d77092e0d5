/** The dimensions whose members make the columns of a section, and the order of these columns. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { EASParams, ifRequestFails } from '../../analysis/requests/sameWindow';
import type { Key } from '../../data/catalogue/cubes';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';
import { keysIn } from '../../table/model/keyList';

const NONE = '-1';

/** Adds the dimension, or takes it away when it is there. The columns are the server's to make: the report comes anew. */
export function SetPivotDim(dimension: Key): void {
  const section = sectionOfMenu();
  if (!section) return;
  const { divSection } = section;
  const key = String(dimension);
  const { sPivots, sPivOrderKeys, bAlone } = divSection;
  Object.assign(divSection, key === NONE ? WITHOUT_PIVOTS : withDimension(divSection, key));
  ifRequestFails(() => Object.assign(divSection, { sPivots, sPivOrderKeys, bAlone }));
  EASParams('', '');
}

const WITHOUT_PIVOTS = { sPivots: '', sPivOrderKeys: '', bAlone: false };

/** Columns take so much room that the section begins a page. */
function withDimension({ sPivots }: Section['divSection'], dimension: string): Partial<Section['divSection']> {
  const pivots = keysIn(sPivots);
  if (!pivots.includes(dimension)) return { sPivots: [...pivots, dimension].join(), bAlone: true };
  const others = pivots.filter((pivot) => pivot !== dimension);
  return { sPivots: others.join(), sPivOrderKeys: '', bAlone: others.length > 0 };
}

/** An empty order is the natural one. */
export function SetOrdPivDim(order: string, section: Section | null = sectionOfMenu()): void {
  page.sPivOrderDescs = order;
  if (section) Object.assign(section.divSection, { sPivOrderKeys: order });
}
