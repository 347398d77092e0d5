import type { Box } from '../../committing/boxes';
import type { Component } from './innerLayout';
import { fill, noted, partsOf } from './parts';

/** A period filter is one cell or table, or else a line of buttons around a text. */
export function layPeriodFilter({ element, box }: Component): void {
  const parts = partsOf(element);
  const [only, second] = parts;
  if (second) layButtons(parts, box);
  else if (only) fillOnly(only, box);
}

function fillOnly(part: HTMLElement, box: Box): void {
  fill([part], box);
  if (noted(part, 'periodtype') !== '1') return;
  const height = (box.height - 5) / part.querySelectorAll('tr').length;
  for (const cell of part.querySelectorAll('td')) cell.style.height = `${height}px`;
}

/** Where a range is chosen, a second line of the same parts, marked as such, stands right of the first. */
function layButtons(parts: readonly HTMLElement[], { width, height }: Box): void {
  let second = 0;
  let button = 0;
  for (const part of parts) {
    const isOfSecond = noted(part, 'rango') !== null;
    fill([part], { height });
    if (part.id.includes('_BG') || part.tagName === 'TABLE') {
      fill([part], { width });
      if (isOfSecond) part.style.left = `${second + button}px`;
    } else if (part.id.includes('_RB')) {
      part.style.left = `${isOfSecond ? second + button + width : width}px`;
      if (!isOfSecond && second === 0) {
        button = part.offsetWidth;
        second = width + button + 1;
      }
    } else if (part.id.includes('_LB') && isOfSecond) part.style.left = `${second}px`;
    if (part.tagName !== 'SPAN') continue;
    for (const text of part.children) if (text instanceof HTMLElement) text.style.lineHeight = `${height}px`;
  }
}
