/** The server has a dashboard or an analysis ready: the device takes over what the server settled, and its files. */
import type { StagePage } from '../../page';
import { isDimensionList, stageFile } from '../../webclient/common/device/deviceFiles';
import { downloadFiles } from '../foundation/download';
import { accessoryMatrix, background, foreground, XWrequestQueue } from '../queue/requests';
import { repository } from '../repository/repository';
import { session } from '../signIn/session';
import { shownStageWith } from '../stages/frames';
import { fetchOwnPage } from '../stages/kept/fetching';
import { isOwnPage, removeOldChoices } from '../stages/kept/ownPages';
import type { Copy } from '../stages/kept/whoseCopy';
import { rememberRequest } from '../stages/lastRequest';
import { opened, type StageInfo } from '../stages/opened';
import { getCurrentStageSkeleton, isOldStageLoad } from '../stages/skeletons/known';
import { preparation } from './backFire';
import { tellStep } from './message';
import { resetRecovery } from './recovery';
import { isPreparing } from './timer';

/** `prepared`: the server's page. */
export async function fetchPrepared(prepared: StagePage): Promise<void> {
  const [queued] = XWrequestQueue;
  const isSeen = !background.isPreparing;
  if (!isSeen && queued) queued.accessoryText = accessoryMatrix.Listening.sys;
  background.isPreparing = false; // its files come, whatever is opened meanwhile
  if (!isDimensionList(prepared.location.href)) tellStep('Downloading additional files');
  resetRecovery();
  const files = [...new Set(prepared.appDashboardsFileList())];
  takeOverValues(prepared, files);
  const { XWsignalCallback, copy } = preparation;
  const { signal } = session.start;
  const isWhole = await fetchFiles(files, copy, isOldStageLoad(infoOf(prepared)));
  // By now the user may have logged out, or opened something that this one is not to cover.
  const isOvertaken = isSeen && (signal.aborted || isPreparing());
  const isShownAsBefore = !isWhole && isSeen && !foreground.XWfireFnDue;
  if (isOvertaken || isShownAsBefore) execActionsAfterDownloadedStageFiles();
  else XWsignalCallback();
}

/** False when the page of a dashboard did not come. */
async function fetchFiles(files: readonly string[], copy: Copy | undefined, bringsData: boolean): Promise<boolean> {
  const page = copy && files.find((path) => isOwnPage(path, copy.request));
  if (!page) {
    await downloadFiles(files);
    return true;
  }
  const others = files.filter((file) => file !== page);
  const hasCome = await fetchOwnPage(copy, page, others, bringsData);
  if (hasCome) await removeOldChoices(copy.request);
  return hasCome;
}

/** As the page would report them. */
function infoOf({ bIsWDScs, bOffline }: StagePage): StageInfo {
  return { bIsWDScs: Number(bIsWDScs), bOffline: Number(bOffline) };
}

/** Only submits the maps of the dashboard again: it shows already, and they have new files. */
export function execActionsAfterDownloadedStageFiles(): void {
  shownStageWith('resubmitMaps')?.resubmitMaps();
}

/** The server may have changed filters that depend on the one that the user changed. */
function takeOverValues(prepared: StagePage, files: readonly string[]): void {
  const shown = shownStageWith('Stage');
  const isSameStage = shown?.nAuxStage === prepared.nAuxStage; // otherwise the one that shows is about to go
  if (!shown || !isSameStage || typeof prepared.getChangedDimensions !== 'function') return;
  const values = new Map(Object.entries(prepared.getChangedDimensions()));
  for (const id of ['inpStageParams', 'inpSecurityTag']) {
    const input = inputIn(prepared, id);
    if (input) values.set(id, input.value);
  }
  for (const [id, value] of values) {
    const input = inputIn(shown, id);
    if (input) input.value = value;
  }
  settleRequest(inputIn(shown, 'inpStageParams')?.value, files);
}

/** A refresh asks for what the server has made of the user's filters. Their values are escaped already. */
function settleRequest(parameters: string | undefined, files: readonly string[]): void {
  const asked = opened.XWstageName;
  const [, name, action = ''] = /^(.*?paramDim_.*?\.php\?).*?(&sactstg=.*)?$/s.exec(asked) ?? [];
  if (!name || !parameters) return;
  const escaped = name + parameters.replace(/_XWPSep_/gi, '&') + action;
  const settled = plain(escaped);
  rememberRequest(escaped);
  // A copy that is to be shown has its name from one of them: servers differ.
  const isListed = (request: string) => files.some((file) => file.endsWith(stageFile(request, repository.XWuserkey)));
  const showsCopy = isOldStageLoad() || !getCurrentStageSkeleton();
  opened.XWstageName = (showsCopy && [settled, escaped, asked].find(isListed)) || settled;
}

function plain(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text; // a lone "%"
  }
}

function inputIn({ document }: Window, id: string): HTMLInputElement | null {
  return document.getElementById(id) as HTMLInputElement | null;
}
