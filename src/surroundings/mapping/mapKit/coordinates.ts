/** Places as the map kit has them, and back. */
import type { LatLng } from '../engine';

export function placeOf({ latitude, longitude }: mapkit.Coordinate): LatLng {
  return { lat: latitude, lng: longitude };
}

export function coordinateOf({ lat, lng }: LatLng): mapkit.Coordinate {
  return new mapkit.Coordinate(lat, lng);
}
