/** While the pointer is on a marker, a table of the dashboard shows the rows of its member. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import '../settings/frameSettings';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/markers';

/** In milliseconds: it ends by itself, and not at once, as the table comes up under the pointer. */
const LONGEST = { webMap: 6000, mapKit: 3000 };
const SHORTEST = 50;

export function MarkerMouseOver(index: number): void {
  if (page.bMapKit && index < 0) return;
  clearTimeout(page.iTimeOut);
  page.iTimeOut = window.setTimeout(() => MarkerMouseOut(index), LONGEST[page.bMapKit ? 'mapKit' : 'webMap']);
  page.iTimeMarketOver = Date.now();
  showTable(index, true);
}

export function MarkerMouseOut(index: number): void {
  if (page.bMapKit && index < 0) return;
  page.iCurrentMarkerIdx = -1;
  if (Date.now() - (page.iTimeMarketOver ?? 0) < SHORTEST) return;
  clearTimeout(page.iTimeOut);
  showTable(index, false);
}

function showTable(index: number, isShown: boolean): void {
  const marker = page.aMarkersInf[index];
  if (!page.bToolTipTable || !marker) return;
  const pointer = window.event instanceof MouseEvent ? window.event : null;
  call(stage, { SHTableTooltipMap: [pointer, page.idTable, marker.dimKey, isShown, `MapReg${page.iMapIndex}`] });
}
