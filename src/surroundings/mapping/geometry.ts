/** What follows from places alone. */
import type { Bounds, LatLng } from './engine';

const EARTH_RADIUS = 6_378_137;
const METRES_PER_DEGREE = (Math.PI / 180) * EARTH_RADIUS;

export const toRadians = (degrees: number) => (degrees * Math.PI) / 180;
export const toDegrees = (radians: number) => (radians * 180) / Math.PI;

/** The smallest area that holds all of the places; it may lie across the date line. */
export function boundsOf(places: readonly LatLng[]): Bounds | undefined {
  if (places.length === 0) return undefined;
  let south = 90;
  let north = -90;
  for (const { lat } of places) {
    south = Math.min(south, lat);
    north = Math.max(north, lat);
  }
  // Leave out the widest stretch around the globe that holds none of them.
  const longitudes = places.map(({ lng }) => lng).sort((a, b) => a - b);
  let west = longitudes[0] ?? 0;
  let east = longitudes.at(-1) ?? 0;
  let widest = 360 - (east - west);
  longitudes.forEach((next, index) => {
    const last = longitudes[index - 1] ?? next;
    if (next - last > widest) {
      widest = next - last;
      west = next;
      east = last;
    }
  });
  return { south, west, north, east };
}

export function boundsOfCircle({ lat, lng }: LatLng, radius: number): Bounds {
  const height = radius / METRES_PER_DEGREE;
  const width = Math.min(180, height / Math.max(Math.cos(toRadians(lat)), 1e-9));
  return {
    south: Math.max(-90, lat - height),
    north: Math.min(90, lat + height),
    west: width < 180 ? wrap(lng - width) : -180,
    east: width < 180 ? wrap(lng + width) : 180,
  };
}

/** How many degrees of longitude an area is wide. */
export function widthOf({ west, east }: Bounds): number {
  return east >= west ? east - west : east - west + 360;
}

export function centerOf(area: Bounds): LatLng {
  return { lat: (area.south + area.north) / 2, lng: wrap(area.west + widthOf(area) / 2) };
}

/** An area that is too small grows around its middle. */
export function atLeast(area: Bounds, smallestSpan: number): Bounds {
  const missing = (span: number) => Math.max(0, smallestSpan - span) / 2;
  const height = missing(area.north - area.south);
  const width = missing(widthOf(area));
  return {
    south: Math.max(-90, area.south - height),
    north: Math.min(90, area.north + height),
    west: wrap(area.west - width),
    east: wrap(area.east + width),
  };
}

/** In metres, over the globe. */
export function distanceBetween(from: LatLng, to: LatLng): number {
  const lat1 = toRadians(from.lat);
  const lat2 = toRadians(to.lat);
  const half = (angle: number) => Math.sin(angle / 2) ** 2;
  const chord = half(lat2 - lat1) + Math.cos(lat1) * Math.cos(lat2) * half(toRadians(to.lng - from.lng));
  return 2 * EARTH_RADIUS * Math.asin(Math.min(1, Math.sqrt(chord)));
}

/** Whether a place lies in a polygon: a line from it to the east crosses the outline an odd number of times. */
export function isInside({ lat, lng }: LatLng, polygon: readonly LatLng[]): boolean {
  let inside = false;
  polygon.forEach((corner, index) => {
    const before = polygon.at(index - 1) ?? corner;
    if (corner.lat > lat === before.lat > lat) return;
    const crossing = corner.lng + ((lat - corner.lat) / (before.lat - corner.lat)) * (before.lng - corner.lng);
    if (lng < crossing) inside = !inside;
  });
  return inside;
}

/** A longitude from -180 to 180. */
function wrap(lng: number): number {
  return lng > 180 ? lng - 360 : lng < -180 ? lng + 360 : lng;
}
