/** Puts a marker on the map for each record. Those of the indicator that the map shows can be seen. */
import { page } from '../../../../page';
import { boundsOf } from '../../../../surroundings/mapping/geometry';
import { sameKey } from '../../../common/values/sameKey';
import type { Key } from '../../../data/catalogue/cubes';
import { giveUpWaiting } from '../data/waits';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';
import { addAnnotation, showMapMarkers } from './annotations';
import { addMarker } from './marker';
import { placeOf } from './places';
import { renewRadius } from './radiusOfIndicator';
import { indicatorToShow, keptIndicator, takeKeptSettings } from './shownIndicator';

/** @param indicator the one to show, if it isn't the one that showed last */
export function setMarkers(indicator?: Key | null, isVisible = true, map = page.map): void {
  try {
    const isSwitching = stage.bExecutingIndChangeOnMap;
    stage.bExecutingIndChangeOnMap = false;
    if (page.bMapKit) takeKeptSettings();
    const asked = keptIndicator() ?? (indicator || undefined);
    removeMarkers();
    if (page.aMarkersInf.length > 0) {
      const shown = indicatorToShow(asked, isSwitching, map);
      page.aMarkersInf.forEach((marker, index) => {
        const isShown = shown === undefined || sameKey(marker.indKey, shown);
        const add = page.bMapKit ? addAnnotation : addMarker;
        add(placeOf(marker), index, isShown && isVisible, isShown ? map : undefined);
        if (!isShown) return;
        page.iLastMarkerInMap = index;
        page.iMarkersInMap += 1;
      });
      page.markersBounds = boundsOf(page.markersArray.filter(({ visible }) => visible).map(({ at }) => at));
      if (indicator && page.bRadioEnabled) renewRadius();
    }
    if (page.bMapKit) showMapMarkers();
  } catch (error) {
    giveUpWaiting('setMarkers', error);
  }
}

function removeMarkers(): void {
  // Markers that failed are missing in these lists: `forEach` leaves them out.
  (page.bMapKit ? page.annotationsArray : page.markersArray).forEach((marker) => {
    marker.remove();
  });
  Object.assign(page, { markersArray: [], annotationsArray: [], annotationsArrayVisible: [], markersArrayVisible: [] });
  page.iMarkersInMap = 0;
}
