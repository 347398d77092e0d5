/** Moving the thumbs of sliders: by mouse, finger and keyboard. What they chose shows once they are let go. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { isReadDashboard } from '../../common/pageKind';
import { placeThumb, redrawLineRange, setInfodivTitle, THUMB } from './elements';
import type { jovrelSlider } from './slider';

interface Thumb {
  readonly slider: jovrelSlider;
  readonly element: HTMLElement;
  readonly isStart: boolean;
}

/** The thumb that moves, and where its slider begins on the page. */
let moved: (Thumb & { readonly left: number; readonly top: number }) | undefined;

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

function doMouseDownSlider(event: MouseEvent | TouchEvent): void {
  const thumb = thumbAt(event.target);
  if (!thumb) return;
  const isMouse = event instanceof MouseEvent;
  const { x, y } = pointerOf(event);
  const box = placeOf(thumb.element);
  const isInside = x >= box.left && x <= box.left + THUMB && y >= box.top && y <= box.top + THUMB;
  if (isMouse && (event.button !== 0 || thumb.slider.touchEvts || !isInside)) return;
  moved = { ...thumb, ...placeOf(thumb.element.parentElement ?? thumb.element) };
  if (!isMouse) event.preventDefault(); // no mouse follows
}

function doMouseMoveSlider(event: MouseEvent | TouchEvent): void {
  if (!moved || !isReadDashboard()) return;
  const { slider, element, left, top } = moved;
  const place = Math.min(Math.max(pointerOf(event).x - left - THUMB / 2, 0), slider.width);
  moveThumb(moved, slider.calcPXtoVal(place), place);
  setInfodivTitle(left + place, top - TITLE_ABOVE, element.querySelector('img')?.title ?? '');
  event.preventDefault();
  event.stopPropagation();
}

function doMouseUpSlider(): void {
  const thumb = moved;
  moved = undefined;
  const title = GetElementWithId('idSliderTitle');
  if (title) title.style.visibility = 'hidden';
  thumb?.slider.callBack();
}

/** The browser would carry the picture of the thumb away. */
function doDragStartSlider(event: DragEvent): void {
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
  if (isStart) slider.setValIni(position);
  else slider.setValFin(position);
  placeThumb(slider, element, left, position);
  redrawLineRange(slider.elemId);
}

function thumbAt(target: EventTarget | null): Thumb | undefined {
  const element = target instanceof Element ? target.closest<HTMLElement>('.chartSliderThumb') : null;
  const [, end, tableId = ''] = /^div_select_(ini|fin)(.*)$/.exec(element?.id ?? '') ?? [];
  const slider = page.oSliderRanges[tableId];
  return element && slider ? { slider, element, isStart: end === 'ini' } : undefined;
}

/** On the page, as is where an element lies. */
function pointerOf(event: MouseEvent | TouchEvent): { x: number; y: number } {
  const { pageX = 0, pageY = 0 } = (event instanceof MouseEvent ? event : event.touches[0]) ?? {};
  return { x: pageX, y: pageY };
}

function placeOf(element: HTMLElement): { left: number; top: number } {
  const { left, top } = element.getBoundingClientRect();
  return { left: left + window.scrollX, top: top + window.scrollY };
}
