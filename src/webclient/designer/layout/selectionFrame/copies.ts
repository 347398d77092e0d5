/** The half-transparent copies that follow the pointer, while the elements themselves wait where they are. */
import { luminance_get } from '../../../common/colours/brightness';
import { PLACES } from '../../../common/components/componentSettings';
import { FT_HTML } from '../../../common/components/componentTypes';
import { readablePage } from '../../../common/windows/otherPages';
import { settingsOf } from '../components';
import { isDashboardLayout } from '../mode';
import type { MovingObject } from './movingObject';

/** In pixels, on each side: a copy is as large as its element with it. */
export const COPY_BORDER = 1;
const COPY_ID = 'divtempmove';
/** Over brighter ones a border is black, over others white. */
const BRIGHT = 180;

export const copies = {
  /** A copy of the framed element, or of another one that moves along. It isn't on the page yet. */
  getTempMovingDiv(this: MovingObject, another?: HTMLElement | null, type?: number): HTMLElement {
    const copy = document.createElement('div');
    const original = another ?? this.element;
    if (!original) return copy;
    const { left, top, backgroundColor, overflow, overflowX, overflowY, visibility, zIndex } = original.style;
    copy.className = 'layoutCopy';
    // A component's parts have looks of their own, but the text of a report has that of its element.
    if (!isDashboardLayout()) {
      copy.className += ` ${original.className}`;
      copy.style.cssText = original.style.cssText;
    }
    copy.id = isDashboardLayout() ? `${COPY_ID}_${original.id}` : COPY_ID;
    Object.assign(copy.style, { position: 'absolute', boxSizing: 'content-box', left, top, backgroundColor });
    Object.assign(copy.style, { overflow, overflowX, overflowY, visibility, opacity: '0.7' });
    copy.style.width = `${Math.max(original.offsetWidth - 2 * COPY_BORDER, 0)}px`;
    copy.style.height = `${Math.max(original.offsetHeight - 2 * COPY_BORDER, 0)}px`;
    copy.style.border = `${COPY_BORDER}px dotted ${borderColour()}`;
    copy.style.zIndex = String((Number.parseInt(zIndex, 10) || 0) + 1);
    if (isDashboardLayout() && type !== FT_HTML) copy.style.fontSize = '1px';
    copy.append(...Array.from(original.childNodes, copyOf));
    const frames = original.querySelectorAll('iframe');
    for (const [place, frame] of copy.querySelectorAll('iframe').entries()) showAlike(frame, frames[place]);
    Array.from(original.children).forEach((part, place) => {
      const partOfCopy = copy.children[place];
      if (partOfCopy instanceof HTMLElement) partOfCopy.style.fontSize = getComputedStyle(part).fontSize;
    });
    return copy;
  },

  /** Where the pointer is, or the finger that just touched, counted from the corner of what it presses. */
  getLayerXY(
    this: MovingObject,
    event: MouseEvent | TouchEvent,
    pressed = event.target as Element,
  ): { x: number; y: number } {
    const { clientX, clientY } =
      'changedTouches' in event ? (event.changedTouches[0] ?? { clientX: 0, clientY: 0 }) : event;
    const { left, top } = pressed.getBoundingClientRect();
    return { x: clientX - left, y: clientY - top };
  },
};

/** It looks the same: of a long table it has the rows that are displayed, as all would take a while at every press. */
function copyOf(node: Node): Node {
  if (!(node instanceof Element)) return node.cloneNode(true);
  const isLong = node.matches('.longTable > tbody');
  if (!isLong && !node.matches('.longTable') && !node.querySelector('.longTable')) return node.cloneNode(true);
  const copy = node.cloneNode(false) as Element;
  copy.append(...Array.from(isLong ? node.querySelectorAll(':scope > .inView') : node.childNodes, copyOf));
  return copy;
}

/** What a frame shows, without its scripts. Its page would load again at every press, and run a second time. */
function showAlike(copy: HTMLIFrameElement, original?: HTMLIFrameElement): void {
  for (const name of ['src', 'name']) copy.removeAttribute(name);
  copy.setAttribute('sandbox', '');
  const shown = readablePage(original?.contentWindow)?.document;
  if (!shown) return;
  const root = shown.documentElement.cloneNode(true) as HTMLElement;
  for (const script of root.querySelectorAll('script')) script.remove();
  for (const part of root.querySelectorAll('*'))
    for (const name of part.getAttributeNames()) if (name.startsWith('on')) part.removeAttribute(name);
  const base = document.createElement('base');
  base.href = shown.baseURI;
  root.querySelector('head')?.prepend(base);
  copy.srcdoc = root.outerHTML;
}

/** An element fades while its copy is on the way. */
export function fade(element: Element): void {
  element.classList.add('leaving');
}

/** Its copy has arrived, or is given up. */
export function removeCopy(element: Element, copy: Element): void {
  copy.remove();
  element.classList.remove('leaving');
}

/** Takes away copies that a broken-off move has left behind. */
export function removeCopies(container: Element | null): void {
  const left = isDashboardLayout()
    ? document.querySelectorAll(`[id^="${COPY_ID}_"]`)
    : (container?.querySelectorAll(`#${COPY_ID}`) ?? []);
  for (const copy of left) copy.remove();
}

/** One that stands out from the dashboard's background. */
function borderColour(): string {
  if (!isDashboardLayout()) return BLACK;
  const { size, background, picture } = settingsOf('Stage', PLACES.stage);
  if (!size) return BLACK;
  const colour = String(background ?? '-1');
  const overBackground = contrastTo(colour === '-1' ? '#ffffff' : colour) ?? BLACK;
  const [, , ofSample = ''] = String(picture ?? '').includes('_sample_') ? String(picture).split('_') : [];
  return (ofSample && contrastTo(ofSample.split('.')[0] ?? '')) || overBackground;
}

const BLACK = '#000000';

function contrastTo(colour: string): string | null {
  const brightness = luminance_get(colour.startsWith('#') ? colour : `#${colour}`);
  if (brightness === null) return null;
  return brightness > BRIGHT ? BLACK : '#ffffff';
}
