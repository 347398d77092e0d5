import { server } from '../addresses';
import { resetPopUpFiltersFrame } from '../builtPages/popupFilters';
import { language } from '../messages/texts';
import { coverWith, MSG_STRAIGHTFORWARD, MSG_WITH_OVERLAY, steadyMobileMessage, waiting } from '../messages/wait';
import { preparation } from '../preparation/backFire';
import { recovery, resetRecovery } from '../preparation/recovery';
import { clearXWintervals } from '../preparation/timer';
import { accessoryMatrix, fnXWremoveRequest, XWrequestQueue } from '../queue/requests';
import { endTurn, takeTurn } from '../queue/turns';
import { allRemembered } from '../remember';
import { remembered } from '../servers/selectors';
import { resetToDefaultSettings } from '../services/stageReport';
import { forgetOpened, forgetRequest, goBackToShown } from '../stages/opened';
import { emptyFrames } from '../stages/opening/showing';
import { removeSkeletonFrame } from '../stages/skeletons/display';
import { resetSkeletonSettings } from '../stages/skeletons/known';
import { mayLeaveStage } from '../stages/typedValues';
import { menus } from '../tabs/menus/entries';
import { lastCommand } from '../tabs/runCommands';
import { setTabBarVisibility } from '../tabs/tabBar';
import { emptyLoginFields } from './loginFields';
import { openLoginPage } from './loginPage';
import { changeMode, mode } from './mode';
import { forgetSignIn, keptAccount, rememberUser } from './savedSignIn';
import { session } from './session';

const QUEUE_CHECK_MS = 1000;

/** Ends what a signed-in user had open, or a start that failed, and shows the login page. */
export async function logOut(): Promise<void> {
  if (!(await mayLeaveStage())) {
    lastCommand.tabBarLastHit = ''; // the next logout is no repeated one
    return;
  }
  language.currAppLang = 'EN'; // as the login page, which the tab belongs to from here on
  setTabBarVisibility(false);
  changeMode(mode.appJovrelMode); // the next start begins where this one ends
  const message = 'One moment please, your next page should be available shortly';
  steadyMobileMessage(message, MSG_WITH_OVERLAY | MSG_STRAIGHTFORWARD, false, true);
  await logOutContinue();
}

/** The other mode begins signed out. */
export async function onButtonSwitchModeClick(): Promise<void> {
  changeMode(!mode.appJovrelMode);
  session.saved = undefined; // that of the mode before stays on the device
  emptyLoginFields();
  server.XWsourceDirPath = ''; // that of the mode before
  coverWith(`Switching to ${mode.appJovrelMode ? 'JOVREL' : 'SBR'} mode...`);
  await logOut();
}

/** What is being downloaded ends first, as it writes to the device. */
async function emptyQueue(): Promise<void> {
  for (;;) {
    await takeTurn();
    XWrequestQueue.splice(1);
    const [last] = XWrequestQueue;
    endTurn();
    if (!last) return;
    if (accessoryMatrix[last.accessoryText].usr === '*remove') {
      await fnXWremoveRequest(last);
      clearXWintervals();
    }
    await new Promise((resolve) => setTimeout(resolve, QUEUE_CHECK_MS));
  }
}

export async function logOutContinue(): Promise<void> {
  session.start.abort();
  session.autoLogin = false;
  const account = keptAccount() ?? session.saved?.account;
  const isForgotten = forgetSignIn(); // whatever the rest meets, the next start signs nobody in
  if (account) {
    rememberUser(account.userName);
    remembered.VQprojectName = account.project || remembered.VQprojectName;
  }
  goBackToShown(); // the queue waits for what is on its way
  await emptyQueue();
  clearXWintervals();
  resetRecovery();
  recovery.XWlastFnCalled = () => {}; // it could sign the user in again
  waiting.XWsplashInfo = true;
  preparation.XWsignalCallback = () => {};
  forgetOpened();
  forgetRequest();
  emptyFrames();
  resetPopUpFiltersFrame();
  removeSkeletonFrame();
  resetSkeletonSettings();
  resetToDefaultSettings();
  menus.ifrmXWjsonInfo = [];
  await isForgotten;
  await allRemembered();
  await openLoginPage(account?.userName);
}
