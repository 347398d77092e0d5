import { tabStopOf } from '../../../common/keyboard/gridKeys';
import { HEIGHTS_SET } from '../../frozen/frozenColumns';
import { fitCells, type JoinedRows, joinedRows, restoreCells } from './joinedRows';
import { RowHeights } from './rowHeights';

/** More than the highest component shows at once. */
export const FIRST_ROWS = 150;
/** As many as most windows show: laying out a row takes a weak computer longer than adding it. */
const FIRST_DISPLAYED = 60;
/** Brought with those that people scroll to before all are there: all at once would hold them up. */
const ROWS_AHEAD = 1000;

/** The whole table, or the copy of the columns that stay in view. */
interface Copy {
  readonly rows: readonly (HTMLTableRowElement | undefined)[];
  readonly joined: JoinedRows;
}

/**
 * Of a long table only the rows near the view are laid out, as all of them would take seconds. Every row is in the page,
 * where other rooms and frames look for it: margins stand for those that are not displayed.
 */
export class RowsInView {
  private copies: readonly Copy[];
  private heights: RowHeights | undefined; // once the table is displayed
  /** From the first up to the end no row is left out. */
  private first = 0;
  private end = 0;
  private places: readonly number[] = []; // of displayed rows, in order: some stand before or behind these

  /** Before `addRows` has run, only the first rows and the last one are in the tables. */
  constructor(
    private readonly tables: readonly HTMLTableElement[],
    private readonly count: number,
    private readonly addRows: (end?: number) => void,
  ) {
    this.copies = this.readCopies();
    for (const table of tables) {
      for (const row of table.querySelectorAll('.inView')) row.classList.remove('inView'); // of a copied table
      table.classList.add('longTable');
    }
    this.display(0, Math.min(FIRST_DISPLAYED, count));
    this.refresh();
  }

  /** Displays what has come near the view. */
  follow(): void {
    const [table] = this.tables;
    if (!table?.offsetHeight || !table.classList.contains('longTable')) return;
    this.heights ??= this.firstHeights();
    const { heights, first, end } = this;
    const { top, height } = viewOn(table);
    const startsBefore = first === 0 || heights.sum(0, first) < top - height / 2;
    const endsBehind = end === this.count || heights.sum(0, end) > top + 1.5 * height;
    if (startsBefore && endsBehind) return;
    this.bring(heights.placeAt(top + 2 * height) + 1);
    this.keepInPlace(heights.placeAt(top), () => {
      this.learnHeights(heights);
      this.display(heights.placeAt(top - height), heights.placeAt(top + 2 * height) + 1);
      this.standForOthers(heights);
      this.learnHeights(heights);
      this.standForOthers(heights);
    });
  }

  /** Others may have hidden or shown rows. */
  refresh(): void {
    if (this.tables[0]?.tBodies[0]?.rows.length === this.count) this.complete(); // the rows have come meanwhile
    if (this.isComplete()) {
      this.heights?.hide(this.hiddenRows());
      this.end = 0;
    }
    this.follow();
  }

  /** Whether others still bring rows into the page. */
  awaitsRows(): boolean {
    return (this.tables[0]?.tBodies[0]?.rows.length ?? 0) < this.count;
  }

  /** Brings all rows into the page. */
  complete(): void {
    this.bring(this.count);
  }

  /** Brings the rows in front of this place into the page. */
  private bring(end: number): void {
    const missing = this.copies[0]?.rows.indexOf(undefined) ?? -1;
    if (missing < 0 || end < missing) return;
    this.addRows(end < this.count ? end + ROWS_AHEAD : undefined);
    this.copies = this.readCopies();
  }

  /** Until `displayNear` or the next painting. */
  displayAll(): void {
    this.complete();
    this.tables.forEach(displayAllRows);
  }

  displayNear(): void {
    if (this.heights) this.standForOthers(this.heights);
    for (const { joined } of this.copies) fitCells(joined, this.places);
    for (const { classList } of this.tables) classList.add('longTable');
    this.follow();
  }

  private display(first: number, end: number): void {
    const [{ rows, joined } = { rows: [], joined: undefined }] = this.copies;
    const shown = new Set<number>();
    for (const from of [first, this.touchedPlace(), this.reachedPlace()])
      for (let head = from; head >= 0; head = joined?.heads[head] ?? -1) shown.add(head);
    for (let place = first; place < end; place++) if (this.heights?.at(place) !== 0) shown.add(place);
    if (rows.at(-1)?.hasAttribute('bTotal')) shown.add(this.count - 1); // it may stay at the bottom of the table's box
    const places = [...shown].sort((a, b) => a - b);
    for (const { rows, joined } of this.copies) {
      for (const place of this.places) if (!shown.has(place)) rows[place]?.classList.remove('inView');
      for (const place of places) rows[place]?.classList.add('inView');
      fitCells(joined, places);
    }
    Object.assign(this, { first, end, places });
    this.tables[0]?.parentElement?.parentElement?.setAttribute(HEIGHTS_SET, '0');
  }

