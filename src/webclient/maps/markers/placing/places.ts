/** Where markers stand. */
import type { LatLng } from '../../../../surroundings/mapping/engine';
import type { Marker } from '../settings/marker';

export function placeOf({ latitud, longitud }: Marker): LatLng {
  return { lat: Number(latitud), lng: Number(longitud) };
}
