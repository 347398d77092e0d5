const RADIUS_OF_EARTH = 6371;

/** From one place to another over the surface of the earth. */
export function getDistanceFromLatLonInKm(lat1: number, lon1: number, lat2: number, lon2: number): number {
  const [from, to, dLat, dLon] = [lat1, lat2, lat2 - lat1, lon2 - lon1].map((degrees) => (degrees * Math.PI) / 180) as [
    ...[number, number, number, number],
  ];
  const a = Math.sin(dLat / 2) ** 2 + Math.cos(from) * Math.cos(to) * Math.sin(dLon / 2) ** 2;
  return RADIUS_OF_EARTH * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}
