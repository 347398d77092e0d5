import { tellNotFetched } from '../../messages/alerts';
import { preparation } from '../../preparation/backFire';
import { showWait } from '../../preparation/message';
import { clearXWintervals } from '../../preparation/timer';
import { foreground } from '../../queue/requests';
import { fetchSkeleton, isOutdated } from '../kept/fetching';
import { showKept } from '../kept/keptChoices';
import { hasSkeleton, isOtherChoice } from '../kept/keptData';
import { type Copy, newCopy } from '../kept/whoseCopy';
import { opened, openings } from '../opened';
import type { ExportedStage } from '../opening/exportedStage';
import { prepareWithoutSkeleton } from '../opening/pending';
import { fireJovrelStage } from '../opening/showing';
import { setEmptySkeletonToXylarMain, setSkeletonFrame, showBusy, switchToXWFrameVisibility } from './display';
import { getCurrentStageSkeleton, isOldStageLoad, saveStageSkeleton, skeletonAddress, skeletons } from './known';

/** Takes the skeleton that the server names for the dashboard being opened. False when there is none. */
export function takeSkeleton(
  { skeletonStage, stageVersion, fileList }: ExportedStage,
  isShownAgain: boolean,
  copy?: Copy,
): boolean {
  skeletons.stageVersion = stageVersion;
  saveStageSkeleton(skeletonStage);
  const path = skeletonStage ?? (isShownAgain ? getCurrentStageSkeleton() : undefined);
  if (!skeletons.isSkeletonSupported || !path) return false;
  downloadSkeletonStage(path, Object.values(fileList ?? []), isShownAgain, copy);
  return true;
}

/**
 * Shows a dashboard's skeleton, fetches it anew with the files that it needs, and starts the dashboard from it. Without a
 * path: the dashboard that was opened last. `isShownAgain`: it is the one that shows, with something changed.
 */
export async function downloadSkeletonStage(
  path = getCurrentStageSkeleton() ?? skeletons.urlSkeletonFile,
  extraFiles: readonly string[] = [],
  isShownAgain = false,
  copy = newCopy(opened.XWstageName || opened.XWdefaultStage),
): Promise<void> {
  const isStillOpen = openings.watch();
  const address = path && skeletonAddress(path);
  showBusy();
  if (address) {
    if (hasSkeleton(copy.request)) setSkeletonFrame(address);
    const hasCome = await fetchSkeleton(copy, path, extraFiles);
    if (!isStillOpen()) return; // the user has gone on to another one
    if (!hasCome && opened.XWstageName && isOtherChoice(copy.request) && showKept(copy.request)) {
      giveUpChoice();
      return;
    }
    // The device's older copy shows, until what the server gets ready takes its place.
    if (isOutdated(copy.request)) preparation.XWsignalCallback = fireJovrelStage;
  }
  await startFromSkeleton(address, isShownAgain);
}

/** Shows the dashboard that was opened last: at once where the device has its skeleton. */
export async function startFromSkeleton(address: string | undefined, isShownAgain = false): Promise<void> {
  const { XWstageName } = opened;
  const isStillOpen = openings.watch();
  // The main page brings the app's first dashboard itself, and may be faster.
  const isThere = () => !XWstageName && !opened.backFireUrl;
  if (!isThere() && !(address && hasSkeleton(XWstageName || opened.XWdefaultStage))) {
    if (XWstageName) showWait(); // at its start the app has something to show
    prepareWithoutSkeleton();
    return;
  }
  if (address && !isThere()) await setSkeletonFrame(address);
  if (!isStillOpen()) return;
  if (isThere()) switchToXWFrameVisibility();
  else if (address && (!isShownAgain || !isOldStageLoad())) setEmptySkeletonToXylarMain(address);
}

/** What was chosen did not come: the figures stay, and the choices that they belong to. */
function giveUpChoice(): void {
  clearXWintervals();
  opened.backFireUrl = '';
  foreground.XWfireFnDue = false;
  tellNotFetched();
}
