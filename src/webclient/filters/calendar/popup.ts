/** The layer above the page in which a calendar pops up. A page has one, and one calendar is open in it at a time. */
import { page, type StagePage } from '../../../page';
import { fingerScale } from '../../common/device/fingerSize';
import { GetElementWithId } from '../../common/elements';
import { codeOf, ESCAPE } from '../../common/inputs/keys';
import { focusAgain } from '../../common/keyboard/focus';

declare module '../../../page' {
  interface PageState {
    /** How far from its window's edge an analysis begins: the width of the tree beside it. */
    calendarLeftMinus: number;
  }
}
page.calendarLeftMinus ??= 0;

const LAYER = 'calendarDiv1';
/** What stays free between the calendar and the edge that it would pass. */
const EDGE = 6;

/** The click that opened the calendar, on its way up to the page; none while that is still to come. */
let opening: Event | undefined;
/** What had the focus then, and gets it back. */
let opener: Element | null = null;

/** The layer, made at its first use. Other features look for it by its id. */
export function popupLayer(): HTMLElement {
  const existing = GetElementWithId(LAYER);
  if (existing) return existing;
  const layer = document.createElement('div');
  layer.id = LAYER;
  layer.className = 'calendar';
  layer.style.cssText = 'position: absolute; left: 0; top: 0; visibility: hidden';
  document.body.append(layer);
  return layer;
}

export function showCalendarDiv(): void {
  Object.assign(popupLayer().style, { visibility: 'visible', zIndex: '500', overflow: 'visible' });
  const { event } = window;
  const hasNoClick = event?.type === 'touchend' && event.defaultPrevented; // as when a menu of the app is tapped
  opening = hasNoClick || /^(?:click|key)/.test(event?.type ?? '') ? event : undefined;
  if (!popupLayer().contains(document.activeElement)) opener = document.activeElement;
  popupLayer().querySelector<HTMLElement>('.calendar_today')?.focus({ preventScroll: true });
  document.body.toggleAttribute('data-calendar', true);
  document.addEventListener('click', closeFromOutside);
  document.addEventListener('keydown', closeByEscape);
}

export function hideCalendarDiv(): void {
  const layer = GetElementWithId(LAYER);
  if (layer?.contains(document.activeElement) && opener instanceof HTMLElement) focusAgain(opener);
  if (layer) layer.style.visibility = 'hidden';
  document.body.toggleAttribute('data-calendar', false);
  document.removeEventListener('click', closeFromOutside);
  document.removeEventListener('keydown', closeByEscape);
}

/** What does something in the calendar leaves it open. */
function closeFromOutside(press: Event): void {
  opening ??= press;
  const path = press.composedPath();
  const isStep =
    path.includes(popupLayer()) && path.some((each) => each instanceof Element && each.matches('button,select'));
  if (press !== opening && !isStep) hideCalendarDiv();
}

function closeByEscape(event: KeyboardEvent): void {
  if (event.key === 'Escape' || codeOf(event) === ESCAPE) hideCalendarDiv();
}

/** Puts the calendar under a point of the window, or as near to it as the whole calendar is seen. */
export function placeCalendar(x: number, y: number): void {
  const layer = popupLayer();
  const stage = window as unknown as StagePage;
  const scale = fingerScale();
  const shown = stage.zoomratio ?? 1;
  const { clientWidth, clientHeight } = document.documentElement;
  const width = layer.offsetWidth * scale;
  const height = layer.offsetHeight * scale;
  const left = within((x - page.calendarLeftMinus) / shown - width / 2, width, clientWidth);
  const top = within(y / shown, height, clientHeight);
  Object.assign(layer.style, {
    left: `${left + window.scrollX}px`,
    top: `${top + window.scrollY}px`,
    transformOrigin: '0 0',
    transform: scale === 1 ? '' : `scale(${scale})`,
  });
}

function within(start: number, size: number, room: number): number {
  return Math.max(0, start + size > room ? room - size - EDGE : start);
}
