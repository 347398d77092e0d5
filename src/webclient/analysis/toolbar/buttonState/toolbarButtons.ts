/** The buttons of the toolbar, which stand in a frame beside this analysis. */

import { type AnalysisToolbarPage, page } from '../../../../page';
import { isInPhoneApp } from '../../../common/pageContext';
import { isSet } from '../../../common/values/flags';
import { readablePage } from '../../../common/windows/otherPages';
import '../../page/sharedValues';
import { setDisabled, setPicture } from './elements';

/** The page of frames around this one. */
export function frames() {
  return parent === window ? undefined : readablePage(parent);
}

export function toolbar(): Partial<AnalysisToolbarPage> | undefined {
  const frame = frames()?.document.getElementById('frametoolbar') as HTMLIFrameElement | null | undefined;
  return readablePage(frame?.contentWindow) as Partial<AnalysisToolbarPage> | undefined;
}

export function buttonWithId(id: string): HTMLElement | null | undefined {
  return toolbar()?.document?.getElementById(id);
}

/** Whether the toolbar has started. If not, it sets its buttons itself when it does. */
export function CheckTBLoading(): boolean {
  return !isInPhoneApp() && Boolean(Number(toolbar()?.bLoading));
}

/** Sets a button in the toolbar's document; one that the toolbar lacks is passed over. */
export function fEnableItemTB(
  owner: Document | null | undefined,
  id: string,
  isOff: unknown,
  picture: string,
  cursor = isSet(isOff) ? 'default' : 'pointer',
): void {
  const button = owner?.getElementById(id);
  if (!button) return;
  setDisabled(button, isSet(isOff));
  setPicture(button, picture);
  button.style.cursor = cursor;
}

/** The pictures of a button in the two kinds of toolbar, each for a button that can be pressed and one that can't. */
export interface Pictures {
  large: readonly [on: string, off: string];
  classic: readonly [on: string, off: string];
}

export function enable(id: string, isOn: boolean, pictures: Pictures): void {
  fEnableItemTB(toolbar()?.document, id, !isOn, pictureOf(pictures, isOn));
}

export function pictureOf({ large, classic }: Pictures, isOn: boolean): string {
  const place = isOn ? 0 : 1;
  return hasLargeButtons() ? page.sPreToolbarImgs + large[place] : classic[place];
}

export function hasLargeButtons(): boolean {
  return isSet(frames()?.bNewTB);
}
