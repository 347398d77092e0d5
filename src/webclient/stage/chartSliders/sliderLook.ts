/** What a slider looks like. Others find its parts by their ids: tabs and links hide it together with its chart. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../../common/menus/settings';

/** The width and height of a thumb, in pixels. */
export const THUMB = 16;

/** Between the thumbs the line begins and ends a little beside their middles. */
const LINE = { start: THUMB / 2 + 2, shorter: 4 };

/** Fills the block of a slider. One that the page has already stays where it is; who gets a new one adds it to the page. */
export function getDIVslider(
  tableId: string,
  left: number,
  top: number,
  width: number,
  isRange: boolean,
  start: number,
  end: number,
  startName: unknown,
  endName: unknown,
): HTMLElement {
  const id = `div_graphics${tableId}`;
  const known = GetElementWithId(id);
  const block = known ?? part('div', id, 'chartSlider swiper-no-swiping');
  if (!known) placeBlock(block, left, top);
  const box = part('div', `HSTable${tableId}`, 'chartSliderBox');
  box.style.width = `${width}px`;
  const line = part('div', `div_line_range${tableId}`, 'dragdealer chartSliderRange');
  stretch(line, start, end);
  const last = thumb(`fin${tableId}`, end, endName);
  last.hidden = line.hidden = !isRange;
  box.append(part('div', '', 'dragdealer'), line, thumb(`ini${tableId}`, start, startName), last);
  const focused = block.contains(document.activeElement) ? document.activeElement?.id : undefined;
  block.replaceChildren(box);
  if (focused) GetElementWithId(focused)?.focus({ preventScroll: true });
  return block;
}

/** The block of a chart on a slide comes and goes with that, and moves with it, too, except in the designer. */
export function addBlock(block: HTMLElement, chart: HTMLElement | null): void {
  const { slide, activeslide } = chart?.closest<HTMLElement>('[data-slide]')?.dataset ?? {};
  if (slide) Object.assign(block.dataset, { slide, activeslide });
  if (chart?.closest('.swiper-slide')) chart.after(block);
  else document.body.append(block);
}

export function placeBlock(block: HTMLElement, left: number, top: number): void {
  Object.assign(block.style, { left: `${left}px`, top: `${top}px` });
}

function part(name: 'div' | 'img', id: string, className = ''): HTMLElement {
  return Object.assign(document.createElement(name), { id, className });
}

function thumb(name: string, left: number, title: unknown): HTMLElement {
  const element = part('div', `div_select_${name}`, 'chartSliderThumb');
  element.style.left = `${left}px`;
  const image = part('img', `img_select_${name}`);
  const src = `${page.jsDir}images/gadget_pageup.png`;
  Object.assign(image, { src, title: String(title), draggable: false, alt: '', tabIndex: 0 });
  image.role = 'slider';
  element.append(image);
  return element;
}

/** Says where a thumb stands, also to those who don't see it. */
export function nameThumb(image: HTMLElement, name: unknown, position: number, last: number): void {
  image.title = String(name);
  Object.assign(image, { ariaValueMin: '0', ariaValueMax: String(last), ariaValueNow: String(position) });
  image.ariaValueText = image.title;
}

/** Draws the line between the thumbs, wherever they stand. */
export function redrawLineRange(tableId: string): void {
  const line = GetElementWithId(`div_line_range${tableId}`);
  const [start = 0, end = 0] = ['ini', 'fin'].map(
    (name) => Number.parseFloat(GetElementWithId(`div_select_${name}${tableId}`)?.style.left ?? '') || 0,
  );
  if (line) stretch(line, start, end);
}

function stretch(line: HTMLElement, start: number, end: number): void {
  line.style.left = `${Math.min(start, end) + LINE.start}px`;
  line.style.width = `${Math.max(Math.abs(end - start) - LINE.shorter, 0)}px`;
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
