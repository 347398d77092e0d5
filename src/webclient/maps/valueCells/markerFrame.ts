import { page } from '../../../page';
import { frameNamed } from '../../common/hiddenFrames';
import { callOwn } from '../../common/ownFunctions';
import { isInPhoneApp } from '../../common/session';
import '../../cells/clicks/indicatorSwitch';
import '../../cells/painting/setCellFill';
import { onlyOnServer } from '../../stage/insideApp/connection';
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
  if (frame) frame.src = onlyOnServer(address);
  map.bReadyToDraw = true;
}
