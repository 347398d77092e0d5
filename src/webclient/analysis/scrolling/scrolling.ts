/**
 * What stays in view while the table scrolls: its head, its first columns, and the head of these where both meet. In the
 * classic layout the table scrolls in its box, beside which they stand still; in the single-page layout an area around
 * all of them scrolls, and they move along with what is seen of it.
 */
import { page, type StagePage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { HEIGHTS_SET, setTableHeightsRows } from '../../table/frozen/frozenColumns';
import { fitAfterImages } from '../../table/frozen/laterImages';
import {
  createTBHeader,
  destroyFixedHeaders,
  hasRoom,
  isSwitchedOff,
  placeHeader,
  show,
  uncover,
} from '../../table/frozen/scrolling';
import type { cJovrelTable } from '../../table/model/table';
import { analysisTable } from '../../table/model/tablesOfPage';
import { showsCards } from '../../table/painting/cards/cards';
import '../page/singlePageValues';
import '../page/sharedValues';
import { frozenBox, scrollingArea, tableBox } from './tableParts';

/** Room for the shadow at the right of the frozen columns, and how far they stand out at the left for the one there. */
const SHADOW = 25;
const INDENT = 10;

/** After each painting. */
export function setTableScroll(): void {
  for (const scrolled of [tableBox(), GetElementWithId('DivScrollH'), scrollingArea()]) {
    scrolled?.addEventListener('scroll', followScroll, { passive: true }); // the same function, so each has it once
  }
  // It was made as wide as the window is now, which may become smaller. Cards fill the width that they have been given.
  const table = analysisTable();
  if (!scrollingArea() && !(table && showsCards(table)))
    GetElementWithId('DivScrollH')?.style.setProperty('width', 'max-content');
  setTimeout(sizeFrozenColumns, 100); // most pictures in the table have loaded by then
  fitAfterImages(GetElementWithId('DivScrollH'), fitAgain);
}

function fitAgain(): void {
  const box = tableBox();
  if (!box) return;
  const hasHead = Boolean(page.jovrelTables[box.id]); // nobody may have scrolled yet
  box.setAttribute(HEIGHTS_SET, '0');
  destroyFixedHeaders(box.id);
  sizeFrozenColumns();
  if (hasHead) EASScroll();
}

function followScroll(): void {
  EASScroll();
}

/** Follows where the table is scrolled to. `force` also hides what an earlier setting of the table has left in view. */
export function EASScroll(force = false): void {
  const table = analysisTable();
  if (!page.bLoading || !table) return;
  const box = tableBox();
  const frozen = frozenBox();
  const rows = GetElementWithId('DivScrollH');
  if (!keepsHeadInView(table)) {
    if (force && !table.bFreezeDims && frozen) hideFrozenColumns(frozen);
    return;
  }
  if (!box || !rows) return;
  const area = scrollingArea();
  const { scrollTop: top, scrollLeft: left } = area ?? box;
  if (!page.jovrelTables[box.id]) createTBHeader(box.id);
  const canFreeze = frozen !== null && !isSwitchedOff(frozen);
  const isFrozen = canFreeze && left > 0 && hasRoom(area ?? box);
  if (frozen) show(frozen, isFrozen);
  const indent = frozen ? indentOf(frozen, box) : 0;
  if (isFrozen) {
    placeFrozenColumns(frozen, box, indent);
    setTableHeightsRows(box, frozen);
  }
  const covered = isFrozen ? (frozen.querySelector('table')?.offsetWidth ?? 0) : 0;
  placeHeader(box.id, top > 0, area ? 0 : left, covered);
  takeDropsOnHead(box.id);
  if (canFreeze) placeHeader(frozen.id, top > 0 && isFrozen, -indent, 0);
  if (area) for (const { id } of [box, ...(frozen ? [frozen] : [])]) moveHead(id, top);
  uncover(rows, covered && left + covered);
}

/** The server's page takes drops from its explorer's tree, and learns of a head that was made since. */
function takeDropsOnHead(name: string): void {
  const head = GetElementWithId(`jovrelTable_${name}_headerTable`);
  const { registerEASDndElements } = window as unknown as StagePage;
  if (!page.bNewEas || !page.tree || !registerEASDndElements || !head || head.dataset.dndregistered) return;
  head.dataset.dndregistered = '1';
  registerEASDndElements();
}

/** Cards have no head. */
function keepsHeadInView({ bFreezeDims, nTableVC, sTableVCMD }: cJovrelTable): boolean {
  return bFreezeDims && !(nTableVC === 2 || (nTableVC > 0 && sTableVCMD !== ''));
}

function hideFrozenColumns(frozen: HTMLElement): void {
  for (const element of [frozen, GetElementWithId(`jovrelTable_${frozen.id}_headerTable`)]) {
    if (element) show(element, false);
  }
}

/** The rows of the copy are as high as the table's, and so are those of its head. */
export function setTableHeaderHeightsRows(_tableTag = '', makesHeadAnew = false): void {
  const head = headIn(tableBox());
  const frozen = frozenBox();
  const frozenHead = headIn(frozen);
  if (!frozen) return;
  const isShownHead = makesHeadAnew && !isSwitchedOff(frozen);
  if (isShownHead) page.jovrelTables[frozen.id]?.destroyHeader();
  const heights = Array.from(head?.rows ?? [], ({ offsetHeight }) => offsetHeight);
  heights.forEach((height, place) => {
    const row = frozenHead?.rows[place];
    if (row && height > 0) row.style.height = `${height}px`;
  });
  if (isShownHead) createTBHeader(frozen.id);
}

function headIn(box: HTMLElement | null): HTMLTableSectionElement | null {
  return box?.querySelector('table')?.tHead ?? null;
}

/** What isn't displayed has no size, so it is for a moment. */
function sizeFrozenColumns(): void {
  const box = tableBox();
  const frozen = frozenBox();
  const table = frozen?.querySelector('table');
  const block = GetElementWithId('DivScrollH_FreezeDims');
  if (!box || !frozen || !table || !block) return;
  const { display } = frozen.style;
  frozen.style.display = '';
  alignColumns(box.querySelector('table'), table);
  const width = isSwitchedOff(frozen) ? 0 : table.clientWidth + SHADOW;
  for (const element of [frozen, block]) element.style.width = `${width}px`;
  frozen.style.height = `${box.clientHeight + (scrollingArea() ? SHADOW : 0)}px`;
  frozen.style.display = display;
  setTableHeaderHeightsRows();
}

/** The columns don't move when the copy comes over them. */
function alignColumns(table: HTMLTableElement | null, copy: HTMLTableElement): void {
  const columns = [...(table?.querySelectorAll('col') ?? [])];
  const row = Array.from(table?.tBodies[0]?.rows ?? []).find(({ offsetHeight }) => offsetHeight > 0);
  if (row?.cells.length !== columns.length) return;
  const widths = new Map(columns.map((column, place) => [column.getAttribute('colid'), widthOf(row.cells[place])]));
  const copied = [...copy.querySelectorAll('col')];
  const copiedWidths = copied.map((column) => widths.get(column.getAttribute('colid')) ?? 0);
  copied.forEach((column, place) => {
    column.width = String(copiedWidths[place]);
  });
  copy.style.tableLayout = 'fixed';
  copy.style.width = `${copiedWidths.reduce((sum, width) => sum + width, 0)}px`;
}

function widthOf(cell: Element | undefined): number {
  return cell?.getBoundingClientRect().width ?? 0;
}

/** For the shadow at their left, the columns begin a little inside of their box. */
function indentOf(frozen: HTMLElement, box: HTMLElement): number {
  const hasShadow = scrollingArea() ? frozen.offsetWidth <= box.offsetWidth : analysisTable()?.bShowShadow;
  return hasShadow ? INDENT : 0;
}

function placeFrozenColumns(frozen: HTMLElement, box: HTMLElement, indent: number): void {
  const area = scrollingArea();
  if (!GetElementWithId('DivScrollH_FreezeDims')?.style.width) sizeFrozenColumns(); // somebody was faster
  frozen.querySelector('table')?.style.setProperty('margin-left', `${indent}px`);
  Object.assign(frozen.style, {
    left: `${(area?.scrollLeft ?? box.offsetLeft) - indent}px`,
    top: `${box.offsetTop}px`,
  });
  if (area) return;
  frozen.style.height = `${box.clientHeight}px`;
  frozen.scrollTop = box.scrollTop;
  frozen.onscroll = () => {
    // A finger may move either. A rounded place is no other place, or the two would move each other for ever.
    if (Math.abs(box.scrollTop - frozen.scrollTop) >= 1) box.scrollTop = frozen.scrollTop;
  };
}

/** It moves along with what is seen of the area. */
function moveHead(name: string, top: number): void {
  const layer = GetElementWithId(`jovrelTable_${name}_mainDiv`);
  const copied = GetElementWithId(name);
  if (layer && copied) Object.assign(layer.style, { top: `${top}px`, left: `${copied.offsetLeft}px` });
}
