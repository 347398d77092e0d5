/** Charts and tables are made for the screen. Where paper leaves them less room, they are smaller there, but whole. */

/** A table that needs more than this would have figures that nobody can read: it is cut, as it is on the screen. */
const SMALLEST_TABLE = 0.5;

matchMedia('print').addEventListener('change', ({ matches }) => {
  const parts = ['[id^="DTD"][id$="_CHART"] > .chartDrawing', '[id^="DTD"] > [id^="DivScrollHTD"]'];
  const all = Array.from(document.querySelectorAll<HTMLElement>(parts.join()));
  const shares = matches ? all.map(shareThatFits) : [];
  all.forEach((part, at) => {
    part.style.zoom = String(shares[at] ?? '');
  });
});

function shareThatFits(part: HTMLElement): number {
  const { clientWidth, clientHeight, scrollWidth } = part.parentElement as HTMLElement;
  if (!part.matches('.chartDrawing')) return Math.max(SMALLEST_TABLE, Math.min(1, clientWidth / scrollWidth)) || 1;
  const { width = 0, height = 0 } = part.querySelector<SVGSVGElement>(':scope > svg')?.viewBox.baseVal ?? {};
  return Math.min(1, clientWidth / width, clientHeight / height) || 1;
}
