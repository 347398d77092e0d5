/** A window on the map that says where the device is. */
import { page } from '../../../../page';
import type { LatLng } from '../../../../surroundings/mapping/engine';
import '../settings/values/location';
import '../settings/values/map';

export function getCurrentLocation(): void {
  if (!navigator.geolocation) {
    handleLocationError(false);
    return;
  }
  navigator.geolocation.getCurrentPosition(
    ({ coords }) => {
      const place = { lat: coords.latitude, lng: coords.longitude };
      page.pos = { lat_: place.lat, long_: place.lng };
      showText('Location found.', place);
      page.map?.moveTo(place);
    },
    () => handleLocationError(true),
  );
}

/** @param canLocate whether the device could tell where it is, if it were asked to */
export function handleLocationError(canLocate: boolean, at = page.map?.center): void {
  const reason = canLocate ? 'The Geolocation service failed.' : "Your browser doesn't support geolocation.";
  showText(`Error: ${reason}`, at);
}

function showText(text: string, at: LatLng | undefined): void {
  const content = document.createElement('div');
  content.textContent = text;
  if (at) page.map?.openWindow(content, at);
}
