/** More than the highest component shows at once. */
const FIRST = 150;
/** Each step shows this many times as many rows as the one before. */
const GROWTH = 3;
/** In milliseconds; the browser paints in between. */
const PAUSE = 30;

/**
 * Laying out thousands of rows takes longer than all that comes before it. So the first ones show at once, the others
 * while these are being read; only their display waits, all are in the page from the start. Totals don't wait either, as
 * they may stay at the bottom of the table's box.
 */
export function showFirstRowsFirst(section: HTMLTableSectionElement, whenDone: () => void): void {
  if (section.rows.length <= FIRST) return;
  const style = document.createElement('style');
  const show = (count: number): void => {
    if (section.isConnected && count < section.rows.length) {
      style.textContent = `#${CSS.escape(section.id)} > tr:nth-child(n + ${count + 1}):not([bTotal]) { display: none }`;
      setTimeout(() => show(count * GROWTH), PAUSE);
      return;
    }
    style.remove();
    whenDone();
  };
  document.head.append(style);
  show(FIRST);
}
