/** The script of the phone app's own page, which holds the web client's main page in a frame. */
import { checkServerConnection } from '../shell/reachability';
import { closeCurrentFS, showCloseFSToolbar } from '../shell/services/fullScreen';
import { setBackgroundStyleToPage, switchToXWFrame } from '../shell/services/stageReport';
import { isFiltersAndSkeletonSupported } from '../shell/stages/skeletons/known';
import { start } from '../shell/start';

export const published = {
  checkServerConnection,
  closeCurrentFS,
  isFiltersAndSkeletonSupported,
  setBackgroundStyleToPage,
  showCloseFSToolbar,
  switchToXWFrame,
};
Object.assign(window, published);

start();
