/** Fits the dashboard to the device that the phone app runs on. */
import { renewChart } from '../fullScreen/view';
import { setScale } from './scale';
import { getParentDeviceScreen, getScrollbarWidth, getStageSize } from './sizes';

/** The app needs this time to lay itself out after the device was turned. */
const TURNING_TIME = 600;

export function fitStageToDeviceScreen(changedOrientation = false): void {
  const screen = getParentDeviceScreen();
  if (!screen) return;
  if (changedOrientation) {
    renewChart();
    if (screen.offsetWidth > screen.offsetHeight) window.scrollTo({ top: 0 });
  }
  const { width } = getStageSize();
  const room = screen.offsetWidth - getScrollbarWidth(); // none while the app shows a page of its own
  if (width > 0 && room > 0) setScale(room / width);
}

export function onChangeDeviceOrientation(): void {
  setTimeout(fitStageToDeviceScreen, TURNING_TIME, true);
}

/** Scrolls to where the page was before the designer added a component: left and top, joined by "_XWSEP_". */
export function restoreScnScroll(place?: string): void {
  if (!place) return;
  const [left, top] = place.split('_XWSEP_').map(Number);
  window.scrollTo(left || 0, top || 0);
}
