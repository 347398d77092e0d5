/** What the web map service knows about places, and the ways between them. */
import type { Geocoder, LatLng } from '../engine';

export function createGeocoder(): Geocoder {
  const service = new google.maps.Geocoder();
  return {
    async lookUp(location) {
      const { results } = await service.geocode({ location }).catch(rejectWithStatus);
      return {
        parts: results.map(({ types, address_components, formatted_address }) => ({
          type: types[0] ?? '',
          name: address_components[0]?.long_name ?? '',
          line: formatted_address,
        })),
      };
    },
  };
}

export async function findRoute(stops: readonly LatLng[]): Promise<LatLng[] | undefined> {
  const origin = stops[0];
  const destination = stops.at(-1);
  if (!origin || !destination || stops.length < 2) return undefined;
  const waypoints = stops.slice(1, -1).map((location) => ({ location, stopover: true }));
  const request = { origin, destination, waypoints, travelMode: google.maps.TravelMode.DRIVING };
  try {
    const { routes } = await new google.maps.DirectionsService().route(request);
    return routes[0]?.overview_path.map((corner) => corner.toJSON());
  } catch {
    return undefined; // the service found none, or doesn't answer
  }
}

/** The service's errors carry its own word for the reason, such as "OVER_QUERY_LIMIT". */
function rejectWithStatus(error: { code?: string }): never {
  throw new Error(error.code ?? String(error));
}
