/** Opens dashboards: got ready by the server whenever that can be reached, otherwise as the device has kept them. */
import { isChangedStage, isDimensionList, stageNumber } from '../../../webclient/common/device/deviceFiles';
import { stagePage } from '../../../webclient/common/requests/stagePages';
import { addURLDate, server } from '../../addresses';
import { device } from '../../device';
import { showAlert, tellNoAnswer, tellNoFrame, tellUnreachable, tellWrongAnswer } from '../../messages/alerts';
import { appText } from '../../messages/texts';
import { clearSteadyMobileMsg } from '../../messages/wait';
import { showPage } from '../../pages';
import { backFireFrame } from '../../preparation/backFire';
import { showPrepared } from '../../preparation/prepared';
import { clearXWintervals } from '../../preparation/timer';
import { letOthersGoFirst } from '../../queue/turns';
import { contactServer } from '../../reachability';
import { repository } from '../../repository/repository';
import { closeCurrentFS } from '../../services/fullScreen';
import { startServerSideSession } from '../../signIn/endedSignIn';
import { shownStageWith } from '../frames';
import { skeletonOnDevice, stageAddress } from '../kept/cacheAddresses';
import { deleteDimFiltersFiles } from '../kept/dimensionLists';
import { noteMissed } from '../kept/fetching';
import { fitPage } from '../kept/fittingPage';
import { hasPage, hasSkeleton, requestOfData } from '../kept/keptData';
import { newCopy } from '../kept/whoseCopy';
import { beginMenu, beginOpening, isOnItsWay, lastRequest, noteOpened, opened, shownRequest } from '../opened';
import { showBusy } from '../skeletons/display';
import { takeSkeleton } from '../skeletons/download';
import { isOldStageLoad } from '../skeletons/known';
import { mayLeaveStage } from '../typedValues';
import { askForStage } from './exportedStage';
import { beginUnseen, prepare } from './prepare';
import { fireJovrelStage } from './showing';
import { refuse, stay } from './way';

interface Opening {
  request: string;
  /** Only the server will do, not what the device has kept. */
  isRefresh: boolean;
  /** The user waits for it, rather than the download queue. */
  isSeen: boolean;
  /** Whether it still is to open, after the server was asked. */
  isWanted(): boolean;
}

/** A dashboard that comes back changed is covered, and takes no more taps: of several quick ones, the last brings them all. */
const LAST_TAP_MS = 450;

/** `request`: such as "JOVREL_STAGE_12.php", perhaps with something changed, or the list of a dimension filter. */
export async function summonXWstage(request: string, isRefresh = false, isSeen = true): Promise<void> {
  if (!isSeen && !(await beginUnseen(stageAddress(request)))) return;
  const takesPlace = isSeen && !isDimensionList(request); // a filter's list shows in the dashboard
  const last = isRefresh && takesPlace ? lastRequest() : null;
  const isWanted = takesPlace ? beginOpening() : isSeen ? beginMenu() : () => true;
  if (takesPlace ? !(await mayLeaveStage()) : isSeen && !(await staysForList(isWanted))) return;
  if (isSeen) makeRoomFor(request);
  const opening = { request: last ?? request, isRefresh, isSeen, isWanted };
  if (isSeen) opened.XWlocalURL2Go = stageAddress(opening.request);
  const mayGoOn = isSeen && isChangedStage(request) && isSameStage(request);
  const [isOnline] = await Promise.all([contactServer(), mayGoOn && passed(LAST_TAP_MS)]);
  if (!isWanted()) return;
  if (isOnline) await openFromServer(opening);
  else if (isRefresh) refuse(tellUnreachable, isSeen);
  else await openFromDevice(opening);
}

/** The list belongs to the dashboard that shows. What is on its way comes first, and may be another one. */
async function staysForList(isWanted: () => boolean): Promise<boolean> {
  const shown = stageNumber(shownRequest());
  await letOthersGoFirst(() => !isOnItsWay());
  return isWanted() && stageNumber(shownRequest()) === shown;
}

function passed(ms: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, ms));
}

