/**
 * What the map kit shows once its markers fit, and how people zoom from there on both maps. What the web map begins with
 * stands in `startUp/firstView.ts`.
 */
import { page } from '../../../../page';
import type { LatLng } from '../../../../surroundings/mapping/engine';
import { toDegrees, toRadians } from '../../../../surroundings/mapping/geometry';
import '../settings/frameSettings';
import { myLog } from '../settings/log';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';
import { placeOf } from './places';

/** On the web map. */
const FARTHEST = 2;
const NEAREST = 17;

let nextStep = 0;

/** Markers that show once more meanwhile fit anew: the map comes nearer only once. */
export function comeNearerSoon(): void {
  clearTimeout(nextStep);
  nextStep = window.setTimeout(getPanInfo, 500);
}

/** Keeps the view, and then comes as much nearer as the dashboard's designer wants. */
export function getPanInfo(): void {
  const { map } = page;
  if (map && page.annotationsArrayVisible.length > 0 && page.sOptMapRefresh) {
    page.panCenter = map.center;
    page.panZoom = map.zoom;
  }
  page.sOptMapRefresh = '';
  getLatLngCenter();
  const [name = ''] = window.name.split('_');
  const nearer = Number(stage.oXylarMaps?.[name]?.fontD3?.iZoom ?? 0);
  clearTimeout(nextStep);
  if (nearer) nextStep = window.setTimeout(() => zoomOnPoint(nearer), 250);
}

/** @param step how many levels nearer; on the map kit, 0 goes back to where all markers showed */
export function zoomOnPoint(step: number | string, markerIndex = 0): void {
  const { map } = page;
  const levels = Number(step);
  if (!map) return;
  if (!page.bMapKit) {
    const zoom = Math.min(NEAREST, Math.max(FARTHEST, map.zoom + levels));
    map.moveTo(page.markersArray[markerIndex]?.at ?? map.center, zoom);
    return;
  }
  const goesBack = levels === 0 && page.panCenter !== -1;
  const zoom = goesBack ? page.panZoom : Math.max(map.smallestZoom, map.zoom + levels);
  if (page.bLogInfo) myLog(`zoom level ${zoom}`);
  map.moveTo(goesBack ? (page.panCenter as LatLng) : (page.center_lat_lng ?? map.center), zoom, true);
}

/** The middle of all markers on the globe, so that those on both sides of the date line have theirs between them. */
export function getLatLngCenter(): void {
  const places = page.aMarkersInf.filter(Boolean).map(placeOf);
  if (places.length === 0) return;
  let x = 0;
  let y = 0;
  let z = 0;
  for (const { lat, lng } of places) {
    const latitude = degr2rad(lat);
    const longitude = degr2rad(lng);
    x += Math.cos(latitude) * Math.cos(longitude);
    y += Math.cos(latitude) * Math.sin(longitude);
    z += Math.sin(latitude);
  }
  page.center_lat_lng = { lat: rad2degr(Math.atan2(z, Math.hypot(x, y))), lng: rad2degr(Math.atan2(y, x)) };
}

export const rad2degr = toDegrees;
export const degr2rad = toRadians;
