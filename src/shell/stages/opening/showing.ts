/** Shows what lies on the device in the web client's main page. */
import { isDimensionList } from '../../../webclient/common/device/deviceFiles';
import { logFailure } from '../../../webclient/common/log';
import { hasStageForm } from '../../../webclient/common/requests/kindOfAnswer';
import { device } from '../../device';
import { space } from '../../foundation/space';
import { showAlert, tellFull, tellNotFetched } from '../../messages/alerts';
import { clearSteadyMobileMsg } from '../../messages/wait';
import { showPage } from '../../pages';
import { showWait } from '../../preparation/message';
import { network } from '../../reachability';
import { restoreMainPage, trustMainPage } from '../../repository/mainPage';
import { session } from '../../signIn/session';
import { endStart, StartFailure } from '../../signIn/startFailure';
import { setTabBarVisibility } from '../../tabs/tabBar';
import { innerFrame, mainPageWith, shownStageWith, stageFrame } from '../frames';
import { analysisAddress, mainPageAddress, stageAddress } from '../kept/cacheAddresses';
import { hasPage, requestOfData } from '../kept/keptData';
import { beginOpening, isOnItsWay, noteOnItsWay, opened, rememberRequest } from '../opened';
import { setEmptySkeletonToXylarMain } from '../skeletons/display';
import { skeletons } from '../skeletons/known';
import { refuse, stay, takePlace } from './way';

/** Shows the main page in a frame of its own, so that nothing of the one before stays. It brings the first dashboard. */
export function fireLocalURL(): void {
  renewFrame(document.querySelector('#XWbackFire'), '');
  opened.XWlocalURL2Go = mainPageAddress();
  const main = renewFrame(innerFrame(), `${opened.XWlocalURL2Go}?`);
  beginOpening();
  const first = opened.XWdefaultStage;
  opened.XWstageName = hasPage(first) ? (requestOfData(first) ?? first) : '';
  if (opened.XWstageName) rememberRequest(opened.XWstageName);
  else if (first) noteOnItsWay({ XWstageName: first });
  if (skeletons.isSkeletonSupported || isOnItsWay()) main?.style.setProperty('visibility', 'hidden'); // until it shows
  const begin = () => {
    if (!mainPageWith('Stage')) {
      replaceMainPage();
      return;
    }
    trustMainPage();
    clearSteadyMobileMsg();
    if (isOnItsWay()) showWait();
    bringFirstPage();
  };
  main?.addEventListener('load', begin, { once: true });
  setTabBarVisibility(true);
  showPage('xylarf');
}

/** Some main pages leave it to the app to bring the first dashboard. Where the device has none yet, no error shows. */
function bringFirstPage(): void {
  const stage = stageFrame();
  const first = opened.XWdefaultStage;
  if (!stage || !first || (stage.contentDocument && hasStageForm(stage.contentDocument))) return;
  stage.src = hasPage(first) ? stageAddress(first) : 'about:blank';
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

/** Nothing of what a user had open stays. */
export function emptyFrames(): void {
  for (const frame of [innerFrame(), document.querySelector<HTMLIFrameElement>('#XWbackFire')]) renewFrame(frame, '');
  document.getElementById('favspage')?.replaceChildren();
}

/** Shows the dashboard that was opened last, or the list of a filter in the one that shows. */
export function fireJovrelStage(request = opened.XWstageName, skeleton?: string): void {
  if (!mainFrameOrTell()) return;
  if (!hasPage(request)) {
    refuse(() => tellNotFetched());
    return;
  }
  if (isDimensionList(request)) {
    clearSteadyMobileMsg();
    mainPageWith('Stage')?.Stage(request);
    return;
  }
  takePlace(() => {
    // Only a dashboard can give way to the next one, and before the first there may be none.
    if (shownStageWith('Stage')) mainPageWith('Stage')?.Stage(request);
    else setEmptySkeletonToXylarMain(stageAddress(request));
  }, skeleton);
}

/** It covers the dashboard, which people come back to. */
export function fireJovrelEAS(): void {
  if (!mainFrameOrTell()) return;
  const { XWcurrentEAS, XWeasKey } = opened;
  if (!device.files.exists(analysisAddress(XWeasKey))) {
    refuse(() => tellNotFetched());
    return;
  }
  stay();
  Object.assign(opened, { XWcurrentEAS, XWeasKey });
  mainPageWith('appOpenFav')?.appOpenFav(XWeasKey);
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
  next.removeAttribute('aria-busy');
  next.src = address;
  last.replaceWith(next);
  return next;
}
