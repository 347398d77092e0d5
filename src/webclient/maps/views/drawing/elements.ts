/** The elements of a map on its page: the block, its picture and the element that the view is drawn into. */
import { page } from '../../../../page';
import { GetElementWithId } from '../../../common/elements';
import '../../../common/menus/settings';
import { isDesigning } from '../../../common/pageKind';
import '../../../common/pageContext';
import type { clsMapRegion } from '../../model/map';

export interface Size {
  width: number;
  height: number;
}

/** Fits them to the size of the drawing. `id` is the map's, "MAP4" or, on older dashboards, "MapReg4". */
export function fitElements(map: clsMapRegion, id: string, size: Size, isTransparent: boolean): void {
  const blocks = elementsOf(map);
  showBorder(map, blocks);
  if (map.effect === 'ZoneMove') fitPicture(`img${id}`, size);
  if (map.effect === 'TreeMap' || map.effect === 'HeatMap') {
    // These may be larger than their map.
    for (const { style } of [...blocks, GetElementWithId(id)].flatMap((block) => block ?? []))
      style.overflow = isDesigning() ? 'hidden' : 'auto';
    for (const image of elementsOf(map, '_img')) image.setAttribute('src', `${page.jsDir}images/transparent.gif`);
  }
  showBackgroundPicture(map, id, size);
  const areas = elementsOf(map, '_paint');
  if (isTransparent) {
    const block = GetElementWithId(`MapReg${map.index}`);
    for (const { style } of block ? [block, ...areas] : areas) style.backgroundColor = 'transparent';
  }
  for (const { style } of blocks) Object.assign(style, inPixels(size));
  for (const { style } of [...elementsOf(map, '_img'), ...areas]) Object.assign(style, atCorner(size));
}

/** The element that the view is drawn into. */
export function containerOf({ index }: clsMapRegion): string {
  return GetElementWithId(`MAP${index}_paint`) ? `MAP${index}_paint` : `MapReg${index}_paint`;
}

/** Makes room for a copy of the view that fills the window, and says where it is drawn. */
export function addFullScreenCopy(containerId: string, renderTo: string, size: Size): string {
  const id = `graphCont_${containerId.split('_')[0]}`;
  const block = GetElementWithId(id) ?? addFirst(GetElementWithId(renderTo), 'div', id);
  const area = GetElementWithId(`${id}_paint`) ?? addFirst(block, 'div', `${id}_paint`);
  const image = GetElementWithId(`${id}_img`) ?? addFirst(block, 'img', `${id}_img`);
  for (const { style } of [block, area, image]) Object.assign(style, atCorner(size));
  return `graphCont_${containerId}`;
}

function elementsOf({ index }: clsMapRegion, part = ''): HTMLElement[] {
  return [`MAP${index}${part}`, `MapReg${index}${part}`].flatMap((id) => GetElementWithId(id) ?? []);
}

function showBorder({ index, sBorder }: clsMapRegion, blocks: readonly HTMLElement[]): void {
  if (sBorder && sBorder !== 'none') GetElementWithId(`MAP${index}`)?.classList.add('GraphicsShadow');
  else for (const { classList } of blocks) classList.remove('GraphicsShadow');
}

function fitPicture(id: string, size: Size): void {
  const picture = GetElementWithId(id);
  if (picture && picture.offsetWidth !== size.width && picture.offsetHeight !== size.height)
    Object.assign(picture.style, inPixels(size));
}

function showBackgroundPicture({ index, backimage }: clsMapRegion, id: string, size: Size): void {
  const imageId = `MapReg${index}_img`;
  const image = GetElementWithId(imageId) ?? addFirst(GetElementWithId(id), 'img', imageId);
  Object.assign(image.style, { border: '0', ...inPixels(size), visibility: backimage ? 'visible' : 'hidden' });
  if (!backimage) {
    image.removeAttribute('src');
    return;
  }
  const area = GetElementWithId(`${id}_paint`);
  if (area) area.style.backgroundColor = '';
  const folder = page.repository ? `${page.jsDir}${page.repository}/images/` : 'images/';
  image.setAttribute('src', folder + backimage);
}

function addFirst(parent: HTMLElement | null, name: 'div' | 'img', id: string): HTMLElement {
  const element = document.createElement(name);
  element.id = id;
  if (element instanceof HTMLImageElement) element.alt = '';
  parent?.prepend(element);
  return element;
}

function inPixels({ width, height }: Size) {
  return { width: `${width}px`, height: `${height}px` };
}

function atCorner(size: Size) {
  return { position: 'absolute', left: '0', top: '0', ...inPixels(size) };
}
