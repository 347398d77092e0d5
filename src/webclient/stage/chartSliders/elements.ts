/** What a slider looks like. Others find its parts by their ids: tabs and links hide it together with its chart. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../../common/menus/settings';
import type { jovrelSlider, SliderPlace } from './slider';

/** The width and height of a thumb, in pixels. */
export const THUMB = 16;

/** Between the thumbs the line begins and ends a little beside their middles. */
const LINE = { start: THUMB / 2 + 2, shorter: 4 };

/** Fills the block of a slider. One that the page has already stays where it is. */
export function getDIVslider(slider: jovrelSlider): HTMLElement {
  const { elemId, width, bRange, valIni, valFin } = slider;
  const id = `div_graphics${elemId}`;
  const block = GetElementWithId(id) ?? Object.assign(document.createElement('div'), { id, className: 'chartSlider' });
  if (!block.isConnected) {
    placeSlider(block, slider);
    document.body.append(block);
  }
  const box = part('div', `HSTable${elemId}`, 'chartSliderBox');
  box.style.width = `${width + THUMB}px`;
  const line = part('div', `div_line_range${elemId}`, 'dragdealer chartSliderRange');
  const end = thumb(slider, 'fin', valFin);
  end.hidden = line.hidden = !bRange;
  box.append(part('div', '', 'dragdealer'), line, thumb(slider, 'ini', valIni), end);
  const focused = block.contains(document.activeElement) ? document.activeElement?.id : undefined;
  block.replaceChildren(box);
  redrawLineRange(elemId);
  if (focused) GetElementWithId(focused)?.focus({ preventScroll: true });
  return block;
}

/** Its thumbs lie half over the chart. */
export function placeSlider(block: HTMLElement, { left, top }: SliderPlace): void {
  Object.assign(block.style, { left: `${left}px`, top: `${top - THUMB / 2}px` });
}

function part(name: 'div' | 'img', id: string, className = ''): HTMLElement {
  return Object.assign(document.createElement(name), { id, className });
}

function thumb(slider: jovrelSlider, end: 'ini' | 'fin', position: number): HTMLElement {
  const { elemId } = slider;
  const element = part('div', `div_select_${end}${elemId}`, 'chartSliderThumb');
  const image = part('img', `img_select_${end}${elemId}`);
  Object.assign(image, { src: `${page.jsDir}images/gadget_pageup.png`, draggable: false, alt: '', tabIndex: 0 });
  image.role = 'slider';
  element.append(image);
  placeThumb(slider, element, slider.calcValtoPX(position), position);
  return element;
}

/** Both may differ: a thumb follows the pointer also between two stops. */
export function placeThumb(slider: jovrelSlider, thumb: HTMLElement, left: number, position: number): void {
  thumb.style.left = `${left}px`;
  const image = thumb.firstElementChild;
  if (!(image instanceof HTMLElement)) return;
  image.title = String(slider.getTitle(position));
  Object.assign(image, { ariaValueMin: '0', ariaValueMax: String(slider.valTot), ariaValueNow: String(position) });
  image.ariaValueText = image.title;
}

/** Draws the line between the thumbs, wherever they stand. */
export function redrawLineRange(tableId: string): void {
  const line = GetElementWithId(`div_line_range${tableId}`);
  const thumbs = ['ini', 'fin'].map((end) => GetElementWithId(`div_select_${end}${tableId}`));
  const [left = 0, right = 0] = thumbs
    .map((thumb) => Number.parseFloat(thumb?.style.left ?? '') || 0)
    .sort((one, other) => one - other);
  if (!line) return;
  line.style.left = `${left + LINE.start}px`;
  line.style.width = `${Math.max(right - left - LINE.shorter, 0)}px`;
}

/** A chart drawn here, one of the server, or the table itself. */
export function chartOf(tableId: string): HTMLElement | null {
  return GetElementWithId(`D${tableId}_CHART`) ?? GetElementWithId(`CHART${tableId}`) ?? GetElementWithId(tableId);
}

/** The one box that names the stop of the thumb that moves. */
export function setDIVTitle(): HTMLElement {
  const id = 'idSliderTitle';
  const box = GetElementWithId(id) ?? part('div', id, 'sliderTitle');
  if (!box.isConnected) {
    box.style.visibility = 'hidden';
    document.body.append(box);
  }
  return box;
}

export function setInfodivTitle(left: number, top: number, text: string): void {
  const box = setDIVTitle();
  box.textContent = text;
  Object.assign(box.style, { left: `${left}px`, top: `${top}px`, visibility: 'visible' });
}
