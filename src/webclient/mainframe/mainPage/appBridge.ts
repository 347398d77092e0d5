/** What the phone app asks the main page for, and what it leaves here. */
import { page } from '../../../page';
import { getMultLanFrase } from '../../common/values/translatedNames';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/stageState/userValues';
import { explorerWith, stageWith } from './frames';

declare module '../../../page' {
  interface PageState {
    /** Lines for the app's own log. */
    aStackMsg: string[];
    /** What the list of analyses without a connection selects when it starts again: a set of data, an analysis. */
    sMiniCubeIdActual: string | null;
    sEASIdActual: string | null;
  }
}
page.aStackMsg ??= [];

/** An entry of the app's menus. */
export interface ExplorerMenuEntry {
  textLabel: string;
  /** The key of a group, a dashboard or an analysis. The entry "New" has 4, the ends of a list have -2. */
  urlAssigned: Key;
  /** The dashboards of a group; -1 leads back. */
  childKeys: Key[];
  childNames: string[];
  /** In the list of favourites: 0 "New", 1 a dashboard, 2 an analysis. */
  type?: 0 | 1 | 2;
}

/** Keys and names of favourites stand at the same places: dashboards, and analyses as "FAV_OPEN_" and their number. */
type Entries = Readonly<Record<string, unknown>> | readonly unknown[];
/** The server writes null for a list without entries. */
type Favourites = Record<'aKeysFAVS' | 'aNamsFAVS' | 'aKeysFAVSxUSR' | 'aNamsFAVSxUSR', Entries | null>;

/** The app's lists are flat; the page's own have submenus, and dashboards copy them as they are. */
let fromApp: Partial<Favourites> | undefined;

/** The groups of dashboards. */
export function getDashboardsInfo(): ExplorerMenuEntry[] {
  return explorerWith('getDashboardsInfo')?.getDashboardsInfo?.() ?? [];
}

/** The app brings its favourites along; without any it gets those that it brought last. */
export function getFavsInfo(brought?: Partial<Favourites> | null): ExplorerMenuEntry[] {
  fromApp = brought ?? fromApp;
  const { aKeysFAVS, aNamsFAVS, aKeysFAVSxUSR, aNamsFAVSxUSR }: Partial<Favourites> = fromApp ?? page;
  return [
    menuEntry(page.ML[50] ?? '', 4, 0),
    ...Object.entries(aKeysFAVSxUSR ?? []).map(([place, key]) =>
      menuEntry(textAt(place, aNamsFAVSxUSR), key as Key, 1),
    ),
    ...Object.entries(aKeysFAVS ?? []).flatMap(([place, key]) => {
      if (typeof key === 'object') return []; // a submenu
      const number = Number.parseInt(String(key).replace('FAV_OPEN_', ''), 10);
      return menuEntry(getMultLanFrase(textAt(place, aNamsFAVS)), number, 2);
    }),
  ];
}

function menuEntry(textLabel: string, urlAssigned: Key, type: 0 | 1 | 2): ExplorerMenuEntry {
  return { textLabel, urlAssigned, childKeys: [], childNames: [], type };
}

function textAt(place: string, texts: Entries | null | undefined): string {
  return String(Reflect.get(texts ?? [], place) ?? '');
}

/** The app has the analysis ready. */
export function appOpenFav(favourite: Key): void {
  appClearTextLog();
  stageWith('OpenFav')?.OpenFav?.(favourite, '', true);
}

export function setXylarMainAppInfo(remembered: { minicube?: string | null; easid?: string | null }): void {
  if (remembered.minicube !== undefined) page.sMiniCubeIdActual = remembered.minicube;
  if (remembered.easid !== undefined) page.sEASIdActual = remembered.easid;
}

export function appClearTextLog(): void {
  page.aStackMsg.length = 0;
}

export function appAddTextLog(text: string): void {
  page.aStackMsg.push(text);
}

export function appGetTextLog(): string {
  return page.aStackMsg.join('\n');
}
