interface Location {
  country?: string;
  state?: string;
  city?: string;
  lat?: number | string;
  lng?: number | string;
}

/** Shows where the device is, as a map found out. */
export function googleMaps_autoLocation(found?: Location): void {
  const { country, state, city, lat, lng } = found ?? {};
  const position = lat !== undefined && lng !== undefined && `lat:${lat}, lng:${lng}`;
  for (const part of [country, state, city, position]) if (part) alert(part);
}