/** The user sees that something comes. */
function makeRoomFor(request: string): void {
  clearSteadyMobileMsg(); // a menu may be on its way
  showPage('xylarf');
  closeCurrentFS();
  if (!isDimensionList(request)) showBusy();
}

/** Whether the dashboard is the one that was opened last, whatever was chosen in it. */
function isSameStage(request: string): boolean {
  return stageNumber(request) === stageNumber(opened.XWstageName);
}

/** As it was when its data were fetched: with the choices of then. */
async function openFromDevice({ request, isSeen, isWanted }: Opening): Promise<void> {
  await fitPage(request);
  if (!isWanted()) return;
  if (!hasPage(request)) return refuse(tellNoAnswer, isSeen);
  clearXWintervals();
  noteOpened(requestOfData(request) ?? request);
  if (!isDimensionList(request)) noteMissed(request);
  fireJovrelStage(request, !isChangedStage(request) && hasSkeleton(request) ? skeletonOnDevice(request) : undefined);
}

/** The server had this dashboard for the user, and has it no more. If it still shows, the first one takes its place. */
async function leaveTakenBack(opening: Opening): Promise<void> {
  stay();
  await showAlert(appText('stageTakenBack'));
  const { XWcurrentStage, XWdefaultStage } = opened;
  const isShown = stageNumber(opening.request) === stageNumber(XWcurrentStage);
  if (!isShown || !opening.isWanted() || !XWdefaultStage || XWcurrentStage === XWdefaultStage) return;
  opened.XWcurrentStage = XWdefaultStage; // so that nothing leads back
  await summonXWstage(XWdefaultStage);
}

const tellNotFound = () => showAlert('\nStage was not found on Server\nYou might want to export it first');

async function openFromServer(opening: Opening): Promise<void> {
  const { request, isRefresh, isSeen, isWanted } = opening;
  if (!backFireFrame()) return refuse(tellNoFrame, isSeen);
  const isList = isDimensionList(request);
  const isChanged = isChangedStage(request);
  const address = server.XWsourceDirPath + (isList ? '' : `projects/${repository.XWrepositoryName}/`) + request;
  // Files have the same names whatever was chosen: those still being got ready would bring the new choice's figures.
  if (isSeen && isChanged && !isList && isSameStage(request)) clearXWintervals();
  const answer = await askForStage(address);
  if (!isWanted()) return;
  const repeat = () => summonXWstage(request, isRefresh, isSeen);
  if (answer === 'signIn') {
    if (isSeen) noteOpened(request);
    prepare({ address: 'about:blank', isSeen, show() {}, repeat }); // nothing, until the server knows the user again
    startServerSideSession();
    return;
  }
  if (typeof answer === 'string') {
    const tell = answer === 'noAnswer' ? tellNoAnswer : tellWrongAnswer;
    if (!isSeen) tell(); // that the server fails is no matter of the queue alone
    refuse(tell, isSeen);
    return;
  }
  if (!answer.bFound) {
    if (isSeen && device.files.exists(stageAddress(stagePage(stageNumber(request))))) await leaveTakenBack(opening);
    else refuse(tellNotFound, isSeen);
    return;
  }
  if (isRefresh) device.keepAwake(true);
  if (isRefresh && isSeen) deleteDimFiltersFiles(shownStageWith('getListDimsAppDash')?.getListDimsAppDash());
  const isShownAgain = isRefresh || isChanged;
  if (isSeen) noteOpened(request, isShownAgain);
  const copy = isList ? undefined : newCopy(request);
  const isFromSkeleton = isSeen && copy !== undefined && takeSkeleton(answer, isShownAgain, copy);
  prepare({
    address: isRefresh || !isChanged ? address + addURLDate(address) : address,
    copy,
    waitsForStage: isFromSkeleton && !isChanged && !(isRefresh && isOldStageLoad()),
    isCovered: isList || (isFromSkeleton && hasSkeleton(request)),
    isSeen,
    show: isList ? () => fireJovrelStage(request) : showPrepared,
    repeat,
  });
}
