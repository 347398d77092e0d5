import { type MarkerMapPage, page, pageWith } from '../../../page';
import { callOwn } from '../../common/components/ownFunctions';
import { isInPhoneApp } from '../../common/pageContext';
import { frameNamed } from '../../common/requests/hiddenFrames';
import '../../cells/clicks/indicatorSwitch';
import '../../cells/painting/setCellFill';
import { onlyOnServer } from '../../common/requests/onServer';
import '../../stage/lifeCycle/thisStage';
import type { clsMapRegion } from '../model/map';

/** The first time, the frame gets its page. From then on that draws again. Without a connection it stays as it is. */
export function showInFrame(map: clsMapRegion, mapId: string): void {
  if (isInPhoneApp() && !page.bOnLine) {
    page.bExecutingIndChangeOnMap = false;
    return;
  }
  const frame = frameNamed(mapId) ?? frameNamed(mapId.replace('MAP', 'MapReg'));
  if (map.bReadyToDraw) {
    if (frame?.contentWindow) callOwn('initialize', frame.contentWindow);
    return;
  }
  const address = `${page.jsDir}${map.mapEngine === 'Apple' ? 'gmXylarAppleMaps' : 'gmXylar'}.php`;
  map.bReadyToDraw = true;
  if (!frame) return;
  frame.addEventListener('load', () => forgetFailedPage(map, frame), { once: true });
  frame.src = onlyOnServer(address);
}

/** A page that the server couldn't give is asked for again with the next data. */
function forgetFailedPage(map: clsMapRegion, frame: HTMLIFrameElement): void {
  if (!pageWith<MarkerMapPage>(frame.contentWindow, 'initialize')) map.bReadyToDraw = false;
}
