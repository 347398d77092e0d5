/** The list of the person's favourites: dashboards, then analyses, then reports. */
import { page } from '../../../../page';
import { specialcharstohtml } from '../../../common/markup';
import type { Key } from '../../../data/catalogue/cubes';
import '../../../data/stageState/userValues';
import { openAnalysis, openReport, openStage } from '../clicks';
import { mainPage } from '../neighbours';
import { canChangePictures, changePicture } from './picture';

declare module '../../../../page' {
  interface PageState {
    /** Their pictures: the number of the kind for its own, or the name of a file. */
    aImgsFAVSxUSR: Key[];
    aKeysFAVSxUSREAS: Key[];
    aNamsFAVSxUSREAS: string[];
    aImgsFAVSxUSREAS: Key[];
    aKeysFAVSxUSRARS: Key[];
    aNamsFAVSxUSRARS: string[];
    aImgsFAVSxUSRARS: Key[];
  }
}

export interface Favourite {
  /** The kind and the key, such as "ESC_12". */
  id: string;
  name: string;
  kind: number;
  /** The address of the person's own picture, or the number of the kind. */
  source: Key;
}

/** The kinds with the ends of the names of their lists. */
const KINDS = [
  { kind: 1, prefix: 'ESC_', lists: 'FAVSxUSR', picture: 'fav_default_escenario.png', open: openStage },
  { kind: 2, prefix: 'EAS_', lists: 'FAVSxUSREAS', picture: 'fav_default_eas.png', open: openAnalysis },
  { kind: 3, prefix: 'ARS_', lists: 'FAVSxUSRARS', picture: 'fav_default_reporte.png', open: openReport },
] as const;

let list: HTMLElement | undefined;

export function favouritesList(): HTMLElement {
  list = document.createElement('div');
  list.className = 'explorerFavourites';
  fillFavList();
  return list;
}

/** Shows the favourites as they are now. */
export function fillFavList(): void {
  list?.replaceChildren(...favourites().map(itemOf));
}

function favourites(): Favourite[] {
  const main = mainPage();
  return KINDS.flatMap(({ kind, prefix, lists }) =>
    (main?.[`aKeys${lists}`] ?? []).map((key, position) => {
      const picture = main?.[`aImgs${lists}`]?.[position] ?? kind;
      return {
        id: prefix + key,
        name: specialcharstohtml(main?.[`aNams${lists}`]?.[position] ?? ''),
        kind,
        source: String(picture) === String(kind) ? kind : page.sPathFavImages + picture,
      };
    }),
  );
}

function itemOf(favourite: Favourite): HTMLElement {
  const { id, name, kind } = favourite;
  const item = document.createElement('div');
  item.className = 'explorerFavourite';
  item.dataset.id = id;
  const open = buttonWith(name, () => KINDS[kind - 1]?.open(id.slice(4)));
  open.append(pictureOf(favourite), name);
  item.append(open);
  if (!canChangePictures()) return item;
  const change = buttonWith(page.ML[632] ?? '', () => changePicture(favourite, callbackChangeFavImage));
  change.className = 'config-image';
  item.append(change);
  return item;
}

/** The dialog has closed: with the favourite's id, markup that we make ourselves and the address of its new picture. */
export function callbackChangeFavImage(
  answer: readonly unknown[] | null | undefined,
  more: readonly [name: string, kind: number] | null | undefined,
): void {
  const [id, , source] = answer ?? [];
  const item = [...(list?.children ?? [])].find((each) => (each as HTMLElement).dataset.id === id);
  if (!item || !source || !more) return;
  const [name, kind] = more;
  keepPicture(String(id), kind, String(source));
  item.replaceWith(itemOf({ id: String(id), name, kind, source: String(source) }));
}

/** The main page's lists outlive the explorer, and fill it the next time. */
function keepPicture(id: string, kind: number, source: string): void {
  const main = mainPage();
  const lists = KINDS[kind - 1]?.lists;
  if (!main || !lists || !source.startsWith(page.sPathFavImages)) return;
  const position = (main[`aKeys${lists}`] ?? []).findIndex((key) => String(key) === id.slice(4));
  const pictures = main[`aImgs${lists}`];
  if (position >= 0 && pictures) pictures[position] = source.slice(page.sPathFavImages.length);
}

function buttonWith(title: string, click: () => unknown): HTMLButtonElement {
  const button = document.createElement('button');
  Object.assign(button, { type: 'button', title });
  button.addEventListener('click', click);
  return button;
}

/** A picture of the person's own is fetched again each time, as it may have changed under its name. */
function pictureOf({ kind, source }: Favourite): HTMLImageElement {
  const picture = new Image(25, 25);
  picture.alt = page.ML[361] ?? '';
  picture.src = String(source) === String(kind) ? `images/${KINDS[kind - 1]?.picture}` : `${source}?v=${Date.now()}`;
  return picture;
}
