/** Elements leave the page without their frames: these go too, and nothing is selected that isn't there. */
import { page } from '../../../page';
import '../../designer/layout/selectionState';

export function releaseDeleted(): void {
  const { bCtrlPressed, oMovingObject: main, oDivOrigValid: framedLast } = page;
  page.bCtrlPressed = false; // with it frames stay
  for (const [key, frame] of Object.entries(page.aMovingObject)) {
    if (!frame?.divOrig || frame.divOrig.isConnected) continue;
    frame.releaseMovingObject();
    page.aMovingObject[key] = null;
  }
  page.bCtrlPressed = bCtrlPressed;
  page.oMovingObject = main?.divOrig ? main : null;
  page.oDivOrigValid = framedLast?.isConnected ? framedLast : null;
}
