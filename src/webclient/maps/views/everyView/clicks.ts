/** Clicks on items that have no action of their own: the map filters or drills by them. */
import { myLogD } from '../../../common/log';
import { hasDesignerScripts } from '../../../common/pageKind';
import type { MapViewItem } from '../data/items';
import { mapWithId } from '../data/map';

/** `id` is the map's: that of the view's element without "_paint". */
export function call_ExecuteClickOnGoogleMap(
  id: string,
  { sDimKey = '', text = '', desc = text }: Pick<MapViewItem, 'sDimKey' | 'desc' | 'text'>,
): void {
  if (hasDesignerScripts()) return;
  const ids = [id, id.replace('MapReg', 'MAP')];
  const map = ids.map(mapWithId).find((map) => map?.ExecuteClickOnGoogleMap); // copies for other indicators have none
  if (map) map.ExecuteClickOnGoogleMap(sDimKey, desc);
  else myLogD('oXylarMap[divContainerID_Aux] is null');
}
