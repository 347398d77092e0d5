/** The Escape key cancels a dialog, unless something that is open on the dialog's page takes the key first. */
import type { StagePage } from '../../../page';
import '../menus/settings';

/** `inside`: the page of the dialog. It is asked before its own menus and calendars hear of the key, and close. */
export function whenEscaped(inside: StagePage, cancel: () => void): void {
  inside.addEventListener(
    'keydown',
    (event) => {
      if (event.key === 'Escape' && !event.isComposing && !event.defaultPrevented && !hasOpenPart(inside)) cancel();
    },
    true,
  );
}

/** A question, a list, a box below a button. The tooltip of a chart is none. */
const OPEN_PARTS = 'dialog[open], :is([popover="auto"], .ui-popup):popover-open';

function hasOpenPart({ jovrelRootMenu, document }: StagePage): boolean {
  const isCalendarOpen = document.getElementById('calendarDiv1')?.style.visibility === 'visible';
  return Boolean(jovrelRootMenu?.isOpen) || isCalendarOpen || document.querySelector(OPEN_PARTS) !== null;
}
