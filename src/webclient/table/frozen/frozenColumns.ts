/**
 * The copy of a table's first columns that lies over its left edge while it is scrolled sideways. Nothing of it is laid
 * out before: it takes sizes and heights from the table when it first shows.
 */
import { type AnalysisPage, pageWith } from '../../../page';
import { create } from '../../../surroundings/ui/create';
import { GetElementWithId } from '../../common/elements';

/** On the table's box: "1" once the rows of the copy are as high as the table's. Painting sets it back. */
export const HEIGHTS_SET = 'bsetheightsrows';

/** Makes the rows of a table and its copy equally high, once after each painting. Boxes hold a block with the table. */
export function setTableHeightsRows(
  box: HTMLElement | null,
  frozenBox: HTMLElement | null,
  createsFrozenHeader = true,
): void {
  const rows = bodyRowsIn(box);
  const frozenRows = bodyRowsIn(frozenBox);
  if (!box || !rows || !frozenRows || box.getAttribute(HEIGHTS_SET) === '1') return;
  const pairs = Array.from(frozenRows).flatMap((frozen, place) => {
    const row = rows[place];
    return row ? [{ row, frozen, height: row.offsetHeight, frozenHeight: frozen.offsetHeight }] : [];
  });
  for (const { row, frozen, height, frozenHeight } of pairs) {
    if (height !== frozenHeight)
      (height < frozenHeight ? row : frozen).setAttribute('height', `${Math.max(height, frozenHeight)}px`);
  }
  box.setAttribute(HEIGHTS_SET, '1');
  const analysis = pageWith<AnalysisPage>(window, 'setTableHeaderHeightsRows');
  analysis?.setTableHeaderHeightsRows(box.id.slice(1), createsFrozenHeader);
}

/** The rows of the copy's head take the heights of the table's. */
export function setTableHeaderHeight(tableId: string): void {
  const rows = headOf(tableId)?.rows ?? [];
  const frozenRows = headOf(`${tableId}_FreezeDims`)?.rows ?? [];
  const heights = Array.from(rows, (row) => row.getBoundingClientRect().height);
  let last = 0;
  Array.from(frozenRows).forEach((frozen, place) => {
    last = heights[place] || last;
    if (last > 0) frozen.style.height = `${last}px`;
  });
}

/** Gives the copy its place in the box: beside the bars that scroll, not over them. */
export function fitFrozenColumns(tableId: string, box: HTMLElement, frozenBox: HTMLElement): void {
  const table = frozenBox.querySelector('table');
  frozenBox.style.width = `${table?.offsetWidth ?? 0}px`;
  frozenBox.style.height = `${(box.firstElementChild ?? box).clientHeight}px`;
  setTableHeaderHeight(tableId);
  setTableHeightsRows(box, frozenBox);
}

/** Of a long table, those that are displayed. */
function bodyRowsIn(box: HTMLElement | null): ArrayLike<HTMLTableRowElement> | undefined {
  const table = box?.querySelector('table');
  return table?.classList.contains('longTable') ? table.querySelectorAll('tr.inView') : table?.tBodies[0]?.rows;
}

function headOf(tableId: string): HTMLTableSectionElement | null {
  return GetElementWithId(`H${tableId}`) as HTMLTableSectionElement | null;
}

/** The box beside the table's own that holds the copy. It is made once and hidden until the table scrolls sideways. */
export function frozenBoxOf(container: HTMLElement, hasShadow: boolean): HTMLElement {
  const id = `${container.id}_FreezeDims`;
  const known = GetElementWithId(id);
  if (known) return known;
  const box = create('div', 'frozenColumns');
  box.id = id;
  const { left, top, width, margin } = container.style;
  Object.assign(box.style, {
    position: 'absolute',
    left: hasShadow ? besideShadow(left) : left,
    top,
    width,
    margin,
    visibility: 'hidden',
    display: 'none',
  });
  container.after(box);
  return box;
}

const SHADOW = 10;

/** Whoever reads the place finds a number of pixels, if that is how the container is placed. */
function besideShadow(left: string): string {
  const pixels = Number(left.replace(/px$/, ''));
  return Number.isNaN(pixels) ? `calc(${left} - ${SHADOW}px)` : `${pixels - SHADOW}px`;
}