  /** What a person selects begins in this row, and keys scroll the table after a click on it: only while it is displayed. */
  private touchedPlace(): number {
    const anchor = getSelection()?.anchorNode;
    const row = (anchor instanceof Element ? anchor : anchor?.parentElement)?.closest('tr');
    return row ? Math.max(...this.copies.map(({ rows }) => rows.indexOf(row))) : -1;
  }

  /** The Tab key leads to this row, also after the table was scrolled away from it. */
  private reachedPlace(): number {
    const row = tabStopOf(this.tables[0])?.parentElement;
    return row ? (this.copies[0]?.rows.indexOf(row as HTMLTableRowElement) ?? -1) : -1;
  }

  private standForOthers(heights: RowHeights): void {
    const { first, end, places } = this;
    const displayed = (isThere: (place: number) => boolean) =>
      sum(places.filter(isThere).map((place) => heights.at(place)));
    const above = heights.sum(0, first) - displayed((place) => place < first);
    const below = heights.sum(end) - displayed((place) => place >= end);
    for (const { style } of this.tables) Object.assign(style, { marginTop: `${above}px`, marginBottom: `${below}px` });
  }

  private firstHeights(): RowHeights {
    const displayed = this.places.map((place) => this.heightNow(place)).filter(Boolean);
    const heights = new RowHeights(this.count, (sum(displayed) || 1) / (displayed.length || 1));
    heights.hide(this.hiddenRows());
    this.standForOthers(heights);
    return heights;
  }

  private learnHeights(heights: RowHeights): void {
    for (const place of this.places) heights.learn(place, this.heightNow(place));
  }

  /** Rows above may be higher than expected; a row that is seen doesn't move for that. */
  private keepInPlace(place: number, change: () => void): void {
    const row = this.copies[0]?.rows[place];
    const wasSeen = this.first <= place && place < this.end;
    const before = row?.getBoundingClientRect().top ?? 0;
    change();
    const moved = (row?.getBoundingClientRect().top ?? 0) - before;
    if (wasSeen && Math.abs(moved) >= 1) scrollAround(row, moved);
  }

  private heightNow(place: number): number {
    return this.copies[0]?.rows[place]?.offsetHeight ?? 0;
  }

  private hiddenRows(): Set<number> {
    const hidden = new Set<number>();
    this.copies[0]?.rows.forEach((row, place) => {
      if (row?.hasAttribute('style') && row.style.display === 'none') hidden.add(place);
    });
    return hidden;
  }

  private isComplete(): boolean {
    return this.copies[0]?.rows.includes(undefined) === false;
  }

  private readCopies(): Copy[] {
    return this.tables.map(({ tBodies }) => {
      const present = Array.from(tBodies[0]?.rows ?? []);
      const missing = Array.from({ length: this.count - present.length }, () => undefined);
      const rows = [...present.slice(0, -1), ...missing, ...present.slice(-1)];
      return { rows, joined: joinedRows(rows) };
    });
  }
}

/** Of a long table, or of a copy of one. */
export function displayAllRows(table: HTMLTableElement): void {
  restoreCells(table);
  table.classList.remove('longTable');
  Object.assign(table.style, { marginTop: '', marginBottom: '' });
}

/** Where the page's view begins, from the top of the table's first row, and how high it is. */
function viewOn(table: HTMLTableElement): { top: number; height: number } {
  const { top, height } = table.getBoundingClientRect();
  const scale = height / table.offsetHeight; // the app shows dashboards reduced
  const margin = Number.parseFloat(table.style.marginTop) || 0;
  const firstRow = top / scale - margin + (table.tHead?.offsetHeight ?? 0);
  return { top: -firstRow, height: window.innerHeight / scale };
}

/** In the innermost element around it that scrolls. */
function scrollAround(element: Element | undefined, by: number): void {
  for (let box = element?.parentElement; box; box = box.parentElement) {
    const before = box.scrollTop;
    box.scrollTop += by;
    if (box.scrollTop !== before) return;
  }
}

function sum(numbers: readonly number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}
