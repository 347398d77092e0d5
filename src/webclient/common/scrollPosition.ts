/** How far the page is scrolled, sideways and down. */
export function getScrollXY(): [left: number, top: number] {
  return [window.scrollX, window.scrollY];
}
