/** The server has a dashboard or an analysis ready: the device takes over what the server settled, and its files. */
import type { StagePage } from '../../page';
import { isChangedStage, isDimensionList, stageFile } from '../../webclient/common/device/deviceFiles';
import { device } from '../device';
import { downloadFiles } from '../foundation/download';
import { accessoryMatrix, background, XWrequestQueue } from '../queue/requests';
import { repository } from '../repository/repository';
import { signInHolds } from '../signIn/endedSignIn';
import { session } from '../signIn/session';
import { shownStageWith } from '../stages/frames';
import { addressInside, stageAddress } from '../stages/kept/cacheAddresses';
import { fetchOwnPage, isData, isOutdated } from '../stages/kept/fetching';
import { hasPage, startsFromSkeleton } from '../stages/kept/keptData';
import { isOwnPage, removeOldChoices } from '../stages/kept/ownPages';
import type { Copy } from '../stages/kept/whoseCopy';
import { isOnItsWay, opened, rememberRequest, type StageInfo } from '../stages/opened';
import { fireJovrelStage } from '../stages/opening/showing';
import { takePlace } from '../stages/opening/way';
import { setEmptySkeletonToXylarMain } from '../stages/skeletons/display';
import { isOldStageLoad } from '../stages/skeletons/known';
import { preparation } from './backFire';
import { tellStep } from './message';
import { resetRecovery } from './recovery';
import { watchPreparation } from './timer';

/** `prepared`: the server's page. */
export async function fetchPrepared(prepared: StagePage): Promise<void> {
  const [queued] = XWrequestQueue;
  const isSeen = !background.isPreparing;
  if (!isSeen && queued) queued.accessoryText = accessoryMatrix.Listening.sys;
  background.isPreparing = false; // its files come, whatever is opened meanwhile
  if (!isDimensionList(prepared.location.href)) tellStep('Downloading additional files');
  resetRecovery();
  signInHolds();
  const files = [...new Set(prepared.appDashboardsFileList())];
  const hasOtherValues = isSeen && takeOverValues(prepared, files);
  const { XWsignalCallback, copy } = preparation;
  const { signal } = session.start;
  const isWanted = watchPreparation();
  const isOlder = isOutdated(opened.XWstageName);
  const before = await dataIn(files);
  const isWhole = await fetchFiles(files, copy, isOldStageLoad(infoOf(prepared)));
  const hasNews = isOlder || hasOtherValues || (await dataIn(files)).some((text, at) => text && text !== before[at]);
  const request = opened.XWstageName;
  // By now the user may have logged out, or opened something that this one is not to cover.
  const isOvertaken = isSeen && (signal.aborted || !isWanted());
  const isShownAsBefore = !isWhole && isSeen && (!isOnItsWay() || startsFromSkeleton(request));
  if (isOvertaken || isShownAsBefore) execActionsAfterDownloadedStageFiles();
  else if (isSeen && copy && hasNews && hasPage(request)) showNews(request);
  else XWsignalCallback();
}

/** The figures that the device has in these files. */
function dataIn(files: readonly string[]): Promise<(string | undefined)[]> {
  const addresses = files.filter(isData).map((path) => addressInside(path) ?? '');
  return Promise.all(addresses.map((address) => device.files.readText(address).catch(() => undefined)));
}

/**
 * Some servers have a choice's figures only now: the dashboard has begun without them. A page that can't bring up to date
 * the one that shows takes its place.
 */
async function showNews(request: string): Promise<void> {
  const address = stageAddress(request);
  const takesPlace = isChangedStage(request) && !UPDATES_SHOWN.test(await device.files.readText(address));
  if (takesPlace) await takePlace(() => setEmptySkeletonToXylarMain(address));
  else fireJovrelStage();
}

/** Such a page names the window that it brings up to date. */
const UPDATES_SHOWN = /\bobjUpd\s*=(?!=|\s*(?:null|undefined)\b)/;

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

/** A dashboard is ready. Where its skeleton stands for it, it has begun from that, unless it needs its own page. */
export function showPrepared(): void {
  if (isOnItsWay() || isOldStageLoad()) fireJovrelStage();
  else execActionsAfterDownloadedStageFiles();
}

/** Only submits the maps of the dashboard again: it shows already, and they have new files. */
export function execActionsAfterDownloadedStageFiles(): void {
  shownStageWith('resubmitMaps')?.resubmitMaps();
}

/**
 * The server may have changed filters that depend on the one that the user changed. True when the dashboard that shows was
 * made with others.
 */
function takeOverValues(prepared: StagePage, files: readonly string[]): boolean {
  const shown = shownStageWith('Stage');
  const isSameStage = shown?.nAuxStage === prepared.nAuxStage; // otherwise the one that shows is about to go
  if (!shown || !isSameStage || typeof prepared.getChangedDimensions !== 'function') return false;
  const values = new Map(Object.entries(prepared.getChangedDimensions()));
  for (const id of ['inpStageParams', 'inpSecurityTag']) {
    const input = inputIn(prepared, id);
    if (input) values.set(id, input.value);
  }
  const [made, asked] = [shown, prepared].map((stage) => inputIn(stage, 'inpStageParams')?.value);
  for (const [id, value] of values) {
    const input = inputIn(shown, id);
    if (input) input.value = value;
  }
  settleRequest(inputIn(shown, 'inpStageParams')?.value, files);
  return made !== undefined && asked !== undefined && made !== asked;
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
  opened.XWstageName = [settled, escaped, asked].find(isListed) ?? settled;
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
