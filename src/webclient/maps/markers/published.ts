/** What the frame of a marker map offers by name: to its own page, and to the dashboard around it. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { imageExistOnServer, savedGoogleMap } from './data/forServerPages';
import { checkUpdatePending } from './data/geofenceAnswer';
import { readData } from './data/readData';
import { DrillDown } from './settings/drillDown';
import { myErr, myLog } from './settings/log';
import { Marker } from './settings/marker';
import { initMap } from './settings/searchBox';

export const markerMap = {
  DrillDown,
  GetElementWithId,
  Marker,
  checkUpdatePending,
  imageExistOnServer,
  initMap,
  myErr,
  myLog,
  readData,
  /** Here it is the address itself, not a function as on other pages. */
  rootDir: page.myRootDir,
  savedGoogleMap,
};
