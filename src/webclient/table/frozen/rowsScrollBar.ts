/**
 * The scroll bar of the rows stands at the right of what is seen of a table, however wide that is. It belongs to a block
 * as wide as the table, and scroll bars stand inside of borders: so what lies out of sight becomes a border.
 */
import { GetElementWithId } from '../../common/elements';

/** Where a bar comes only when it is needed, Firefox takes its room from the table. */
export function leaveRoomForRowsScrollBar({ style, scrollHeight, clientHeight }: HTMLElement): void {
  if (/auto|scroll/.test(style.overflowY)) style.overflowY = scrollHeight > clientHeight ? 'scroll' : 'auto';
}

export function keepRowsScrollBarInView(box: HTMLElement, rows: HTMLElement): void {
  const { style } = rows;
  const outOfSight = Math.max(0, box.scrollWidth - box.clientWidth - box.scrollLeft);
  if (scrollBarWidth(rows) === 0 || (outOfSight === 0 && style.boxSizing === '')) return;
  if (style.boxSizing === '') {
    const table = rows.querySelector('table');
    if (table) table.style.minWidth = getComputedStyle(table).width; // the border leaves it less room than it needs
    Object.assign(style, {
      width: `${rows.offsetWidth}px`,
      boxSizing: 'border-box',
      borderRight: '0 solid transparent',
    });
  }
  style.borderRightWidth = `${outOfSight}px`;
}

/** The focus brings a cell from behind that border by scrolling the block, which nobody could scroll back: its box does it. */
export function scrollSideways(box: HTMLElement, rows: HTMLElement): void {
  const { scrollLeft } = rows;
  if (scrollLeft === 0) return;
  rows.scrollLeft = 0;
  box.scrollLeft += scrollLeft;
}

/** All of the block is seen, in a copy of it or once its table has changed. */
export function uncoverColumns(rows: HTMLElement): void {
  if (rows.style.boxSizing === '') return;
  Object.assign(rows.style, { width: 'max-content', boxSizing: '', borderRight: '' });
  rows.querySelector('table')?.style.removeProperty('min-width');
}

/** None where the rows fit, or where the browser shows it over them. */
export function rowsScrollBarWidth(tableId: string): number {
  const rows = GetElementWithId(`DivScrollH${tableId}`);
  return rows ? scrollBarWidth(rows) : 0;
}

function scrollBarWidth(rows: HTMLElement): number {
  return rows.offsetWidth - rows.clientWidth - Math.round(Number.parseFloat(rows.style.borderRightWidth) || 0);
}
