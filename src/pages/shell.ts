/** The script of the phone app's own page, which holds the web client's main page in a frame. */

import { publish } from '../page';
import { builtPages } from '../shell/builtPages/published';
import { foundation } from '../shell/foundation/published';
import {
  JV_onPageFinished,
  JV_onPageStarted,
  JV_onReceivedError,
  OC_didFailLoadWithError,
  OC_webViewFinishedLoad,
} from '../shell/nativeCallbacks';
import { preparing } from '../shell/preparation/published';
import { queue } from '../shell/queue/published';
import { services } from '../shell/services/published';
import { startServerSideSession, startSessionCallback } from '../shell/signIn/restart';
import { stages } from '../shell/stages/published';
import { onBodyLoad } from '../shell/start';
import { doMenuAction } from '../shell/tabs/commands';

export const published = {
  ...builtPages,
  ...foundation,
  ...preparing,
  ...queue,
  ...services,
  ...stages,
  startServerSideSession,
  startSessionCallback,
  // The phone's native layer calls these.
  JV_onPageFinished,
  JV_onPageStarted,
  JV_onReceivedError,
  OC_didFailLoadWithError,
  OC_webViewFinishedLoad,
  doMenuAction,
};
publish(published);

onBodyLoad();
