import { CallbackError } from '../../surroundings/device/device';
import { logFailure } from '../../webclient/common/log';
import { addURLDate, baseOf, server, XWuserDirPath } from '../addresses';
import { device } from '../device';
import { deviceAddress } from '../foundation/deviceAddress';
import { areFromElsewhere, projectNamed } from '../foundation/origins';
import { space } from '../foundation/space';
import { showAlert, tellNoAnswer } from '../messages/alerts';
import { appText } from '../messages/texts';
import { clearSteadyMobileMsg, coverWith } from '../messages/wait';
import { preparation } from '../preparation/backFire';
import { startPoll } from '../preparation/poll';
import { showPrepared } from '../preparation/prepared';
import { clearXWintervals } from '../preparation/timer';
import { contactServer } from '../reachability';
import { settings } from '../settings';
import { forgetSignIn, type SavedSignIn, saveSignIn } from '../signIn/savedSignIn';
import { session } from '../signIn/session';
import { isUnanswered, StartFailure } from '../signIn/startFailure';
import { innerFrame } from '../stages/frames';
import { mainPageAddress } from '../stages/kept/cacheAddresses';
import { fetchSkeleton, hasOlder, noteMissed } from '../stages/kept/fetching';
import { fitPage, takeUpChoices, valuesInPage } from '../stages/kept/fittingPage';
import { hasSkeleton, requestOfData } from '../stages/kept/keptData';
import { copyNote, newCopy, ownCopy } from '../stages/kept/whoseCopy';
import { askForDefaultStage, isNoStage } from '../stages/noStage';
import { isOnItsWay, noteOpened, opened } from '../stages/opened';
import { fireLocalURL } from '../stages/opening/showing';
import { refuse } from '../stages/opening/way';
import { genSkeletonFrame } from '../stages/skeletons/display';
import { startFromSkeleton } from '../stages/skeletons/download';
import { getCurrentStageSkeleton, saveStageSkeleton, skeletonAddress, skeletons } from '../stages/skeletons/known';
import { forgetFirstStage, keepFirstStage, keptFirstStage, takeUpFirstStage } from './firstStage';
import { type Gathered, gatherFiles } from './gathering';
import { makeRoomForProject } from './otherServers';
import { repository } from './repository';
import { fetchStartFiles } from './startFiles';

/**
 * Opens the repository, from the server or from what the device has. Resolves with whether a main page shows.
 * `isOnline`: whether the server can be reached, where that has just been found out.
 */
export async function tryToFireInitialStage(
  signIn: SavedSignIn,
  signal: AbortSignal,
  isOnline?: boolean,
): Promise<boolean> {
  const checkAddress = enterRepository(signIn);
  takeUpFirstStage(signIn.repository);
  session.saved = signIn;
  await saveSignIn(signIn);
  await removeOthersExplorer().catch((error) => logFailure('removeOthersExplorer', error));
  const isReached = isOnline ?? (await contactServer());
  signal.throwIfAborted();
  const gathered = isReached ? await askServerOrDevice(() => askForFiles(checkAddress, signal)) : undefined;
  if (gathered) return startWith(gathered, signal);
  if (canStartFromDevice()) return startFromDevice(signal);
  clearSteadyMobileMsg();
  showAlert('Stage files are not available offline');
  return isMainPageShown();
}

/** The explorer has one name for everybody who shares the phone. */
async function removeOthersExplorer(): Promise<void> {
  const address = deviceAddress('stagetree.php');
  const copy = newCopy(repository.XWrepositoryName);
  if (ownCopy(address)?.request === copy.request) return;
  const isOwn = !device.files.notes.has(address) && (await isAlone());
  if (!isOwn && device.files.exists(address)) await device.files.remove(address); // also where a note has no room
  await device.files.writeNotes(new Map([copyNote(address, copy)]));
}

/** Whether the device has no main page of anybody else: earlier versions of the app noted nothing of the explorer. */
async function isAlone(): Promise<boolean> {
  const own = mainPageAddress().replace(/html$/, ''); // the one that worked last is named alike
  const names = await device.files.list(XWuserDirPath);
  return names.every((name) => !name.startsWith('appcache_xylarmain_') || deviceAddress(name).startsWith(own));
}

/** Answers with the address of its check page. */
export function enterRepository({ repository: { name, userKey, fullCheckURL } }: SavedSignIn): string {
  Object.assign(repository, { XWrepositoryName: name, XWuserkey: userKey });
  const checkAddress = settings.testCheckURL ?? fullCheckURL;
  server.XWsourceDirPath = baseOf(checkAddress);
  return checkAddress;
}

