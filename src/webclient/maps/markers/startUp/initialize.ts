/** The frame's page starts the map when it has loaded, and the dashboard each time that the markers have changed. */
import { page } from '../../../../page';
import { mapOfFrame } from '../settings/frameSettings';
import { logFrameFailure } from '../settings/log';
import { stage } from '../settings/stagePage';
import { stopWaitingForBubbles, waitForBubbles } from './bubbleWait';
import { initializeMap } from './initializeMap';

/** In milliseconds. Bubbles get more, as their pictures are new, and so does a dashboard that was stored. */
const DELAYS = {
  webMap: { bubbles: { online: 500, offline: 1000 }, others: { online: 150, offline: 500 } },
  mapKit: { bubbles: { online: 15, offline: 500 }, others: { online: 10, offline: 10 } },
} as const;

export function initialize(): void {
  try {
    stopWaitingForBubbles();
    if (stage.aMapsBubblesMarkers?.[`MAP${page.iMapIndex}`] && hasMarkers()) {
      waitForBubbles();
      return;
    }
    const delays = DELAYS[page.bMapKit ? 'mapKit' : 'webMap'][page.sEffect === 'Bubbles' ? 'bubbles' : 'others'];
    setTimeout(initializeMap, delays[stage.bOffline ? 'offline' : 'online']);
  } catch (error) {
    logFrameFailure('initialize', error);
    initializeMap();
  }
}

/** Also a single one would show without its picture. */
function hasMarkers(): boolean {
  return mapOfFrame()?.sMarkerInf?.includes(page.sep) ?? false;
}
