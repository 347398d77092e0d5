/** Which markers lie near the place. Only these show. */
import { page } from '../../../../page';
import type { LatLng } from '../../../../surroundings/mapping/engine';
import { sameKey } from '../../../common/values/sameKey';
import type { Key } from '../../../data/catalogue/cubes';
import { getDistanceFromLatLonInKm } from '../../services/distance';
import { showOnlyThisMarkers } from '../placing/annotations';
import { placeOf } from '../placing/places';
import '../settings/frameSettings';
import type { Marker } from '../settings/marker';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/markers';
import type { PlacedMarker } from './placedElements';

export interface Nearest {
  marker: Marker;
  /** In kilometres. */
  distance: number;
}

export interface Surroundings {
  inside: Marker[];
  /** Without the member that was searched for, and on the map kit without the one that stands at the place. */
  count: number;
  nearest: Nearest | undefined;
}

/** The indicator that the map shows; none when it shows all of them. */
export function chosenIndicator(): Key | undefined {
  return stage.aGoogleMapConfig?.[`MapReg${page.iMapIndex}`]?.CurrentInd;
}

/**
 * All markers of the indicator are judged by their distance, also those that an earlier place has hidden.
 * @param kilometres 0 for no limit
 */
export function lookAround(
  place: LatLng,
  kilometres: number,
  center: PlacedMarker | undefined,
  found: PlacedMarker | undefined,
): Surroundings {
  const indicator = chosenIndicator();
  const inside: Marker[] = [];
  let count = 0;
  let nearest: Nearest | undefined;
  for (const marker of page.aMarkersInf) {
    if (!marker || (indicator !== undefined && !sameKey(marker.indKey, indicator))) continue;
    const { lat, lng } = placeOf(marker);
    const distance = getDistanceFromLatLonInKm(lat, lng, place.lat, place.lng);
    const isCenter = marker === center?.marker;
    const isFound = marker === found?.marker;
    const isNear = kilometres === 0 || distance <= kilometres || isFound || isCenter;
    const isShown = isNear && !(isCenter && center?.isAdded && alreadyFound(marker.index));
    show(marker, isShown);
    if (!isShown) continue;
    inside.push(marker);
    if (!isFound && !(page.bMapKit && isCenter)) count += 1;
    const mayBeNearest = !isCenter && (distance > 0 || !page.bMapKit);
    if (mayBeNearest && distance < (nearest?.distance ?? kilometres + 1)) nearest = { marker, distance };
  }
  if (page.bMapKit) showOnlyThisMarkers(indicator);
  return { inside, count, nearest };
}

function show(marker: Marker, isShown: boolean): void {
  if (page.bMapKit) marker.bVisible = isShown ? 1 : 0;
  const drawn = page.bMapKit ? undefined : page.markersArray[marker.index];
  if (drawn) drawn.visible = isShown;
}

/** Whether a marker before this one looks the same. */
export function alreadyFound(index: number): boolean {
  const look = lookOf(index);
  return page.aMarkersInf.slice(0, index).some((marker) => lookOf(marker.index) === look);
}

function lookOf(index: number): string {
  const marker = page.aMarkersInf[index];
  const drawn = page.markersArray[index];
  return page.bMapKit ? `${marker?.desc}\n${marker?.img}` : `${drawn?.title}\n${drawn?.image?.address}`;
}
