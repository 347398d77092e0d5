/** Shows what lies on the device in the web client's main page. */
import { isDimensionList } from '../../../webclient/common/device/deviceFiles';
import { logFailure } from '../../../webclient/common/log';
import { stagePage } from '../../../webclient/common/requests/stagePages';
import { device } from '../../device';
import { space } from '../../foundation/space';
import { showAlert, tellFull } from '../../messages/alerts';
import { clearSteadyMobileMsg } from '../../messages/wait';
import { showPage } from '../../pages';
import { isPreparing } from '../../preparation/timer';
import { foreground } from '../../queue/requests';
import { network } from '../../reachability';
import { restoreMainPage, trustMainPage } from '../../repository/mainPage';
import { session } from '../../signIn/session';
import { endStart, StartFailure } from '../../signIn/startFailure';
import { setTabBarVisibility } from '../../tabs/tabBar';
import { innerFrame, mainPageWith, shownStageWith, stageFrame } from '../frames';
import { analysisAddress, mainPageAddress, stageAddress } from '../kept/cacheAddresses';
import { showKept } from '../kept/keptChoices';
import { hasPage } from '../kept/keptData';
import { noteOpened, noteShown, opened } from '../opened';
import { setEmptySkeletonToXylarMain } from '../skeletons/display';
import { skeletons } from '../skeletons/known';
import { mayLeaveStage } from '../typedValues';
import { hasFirstPage, isFirstPageWrong } from './firstPage';
import { refuse } from './refusals';

/** Shows the main page in a frame of its own, so that nothing of the one before stays. */
export function fireLocalURL(): void {
  renewFrame(document.querySelector('#XWbackFire'), '');
  opened.XWlocalURL2Go = mainPageAddress();
  const main = renewFrame(innerFrame(), `${opened.XWlocalURL2Go}?`);
  const isCovered = skeletons.isSkeletonSupported || !hasFirstPage();
  if (isCovered) main?.style.setProperty('visibility', 'hidden'); // until the dashboard in it shows
  const begin = () => {
    if (!mainPageWith('Stage')) {
      replaceMainPage();
      return;
    }
    trustMainPage();
    clearSteadyMobileMsg();
    nameFirstPage();
    if (isFirstPageWrong()) replaceFirstPage();
  };
  main?.addEventListener('load', begin, { once: true });
  setTabBarVisibility(true);
  showPage('xylarf');
}

/** Some servers' main pages leave it to the app to bring the first dashboard. */
function nameFirstPage(): void {
  const stage = stageFrame();
  if (stage && !stage.getAttribute('src') && opened.XWdefaultStage) stage.src = stageAddress(opened.XWdefaultStage);
}

/** The server has sent something else in its place, such as a page to sign in. */
async function replaceMainPage(): Promise<void> {
  const { signal } = session.start;
  const hasEarlier = await restoreMainPage().catch((error) => logFailure('replaceMainPage', error));
  if (signal.aborted) return;
  const failure = new StartFailure('\nThere was a problem while launching Default Stage');
  if (hasEarlier) fireLocalURL();
  else if (network.bAlwaysOnline) endStart(failure);
  else showAlert(failure.message); // who is signed out without the server can't come back
}

/** By the page that fits the device's data, if there is one. What the server gets ready may still come. */
function replaceFirstPage(): void {
  const request = opened.XWdefaultStage;
  const stage = stageFrame();
  if (!stage) return;
  stage.src = 'about:blank'; // it must not report that it can be seen
  if (!showKept(request) && !isPreparing()) refuse({ request, isSeen: true }, 'offline');
}

/** Nothing of what a user had open stays. */
export function emptyFrames(): void {
  for (const frame of [innerFrame(), document.querySelector<HTMLIFrameElement>('#XWbackFire')]) renewFrame(frame, '');
}

/** Shows the dashboard that was opened last, or what has changed in the one that shows. */
export function fireJovrelStage(request = opened.XWstageName || opened.XWdefaultStage): void {
  clearSteadyMobileMsg();
  foreground.XWfireFnDue = false;
  const frame = mainFrameOrTell();
  if (!frame) return;
  frame.removeAttribute('aria-busy');
  if (!hasPage(request)) {
    refuse({ request, isSeen: true }, 'notFetched');
    return;
  }
  noteShown(request);
  const shown = shownStageWith('Stage');
  if (!shown) {
    // Only a dashboard can give way to the next one, and before the first there may be none.
    setEmptySkeletonToXylarMain(stageAddress(request));
  } else if (isDimensionList(request) || !shownStageWith('hasTypedValues')?.hasTypedValues()) {
    mainPageWith('Stage')?.Stage(request);
  } else showUnlessTyping(request, String(shown.nAuxStage));
}

/** People went on typing into the dashboard that showed while this one was got ready. */
async function showUnlessTyping(request: string, shown: string): Promise<void> {
  if (await mayLeaveStage()) mainPageWith('Stage')?.Stage(request);
  else noteOpened(stagePage(shown));
}

export function fireJovrelEAS(): void {
  clearSteadyMobileMsg();
  foreground.XWfireFnDue = false;
  if (!mainFrameOrTell()) return;
  if (!device.files.exists(analysisAddress(opened.XWeasKey))) {
    refuse({ request: opened.XWcurrentEAS, isSeen: true }, 'notFetched');
    return;
  }
  mainPageWith('appOpenFav')?.appOpenFav(opened.XWeasKey);
  if (space.isFull) tellFull(); // what shows may be an older copy
}

function mainFrameOrTell(): HTMLIFrameElement | null {
  const frame = innerFrame();
  if (!frame) showAlert('INTERNAL ERROR :: getElementById(XWFrame) Not Found!');
  return frame;
}

function renewFrame(last: HTMLIFrameElement | null, address: string): HTMLIFrameElement | undefined {
  if (!last) return undefined;
  const next = last.cloneNode() as HTMLIFrameElement;
  next.removeAttribute('style');
  next.src = address;
  last.replaceWith(next);
  return next;
}
