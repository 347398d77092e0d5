/** The place on the map, the circle around it, and lines to what was searched for and to the nearest marker. */
import { page } from '../../../../page';
import type { EngineMap, LatLng, MapMarker } from '../../../../surroundings/mapping/engine';
import { boundsOf, boundsOfCircle } from '../../../../surroundings/mapping/geometry';
import { placeOf } from '../placing/places';
import type { Marker } from '../settings/marker';
import '../settings/sharedValues/location';
import '../settings/sharedValues/markers';
import '../settings/sharedValues/radius';

const CIRCLE = { fill: '#ff0000', fillOpacity: 0.15, stroke: '#AA0000', strokeOpacity: 0.4, strokeWidth: 1 };
const LINE = { strokeOpacity: 0.5, strokeWidth: 1 };
const START = 'ri_start.png';
const END = 'ri_end.png';
const ZOOM_WITHOUT_MARKERS = 3;

/** @param title empty where a member stands */
export function drawPlace(map: EngineMap, place: LatLng, kilometres: number, title: string): void {
  page.circleRadioInfluencia?.remove();
  page.circleRadioInfluencia = kilometres > 0 ? map.addCircle(place, kilometres * 1000, CIRCLE) : undefined;
  page.xyRadioInfluencia?.remove();
  page.xyRadioInfluencia = addPin(map, place, START, title);
}

export function titleOfPlace(kilometres: number): string {
  const { country, state, city, desc } = page.objAutoLocationInf;
  return `Origen, Radio:${kilometres} km. ${[country, state, city, desc].filter(Boolean).join(', ')}`;
}

export function drawFound(map: EngineMap, place: LatLng, found: Marker | undefined): void {
  page.xyRadioInfluenciaDest?.remove();
  page.searchLine?.remove();
  const at = found && placeOf(found);
  page.xyRadioInfluenciaDest = at && addPin(map, at, END, '');
  page.searchLine = at && map.addLine([at, place], { ...LINE, stroke: '#FF0000' });
}

export function drawNearest(map: EngineMap, place: LatLng, nearest: Marker | undefined): void {
  page.nearestLine?.remove();
  page.nearestLine = nearest && map.addLine([placeOf(nearest), place], { ...LINE, stroke: 'blue' });
}

function addPin(map: EngineMap, at: LatLng, picture: string, title: string): MapMarker {
  return map.addMarker({ at, title, image: { address: `${page.jsImage}images/${picture}` } });
}

/** The circle, or without one all markers that show. */
export function showAll(
  map: EngineMap,
  place: LatLng,
  kilometres: number,
  inside: readonly Marker[],
  found: Marker | undefined,
): void {
  const { south, west, north, east } = boundsOfCircle(place, kilometres * 1000);
  const circle = [
    { lat: south, lng: west },
    { lat: north, lng: east },
  ];
  const markers = kilometres > 0 ? inside.filter((marker) => marker === found) : inside;
  const area = boundsOf([...circle, ...markers.map(placeOf)]);
  if (area && (kilometres > 0 || inside.length > 1)) map.fit(area);
  else map.moveTo(place, ZOOM_WITHOUT_MARKERS);
}
