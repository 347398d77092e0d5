/** The script of the phone app's own page, which holds the web client's main page in a frame. */

import { publish } from '../page';
import { addURLDate } from '../shell/addresses';
import { builtPages } from '../shell/builtPages/published';
import { foundation } from '../shell/foundation/published';
import { messages } from '../shell/messages/published';
import {
  JV_onPageFinished,
  JV_onPageStarted,
  JV_onReceivedError,
  OC_didFailLoadWithError,
  OC_webViewFinishedLoad,
} from '../shell/nativeCallbacks';
import { preparing } from '../shell/preparation/published';
import { queue } from '../shell/queue/published';
import { repositoryStart } from '../shell/repository/published';
import { onDeviceReadyContinue, rptWidthsHeights, updateCurrWebViewVals } from '../shell/screen';
import { servers } from '../shell/servers/published';
import { services } from '../shell/services/published';
import { signIn } from '../shell/signIn/published';
import { stages } from '../shell/stages/published';
import { fsXWresumeBooting, onBodyLoad, onConfirmBackKeyDown, onDeviceReady, onDeviceReadyInit } from '../shell/start';
import { tabBar } from '../shell/tabs/published';
import { appVersion, nAppBuild } from '../shell/version';

export const published = {
  ...builtPages,
  ...foundation,
  ...messages,
  ...preparing,
  ...queue,
  ...repositoryStart,
  ...servers,
  ...services,
  ...signIn,
  ...stages,
  ...tabBar,
  addURLDate,
  appVersion,
  fitWebViewContents: updateCurrWebViewVals,
  fsXWresumeBooting,
  nAppBuild,
  onBodyLoad,
  onConfirmBackKeyDown,
  onDeviceReady,
  onDeviceReadyContinue,
  onDeviceReadyInit,
  rptWidthsHeights,
  updateCurrWebViewVals,
  // The phone's native layer calls these.
  JV_onPageFinished,
  JV_onPageStarted,
  JV_onReceivedError,
  OC_didFailLoadWithError,
  OC_webViewFinishedLoad,
};
declare module '../page' {
  interface PublishedBy {
    shell: typeof published;
  }
}
publish(published);

onBodyLoad();
