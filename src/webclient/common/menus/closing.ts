/** How an open menu closes without a choice: by a press elsewhere, by Escape or, where the page wants it, by itself. */
import { page } from '../../../page';
import { isInApp } from '../session';
import type { JovrelMenu } from './menu';
import './settings';

/** A press that belongs to a menu. */
let ownPress: Event | undefined;
/** Whether the next press elsewhere leaves the menu open: it is still the one that opened it. */
let opening = false;
let timer: ReturnType<typeof setTimeout> | undefined;

const pressName = (): 'touchstart' | 'click' => (isInApp() ? 'touchstart' : 'click');

export function listenOutside({ event }: JovrelMenu): void {
  // A click is on its way to the document while its handler opens a menu. In the app it comes after the touch.
  opening = !isInApp() || event?.type === 'touchstart';
  document.addEventListener(pressName(), menu_checkClick);
  document.addEventListener('keydown', menu_checkMenuKey);
}

export function stopListeningOutside(): void {
  document.removeEventListener(pressName(), menu_checkClick);
  document.removeEventListener('keydown', menu_checkMenuKey);
  keepOpen();
}

/** This press does not count as one elsewhere. */
export function markAsOwnPress(press: Event): void {
  ownPress = press;
}

function menu_checkClick(press: Event): void {
  if (press === ownPress) return;
  if (opening) opening = false;
  else page.jovrelRootMenu?.close();
}

function menu_checkMenuKey(event: KeyboardEvent): void {
  if (event.key === 'Escape') page.jovrelRootMenu?.close();
}

/** Closes the menu when the pointer stays away from it, on pages that set a time for that. */
export function closeAfterAWhile(): void {
  keepOpen();
  if (page.jovrelMenuTimeout) timer = setTimeout(jovrelMenuCheck, page.jovrelMenuTimeout);
}

export function keepOpen(): void {
  clearTimeout(timer);
}

function jovrelMenuCheck(): void {
  page.jovrelRootMenu?.close();
  page.jovrelRootMenu = null;
}
