/** The geofences on the map, and at the same positions what they belong to. */
import { page } from '../../../../page';
import type { MapPath } from '../../../../surroundings/mapping/engine';
import type { Key } from '../../../data/catalogue/cubes';
import type { Geofence } from '../settings/sharedValues/geofences';

/** Until people have chosen a colour, or a geofence that has one. */
export const WITHOUT_COLOUR = '#000000';

export function objFigureData(anaKey: Key, dimKey: Key, dimElemKey: Key, cercaName: string): Geofence {
  return { anaKey, dimKey, dimElemKey, cercaName, visible: true };
}

export function addGeofence(geofence: Geofence, polygon: MapPath): void {
  // Not at the end of its list: what is near a found place has an entry there too.
  page.geometricFigureArrayData[page.polysArray.length] = geofence;
  page.polysArray.push(polygon);
}

/** Also takes it off the map. */
export function removeGeofence(polygon: MapPath): void {
  const index = page.polysArray.indexOf(polygon);
  if (index >= 0) {
    page.polysArray.splice(index, 1);
    page.geometricFigureArrayData.splice(index, 1);
  }
  polygon.remove();
}
