/** Takes a place, finds out what stands there, and shows what lies near it. */
import { page } from '../../../../page';
import { logFrameFailure } from '../settings/log';
import '../settings/sharedValues/location';
import { bubbleZoom } from './bubbleZoom';
import { getCountry } from './getCountry';

/** @param position the device's; without it, the place that was clicked counts */
export function autoLocate(position?: GeolocationPosition): void {
  try {
    if (position) {
      const { latitude, longitude } = position.coords;
      Object.assign(page, { autoLocateLat: latitude, autoLocateLng: longitude });
    }
    void getCountry({ lat: page.autoLocateLat, lng: page.autoLocateLng });
    setTimeout(() => bubbleZoom(1), 500);
  } catch (error) {
    logFrameFailure('autoLocate', error);
  }
}

export function errorAutoLocale({ code }: Pick<GeolocationPositionError, 'code'>): void {
  alert(`Can't get current location. Error:${page.autoLocateErrorDesc[code] ?? code}`);
}
