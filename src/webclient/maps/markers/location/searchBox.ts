/** The field over the map in which people search for a place. */
import { page } from '../../../../page';
import type { EngineMap, FoundPlace } from '../../../../surroundings/mapping/engine';
import { GetElementWithId } from '../../../common/elements';
import '../settings/frameSettings';
import '../settings/sharedValues/map';

/** The zoom that shows the streets around a place. */
const NEAR = 17;

let searched: EngineMap | undefined;

/** Runs at the end of each start, but a map gets its field once. */
export function initMap(): void {
  const { map } = page;
  const field = GetElementWithId('pac-input');
  const mayStart = page.bSearchAutoComplete && page.bGoogleMapsLoaded && !page.bMapKit;
  if (!mayStart || !map?.searchPlaces || map === searched || !(field instanceof HTMLInputElement)) return;
  searched = map;
  map.addControl(field);
  const marker = map.addMarker({ at: map.center, isVisible: false });
  map.searchPlaces(field, (place: FoundPlace) => {
    map.closeWindow();
    marker.visible = false;
    if (!place.at) {
      console.log("Autocomplete's returned place contains no geometry");
      return;
    }
    if (place.area) map.fit(place.area);
    else map.moveTo(place.at, NEAR);
    marker.at = place.at;
    marker.visible = true;
  });
}
