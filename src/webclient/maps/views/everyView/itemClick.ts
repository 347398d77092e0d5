import { page } from '../../../../page';
import { executeDrillDown } from '../../../common/actions/drillDown';
import type { MapViewItem } from '../data/items';

/** A click on an item runs the action that it has. Without one its map filters or drills by the member. */
export function answerClick(
  containerId: string,
  { eas, sDimKey = '', text = '', desc = text }: MapViewItem,
  event: Event,
): void {
  event.preventDefault();
  if (eas !== undefined) executeDrillDown(eas, event);
  else page.oXylarMaps[containerId.replace('_paint', '')]?.ExecuteClickOnGoogleMap?.(sDimKey, desc);
}
