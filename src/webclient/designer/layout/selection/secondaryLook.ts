/** The frames beside the main one have pale handles. */
import { page } from '../../../../page';
import { styleBox } from '../committing/boxes';
import { isDashboardLayout } from '../mode';
import { HANDLES } from '../selectionFrame/handles';
import '../selectionState';

declare module '../../../../page' {
  interface PageState {
    /** What their handles are filled with, and their border. */
    sDisabledColor: string;
    sColorBorderDisabled: string;
  }
}
page.sDisabledColor ??= '#f3f3f3';
page.sColorBorderDisabled ??= '#d8d8d8';

/** On a dashboard only by force. Handles that are painted by force pop in, unless that is switched off. */
export function setSelMultEfect(isForced = false, popsIn = true): void {
  if (isDashboardLayout() && !isForced) return;
  for (const frame of Object.values(page.aMovingObject)) {
    if (!frame?.divBack) continue;
    for (const { field, x, y } of Object.values(HANDLES)) {
      const handle = frame.divBack[field];
      if (isForced && popsIn) popIn(handle, x, y);
      handle.style.backgroundColor = page.sDisabledColor;
      handle.style.border = `1px solid ${page.sColorBorderDisabled}`;
    }
  }
}

type Place = (typeof HANDLES)['ul']['x'];

/** A handle grows out of its corner, or across its edge, and ends a little larger than it was. */
function popIn(handle: HTMLElement, x: Place, y: Place): void {
  const { left, top, width, height } = styleBox(handle);
  const grown = {
    left: `${x === 'end' ? left : left - 1}px`,
    top: `${{ start: top - 1, middle: top - 0.5, end: top }[y]}px`,
    width: `${width + 1}px`,
    height: `${height + 1}px`,
  };
  const small = {
    ...(x === 'start' && { left: `${left + 4}px` }),
    ...(y === 'start' && { top: `${top + 4}px` }),
    ...(x !== 'middle' && { width: '1px' }),
    ...(y !== 'middle' && { height: '1px' }),
  };
  Object.assign(handle.style, grown);
  handle.animate([{ opacity: 0.4, ...small }, { opacity: 1 }], 500);
}
