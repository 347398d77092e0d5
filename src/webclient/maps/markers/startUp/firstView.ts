/** What the web map shows after each start: all markers, what lies around a single one, or a place of its own without any. */
import { page } from '../../../../page';
import type { EngineMap } from '../../../../surroundings/mapping/engine';
import { boundsOfCircle } from '../../../../surroundings/mapping/geometry';
import { placeOf } from '../placing/places';
import { setMarkers } from '../placing/setMarkers';
import { myLog } from '../settings/log';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';

/** In metres around a single marker. */
const NEIGHBOURHOOD = 70;
const ZOOM_WITHOUT_MARKERS = 4;

export function showFirstView(map: EngineMap): void {
  if (page.aMarkersInf.length === 0) {
    map.moveTo({ lat: page.default_lat, lng: page.default_lng }, ZOOM_WITHOUT_MARKERS);
    myLog('The map is empty, it shows the default center');
    return;
  }
  setMarkers();
  const last = page.aMarkersInf[page.iLastMarkerInMap];
  if (page.iMarkersInMap > 1 && page.markersBounds) map.fit(page.markersBounds);
  else if (last) map.fit(boundsOfCircle(placeOf(last), NEIGHBOURHOOD));
}
