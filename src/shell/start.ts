import { page } from '../page';
import { logFailure } from '../webclient/common/log';
import { device } from './device';
import { noteLastOrigin } from './foundation/origins';
import { copyPackagedClient } from './foundation/packagedClient';
import { showAlert } from './messages/alerts';
import { tellDeviceCopy } from './messages/deviceCopy';
import { JV_onPageFinished, JV_onPageStarted, JV_onReceivedError, OC_didFailLoadWithError } from './nativeCallbacks';
import { network } from './reachability';
import { restoreRemembered } from './remember';
import { onDeviceReadyContinue, updateCurrWebViewVals } from './screen';
import { provideSelectors } from './servers/selectors';
import { provideServersPage } from './servers/serversPage';
import { handlerPostMessage } from './services/messageRelay';
import { onNetworkChange } from './services/networkChange';
import { readSettings } from './settings';
import { openLoginPage, provideLoginPage } from './signIn/loginPage';
import { logOut, onButtonSwitchModeClick } from './signIn/logout';
import { readMode } from './signIn/mode';
import { retrieveLocalStorageUserData } from './signIn/savedSignIn';
import { session } from './signIn/session';
import { doSignIn } from './signIn/signInSteps';
import { asFailure } from './signIn/startFailure';
import { deleteStageCache } from './stages/kept/deleteCache';
import { forgetRequest } from './stages/opened';
import { OC_summonXWeas, OC_summonXWstage } from './stages/opening/nativeRequests';
import { mayLeaveStage } from './stages/typedValues';
import { waitingStart } from './tabs/about';
import { addCommands, doMenuAction } from './tabs/runCommands';
import { showTabBar } from './tabs/tabBar';
import { provideTabCommands } from './tabs/tabCommands';

let begun: Promise<void> | undefined;
let filesAreOpen: Promise<void> | undefined;

/** From the page's load to the user's dashboards, or to the login page; once, whoever else calls it. */
export function onBodyLoad(): Promise<void> {
  begun ??= waitForDevice().then(onDeviceReady, giveUp);
  return begun;
}

/** The user may refuse the app a place for its files, without which it can do nothing. */
export async function onDeviceReady(): Promise<void> {
  try {
    if (!(await device.requestStorage())) return device.exit();
    await onDeviceReadyInit();
  } catch (error) {
    return giveUp(error);
  }
  if (page.debugging) waitingStart.goOn = fsXWresumeBooting;
  else await fsXWresumeBooting();
}

async function giveUp(error: unknown): Promise<void> {
  logFailure('onBodyLoad', error);
  await showAlert(error instanceof Error ? error.message : String(error));
  device.exit();
}

/** With the device's files, the app can take up who signed in last. */
export async function fsXWresumeBooting(): Promise<void> {
  try {
    await openFiles();
    await noteLastOrigin();
    await copyPackagedClient();
    await retrieveLocalStorageUserData();
  } catch (error) {
    // Without its files the app can still say what is wrong; a kept sign-in waits for the next start.
    logFailure('fsXWresumeBooting', error);
    await openLoginPage();
    const { message, title } = asFailure(error);
    await showAlert(message, title);
    return;
  }
  await (session.autoLogin ? doSignIn() : openLoginPage());
}

function waitForDevice(): Promise<void> {
  return device.ready({
    backKey: askToExit,
    openStage: OC_summonXWstage,
    openAnalysis: OC_summonXWeas,
    logout: () => doMenuAction('logout'),
    refreshStage: () => doMenuAction('refresh'),
    online: onNetworkChange,
    offline: onNetworkChange,
    orientation: updateCurrWebViewVals,
    pageStarted: JV_onPageStarted,
    pageFinished: JV_onPageFinished,
    pageFailed(code, description, address) {
      JV_onReceivedError(code, description, address);
      OC_didFailLoadWithError(code);
    },
  });
}

export async function onDeviceReadyInit(): Promise<void> {
  // Where that fails, the start goes on to where the user learns it.
  await openFiles().catch((error) => logFailure('openFiles', error));
  readMode();
  forgetRequest(); // the app begins with dashboards as they are kept
  device.enableBackgroundMode();
  addEventListener('message', handlerPostMessage);
  await readSettings();
  provideLoginPage(doSignIn, onButtonSwitchModeClick);
  provideSelectors();
  provideServersPage();
  provideTabCommands();
  addCommands({ logout: logOut, deletestagecache: deleteStageCache });
  network.contacted = tellDeviceCopy;
  await showTabBar();
  onDeviceReadyContinue();
}

/** Before anything is read: what the app remembers may be older than what lies with its files. */
function openFiles(): Promise<void> {
  filesAreOpen ??= device.files.open().then(restoreRemembered);
  return filesAreOpen;
}

async function askToExit(): Promise<void> {
  await onConfirmBackKeyDown(await device.confirm('Are you sure you want to exit ?', 'Confirmation', ['No', 'Yes']));
}

export async function onConfirmBackKeyDown(buttonIndex: number): Promise<void> {
  if (buttonIndex === 2 && (await mayLeaveStage())) device.exit();
}
