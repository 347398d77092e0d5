/** One start of the map: the first one makes it, the others renew what stands on it. */
import { page } from '../../../../page';
import { chosenEngine } from '../../../../surroundings/mapping/chosenEngine';
import { readData } from '../data/readData';
import { giveUpWaiting } from '../data/waits';
import { refreshCercas } from '../fences/loading';
import { getCurrentLocation } from '../location/currentLocation';
import { setMarkers } from '../placing/setMarkers';
import { doRefreshTableRI } from '../radius/tables';
import { checkUpdateRadioInfluencia, showRadiusAgain } from '../radius/takeSettings';
import '../settings/frameSettings';
import { initMap } from '../location/searchBox';
import { myLog } from '../settings/log';
import '../settings/sharedValues/geofences';
import '../settings/sharedValues/map';
import '../settings/sharedValues/radius';
import { lacksBubbles } from './bubbleWait';
import { showFirstView } from './firstView';
import { reportWhenLoaded } from './loadReport';
import { createKitMap, createToolbar } from './mapKit';
import { showStillPicture } from './stillPicture';
import { createWebMap } from './webMap';

export function initializeMap(): void {
  if (lacksBubbles()) return;
  const engine = chosenEngine();
  if (!engine || !page.bInternetEnabled) {
    showStillPicture();
    return;
  }
  try {
    if (!page.bMapKit) myLog(`MAP${page.iMapIndex} calling readData`);
    readData();
    if (page.bMapKit) {
      createToolbar();
      page.map ??= createKitMap(engine);
      setMarkers();
    } else {
      page.map ??= createWebMap(engine);
      showFirstView(page.map);
      showGeofences();
    }
    showRadius();
    if (!page.bMapKit) reportWhenLoaded(page.map);
    page.bGoogleMapsLoaded = true;
    initMap();
  } catch (error) {
    giveUpWaiting('initializeMap', error);
  }
  if (page.bAutoLocation && !page.bMapKit) getCurrentLocation();
}

/** While they are edited without a button to draw them, those on the map stay as they are. */
function showGeofences(): void {
  if (!page.bCercasEnabled) return;
  if (page.bDrawTool && !page.bDrawingControl_visible) page.drawingManager?.stop();
  else refreshCercas();
}

/** The place that people have chosen stays when the markers are new. */
function showRadius(): void {
  if (page.bRadioEnabled && page.sRadioStartInf) checkUpdateRadioInfluencia();
  else if (page.bRadioEnabled && page.objRadioInfluencia) showRadiusAgain();
  else doRefreshTableRI('');
}
