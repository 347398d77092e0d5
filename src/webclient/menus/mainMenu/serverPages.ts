/** The pages of the server that the main menu opens. Each is named as it lies below the client's folder. */
import { page } from '../../../page';
import { getckIdparam } from '../../common/addresses';
import { isInPhoneApp } from '../../common/session';
import { windowName } from '../../common/windowName';
import '../../stage/lifeCycle/thisStage';
import { StageNW, StageNWParams } from '../../stage/posts/newWindows';
import { hidePageConfigMM } from '../../stage/updates/menuPages';

export type WindowSize = readonly [width: number, height: number];

/** In a small window of its own, or in the phone app over the dashboard. */
export function openSmall(name: string, size: WindowSize, isResizable = true): void {
  if (isInPhoneApp()) {
    hidePageConfigMM();
    StageNW(page.jsDir + name);
  } else openWindow(name + getckIdparam(name.includes('?') ? '&' : '?'), size, isResizable);
}

export function openWindow(name: string, [width, height]: WindowSize, isResizable = true): void {
  const resizable = isResizable ? 'yes' : 'no';
  const bars = 'menubar=no,toolbar=no,status=no,scrollbars=no';
  window.open(page.jsDir + name, windowName(), `width=${width},height=${height},${bars},resizable=${resizable}`);
}

/** A page of the administration, which gets the dashboard's form. */
export function openTool(name: string): void {
  StageNWParams(page.jsDir + name, '');
}
