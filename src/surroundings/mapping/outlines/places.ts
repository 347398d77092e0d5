/** Places and areas as the map library has them, and back. */
import type { LatLngBoundsLiteral, LatLng as LeafletPlace } from 'leaflet';
import type { Bounds, LatLng } from '../engine';
import { widthOf } from '../geometry';

export function placeOf({ lat, lng }: LeafletPlace): LatLng {
  return { lat, lng };
}

/** An area across the date line reaches beyond 180 degrees; one that is too small grows around its middle. */
export function toLeafletBounds(area: Bounds, smallestSpan: number): LatLngBoundsLiteral {
  const missing = (span: number) => Math.max(0, smallestSpan - span) / 2;
  const [height, width] = [missing(area.north - area.south), missing(widthOf(area))];
  return [
    [area.south - height, area.west - width],
    [area.north + height, area.west + widthOf(area) + width],
  ];
}
