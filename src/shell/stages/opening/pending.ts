/** The server's page that gets a dashboard ready waits until the dashboard shows, so that it takes nothing from its start. */
import { loadBackFire, preparation } from '../../preparation/backFire';
import { opened } from '../opened';
import { switchToXWFrameVisibility } from '../skeletons/display';
import { isOldStageLoad } from '../skeletons/known';
import { fireJovrelStage } from './showing';

/** Loads that page, if one waits. */
export function callBackFireURL(): void {
  const { backFireUrl } = opened;
  if (!backFireUrl) return;
  opened.backFireUrl = '';
  if (isOldStageLoad()) preparation.XWsignalCallback = fireJovrelStage;
  loadBackFire(backFireUrl);
}

/** No skeleton stands for the dashboard: what there is stays in sight until it is ready, and then gives way to it. */
export function prepareWithoutSkeleton(): void {
  switchToXWFrameVisibility();
  preparation.XWsignalCallback = fireJovrelStage;
  callBackFireURL();
}
