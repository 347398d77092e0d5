/** People look for what is near a place: they click on the map, or let the device tell where they are. */
import { page } from '../../../../page';
import type { EngineMap } from '../../../../surroundings/mapping/engine';
import { addLocationButtons } from '../startUp/toolbarButtons';
import '../settings/sharedValues/location';
import '../settings/sharedValues/map';
import { placeToolbar } from '../startUp/buttonActions';
import { autoLocate } from './autoLocate';

export function setUpLocation(map: EngineMap): void {
  page.autoLocateErrorDesc = [
    'Unknown error',
    'Permission denied',
    'Position unavailable (error response from location provider)',
    'Timed out',
  ];
  map.on('click', ({ lat, lng }) => {
    Object.assign(page, { autoLocateLat: lat, autoLocateLng: lng });
    autoLocate();
  });
  if (!navigator.geolocation) alert('Geolocation is disabled on this browser.');
  const others = page.buttonsCmds.length;
  addLocationButtons();
  placeToolbar(map, others);
}
