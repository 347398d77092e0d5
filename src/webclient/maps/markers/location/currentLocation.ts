/** A window on the map that says where the device is. */
import { page } from '../../../../page';
import type { LatLng } from '../../../../surroundings/mapping/engine';
import '../settings/sharedValues/location';
import '../settings/sharedValues/map';

export function getCurrentLocation(): void {
  const { map } = page;
  if (!map) return;
  const content = document.createElement('div');
  if (!navigator.geolocation) {
    handleLocationError(false, content, map.center);
    return;
  }
  navigator.geolocation.getCurrentPosition(
    ({ coords }) => {
      const place = { lat: coords.latitude, lng: coords.longitude };
      page.pos = { lat_: place.lat, long_: place.lng };
      show(content, 'Location found.', place);
      map.moveTo(place);
    },
    () => handleLocationError(true, content, map.center),
  );
}

/** @param canLocate whether the device could tell where it is, if it were asked to */
export function handleLocationError(canLocate: boolean, content: HTMLElement, at: LatLng): void {
  const reason = canLocate ? 'The Geolocation service failed.' : "Your browser doesn't support geolocation.";
  show(content, `Error: ${reason}`, at);
}

function show(content: HTMLElement, text: string, at: LatLng): void {
  content.textContent = text;
  page.map?.openWindow(content, at);
}
