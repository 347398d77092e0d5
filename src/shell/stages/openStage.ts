/** Opens dashboards: got ready by the server whenever that can be reached, otherwise as the device has kept them. */
import { isChangedStage, isDimensionList, stageNumber } from '../../webclient/common/deviceFiles';
import { stagePage } from '../../webclient/common/stagePages';
import { addURLDate, server } from '../addresses';
import { device } from '../device';
import { askForStage } from '../exportedStage';
import { showPage } from '../pages';
import { execActionsAfterDownloadedStageFiles } from '../preparation/poll';
import { contactServer } from '../reachability';
import { repository } from '../repository/repository';
import { closeCurrentFS } from '../services/fullScreen';
import { resetToDefaultSettings } from '../services/stageReport';
import { stageAddress } from './cacheAddresses';
import { deleteDimFiltersFiles } from './dimensionLists';
import { shownStageWith } from './frames';
import { lastRequest, rememberRequest } from './lastRequest';
import { opened } from './opened';
import { beginUnseen, prepare } from './prepare';
import { refuse } from './refusals';
import { fireJovrelStage } from './showing';
import { genSkeletonFrame } from './skeletons/display';
import { takeSkeleton } from './skeletons/download';
import { isOldStageLoad } from './skeletons/known';

interface Opening {
  request: string;
  /** Only the server will do, not what the device has kept. */
  isRefresh: boolean;
  /** The user waits for it, rather than the download queue. */
  isSeen: boolean;
}

/** `request`: such as "JOVREL_STAGE_12.php", perhaps with something changed, or the list of a dimension filter. */
export async function summonXWstage(request: string, isRefresh = false, isSeen = true): Promise<void> {
  if (!isSeen && !(await beginUnseen(stageAddress(request)))) return;
  if (isSeen) makeRoomFor(request);
  const last = isRefresh && isSeen ? lastRequest() : null;
  const opening = { request: last ?? request, isRefresh, isSeen };
  if (contactServer()) openFromServer(opening);
  else if (!isRefresh && device.files.exists(stageAddress(request))) openFromDevice(request);
  else refuse(opening, isRefresh ? 'unreachable' : 'offline');
}

function makeRoomFor(request: string): void {
  showPage('xylarf');
  closeCurrentFS();
  const isShown = stageNumber(request) === stageNumber(opened.XWstageName || opened.XWdefaultStage);
  if (!isShown && !isDimensionList(request)) resetToDefaultSettings();
}

/** A filter's list is a part of the dashboard that shows. */
function noteOpened(request: string): void {
  if (isDimensionList(request)) return;
  opened.XWstageName = request;
  rememberRequest(request);
  const stage = stagePage(stageNumber(request));
  if (stage === opened.XWcurrentStage) return;
  opened.XWpriorStage = opened.XWcurrentStage;
  opened.XWcurrentStage = stage;
}

function openFromDevice(request: string): void {
  noteOpened(request);
  if (!isChangedStage(request)) genSkeletonFrame();
  fireJovrelStage(request);
}

function openFromServer(opening: Opening): void {
  const { request, isRefresh, isSeen } = opening;
  const [isList, isChanged] = [isDimensionList(request), isChangedStage(request)];
  const address = server.XWsourceDirPath + (isList ? '' : `projects/${repository.XWrepositoryName}/`) + request;
  const answer = askForStage(address);
  if (!answer?.bFound) {
    refuse(opening, answer && 'notFound');
    return;
  }
  if (isRefresh) {
    deleteDimFiltersFiles(shownStageWith('getListDimsAppDash')?.getListDimsAppDash());
    device.keepAwake(true);
  }
  if (isSeen) noteOpened(request);
  const isShownAgain = isRefresh || isChanged;
  const hasSkeleton = isSeen && !isList && takeSkeleton(answer, isShownAgain);
  const isOld = isOldStageLoad();
  prepare({
    address: isChanged ? address : address + addURLDate(address),
    waitsForStage: hasSkeleton && !isChanged && !(isRefresh && isOld),
    isCovered: hasSkeleton || isList,
    isSeen,
    // A new dashboard begins with its skeleton and its files, and so does one that comes back changed.
    show:
      hasSkeleton && !(isShownAgain && isOld) ? execActionsAfterDownloadedStageFiles : () => fireJovrelStage(request),
    repeat: () => summonXWstage(request, isRefresh, isSeen),
  });
}
