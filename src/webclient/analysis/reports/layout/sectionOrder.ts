/** The order in which the sections of a report follow each other. */
import { page } from '../../../../page';
import type { Section } from '../../../../surroundings/reportLayout/sections/section';
import { openWindowDialog } from '../../../common/dialogs/opening';
import { getckIdparam } from '../../../common/requests/addresses';
import '../../../common/texts/table';
import { isLoading } from '../../../menus/columnDialogs/openDialog';
import { EASParams } from '../../requests/sameWindow';
import './designer';

const SEPARATOR = '_XWSep_';

export function showOrderSections(): void {
  if (isLoading()) return;
  const items = sections().map(({ divSection: { id, section_name } }) => `${id}_XWName_${section_name}`);
  const given = [window, items, page.ML[811], 'Report'];
  openWindowDialog(`order_cols.php${getckIdparam('?')}`, given, null, 450, 350, dcb_showOrderSections_eas);
}

export function dcb_showOrderSections_eas(order: string): void {
  setOrderSections(order);
}

/** The ids of sections. Those that it doesn't name follow as they were. */
export function setOrderSections(order: string): void {
  if (!order.includes(SEPARATOR)) return;
  const places = new Map([...new Set(order.split(SEPARATOR))].map((id, place) => [id, place]));
  const placeOf = ({ divSection }: Section) => places.get(divSection.id) ?? places.size;
  const ordered = sections().toSorted((one, other) => placeOf(one) - placeOf(other));
  page.arrSections = ordered;
  page.arrSectionsIds = Object.fromEntries(ordered.map(({ divSection }, place) => [divSection.id, place]));
  // The server may refuse: this page goes on, and shows what will be saved.
  for (const [place, { divSection }] of ordered.entries()) ordered[place - 1]?.divSection.after?.(divSection);
  EASParams('', ''); // takes the report along as it is now
}

function sections(): Section[] {
  return Array.from(page.arrSections ?? []).filter((section) => section != null);
}
