/** Sizes of the dashboard and of the device. */

import { GetElementWithId } from '../../common/elements';
import { appPage } from '../../common/windows/appPage';

/** What the phone app shows its dashboards in; none outside the app. */
export function getParentDeviceScreen(): HTMLElement | null {
  return appPage()?.document.querySelector<HTMLElement>('#xylarf > div') ?? null;
}

/** The size that the dashboard was designed for, in pixels; not numbers on a page that doesn't tell. */
export function getStageSize(): { width: number; height: number } {
  const corner = GetElementWithId('stage_size')?.style;
  return { width: Number.parseInt(corner?.left ?? '', 10), height: Number.parseInt(corner?.top ?? '', 10) };
}

/** The width of a window's vertical scroll bar; 0 without one. */
export function getScrollbarWidth(frame: Window = window): number {
  return frame.innerWidth - frame.document.documentElement.clientWidth;
}
