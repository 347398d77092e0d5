/** What the frame of a marker map offers by name: to its own page, and to the dashboard around it. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { imageExistOnServer, savedGoogleMap } from './data/forServerPages';
import { checkUpdatePending } from './data/geofenceAnswer';
import { readData } from './data/readData';
import { fences } from './fences/published';
import { DrillDown } from './infoWindows/filterByMarker';
import { closeInfoWindo, showMarkerInfo } from './infoWindows/markerWindow';
import { autoLocate, errorAutoLocale } from './location/autoLocate';
import { bubbleZoom, checkMarkersIn_bubbleZoom } from './location/bubbleZoom';
import { getCurrentLocation, handleLocationError } from './location/currentLocation';
import { getCountry } from './location/getCountry';
import { drawRoute } from './location/routes';
import { initMap } from './location/searchBox';
import { zoomOnPoint } from './placing/fittedView';
import { MarkerMouseOut, MarkerMouseOver } from './placing/hover';
import { addMarker } from './placing/marker';
import { setMarkers } from './placing/setMarkers';
import { radius } from './radius/published';
import { myErr, myLog } from './settings/log';
import { Marker } from './settings/marker';
import './settings/sharedValues/forServerPages';
import './settings/sharedValues/location';
import { googleToolbarControl } from './startUp/buttonActions';
import { initialize } from './startUp/initialize';
import { initializeMap } from './startUp/initializeMap';
import { mapFullyLoaded } from './startUp/loadReport';

export const markerMap = {
  ...fences,
  ...radius,
  DrillDown,
  GetElementWithId,
  Marker,
  MarkerMouseOut,
  MarkerMouseOver,
  addMarker,
  autoLocate,
  bubbleZoom,
  checkMarkersIn_bubbleZoom,
  checkUpdatePending,
  closeInfoWindo,
  drawRoute,
  errorAutoLocale,
  getCountry,
  getCurrentLocation,
  googleToolbarControl,
  handleLocationError,
  imageExistOnServer,
  initMap,
  initialize,
  initializeMap,
  mapFullyLoaded,
  myErr,
  myLog,
  readData,
  /** Here it is the address itself, not a function as on other pages. */
  rootDir: page.myRootDir,
  savedGoogleMap,
  setMarkers,
  showMarkerInfo,
  zoomOnPoint,
};
