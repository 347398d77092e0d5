/**
 * What stays in view while a table of a dashboard scrolls in its box: its head, its first columns and its total. The rows
 * scroll in one element, the columns in another around it.
 */
import { page, pageWith, type StagePage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { leaveHiddenCell } from '../../common/keyboard/gridKeys';
import { isDesigning } from '../../common/pageKind';
import { refreshRowsInView } from '../body/longTables/longTables';
import { tableWithId } from '../model/tablesOfPage';
import { JovrelTable, tableBox } from './fixedHeader';
import { setFixedTotalRow } from './fixedTotal';
import { fitFrozenColumns, HEIGHTS_SET } from './frozenColumns';
import { fitAfterImages } from './laterImages';
import {
  keepRowsScrollBarInView,
  leaveRoomForRowsScrollBar,
  rowsScrollBarWidth,
  scrollSideways,
  uncoverColumns,
} from './rowsScrollBar';

/** Frozen columns leave at least this much of the others to be seen, in pixels. */
const LEAST_VIEW = 100;

/** Of a table and all its variants; then a variant that waits for them shows. */
export function setStageAllTableScroll(tableId: string): void {
  setStageTableScroll(tableId);
  const table = tableWithId(tableId);
  if (!table) return;
  const variants = GetElementWithId(`${table.EscId}_CDI`)?.textContent.split(',') ?? [];
  for (const variant of variants) if (variant) setStageTableScroll(`${tableId}_${variant}`);
  pageWith<StagePage>(window, 'ChangeIndEASSOLO')?.ChangeIndEASSOLO(tableId);
}

/** After a table was painted or changed on the page: `tableId` is the painted one, a table's own or a variant's. */
export function setStageTableScroll(tableId: string): void {
  const box = GetElementWithId(`D${tableId}`);
  const rows = GetElementWithId(`DivScrollH${tableId}`);
  for (const scrolled of [box, rows]) scrolled?.addEventListener('scroll', followScroll, { passive: true });
  fitAfterImages(rows, () => fitPlace(tableId, box, rows));
  if (box) places.observe(box);
  refreshRowsInView([`Table${tableId}`, `Table${tableId}_FreezeDims`]);
  const grid = GetElementWithId(`Table${tableId}`);
  if (grid instanceof HTMLTableElement) leaveHiddenCell(grid);
  if (!isDesigning()) setFixedTotalRow(tableId);
  fitPlace(tableId, box, rows);
}

/** The table itself follows its box; what lies over it is measured anew. */
const places = new ResizeObserver((changes) => {
  for (const { target } of changes) {
    const tableId = target.id.slice(1);
    fitPlace(tableId, target as HTMLElement, GetElementWithId(`DivScrollH${tableId}`));
  }
});

function fitPlace(tableId: string, box: HTMLElement | null, rows: HTMLElement | null): void {
  destroyFixedHeaders(tableId);
  box?.setAttribute(HEIGHTS_SET, '0');
  if (rows) {
    uncoverColumns(rows);
    leaveRoomForRowsScrollBar(rows);
  }
  if (box && rows) keepRowsScrollBarInView(box, rows);
  const head = GetElementWithId(`H${tableId}`)?.offsetHeight ?? 0;
  for (const id of [`D${tableId}`, `D${tableId}_FreezeDims`]) {
    GetElementWithId(id)?.style.setProperty('--table-head', `${head}px`);
  }
  StageTableScroll(null, tableId);
}

/** The head is made again from the table when it is next needed. Says whether there was one. */
export function destroyFixedHeaders(tableId: string): boolean {
  const header = page.jovrelTables[tableId];
  header?.destroyHeader();
  page.jovrelTables[`${tableId}_FreezeDims`]?.destroyHeader();
  return header !== undefined;
}

export function createTBHeader(name: string): void {
  const box = tableBox(name);
  if (!box) return;
  const width = box.clientWidth - rowsScrollBarWidth(name);
  const header = new JovrelTable(name, box.offsetLeft, box.offsetTop, width, box.clientHeight);
  header.parentTable = box.parentElement; // it moves with the table, on a slide too
  header.build();
}

/** Follows where the table is scrolled to. What is hidden, or has frozen columns switched off, stays as it is. */
export function StageTableScroll(_event: Event | null, tableId: string): void {
  const [ownerId = ''] = tableId.split('_');
  const table = tableWithId(tableId);
  const box = GetElementWithId(`D${tableId}`);
  const rows = GetElementWithId(`DivScrollH${tableId}`);
  if (!Number(page.bLoading) || tableWithId(ownerId)?.Visible === false || table?.bFreezeDims === false) return;
  if (!box || !rows || box.style.visibility === 'hidden') return;

  const isDown = rows.scrollTop > 0;
  const frozenBox = GetElementWithId(`D${tableId}_FreezeDims`);
  const isFrozen = box.scrollLeft > 0 && hasRoom(box) && frozenBox !== null && !isSwitchedOff(frozenBox);
  if (frozenBox) show(frozenBox, isFrozen);
  if (isFrozen) {
    if (box.getAttribute(HEIGHTS_SET) !== '1') fitFrozenColumns(tableId, box, frozenBox);
    frozenBox.onscroll = () => scrollTo(rows, frozenBox.scrollTop); // a finger may move either
    scrollTo(frozenBox, rows.scrollTop);
  }
  const covered = isFrozen ? frozenBox.offsetWidth : 0;
  placeHeader(tableId, isDown, box.scrollLeft, covered);
  placeHeader(`${tableId}_FreezeDims`, isDown && isFrozen, 0, 0);
  uncover(rows, covered && box.scrollLeft + covered);
}

/** A rounded place is no other place, or the two would move each other for ever. */
function scrollTo(element: Element, top: number): void {
  if (Math.abs(element.scrollTop - top) >= 1) element.scrollTop = top;
}

export function hasRoom(box: HTMLElement): boolean {
  return box.clientWidth > (Number.parseInt(box.getAttribute('dimswidth') ?? '', 10) || 0) + LEAST_VIEW;
}

/** By the server, for a table that it has painted itself. */
export function isSwitchedOff(frozenBox: Element): boolean {
  return frozenBox.firstElementChild?.getAttribute('bDisabledFreezeDims') === '1';
}

export function show(element: HTMLElement, isShown: boolean): void {
  element.style.visibility = isShown ? 'visible' : 'hidden';
  element.style.display = isShown ? '' : 'none';
}

/** Heads are made when they first show. */
export function placeHeader(name: string, isShown: boolean, left: number, covered: number): void {
  if (isShown && !page.jovrelTables[name]) createTBHeader(name);
  const header = GetElementWithId(`jovrelTable_${name}_headerTable`);
  const strip = GetElementWithId(`headerTableDiv${name}`);
  if (!header || !strip) return;
  show(header, isShown);
  strip.style.left = `${-left}px`;
  uncover(strip, covered && left + covered);
}

/** Nothing shows behind frozen columns, whose colours may let the page shine through. */
export function uncover(element: HTMLElement, from: number): void {
  element.style.clipPath = from > 0 ? `inset(0 0 0 ${from}px)` : '';
}

/** The same function each time, so that an element has it once. */
function followScroll(event: Event): void {
  const { id } = event.currentTarget as Element;
  const tableId = id.replace(/^DivScrollH|^D/, '');
  const box = GetElementWithId(`D${tableId}`);
  const rows = GetElementWithId(`DivScrollH${tableId}`);
  if (box && rows) {
    if (id === box.id) keepRowsScrollBarInView(box, rows);
    else scrollSideways(box, rows);
  }
  StageTableScroll(event, tableId);
}
