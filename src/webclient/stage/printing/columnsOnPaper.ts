/** On the screen a table scrolls sideways in its box. On paper it is so small that all of its columns have room. */

/** Smaller figures couldn't be read: a table that needs that is cut. */
const SMALLEST = 0.5;

matchMedia('print').addEventListener('change', ({ matches }) => {
  const tables = Array.from(document.querySelectorAll<HTMLElement>('[id^="DTD"] > [id^="DivScrollHTD"]'));
  const shares = matches ? tables.map(shareThatFits) : [];
  tables.forEach((table, at) => {
    table.style.zoom = String(shares[at] ?? '');
  });
});

function shareThatFits({ parentElement: box }: HTMLElement): number {
  const share = box?.scrollWidth ? box.clientWidth / box.scrollWidth : 1;
  return Math.max(SMALLEST, Math.min(1, share));
}