/** Undefined when the server gives no answer, as on a train, and the device has all that a start needs. */
export async function askServerOrDevice<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  try {
    return await ask();
  } catch (error) {
    if (!isUnanswered(error) || !canStartFromDevice()) throw error;
    logFailure('askServerOrDevice', error);
    return undefined;
  }
}

function canStartFromDevice(): boolean {
  return device.files.exists(mainPageAddress()) && !areFromElsewhere(projectNamed(repository.XWrepositoryName));
}

function askForFiles(checkAddress: string, signal: AbortSignal): Promise<Gathered> {
  coverWith('Waiting for server to complete its workload');
  return gatherFiles(checkAddress, signal);
}

/** Fetches what the server has named for the start, and shows the main page. */
export async function startWith(gathered: Gathered, signal: AbortSignal): Promise<boolean> {
  signal.throwIfAborted();
  await makeRoomForProject();
  const firstStage = opened.XWdefaultStage || gathered.defaultStage;
  const copy = newCopy(firstStage);
  const last = requestOfData(firstStage);
  const values = await valuesInPage(firstStage);
  const isRenewal = hasOlder(copy);
  const isWhole = await fetchStartFiles(gathered, copy, signal);
  signal.throwIfAborted();
  if (last && values && values === (await valuesInPage(firstStage))) await takeUpChoices(copy, last);
  if (isNoStage(firstStage)) return refuseWithoutStage();
  if (!device.files.exists(mainPageAddress())) throw nothingToShow();
  takeOver(gathered, copy.request);
  await showMainPage(signal);
  preparation.copy = copy;
  preparation.XWsignalCallback = () => {
    // What is missing has come now: the dashboard shows once more, also where that was an older copy with other choices.
    if (!isWhole) noteOpened(copy.request);
    showPrepared();
  };
  if (opened.backFireUrl) startPoll();
  const skeleton = getCurrentStageSkeleton() ?? skeletons.urlSkeletonFile;
  if (skeleton && !isRenewal) await fetchSkeleton(copy, skeleton, []);
  signal.throwIfAborted(); // what is on its way by now may be somebody else's
  if (isOnItsWay()) await startFromSkeleton(skeleton && skeletonAddress(skeleton));
  return true;
}

function nothingToShow(): Error {
  return space.isFull ? new StartFailure(appText('deviceFull')) : new CallbackError('error');
}

/** What the app knows of the first dashboard from now on. `shown`: the request for what shows of it. */
function takeOver({ skeletonStage, stageVersion, backFire, defaultStage }: Gathered, shown: string): void {
  if (skeletonStage) {
    saveStageSkeleton(skeletonStage);
    Object.assign(skeletons, { isSkeletonSupported: true, urlSkeletonFile: skeletonStage, stageVersion });
  }
  if (!backFire) return;
  const address = server.XWsourceDirPath + (defaultStage ? backFire.replace(defaultStage, () => shown) : backFire);
  opened.backFireUrl = address + addURLDate(address);
  if (opened.XWdefaultStage || !defaultStage) return;
  beginWith(defaultStage);
  keepFirstStage(defaultStage);
}

async function refuseWithoutStage(): Promise<boolean> {
  clearXWintervals();
  opened.XWdefaultStage = '';
  forgetFirstStage();
  await forgetSignIn();
  askForDefaultStage();
  return isMainPageShown();
}

async function startFromDevice(signal: AbortSignal): Promise<boolean> {
  beginWith(keptFirstStage());
  noteMissed(opened.XWdefaultStage);
  await showMainPage(signal);
  return true;
}

/** The first dashboard in it starts behind its skeleton, where the device has that. */
async function showMainPage(signal: AbortSignal): Promise<void> {
  await fitPage(opened.XWdefaultStage);
  signal.throwIfAborted();
  fireLocalURL();
  if (isOnItsWay() && !opened.backFireUrl) refuse(tellNoAnswer);
  else if (hasSkeleton(opened.XWdefaultStage)) genSkeletonFrame();
}

function beginWith(stage: string): void {
  Object.assign(opened, { XWdefaultStage: stage, XWcurrentStage: stage, XWpriorStage: stage });
}

function isMainPageShown(): boolean {
  return Boolean(innerFrame()?.getAttribute('src'));
}
