/** Questions to what is selected besides the main selection, and its release. */
import { page } from '../../../../page';
import { isDashboardLayout } from '../mode';
import { selectionKey } from '../selectionState';

/** Frames that only point at a component may be left out. */
export function isAMovingObjectEmpty(leavesOutHints = false): boolean {
  return Object.values(page.aMovingObject).every((frame) => !frame || (leavesOutHints && frame.compHint));
}

/** How many entries of such a map are taken. */
export function getLength(map: Readonly<Record<string, unknown>> | null | undefined): number {
  return Object.values(map ?? {}).filter((entry) => entry !== null && entry !== undefined).length;
}

/**
 * Releases everything but the main selection. On a dashboard only by force; in a report force is what releases another
 * frame of the main element too.
 */
export function releaseaMovObjs(isForced = false): void {
  if (isDashboardLayout() && !isForced) return;
  const main = page.oMovingObject;
  const mainKey = main?.divOrig ? selectionKey(main.divOrig) : '';
  for (const [key, frame] of Object.entries(page.aMovingObject)) {
    if (!frame?.divOrig || frame === main || (!isForced && key === mainKey)) continue;
    frame.setParentRelease();
    frame.releaseMovingObject();
  }
  // Every release makes the page forget these.
  page.oMovingObject = main;
  page.oDivOrigValid = main?.divOrig ?? null;
  page.aMovingObject = {};
}
