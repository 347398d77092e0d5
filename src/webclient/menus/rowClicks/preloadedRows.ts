/** Some tables bring the rows below their rows along: a click opens and closes them without the server. */
import { addActions } from '../../common/actions/allowedCalls';
import { GetElementWithId } from '../../common/elements';
import { setStageTableScroll } from '../../table/frozen/scrolling';

addActions({ checkPreLoadedRows });

/** Where the columns that describe the rows stay in view, they are a table of their own. */
const FROZEN = '_FreezeDims';
const ARROW = /img_(?:arrowclose|redarrowopen)\.gif/;
const OPEN = 'img_redarrowopen.gif';
const CLOSED = 'img_arrowclose.gif';

/** Whether the click is still to do something else: the row had nothing to open or close. */
export function checkPreLoadedRows(event: Event | null): boolean {
  event?.stopPropagation();
  const row = event?.target instanceof Element ? event.target.closest('tr') : null;
  const body = row?.parentElement;
  if (!row || !(body instanceof HTMLTableSectionElement)) return true;
  const place = [...body.rows].indexOf(row);
  const children = rowsBelow(body, place);
  if (children.length === 0) return true;
  const opens = !isShown(children[0]);
  const ownId = body.id.replace(FROZEN, '');
  for (const id of [ownId, ownId + FROZEN]) {
    const half = id === body.id ? body : GetElementWithId(id);
    if (half instanceof HTMLTableSectionElement) showBelow(half, place, opens);
  }
  setStageTableScroll(ownId.slice('BT'.length));
  return false;
}

/** Rows open one level at a time: what is further down starts closed. */
function showBelow(body: HTMLTableSectionElement, place: number, opens: boolean): void {
  const children = rowsBelow(body, place);
  const level = levelOf(children[0]);
  changeImgPreLoaded(body.rows[place], opens ? OPEN : CLOSED);
  for (const row of children) {
    row.style.display = opens && levelOf(row) === level ? 'table-row' : 'none';
    changeImgPreLoaded(row, CLOSED);
  }
}

function rowsBelow({ rows }: HTMLTableSectionElement, place: number): HTMLTableRowElement[] {
  const level = levelOf(rows[place]);
  const below: HTMLTableRowElement[] = [];
  for (let next = rows[place + 1]; next && levelOf(next) > level; next = rows[place + 1 + below.length])
    below.push(next);
  return below;
}

/** Rows that neither open nor belong to one have none. */
function levelOf(row: HTMLTableRowElement | undefined): number {
  return Number.parseInt(row?.getAttribute('nPreLoadedLevel') ?? '', 10);
}

function isShown(row: HTMLTableRowElement | undefined): boolean {
  return row?.style.display !== 'none';
}

/** Gives the row's arrow another picture; without a name, that of the other state. */
export function changeImgPreLoaded(row: HTMLTableRowElement | undefined, picture?: string): void {
  for (const image of row?.querySelectorAll('img') ?? []) {
    image.src = image.src.replace(ARROW, (shown) => picture ?? (shown === OPEN ? CLOSED : OPEN));
  }
}
