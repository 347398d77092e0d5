/** The pages of the server that the main menu opens. Each is named as it lies below the client's folder. */
import { page } from '../../../page';
import { isInPhoneApp } from '../../common/pageContext';
import { getckIdparam } from '../../common/requests/addresses';
import { onServer } from '../../common/requests/onServer';
import { windowName } from '../../common/windows/windowName';
import { setIFrameAppDash } from '../../stage/insideApp/coveringFrame';
import { hidePageConfigMM } from '../../stage/menusInView/hidingIconMenu';
import '../../stage/lifeCycle/thisStage';
import { StageNW, StageNWParams } from '../../stage/posts/newWindows';
import { GetTargetName } from '../../stage/posts/updateFrame';

export type WindowSize = readonly [width: number, height: number];

/** In a small window of its own, or in the phone app over the dashboard. */
export function openSmall(name: string, size: WindowSize, isResizable = true): void {
  if (isInPhoneApp()) {
    hidePageConfigMM();
    StageNW(page.jsDir + name);
  } else openWindow(name + getckIdparam(name.includes('?') ? '&' : '?'), size, isResizable);
}

export function openWindow(name: string, size: WindowSize, isResizable = true): void {
  openWindowAt(page.jsDir + name, size, isResizable);
}

export function openWindowAt(address: string, [width, height]: WindowSize, isResizable = true): void {
  const resizable = isResizable ? 'yes' : 'no';
  const bars = 'menubar=no,toolbar=no,status=no,scrollbars=no';
  const features = `width=${width},height=${height},${bars},resizable=${resizable}`;
  window.open(onServer(address), isInPhoneApp() ? frameOverDashboard() : windowName(), features);
}

/** As the browser opens windows by itself. */
export function openTab(name: string, target = windowName()): void {
  window.open(onServer(page.jsDir + name), isInPhoneApp() ? frameOverDashboard() : target);
}

/** The phone app opens no windows. */
function frameOverDashboard(): string {
  const frame = GetTargetName();
  hidePageConfigMM();
  setIFrameAppDash(frame, page.aSettingsIFrmOpen);
  return frame;
}

/** A page of the administration, which gets the dashboard's form. */
export function openTool(name: string): void {
  StageNWParams(page.jsDir + name, '');
}
