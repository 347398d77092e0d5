/** Places and areas as the map library has them, and back. */
import type { LatLngBoundsLiteral, LatLng as LeafletPlace } from 'leaflet';
import type { Bounds, LatLng } from '../engine';
import { widthOf } from '../geometry';

export function placeOf({ lat, lng }: LeafletPlace): LatLng {
  return { lat, lng };
}

/** An area across the date line reaches beyond 180 degrees. */
export function toLeafletBounds(area: Bounds): LatLngBoundsLiteral {
  return [
    [area.south, area.west],
    [area.north, area.west + widthOf(area)],
  ];
}
