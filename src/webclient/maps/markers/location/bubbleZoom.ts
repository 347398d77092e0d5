/** Shows what lies within some kilometres of the found place. */
import { page } from '../../../../page';
import { boundsOf, centerOf, distanceBetween } from '../../../../surroundings/mapping/geometry';
import { call } from '../../../common/attempt';
import { logFrameFailure } from '../settings/log';
import '../settings/sharedValues/geofences';
import '../settings/sharedValues/location';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';

/** By the kilometres around the place. */
const ZOOMS: Readonly<Record<number, number>> = { 1: 14, 3: 13, 5: 12, 10: 11 };
const STYLE = { fill: '#AA0000', fillOpacity: 0.35, strokeWidth: 0 };

export function bubbleZoom(kilometres: number): void {
  const { map, autoLocateLat: lat, autoLocateLng: lng } = page;
  if (!map || !page.googleToolbarDiv || !hasPlace()) return;
  try {
    page.autoLocateMarker?.remove();
    page.autoLocateCircleZoom?.remove();
    const title = `${kilometres}K`;
    page.autoLocateMarker = map.addMarker({ at: { lat, lng }, title: 'Current Location' });
    page.autoLocateCircleZoom = map.addCircle({ lat, lng }, kilometres * 1000, STYLE, {
      onHover: (isOver) => {
        map.element.title = isOver ? title : '';
      },
      onClick: () => call(window, { showCercaInfo: [page.polysArray.length] }),
    });
    // Geofences on the map keep theirs.
    if (page.polysArray.length === 0)
      page.geometricFigureArrayData = [{ anaKey: 1, dimKey: 1, dimElemKey: 0, cercaName: title, visible: true }];
    checkMarkersIn_bubbleZoom();
    const zoom = ZOOMS[kilometres];
    // to make room for buttons, the map may have moved what it shows out of its middle
    if (zoom !== undefined && page.markersBounds) map.moveTo(centerOf(page.markersBounds), zoom);
  } catch (error) {
    logFrameFailure('bubbleZoom', error);
  }
}

/** @param onlyCollects leaves the map where it is */
export function checkMarkersIn_bubbleZoom(onlyCollects = false): void {
  try {
    const { autoLocateCircleZoom: circle, map } = page;
    if (!circle) return;
    const { center, radius } = circle;
    page.aMarkersContained = [];
    page.markersArray.forEach((marker, index) => {
      if (marker.visible && distanceBetween(center, marker.at) <= radius) page.aMarkersContained.push(index);
    });
    if (onlyCollects) return;
    const inside = page.aMarkersContained.flatMap((index) => page.markersArray[index]?.at ?? []);
    page.markersBounds = boundsOf(inside.length > 1 ? inside : [center]);
    if (page.markersBounds) map?.fit(page.markersBounds);
  } catch (error) {
    logFrameFailure('checkMarkersIn_bubbleZoom', error);
  }
}

/** Before anything was found, both are 0. */
function hasPlace(): boolean {
  return page.autoLocateLat !== 0 || page.autoLocateLng !== 0;
}
