/** The server's page that gets a dashboard ready waits until the dashboard shows, so that it takes nothing from its start. */
import { logFailure } from '../../../webclient/common/log';
import { device } from '../../device';
import { loadBackFire, preparation } from '../../preparation/backFire';
import { withoutData } from '../kept/keptData';
import { opened } from '../opened';
import { switchToXWFrameVisibility } from '../skeletons/display';
import { isOldStageLoad } from '../skeletons/known';
import { fireJovrelStage } from './showing';

/** Loads that page, if one waits. */
export function callBackFireURL(): void {
  const { backFireUrl } = opened;
  if (!backFireUrl) return;
  opened.backFireUrl = '';
  if (isOldStageLoad()) {
    const notes = withoutData(opened.XWstageName || opened.XWdefaultStage);
    device.files.writeNotes(notes).catch((error) => logFailure('callBackFireURL', error));
    preparation.XWsignalCallback = fireJovrelStage;
  }
  loadBackFire(backFireUrl);
}

/** No skeleton stands for the dashboard: what there is stays in sight until it is ready, and then gives way to it. */
export function prepareWithoutSkeleton(): void {
  switchToXWFrameVisibility();
  preparation.XWsignalCallback = fireJovrelStage;
  callBackFireURL();
}
