/** What the phone app keeps of a marker map: a picture of the country, and where the regions are on it. */
import { readFile } from 'node:fs/promises';
import type { Person } from '../business/people';
import { placesByKey } from '../business/places';
import type { Dashboard } from '../dashboards/dashboard';
import { type Finished, globals, html } from '../server/markup';
import type { PageRequest, Reply } from '../server/request';
import { deviceFolder } from './catalogue';

/** The picture shows the outlines of Natural Earth. It begins in its north-west corner, in the projection of street maps. */
const PICTURE = { width: 342, height: 312, west: -10, north: 44.6, pixelsByDegree: 342 / 14.9 };

/** The addresses of what the app keeps: for each map a page and its picture, which lie beside each other. */
export function storedMapsOf({ key, components }: Dashboard, person: Person): string[] {
  const maps = components.filter(({ isStreetMap }) => isStreetMap);
  return maps.flatMap(({ id }) => [
    `${deviceFolder(person)}/gmXylarOffline_${id}.html`,
    `${deviceFolder(person)}/Map_${key}_${id}.png`,
  ]);
}

export async function storedMapPicture(): Promise<Reply> {
  const body = await readFile('sample/pages/fixtures/map.png');
  return { status: 200, headers: { 'Content-Type': 'image/png' }, body };
}

export function storedMapPage({ parts }: PageRequest): Finished {
  const root = '../../../../';
  const { width, height } = PICTURE;
  const positions = Object.fromEntries(
    [...placesByKey].flatMap(([key, [lng, lat]]) => {
      const position = pixelsOf(lng, lat);
      const isInPicture = position.x > 0 && position.x < width && position.y > 0 && position.y < height;
      return isInPicture ? [[key, position]] : [];
    }),
  );
  return html`<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>Map</title>
<script src="${root}js/markerMapOffline.js"></script>
<script>${globals({ imgDir: `${root}images/`, [`o${parts.component}_Markers`]: positions })}</script></head>
<body style="margin:0" onload="initialize()">
<img id="googleMapX" usemap="#map_pointsX" width="${width}" height="${height}" alt="">
<map id="map_pointsX" name="map_pointsX"></map>
</body></html>`;
}

function pixelsOf(lng: number, lat: number): { x: number; y: number } {
  const { west, north, pixelsByDegree } = PICTURE;
  const x = (lng - west) * pixelsByDegree;
  const y = (stretched(north) - stretched(lat)) * pixelsByDegree;
  return { x: Math.round(x), y: Math.round(y) };
}

/** Street maps draw a degree of latitude the longer the farther it is from the equator. */
function stretched(latitude: number): number {
  return (Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360)) * 180) / Math.PI;
}
