/** What stands on the picture of a map: bubbles, pictures, and the areas that take clicks. */
import { page } from '../../../../page';
import { hexToRgb } from '../../../common/colours/conversions';
import { GetElementWithId } from '../../../common/elements';
import '../settings/frameSettings';

/** Numbers what is drawn, for its ids. */
let drawn = 0;
/** What stands on the picture now. */
let shown: HTMLElement[] = [];

export function removeDrawing(): void {
  for (const element of shown) element.remove();
  shown = [];
}

/** How far right and down of its place a picture begins, so that its foot stands there. */
const SHIFTS: Readonly<Record<string, readonly [x: number, y: number]>> = {
  Markers_Bar: [6, -40],
  Markers_BarCil: [6, -40],
  Markers_Pin: [1, -27],
};

/** @param value the bubble's size in pixels */
export function addBubble(left: number, top: number, value: number, colour: string): void {
  const size = page.iMarkerHeight;
  const block = document.createElement('div');
  block.id = `div${drawn++}`;
  block.style.cssText = `position:absolute;width:${size}px;height:${size}px;pointer-events:none`;
  placeAt(block, left - size / 3, top - size / 3);
  show(block, document.body);
  console.log(`addNewBubble id=${block.id} val=${value}  color=${colour}`);
  addNewBubble(value, block.id, colour);
}

/** Draws a bubble into the middle of a block, at most as large as that. */
export function addNewBubble(value: number, containerId: string, colour: string): void {
  const size = Math.min(value, page.iMarkerHeight);
  const channels = hexToRgb(colour);
  const { r, g, b } = typeof channels === 'object' && channels ? channels : { r: 0, g: 0, b: 0 };
  const bubble = document.createElement('div');
  bubble.style.cssText = `width:${size}px;height:${size}px;border-radius:50%;background:radial-gradient(circle ${size * 0.75}px at 50% 30%,rgba(${r},${g},${b},0.1),rgba(69,114,167,0.25))`;
  placeAt(bubble, (page.iMarkerHeight - size) / 2, (page.iMarkerHeight - size) / 2);
  bubble.style.position = 'absolute';
  GetElementWithId(containerId)?.append(bubble);
}

export function addImg(left: number, top: number, address: string): HTMLImageElement {
  const [x, y] = SHIFTS[page.sEffect] ?? [0, 0];
  const image = document.createElement('img');
  image.id = `MapImg${drawn++}`;
  image.alt = '';
  image.src = address;
  image.style.cssText = 'position:absolute;border:0';
  placeAt(image, left + x, top + y);
  show(image, document.body);
  return image;
}

/** @param coordinates of a circle: its centre and radius, "100,172,8" */
export function AddArea(
  mapName: string,
  shape: string,
  coordinates: string,
  link: string,
  action: () => void,
  title: string,
): void {
  const map = document.getElementsByName(mapName)[0] ?? GetElementWithId(mapName);
  if (!(map instanceof HTMLMapElement)) return;
  const area = document.createElement('area');
  Object.assign(area, { shape, coords: coordinates, href: link, title, alt: title });
  area.addEventListener('click', (event) => {
    event.preventDefault(); // the link only makes it one that people can reach
    action();
  });
  show(area, map);
}

function show(element: HTMLElement, where: HTMLElement): void {
  where.append(element);
  shown.push(element);
}

function placeAt(element: HTMLElement, left: number, top: number): void {
  element.style.left = `${left}px`;
  element.style.top = `${top}px`;
}
