/**
 * Charts and gauges that the server draws as pictures. It draws one for each row, or range of rows, that somebody asks
 * for, and beside it writes the picture's hot points, the areas that answer to the pointer.
 */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { whereAnswered } from '../../common/requests/onServer';

/** By table, then by row or range of rows. */
type ByRows = Record<string, Record<string, string>>;

declare module '../../../page' {
  interface PageState {
    /** The pictures that the server has drawn, and their hot points. */
    aChartsTablesRowsGenerated: ByRows;
    aChartsTablesRowsGeneratedMeta: ByRows;
    aGaugesTablesRowsGenerated: ByRows;
    aGaugesTablesRowsGeneratedMeta: ByRows;
    /** The files whose hot points are about to be asked for, and the timers that wait for them; 0 for none. */
    sChartMetaData: string;
    sGaugeMetaData: string;
    timerChartUpDateHotPoints: number;
    timerGaugeUpDateHotPoints: number;
  }
}
page.aChartsTablesRowsGenerated ??= {};
page.aChartsTablesRowsGeneratedMeta ??= {};
page.aGaugesTablesRowsGenerated ??= {};
page.aGaugesTablesRowsGeneratedMeta ??= {};
page.sChartMetaData ??= '';
page.sGaugeMetaData ??= '';
page.timerChartUpDateHotPoints ??= 0;
page.timerGaugeUpDateHotPoints ??= 0;

/** The names under which the page keeps what belongs to charts and to gauges. */
export const kinds = {
  CHART_: {
    picture: 'CHART_',
    drawn: 'aChartsTablesRowsGenerated',
    hotPoints: 'aChartsTablesRowsGeneratedMeta',
    file: 'sChartMetaData',
    timer: 'timerChartUpDateHotPoints',
    delay: 500,
  },
  GAU_: {
    picture: 'imgGauge_',
    drawn: 'aGaugesTablesRowsGenerated',
    hotPoints: 'aGaugesTablesRowsGeneratedMeta',
    file: 'sGaugeMetaData',
    timer: 'timerGaugeUpDateHotPoints',
    delay: 700,
  },
} as const;

/** What their elements begin with. */
export type PictureKind = keyof typeof kinds;

/** Where the server keeps the pictures of a table. The name is one part of an address. */
export function pictureOf(tableId: string, kind: PictureKind): { image: HTMLImageElement; name: string } | undefined {
  const image = GetElementWithId(kinds[kind].picture + tableId);
  const name = image?.getAttribute('filename');
  return image instanceof HTMLImageElement && name ? { image, name: encodeURIComponent(name) } : undefined;
}

/** The file of the hot points that belong to what a picture shows now, by the picture's id. */
const newest: Record<string, string | undefined> = {};

/** The server writes them while it draws the picture, so they are asked for once that is there. */
export function askForHotPoints(tableId: string, rows: string, kind: PictureKind, file: string): void {
  const { timer, delay, file: waiting, picture } = kinds[kind];
  const path = `${file}.inf`;
  const own = window.setTimeout(() => {
    const image = pictureOf(tableId, kind)?.image;
    const ask = () => {
      if (newest[picture + tableId] !== path) return;
      // Pictures of several tables may be on their way, and only the last one's file is the page's.
      void (page[timer] === own ? upDateHotPoints(tableId, rows, kind) : loadHotPoints(tableId, rows, kind, path));
    };
    if (!image || image.complete) ask();
    else for (const end of ['load', 'error']) image.addEventListener(end, ask, { once: true });
  }, delay);
  page[timer] = own;
  page[waiting] = newest[picture + tableId] = path;
}

/** No rows: those of the picture of the whole table. */
export async function upDateHotPoints(tableId: string, rows: string, kind: PictureKind): Promise<void> {
  const { file, timer } = kinds[kind];
  const own = page[timer];
  await loadHotPoints(tableId, rows, kind, page[file]);
  if (page[timer] === own) stopWaiting(kind);
}

async function loadHotPoints(tableId: string, rows: string, kind: PictureKind, path: string): Promise<void> {
  if (!path || !hotPointsElement(tableId, kind)) return;
  const { hotPoints, picture } = kinds[kind];
  const wanted = newest[picture + tableId];
  try {
    const markup = await getChartMap(path);
    remember(page[hotPoints], tableId, rows || '0', markup);
    if (newest[picture + tableId] === wanted) showHotPoints(tableId, kind, markup);
  } catch (error) {
    logFailure('upDateHotPoints', error);
  }
}

export function stopWaiting(kind: PictureKind): void {
  const { timer } = kinds[kind];
  clearTimeout(page[timer]);
  page[timer] = 0;
}

export function showHotPoints(tableId: string, kind: PictureKind, markup: string): void {
  newest[kinds[kind].picture + tableId] = undefined; // what is still on its way is late
  const element = hotPointsElement(tableId, kind);
  if (element) element.innerHTML = markup;
}

function hotPointsElement(tableId: string, kind: PictureKind): HTMLElement | null {
  return GetElementWithId(`${kind}${tableId}_metadata`);
}

export function remember(kept: ByRows, tableId: string, rows: string, text: string): void {
  kept[tableId] = { ...kept[tableId], [rows]: text };
}

/** The text of a file of hot points. */
export function getChartMap(path: string): Promise<string> {
  const request = GetXMLHTTP();
  return new Promise((resolve, reject) => {
    request.addEventListener('load', () => resolve(request.responseText));
    request.addEventListener('error', () => reject(new Error(`${path} could not be loaded.`)));
    request.open('GET', whereAnswered(`../../getChartMetadata.php?File=${path}`));
    request.send();
  });
}

export function GetXMLHTTP(): XMLHttpRequest {
  if (!Reflect.has(window, 'XMLHttpRequest')) throw new Error('No XMLHTTP');
  const request = new XMLHttpRequest();
  request.overrideMimeType('text/xml');
  return request;
}
