/** The server draws a picture for each bubble. The map waits until the dashboard has heard that they are there. */
import { page } from '../../../../page';
import '../settings/frameSettings';
import { myLog } from '../settings/log';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/map';
import { initializeMap } from './initializeMap';

const LOOKS_EVERY = 100;
/** After this many milliseconds, the map shows what it has. */
const LONGEST_WAIT = 20_000;
const MADE = -1;

let givesUpAt = 0;

export function waitForBubbles(): void {
  givesUpAt = Date.now() + LONGEST_WAIT;
  page.iTmrMapBubblesFinish = window.setInterval(initializeMap, LOOKS_EVERY);
  if (page.bLogInfo) myLog(`MAP${page.iMapIndex} waits for its bubbles`);
}

export function stopWaitingForBubbles(): void {
  if (page.iTmrMapBubblesFinish > 0) clearInterval(page.iTmrMapBubblesFinish);
  page.iTmrMapBubblesFinish = 0;
}

/** Ends the wait once they are there. */
export function lacksBubbles(): boolean {
  const timer = page.iTmrMapBubblesFinish;
  if (timer <= 0) return false;
  const map = `MAP${page.iMapIndex}`;
  const areMade = stage.aMapsBubblesMarkers?.[map] === MADE;
  if (!areMade && Date.now() < givesUpAt) return true;
  clearInterval(timer);
  page.iTmrMapBubblesFinish = -timer;
  const waited = Date.now() - (stage.aMapsBubblesMarkersTime?.[map] ?? Date.now());
  if (page.bLogInfo) myLog(`${map} ${areMade ? 'has its bubbles' : 'goes on without bubbles'} after ${waited} ms`);
  return false;
}
