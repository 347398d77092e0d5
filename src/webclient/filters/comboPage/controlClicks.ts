/** What the control in the frame does besides opening its list. */

import { plainText } from '../../common/markup';
import { keepInWindow } from './listBox';
import { parts } from './parts';
import { filterNumber, GetParentElementWithId, holder, setting } from './settings';

/** Shows the box to type a search in, or hides it. */
export function SHLikeClick(): void {
  const box = GetParentElementWithId(`LikeDataDiv${filterNumber}`);
  if (!box) return;
  if (holder.getComputedStyle(box).visibility !== 'hidden' && box.offsetHeight > 0) {
    holder.HideLikeDataDiv(filterNumber);
  } else {
    holder.HideDataDiv(filterNumber); // the search takes the place of the list
    holder.ShowLikeDataDiv(filterNumber);
    keepInWindow(box);
  }
}

/** The caption was clicked. Its action belongs to the dashboard, so it runs there. Without one, the button is meant. */
export function DataClick(): void {
  const action = setting('_OnClick');
  if (action) holder.executeDrillDown(plainText(action).replace(/(^|;)\s*parent\./g, '$1'));
  else parts.button.click();
}

/** The button is dragged onto an analysis, which then shows the dimension. */
export function HandleDragDim(event = window.event as DragEvent | undefined): void {
  const data = event?.dataTransfer;
  if (!data) return;
  data.setData('text', `DIM,${setting('_MD_C')},${setting('_MD_D')}`);
  data.effectAllowed = 'copy';
  data.dropEffect = 'copy';
}

/** Colours come as six digits, too. */
export function setColor(colour: string): void {
  parts.caption.style.color = colour.replace(/^(?=[\da-f]{6}$)/i, '#');
}

/** Starts anew, whatever page the server has put into this frame. */
export function Reload(): void {
  location.replace(new URL(`${holder.jsDir ?? '../../'}dimension.htm`, holder.location.href));
}
