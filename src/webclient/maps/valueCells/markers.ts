/** Markers: a frame of their own shows them, which reads them from the map as a text. */

import { page } from '../../../page';
import type { Painting } from '../../cells/painting/painting';
import { decimalColorToHTMLcolor } from '../../common/colours/conversions';
import { myLogD } from '../../common/log';
import { isInApp } from '../../common/pageContext';
import { isSet } from '../../common/values/flags';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import '../../stage/dataFrames/requests';
import type { clsMapRegion } from '../model/map';
import { bubblePicture, nameBubbles, requestBubbles } from './bubblePictures';
import { showInFrame } from './markerFrame';
import { hasBubbles, lookOfMarkers } from './markerSizes';
import { alarmColour, type MapMember, type MapRows } from './rows';

export function showMarkers(map: clsMapRegion, mapId: string, { members }: MapRows, painting: Painting): void {
  const colour = String(decimalColorToHTMLcolor(map.colorSel));
  const lookOf = lookOfMarkers(
    map,
    members.map(({ value }) => value),
  );
  const shown = members.filter(({ value }) => value !== 0 || Number(map.fontD3.bShowZeros) === 1);
  const looks = shown.map((member) => ({
    ...lookOf(member.value),
    colour: (!isSet(map.bUseSelectDefault ?? true) && alarmColour(member, map)) || colour,
  }));
  const bubbles = hasBubbles(map) ? nameBubbles(map) : undefined;
  if (bubbles) requestBubbles(map, mapId, bubbles, looks);

  const markers = shown.flatMap((member, number) => {
    const look = looks[number];
    const place = placeOf(member, map);
    if (!look || !place) return [];
    const picture = bubbles ? bubblePicture(bubbles, number) : look.picture;
    if (picture && isInApp()) page.aFilesManifest.push(picture);
    return { colour: look.colour, text: describe(member, place, picture, look.size, painting) };
  });
  const zeros = members.length - shown.length;
  myLogD(`Added:${markers.length}, Ignored (ZERO):${zeros}, WrongLatLng:${shown.length - markers.length}`);
  map.sDataDesc = painting.indicatorName;
  map.sMarkerInf = markers.map(({ text }) => text).join('_XWSepMkr_');
  map.sColors = markers.map((marker) => marker.colour).join();
  map.sCercasFilter = painting.cell.sFilter;
  showInFrame(map, mapId);
}

type Place = readonly [longitude: unknown, latitude: unknown];

/** Members without a place on earth have no marker. Those at 0 and 0 have none either: it stands for an unknown place. */
function placeOf({ attributes }: MapMember, { longitud_ID, latitud_ID }: clsMapRegion): Place | undefined {
  const attribute = (wanted: Key) => attributes.find(([key]) => sameKey(key, wanted))?.[1];
  const place = [attribute(longitud_ID), attribute(latitud_ID)] as const;
  const [longitude, latitude] = place.map((degrees) => Number.parseFloat(String(degrees))) as [number, number];
  const isOnEarth = Math.abs(longitude) <= 180 && Math.abs(latitude) <= 90;
  return isOnEarth && (longitude !== 0 || latitude !== 0) ? place : undefined;
}

function describe(
  member: MapMember,
  place: Place,
  picture: string,
  size: number,
  { cell, periodText }: Painting,
): string {
  const style = '';
  const linkedDashboard = '';
  return [
    `${member.name}\n${periodText}`,
    ...place,
    member.text,
    picture,
    size,
    style,
    cell.nIndicator,
    member.key,
    linkedDashboard,
  ].join('_XWSep_');
}
