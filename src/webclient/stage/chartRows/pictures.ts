/**
 * Charts and gauges that the server draws as pictures. It draws one for each row, or range of rows, that somebody asks
 * for, and beside it writes the picture's hot points, the areas that answer to the pointer.
 */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';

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

/** Where the server keeps the pictures of a table. */
export function pictureOf(tableId: string, kind: PictureKind): { image: HTMLImageElement; name: string } | undefined {
  const image = GetElementWithId(kinds[kind].picture + tableId);
  const name = image?.getAttribute('filename');
  return image instanceof HTMLImageElement && name ? { image, name } : undefined;
}

/** The server writes them while it draws the picture, so they are asked for once that is there. */
export function askForHotPoints(tableId: string, rows: string, kind: PictureKind, file: string): void {
  const { timer, delay, file: waiting } = kinds[kind];
  const ask = () => upDateHotPoints(tableId, rows, kind);
  const own = window.setTimeout(() => {
    const image = pictureOf(tableId, kind)?.image;
    if (!image || image.complete) {
      ask();
      return;
    }
    const isThere = () => page[timer] === own && ask();
    for (const end of ['load', 'error']) image.addEventListener(end, isThere, { once: true });
  }, delay);
  page[timer] = own;
  page[waiting] = `${file}.inf`;
}

/** No rows: those of the picture of the whole table. */
export function upDateHotPoints(tableId: string, rows: string, kind: PictureKind): void {
  const { file, hotPoints } = kinds[kind];
  const path = page[file];
  try {
    if (path && hotPointsElement(tableId, kind)) {
      const markup = getChartMap(path);
      showHotPoints(tableId, kind, markup);
      remember(page[hotPoints], tableId, rows || '0', markup);
    }
  } finally {
    stopWaiting(kind);
  }
}

export function stopWaiting(kind: PictureKind): void {
  const { timer } = kinds[kind];
  clearTimeout(page[timer]);
  page[timer] = 0;
}

export function showHotPoints(tableId: string, kind: PictureKind, markup: string): void {
  const element = hotPointsElement(tableId, kind);
  if (element) element.innerHTML = markup;
}

function hotPointsElement(tableId: string, kind: PictureKind): HTMLElement | null {
  return GetElementWithId(`${kind}${tableId}_metadata`);
}

export function remember(kept: ByRows, tableId: string, rows: string, text: string): void {
  kept[tableId] = { ...kept[tableId], [rows]: text };
}

/** The page waits for them: they are short, and no click may meet those of the picture before. */
export function getChartMap(path: string): string {
  const request = GetXMLHTTP();
  request.open('GET', `../../getChartMetadata.php?File=${path}`, false);
  request.send();
  return request.responseText;
}

export function GetXMLHTTP(): XMLHttpRequest {
  const request = new XMLHttpRequest();
  request.overrideMimeType('text/xml');
  return request;
}
