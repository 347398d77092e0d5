/** How an open menu closes without a choice: by a press elsewhere, by Escape or, where the page wants it, by itself. */
import { page } from '../../../page';
import { codeOf, ESCAPE } from '../inputs/keys';
import { whenTurnedAway } from '../keyboard/turningAway';
import { isInApp } from '../pageContext';
import type { JovrelMenu } from './menu';
import './settings';

/** The open menu. Pages may have forgotten it by the time that it closes. */
let open: JovrelMenu | undefined;
/** A press that belongs to a menu. */
let ownPress: Event | undefined;
/** The press that opened the menu leaves it open, and so does the click that it may end in. */
let opening: Event | undefined;
let clickFollows = false;
const BEFORE_CLICK = /^(?:touch|pointer|mouse)(?:start|down|end|up)$/;
let timer: ReturnType<typeof setTimeout> | undefined;

let stopWatching = () => {};

export function listenOutside(menu: JovrelMenu): void {
  open = menu;
  opening = window.event;
  clickFollows = BEFORE_CLICK.test((menu.event ?? opening)?.type ?? '');
  menu_registerClickEvent();
  menu_registerMenuKeyEvent();
  stopWatching = whenTurnedAway(() => menu.close()); // the press there may have opened the next one by then
  document.body.toggleAttribute('data-menu', true);
}

export function stopListeningOutside(): void {
  menu_unregisterClickEvent();
  menu_unregisterMenuKeyEvent();
  stopWatching();
  document.body.toggleAttribute('data-menu', false);
  keepOpen();
}

export function menu_registerClickEvent(): void {
  document.addEventListener('pointerdown', beginPress, true);
  // In the app a menu closes as soon as the finger comes down beside it.
  if (isInApp()) document.addEventListener('touchstart', menu_checkClick, { passive: false });
  document.addEventListener('click', menu_checkClick);
}

export function menu_unregisterClickEvent(): void {
  document.removeEventListener('pointerdown', beginPress, true);
  document.removeEventListener('touchstart', menu_checkClick);
  document.removeEventListener('click', menu_checkClick);
}

export function menu_registerMenuKeyEvent(): void {
  document.addEventListener('keydown', menu_checkMenuKey);
}

export function menu_unregisterMenuKeyEvent(): void {
  document.removeEventListener('keydown', menu_checkMenuKey);
}

/** This press does not count as one elsewhere. */
export function markAsOwnPress(press: Event): void {
  ownPress = press;
}

/** Its click is no longer that of the press that opened the menu, which may have had none. */
function beginPress(): void {
  clickFollows = false;
}

export function menu_checkClick(press: Event): void {
  if (press === ownPress || press === opening) return;
  if (clickFollows && press.type === 'click') clickFollows = false;
  else open?.close();
  // The page took no presses until now, and its click is still to come.
  if (press.type === 'touchstart' && press.target === document.documentElement) press.preventDefault();
}

export function menu_checkMenuKey(event: KeyboardEvent): void {
  if (event.key === 'Escape' || codeOf(event) === ESCAPE) page.jovrelRootMenu?.close();
}

/** Closes the menu when the pointer stays away from it, on pages that set a time for that. */
export function closeAfterAWhile(): void {
  keepOpen();
  if (page.jovrelMenuTimeout) timer = setTimeout(jovrelMenuCheck, page.jovrelMenuTimeout);
}

export function keepOpen(): void {
  clearTimeout(timer);
}

/** The page's own timers may ask for this, too. */
export function jovrelMenuCheck(): void {
  page.jovrelRootMenu?.close();
  page.jovrelRootMenu = null;
}
