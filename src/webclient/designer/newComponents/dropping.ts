/** What is dropped on the dashboard: something of the palette, its wastebasket, or a part of a cube. */
import { page, pageWith, type StagePage } from '../../../page';
import '../../common/dragging/moving';
import { mayDelComp } from '../deleting/deletion';
import { mayAddMisc } from '../drops/drops';
import '../startUp/pageValues';
import { mayAddComp } from './askAndAdd';
import { kinds } from './kinds';

declare module '../../../page' {
  interface PageState {
    /** What people drop or drag over the dashboard just now. */
    currentEvent: Event | null;
  }
}
page.currentEvent ??= null;

const OF_CUBE = /^(?:IND|PER|PED|DIM),/;

/** `phase`: 1 is the drop, 0 comes before it while the pointer moves. */
export function hDD_WD_TB(event: Event, phase: number | string): void {
  page.currentEvent = event;
  const { dragValue, dragObject } = page.GlobalDrag;
  const value = (dragValue ?? dragObject?.dragValue ?? '').trim();
  if (kinds[value]?.hint) mayAddComp(phase, value);
  else if (value === 'DEL') mayDelComp(phase);
  else if (OF_CUBE.test(value) && !/#|http:\/\//.test(value)) mayAddMisc(phase, value, [cb_hDD_dragDropToolbar]);
  else restoreTitle();
}

/** Dialogs tell here that a drop was refused. It is over by then. */
export function cb_hDD_dragDropToolbar(): void {}

/** It said what could be dropped. */
function restoreTitle(): void {
  if (!page.bFromEAS) {
    if (window.top) window.top.document.title = document.title;
    return;
  }
  const body = pageWith<StagePage>(parent.frames['framebody' as never] as Window | undefined, 'addEventListener');
  if (body) parent.document.title = body.document.title;
}
