/** Moving the thumbs of sliders: by mouse, finger and keyboard. What they chose shows once they are let go. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { shownScale } from '../../common/looks/geometry';
import { isReadDashboard } from '../../common/pageKind';
import type { jovrelSlider } from './slider';
import { redrawLineRange, setInfodivTitle, THUMB } from './sliderLook';

declare module '../../../page' {
  interface PageState {
    /** The id of the thumb that moves; empty for none. */
    curElementName: string;
  }
}
page.curElementName ??= '';

interface Thumb {
  readonly slider: jovrelSlider;
  readonly element: HTMLElement;
  readonly isStart: boolean;
}

/** Where the slider of the thumb that moves begins on the page. */
let corner = { left: 0, top: 0 };

/** How far above the slider the name of the stop stands. */
const TITLE_ABOVE = 13;

document.addEventListener('mousedown', doMouseDownSlider);
document.addEventListener('mousemove', doMouseMoveSlider);
document.addEventListener('mouseup', doMouseUpSlider);
document.addEventListener('dragstart', doDragStartSlider);

/** Fingers may touch beside a thumb, which is small. */
export function handleFingersAndKeys(block: HTMLElement): void {
  for (const thumb of block.querySelectorAll<HTMLElement>('.chartSliderThumb')) {
    thumb.addEventListener('touchstart', doMouseDownSlider);
    thumb.addEventListener('touchmove', doMouseMoveSlider);
    for (const end of ['touchend', 'touchcancel']) thumb.addEventListener(end, doMouseUpSlider);
    thumb.addEventListener('keydown', moveByKey);
    for (const end of ['keyup', 'focusout']) thumb.addEventListener(end, () => thumbAt(thumb)?.slider.callBack());
  }
}

export function doMouseDownSlider(event: MouseEvent | TouchEvent): void {
  const thumb = thumbAt(event.target);
  if (!thumb) return;
  const isMouse = event instanceof MouseEvent;
  const scale = shownScale(thumb.element);
  const x = getMouseXPos(event) / scale;
  const y = getMouseYPos(event) / scale;
  const box = placeOf(thumb.element);
  const isInside = x >= box.left && x <= box.left + THUMB && y >= box.top && y <= box.top + THUMB;
  if (isMouse && (event.button !== 0 || thumb.slider.touchEvts || !isInside)) return;
  page.curElementName = thumb.element.id;
  corner = placeOf(thumb.element.parentElement ?? thumb.element);
  if (!isMouse) event.preventDefault(); // no mouse follows
}

export function doMouseMoveSlider(event: MouseEvent | TouchEvent): void {
  const moved = movedThumb();
  if (!moved || !isReadDashboard()) return;
  const { slider, element } = moved;
  const { left, top } = corner;
  const place = Math.min(Math.max(getMouseXPos(event) / shownScale(element) - left - THUMB / 2, 0), slider.width);
  moveThumb(moved, slider.calcPXtoVal(place), place);
  setInfodivTitle(left + place, top - TITLE_ABOVE, element.querySelector('img')?.title ?? '');
  event.preventDefault();
  event.stopPropagation();
}

export function doMouseUpSlider(): void {
  const thumb = movedThumb();
  page.curElementName = '';
  const title = GetElementWithId('idSliderTitle');
  if (title) title.style.visibility = 'hidden';
  thumb?.slider.callBack();
}

/** The browser would carry the picture of the thumb away. */
export function doDragStartSlider(event: DragEvent): void {
  if (event.target instanceof HTMLImageElement) event.preventDefault();
}

const STEPS: Readonly<Record<string, number>> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
};

function moveByKey(event: KeyboardEvent): void {
  const thumb = thumbAt(event.target);
  const step = STEPS[event.key];
  if (!thumb || step === undefined || !isReadDashboard()) return;
  event.preventDefault(); // the page would scroll
  const { slider, isStart } = thumb;
  const position = Math.min(Math.max((isStart ? slider.valIni : slider.valFin) + step, 0), slider.valTot);
  moveThumb(thumb, position, slider.calcValtoPX(position));
}

function moveThumb({ slider, element, isStart }: Thumb, position: number, left: number): void {
  slider.isChosen = true;
  if (isStart) slider.setValIni(position, true);
  else slider.setValFin(position, true);
  element.style.left = `${left}px`;
  redrawLineRange(slider.elemId);
}

/** The chart may have been drawn again meanwhile, with a slider of its own. */
function movedThumb(): Thumb | undefined {
  return page.curElementName ? thumbAt(GetElementWithId(page.curElementName)) : undefined;
}

function thumbAt(target: EventTarget | null): Thumb | undefined {
  const element = target instanceof Element ? target.closest<HTMLElement>('.chartSliderThumb') : null;
  const [, end, tableId = ''] = /^div_select_(ini|fin)(.*)$/.exec(element?.id ?? '') ?? [];
  const slider = page.oSliderRanges[tableId];
  return element && slider ? { slider, element, isStart: end === 'ini' } : undefined;
}

/** Where the pointer is on the page, however far that is scrolled. */
export function getMouseXPos(event: MouseEvent | TouchEvent): number {
  return Math.trunc((event instanceof MouseEvent ? event : event.touches[0])?.pageX ?? 0);
}

export function getMouseYPos(event: MouseEvent | TouchEvent): number {
  return Math.trunc((event instanceof MouseEvent ? event : event.touches[0])?.pageY ?? 0);
}

/** On the page as it is laid out. */
function placeOf(element: HTMLElement): { left: number; top: number } {
  const { left, top } = element.getBoundingClientRect();
  const scale = shownScale(element);
  return { left: (left + window.scrollX) / scale, top: (top + window.scrollY) / scale };
}
