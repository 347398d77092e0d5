import { device } from '../../device';
import { downloadFiles, downloadTogether } from '../../foundation/download';
import { tellUnreachable } from '../../messages/alerts';
import { showWait } from '../../preparation/message';
import { clearXWintervals } from '../../preparation/timer';
import { foreground } from '../../queue/requests';
import { showKept } from '../kept/keptChoices';
import { noteData, requestOfData } from '../kept/keptData';
import { opened, stillOpen } from '../opened';
import type { ExportedStage } from '../opening/exportedStage';
import { prepareWithoutSkeleton } from '../opening/pending';
import { setEmptySkeletonToXylarMain, setSkeletonFrame, showBusy, switchToXWFrameVisibility } from './display';
import {
  getCurrentStageSkeleton,
  isOldStageLoad,
  placeOnDevice,
  saveStageSkeleton,
  skeletonAddress,
  skeletons,
} from './known';

/** Takes the skeleton that the server names for the dashboard being opened. False when there is none. */
export function takeSkeleton({ skeletonStage, stageVersion, fileList }: ExportedStage, isShownAgain: boolean): boolean {
  skeletons.stageVersion = stageVersion;
  saveStageSkeleton(skeletonStage);
  const path = skeletonStage ?? (isShownAgain ? getCurrentStageSkeleton() : undefined);
  if (!skeletons.isSkeletonSupported || !path) return false;
  downloadSkeletonStage(path, Object.values(fileList ?? []), isShownAgain);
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
): Promise<void> {
  const { XWstageName } = opened;
  const isStillOpen = stillOpen();
  const request = XWstageName || opened.XWdefaultStage;
  const address = path && skeletonAddress(path);
  showBusy();
  if (address) {
    setSkeletonFrame(address);
    const files = [path, ...extraFiles];
    const places = [placeOnDevice(path), ...extraFiles];
    const kept = XWstageName ? requestOfData(request) : undefined;
    // Figures and page only fit together where something else was chosen before.
    const isOther = kept !== undefined && kept !== request;
    const isWhole = isOther
      ? await downloadTogether(files, places)
      : (await downloadFiles(files, { localPathFileList: places })).length === 0;
    if (isWhole && !isOldStageLoad()) noteData(request);
    if (!isWhole && isOther && isStillOpen()) {
      goBackTo(kept);
      return;
    }
  }
  if (!isStillOpen()) return; // the user has gone on to another one
  if (!XWstageName && !opened.backFireUrl) {
    switchToXWFrameVisibility(); // the app's first dashboard, which the main page brings itself, was faster
    return;
  }
  if (!address || !device.files.exists(address)) {
    if (XWstageName) showWait(); // at its start the app has something to show
    prepareWithoutSkeleton();
    return;
  }
  await setSkeletonFrame(address);
  if (!isShownAgain || !isOldStageLoad()) setEmptySkeletonToXylarMain(address);
}

/** What was chosen did not come: the figures stay, and the choices that they belong to. */
function goBackTo(request: string): void {
  clearXWintervals();
  opened.backFireUrl = '';
  foreground.XWfireFnDue = false;
  showKept(request);
  tellUnreachable();
}
