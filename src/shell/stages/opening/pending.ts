/** The server's page that gets a dashboard ready waits until the dashboard shows, so that it takes nothing from its start. */
import { loadBackFire, preparation } from '../../preparation/backFire';
import { startPoll } from '../../preparation/poll';
import { foreground } from '../../queue/requests';
import { forgetData } from '../kept/keptData';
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
    forgetData(opened.XWstageName || opened.XWdefaultStage);
    preparation.XWsignalCallback = fireJovrelStage;
  }
  loadBackFire(backFireUrl);
  // The dashboard shows: when this page fails, there is no need to open that once more.
  if (!foreground.XWfireFnDue) preparation.repeat = () => askAgain(backFireUrl);
}

function askAgain(backFireUrl: string): void {
  loadBackFire(backFireUrl);
  startPoll();
}

/** No skeleton stands for the dashboard: what there is stays in sight until it is ready, and then gives way to it. */
export function prepareWithoutSkeleton(): void {
  switchToXWFrameVisibility();
  preparation.XWsignalCallback = fireJovrelStage;
  callBackFireURL();
}
