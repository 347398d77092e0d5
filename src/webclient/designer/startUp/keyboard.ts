/** Keys that act on what is selected in the designer. Where somebody types, they stay with the field. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import { parentPage } from '../../common/windows/parentPage';
import { DelComponent } from '../deleting/deletion';
import { MoveElement } from '../layout/arrowKeys/moveElement';
import '../layout/selectionState';

const DELETE = 46;
const ARROWS = [37, 38, 39, 40];
const CTRL = 17;
/** Keys for the commands of the main menu, by their number. */
const MENU_KEYS: Partial<Record<number, number>> = { 113: 29, 119: 28 }; // F2 saves, F8 opens a new analysis

export function listenToKeys(): void {
  document.documentElement.addEventListener('keydown', body_keydown);
  document.documentElement.addEventListener('keyup', body_keyup);
  // Ctrl may be let go in another window.
  window.addEventListener('blur', () => {
    page.bCtrlPressed = false;
  });
}

export function body_keydown(event: KeyboardEvent): void {
  if (isCalendarOpen() || page.jovrelRootMenu?.isOpen) return;
  const key = event.keyCode || event.charCode;
  const command = MENU_KEYS[key];
  if (command) call(parentPage(), { MainMenu: [command] });
  if (key === CTRL) page.bCtrlPressed = true;
  const selection = page.oMovingObject;
  if (!selection || isTypedInto(event.target)) return;
  if (key === DELETE) DelComponent(selection);
  if (ARROWS.includes(key)) {
    MoveElement(null, selection, key);
    event.preventDefault(); // the page stays where it is
    event.stopPropagation();
  }
}

export function body_keyup(event: KeyboardEvent): void {
  if ((event.keyCode || event.charCode) === CTRL) page.bCtrlPressed = false;
}

function isCalendarOpen(): boolean {
  const calendar = GetElementWithId('calendarDiv1');
  return calendar !== null && calendar.style.visibility !== 'hidden';
}

/** In a field, or in a window that lies over the dashboard. */
function isTypedInto(target: EventTarget | null): boolean {
  if (!(target instanceof HTMLElement)) return false;
  return target.isContentEditable || target.closest('input, textarea, select, dialog, [role=dialog]') !== null;
}
