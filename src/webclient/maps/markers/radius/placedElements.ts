/** Members that belong to the place: the one that stands there, and the one that was searched for near it. */
import { page } from '../../../../page';
import type { LatLng } from '../../../../surroundings/mapping/engine';
import { sameKey } from '../../../common/values/sameKey';
import { markerLook } from '../data/markerImages';
import { placeOf } from '../placing/places';
import { setMarkers } from '../placing/setMarkers';
import { logFrameFailure } from '../settings/log';
import { type Marker, markerFrom } from '../settings/marker';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/markers';
import type { RadiusSettings } from '../settings/sharedValues/radius';
import { chosenIndicator } from './shownMarkers';

export interface PlacedElement {
  /** As the dashboard writes its markers. */
  fields: readonly string[];
  key: string;
  /** In an OLAP cube, the one with what is around it. */
  uniqueKey: string;
  /** What a click on it filters by. */
  filter: string;
}

/** How many fields there are at least. */
const FEWEST = { search: 6, center: 8 };

export function elementIn(radius: RadiusSettings, role: keyof typeof FEWEST): PlacedElement | undefined {
  const fields = String(radius[`${role}_marker`] ?? '').split('_XWSep_');
  if (fields.length < FEWEST[role]) return undefined;
  const key = String(radius[`${role}_key`] ?? fields[8] ?? '');
  return {
    fields,
    key,
    uniqueKey: String(radius[`${role}_keyUnique`] ?? key),
    filter: String(radius[`${role}_eas`] ?? ''),
  };
}

/** A marker of the map, or one that it gets for the element. */
export interface PlacedMarker {
  marker: Marker;
  element: PlacedElement;
  isAdded: boolean;
}

/** @param at where a marker counts as the element's, whatever its key is; else only its own does */
export function markerFor(element: PlacedElement | undefined, at?: LatLng): PlacedMarker | undefined {
  if (!element) return undefined;
  const { fields } = element;
  const place = at ?? { lat: Number(fields[2]), lng: Number(fields[1]) };
  const indicator = chosenIndicator() ?? page.aMarkersInf.find(Boolean)?.indKey ?? -1;
  const known = page.aMarkersInf.find(
    (marker) =>
      marker &&
      sameKey(marker.indKey, indicator) &&
      isSamePlace(placeOf(marker), place) &&
      (at || sameKey(marker.dimKey, fields[8])),
  );
  return { element, marker: known ?? add(fields), isAdded: !known };
}

/** To a metre. */
function isSamePlace(one: LatLng, other: LatLng): boolean {
  return one.lat.toFixed(5) === other.lat.toFixed(5) && one.lng.toFixed(5) === other.lng.toFixed(5);
}

function add(fields: readonly string[]): Marker {
  const index = page.aMarkersInf.length;
  const marker = markerFrom(fields, index);
  page.aMarkersInf.push(marker);
  const look = markerLook(marker, '', 0);
  if (look) {
    page.aBubbles[index] = look.image;
    page.aBubblesHotPoint[index] = look.clickArea;
  }
  return marker;
}

/** @param inf names what the new markers show: its indicator, and the period */
export function drawAdded(added: readonly PlacedMarker[], inf: unknown): void {
  const [last] = added;
  if (!last) return;
  const [name, period] = inf ? String(inf).split('_XWSep_') : [];
  const { indKey } = last.marker;
  if (name !== undefined && !page.aMarkersDataDesc[indKey]) page.aMarkersDataDesc[indKey] = `${name}\n${period ?? ''}`;
  else if (name !== undefined)
    for (const { marker } of added) if (!marker.desc.includes('\n')) marker.desc += `\n${name}`;
  for (const one of added) letDrill(one);
  setMarkers();
}

/** The dashboard knows by a marker's position what a click on it does. A new one does what the first does, for its member. */
function letDrill({ marker, element }: PlacedMarker): void {
  try {
    const clicks = Reflect.get(stage, `aMapRegEAS${page.iMapIndex}`) as string[] | undefined;
    if (!clicks?.[0]) return;
    clicks[marker.index] = clicks[0].split('_XWSDSS_').with(1, element.filter).join('_XWSDSS_');
  } catch (error) {
    logFrameFailure('refreshRadioInfluencia', error);
  }
}
