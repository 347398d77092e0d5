import { showWait } from '../../preparation/message';
import { fetchSkeleton } from '../kept/fetching';
import { hasSkeleton, startsFromSkeleton } from '../kept/keptData';
import { type Copy, newCopy } from '../kept/whoseCopy';
import { opened, watchPlace } from '../opened';
import type { ExportedStage } from '../opening/exportedStage';
import { callBackFireURL } from '../opening/prepare';
import { takePlace } from '../opening/way';
import { mayLeaveStage } from '../typedValues';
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
  copy = newCopy(opened.XWstageName),
): Promise<void> {
  const isFree = watchPlace();
  const address = path && skeletonAddress(path);
  showBusy();
  if (address) {
    if (hasSkeleton(copy.request) && (await mayLeaveStage())) setSkeletonFrame(address);
    await fetchSkeleton(copy, path, extraFiles);
  }
  if (isFree()) await startFromSkeleton(address, isShownAgain);
}

/** Shows the dashboard that was opened last: at once where the device has its skeleton, with the data that belong to it. */
export async function startFromSkeleton(address: string | undefined, isShownAgain = false): Promise<void> {
  if (!address || !startsFromSkeleton(opened.XWstageName)) {
    showWait();
    switchToXWFrameVisibility(); // what there is stays in sight until it is ready
    callBackFireURL();
  } else if (!isShownAgain || !isOldStageLoad()) {
    await takePlace(() => setEmptySkeletonToXylarMain(address), address);
  } else if (await mayLeaveStage()) await setSkeletonFrame(address);
}
