/** Elements leave the page without their frames: these go too, and nothing is selected that isn't there. */
import { page } from '../../../page';
import '../../designer/layout/selectionState';

export function releaseDeleted(): void {
  const { oMovingObject: main, oDivOrigValid: framedLast } = page;
  for (const [key, frame] of Object.entries(page.aMovingObject)) {
    if (!frame?.divOrig || frame.divOrig.isConnected) continue;
    frame.releaseMovingObject(true);
    page.aMovingObject[key] = null;
  }
  page.oMovingObject = main?.divOrig ? main : null;
  page.oDivOrigValid = framedLast?.isConnected ? framedLast : null;
}
