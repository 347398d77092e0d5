/** Keys that the server's pages keep from doing what they usually do, by the codes of those pages. */
import { pageWith, type StagePage } from '../../../page';

const BACKSPACE = 8;
const TAB = 9;
export const ENTER = 13;
export const ESCAPE = 27;
/** As typed characters %, ', +, - and . and the digits; as pressed keys also the arrows and Delete. */
const OF_NUMBERS = new Set([BACKSPACE, 37, 39, 43, 45, 46, 48, 49, 50, 51, 52, 53, 54, 55, 56, 57]);

export function codeOf(event: KeyboardEvent): number {
  return event.keyCode || event.charCode;
}

/** Markup may leave the event to be found. */
export function currentKey(): KeyboardEvent {
  return window.event as KeyboardEvent;
}

/** For inputs that take numbers. */
export function check_datanumber(event = currentKey()): void {
  if (!OF_NUMBERS.has(codeOf(event))) swallow(event);
}

/** For inputs whose form must not be sent by Enter. */
export function check_keypress(event = currentKey()): void {
  if (codeOf(event) === ENTER) swallow(event);
}

/** For the steps of a wizard, where only the search box is written in. */
export function checkBackKey(event: KeyboardEvent): void {
  if (codeOf(event) === BACKSPACE && (event.target as Element).id !== 'filter_dims') swallow(event);
}

/** Escape puts away what floats above the page. */
export function keyDown(event: KeyboardEvent): void {
  if (codeOf(event) !== ESCAPE) return;
  pageWith<StagePage>(window, 'hideCalendarDiv')?.hideCalendarDiv?.();
  pageWith<StagePage>(window, 'removeChild_oDivTB')?.removeChild_oDivTB?.();
}

/** Tab types a tab into this text area. */
export function TextArea_onkeydown(area: HTMLTextAreaElement): void {
  const { event } = window;
  if (!event || event.target !== area || codeOf(event as KeyboardEvent) !== TAB) return;
  area.setRangeText('\t', area.selectionStart, area.selectionEnd, 'end');
  event.preventDefault();
}

function swallow(event: Event): void {
  event.preventDefault();
  event.stopPropagation();
}
