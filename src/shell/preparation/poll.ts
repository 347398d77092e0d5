/** Asks the server's page in the hidden frame every second whether it is done, and then fetches what it lists. */
import { fsXWdownloadFileListContents } from '../foundation/download';
import { shownStageWith } from '../stages/frames';
import { backFirePage, preparation } from './backFire';

const POLL_MS = 1000;
/** By its length an answer tells more than by its text: one sign means done, more are about progress. */
const DONE = 1;

let timer: number | undefined;

export function startPoll(): void {
  clearXWintervals();
  timer = setInterval(listenXWbackfireSignal, POLL_MS);
}

export function clearXWintervals(): void {
  clearInterval(timer);
  timer = undefined;
}

export function isPreparing(): boolean {
  return timer !== undefined;
}

async function listenXWbackfireSignal(): Promise<void> {
  const prepared = backFirePage();
  if (prepared?.appDashboardsBackfireSignal().length !== DONE) return;
  clearXWintervals();
  const { XWsignalCallback } = preparation;
  await fsXWdownloadFileListContents(Array.from(prepared.appDashboardsFileList()));
  XWsignalCallback();
}

/** The dashboard shows already; only its maps have new files. */
export function execActionsAfterDownloadedStageFiles(): void {
  shownStageWith('resubmitMaps')?.resubmitMaps();
  preparation.XWsignalCallback = () => {};
}
