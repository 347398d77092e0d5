/** The gallery of charts, gauges, maps and views. It only shows them: nothing that is marked in it changes a component. */
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { attempt } from '../../common/attempt';
import { type Shelf, shelves, type Tile } from './tiles';

declare module '../../../page' {
  interface PageState {
    /** The kind that was marked last in the gallery, by its id. */
    lastSelect: string | null;
  }
}
page.lastSelect ??= null;

const PICTURES = 'images/templates/';
const MARKED = '#FF0000';
const FOOT = 40;

/** What people see for the properties of a map, whatever its kind. */
export function showMapConfigData(_effect: string, _map: object): void {
  showComponentGallery();
}

/** In the middle of the page, and above all of it. */
export function showComponentGallery(_component?: unknown): void {
  attempt({
    showComponentGallery() {
      const size = { width: 880, height: 550 };
      const opened = ui.windows().open({ id: 'compGallery', title: 'Galleria', ...size, center: true, modal: true });
      const layout = ui.layout(opened.content, { col: ['shelves', 'foot'] }, { foot: { size: FOOT, fixed: true } });
      const tabs = ui.tabs(layout.cells('shelves').content);
      for (const shelf of shelves) tabs.add(shelf.id, shelf.name).content.append(shelfElement(shelf));
      layout.cells('foot').content.append(button('cmdAccept', 'Accept', 100), button('cmdCancel', 'Cancel', 190));
    },
  });
}

function shelfElement({ width, height, tiles }: Shelf): HTMLElement {
  const element = document.createElement('div');
  element.className = 'galleryShelf';
  element.style.setProperty('--tile-width', `${width}px`);
  element.append(...tiles.map((tile) => tileElement(tile, width, height)));
  return element;
}

function tileElement({ name, layers, height: ownHeight }: Tile, width: number, height: number): HTMLElement {
  const element = document.createElement('button');
  element.type = 'button';
  Object.assign(element.style, { width: `${width}px`, height: `${height}px` });
  const pictures = layers.map(([id, file]) => {
    const picture = new Image(width, ownHeight ?? height);
    return Object.assign(picture, { id, src: PICTURES + file, alt: '' });
  });
  Object.assign(pictures.at(-1) ?? {}, { title: name, alt: name });
  element.append(...pictures);
  element.addEventListener('click', () => {
    element.style.backgroundColor = MARKED;
    page.lastSelect = layers.at(-1)?.[0] ?? null;
  });
  return element;
}

function button(id: string, label: string, left: number): HTMLElement {
  const element = document.createElement('button');
  Object.assign(element, { id, type: 'button', textContent: label });
  Object.assign(element.style, { position: 'absolute', left: `${left}px`, top: '5px', width: '80px' });
  return element;
}
