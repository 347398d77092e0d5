/** The script of the phone app's own page, which holds the web client's main page in a frame. */

import { publish } from '../page';
import { addressOnServer } from '../shell/addresses';
import { getFavFile } from '../shell/builtPages/favourites';
import { getPopupFiltersContent } from '../shell/builtPages/popupFilters';
import {
  JV_onPageFinished,
  JV_onPageStarted,
  JV_onReceivedError,
  OC_didFailLoadWithError,
  OC_webViewFinishedLoad,
} from '../shell/nativeCallbacks';
import { checkServerConnection } from '../shell/reachability';
import { closeCurrentFS, showCloseFSToolbar } from '../shell/services/fullScreen';
import { setBackgroundStyleToPage, switchToXWFrame } from '../shell/services/stageReport';
import { OC_summonXWeas, OC_summonXWstage } from '../shell/stages/opening/nativeRequests';
import { summonXWeas } from '../shell/stages/opening/openAnalysis';
import { summonXWstage } from '../shell/stages/opening/openStage';
import { isFiltersAndSkeletonSupported } from '../shell/stages/skeletons/known';
import { onBodyLoad } from '../shell/start';
import { doMenuAction } from '../shell/tabs/commands';

export const published = {
  addressOnServer,
  checkServerConnection,
  closeCurrentFS,
  getFavFile,
  getPopupFiltersContent,
  isFiltersAndSkeletonSupported,
  setBackgroundStyleToPage,
  showCloseFSToolbar,
  summonXWeas,
  summonXWstage,
  switchToXWFrame,
  // The phone's native layer calls these.
  JV_onPageFinished,
  JV_onPageStarted,
  JV_onReceivedError,
  OC_didFailLoadWithError,
  OC_summonXWeas,
  OC_summonXWstage,
  OC_webViewFinishedLoad,
  doMenuAction,
};
publish(published);

onBodyLoad();
