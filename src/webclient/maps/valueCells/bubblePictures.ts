/** Bubbles are pictures that the server draws, each in the size and the colour of its marker. */
import { page } from '../../../page';
import { logFailure, myLogD } from '../../common/log';
import { isInPhoneApp } from '../../common/pageContext';
import { postForCallback } from '../../common/requests/callbackRequests';
import '../../cells/painting/setCellFill';
import '../../stage/lifeCycle/thisStage';
import type { clsMapRegion } from '../model/map';
import { hasBubbles } from './markerSizes';

declare module '../../../page' {
  interface PageState {
    /** By map: -1 once its bubbles are drawn, before that the timer of their request. The map's frame waits for them. */
    aMapsBubblesMarkers: Record<string, number | undefined>;
    /** When each was asked for. */
    aMapsBubblesMarkersTime: Record<string, number | undefined>;
  }
}
page.aMapsBubblesMarkers ??= {};
page.aMapsBubblesMarkersTime ??= {};

const DONE = -1;

/** What the files of a map's bubbles begin with. The app stores them, so their names come again with other figures. */
export function nameBubbles({ index }: clsMapRegion): string {
  if (isInPhoneApp()) return `js_marker_${page.nAuxStage}${hasOtherBubbles(index) ? `_MapReg${index}` : ''}`;
  return `js_marker_MapReg${index}_${page.CurrentUserKey}_ts${Date.now()}_Marker`;
}

/** Two maps would draw over each other's pictures. */
function hasOtherBubbles(map: number): boolean {
  return Object.values(page.oXylarMaps).some((other) => other.index !== map && hasBubbles(other));
}

export function bubblePicture(name: string, number: number): string {
  return `${pictureBeginning(name)}${number}.png`;
}

function pictureBeginning(name: string): string {
  return `${page.repository}/temp/${name}_`;
}

interface Bubble {
  size: number;
  colour: string;
}

export function requestBubbles(map: clsMapRegion, mapId: string, name: string, bubbles: readonly Bubble[]): void {
  if (isInPhoneApp() && !page.bOnLine) return;
  const timer = window.setTimeout(() => void draw(map, mapId, name, bubbles, timer), 10);
  page.aMapsBubblesMarkers[mapId] = timer;
  page.aMapsBubblesMarkersTime[mapId] = Date.now();
  myLogD(`Start MakingBubbles ${bubbles.length} ${mapId} Timer:${timer} Time:${Date.now()}`);
}

/** After a failure the map shows its markers all the same, as pins. */
async function draw(
  map: clsMapRegion,
  mapId: string,
  name: string,
  bubbles: readonly Bubble[],
  timer: number,
): Promise<void> {
  const sizes = bubbles.map(({ size }) => size);
  const fields = {
    effect: map.sMarkerEffect,
    size: String(Math.max(0, ...sizes)),
    fileName: name,
    val: sizes.join(),
    color: bubbles.map(({ colour }) => colour).join(),
  };
  const callback = `endMakingBubbles('${mapId}')`;
  const isLatest = () => page.aMapsBubblesMarkers[mapId] === timer; // else others are on their way
  try {
    const reply = await postForCallback(`${page.jsDir}madeImage.php`, callback, fields);
    if (!reply.trimStart().startsWith(callback)) throw new SyntaxError(`The reply does not call ${callback}.`);
  } catch (error) {
    page.bWaitAjax = false;
    logFailure('setCellFill', error);
    if (isLatest()) map.sMarkerInf = withoutPictures(map.sMarkerInf, name);
  }
  if (isLatest()) endMakingBubbles(mapId);
}

function withoutPictures(markers: string, name: string): string {
  const [first = '', ...others] = markers.split(pictureBeginning(name));
  return [first, ...others.map((text) => text.replace(/^\d+\.png/, ''))].join('');
}

export function endMakingBubbles(sMapID: string): void {
  const timer = page.aMapsBubblesMarkers[sMapID];
  if (timer === DONE) return;
  const time = Date.now() - (page.aMapsBubblesMarkersTime[sMapID] ?? Date.now());
  myLogD(`END MakingBubbles ${sMapID} Timer:${timer} Time:${time}`);
  clearTimeout(timer);
  page.aMapsBubblesMarkers[sMapID] = DONE;
}
