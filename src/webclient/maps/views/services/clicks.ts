/** Clicks on items that have no action of their own: the map filters or drills by them. */
import { myLogD } from '../../../common/log';
import { hasDesignerScripts } from '../../../common/pageKind';
import type { MapViewItem } from '../data/items';
import { mapsOfPage } from '../data/map';

/** `id` is the map's: that of the view's element without "_paint". */
export function call_ExecuteClickOnGoogleMap(
  id: string,
  { sDimKey = '', desc, text = '' }: Pick<MapViewItem, 'sDimKey' | 'desc'> & { readonly text?: string },
): void {
  if (hasDesignerScripts()) return;
  const maps = mapsOfPage();
  const map = [maps[id], maps[id.replace('MapReg', 'MAP')]].find((map) => map?.ExecuteClickOnGoogleMap);
  if (map) map.ExecuteClickOnGoogleMap?.(sDimKey, desc ?? text);
  else myLogD('oXylarMap[divContainerID_Aux] is null');
}
