/**
 * On the screen a table scrolls in its box. On paper, one with nothing below it has all of its rows, over as many pages as
 * they need.
 */

/** The style sheet gives a box with this class the height of its rows while it is printed. */
const HAS_ALL_ROWS = 'allRowsOnPaper';

const boxes = (): HTMLElement[] => Array.from(document.querySelectorAll('[id^="DTD"]:has(> [id^="DivScrollHTD"])'));

window.addEventListener('beforeprint', () => {
  for (const box of boxes()) box.classList.toggle(HAS_ALL_ROWS, !hasSomethingBelow(box));
});
// Paper may be narrower than the window: what stood beside a table can be below it there.
matchMedia('print').addEventListener('change', ({ matches }) => {
  if (matches) for (const box of boxes()) if (hasSomethingBelow(box)) box.classList.remove(HAS_ALL_ROWS);
});

function hasSomethingBelow(box: HTMLElement): boolean {
  const { left, right, top } = box.getBoundingClientRect();
  return Array.from(box.parentElement?.children ?? []).some((other) => {
    const place = other.getBoundingClientRect();
    const isOwnPart = other.id.startsWith(box.id); // a copy of its first columns
    return !isOwnPart && place.height > 0 && place.top > top && place.left < right && place.right > left;
  });
}
