/**
 * The scroll bar of the rows stands at the right of what is seen of a table, however wide that is. It belongs to a block
 * as wide as the table, and scroll bars stand inside of borders: so what lies out of sight becomes a border.
 */
import { GetElementWithId } from '../../common/elements';

export function keepRowsScrollBarInView(box: HTMLElement, rows: HTMLElement): void {
  const { style } = rows;
  const outOfSight = Math.max(0, box.scrollWidth - box.clientWidth - box.scrollLeft);
  if (scrollBarWidth(rows) === 0 || (outOfSight === 0 && style.boxSizing === '')) return;
  if (style.boxSizing === '') {
    Object.assign(style, {
      width: `${rows.offsetWidth}px`,
      boxSizing: 'border-box',
      borderRight: '0 solid transparent',
    });
  }
  style.borderRightWidth = `${outOfSight}px`;
}

/** All of the block is seen, in a copy of it or once its table has changed. */
export function uncoverColumns({ style }: HTMLElement): void {
  if (style.boxSizing !== '') Object.assign(style, { width: 'max-content', boxSizing: '', borderRight: '' });
}

/** None where the rows fit, or where the browser shows it over them. */
export function rowsScrollBarWidth(tableId: string): number {
  const rows = GetElementWithId(`DivScrollH${tableId}`);
  return rows ? scrollBarWidth(rows) : 0;
}

function scrollBarWidth(rows: HTMLElement): number {
  return rows.offsetWidth - rows.clientWidth - Math.round(Number.parseFloat(rows.style.borderRightWidth) || 0);
}
