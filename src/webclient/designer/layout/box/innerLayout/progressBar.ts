/*
 * Divides a progress bar between its tables by the percentage that the server has noted on the
 * component. The length along the bar is cut into a filled part and a rest, and each table takes
 * its share by where it stands now.
 */
import { PLACES } from '../../../../common/components/componentSettings';
import { styleBox } from '../../committing/boxes';
import { settingsOf } from '../../components';
import type { Component } from './innerLayout';
import { fill, noted } from './parts';

/** Two halves, of which the filled one is on the left or below. A part may also show all of the bar. */
export function layProgressBar({ id, element, box, change }: Component): void {
  if (change?.startsWith('dist_')) return;
  const { isHorizontal } = settingsOf(id, PLACES.progressBar);
  const length = isHorizontal ? box.width : box.height;
  // A length of 150 at 33 percent gives 49 filled and 101 left, so no pixel is lost to rounding. A
  // missing value counts as 1.
  const filled = Math.trunc((length / 100) * Number(noted(element, 'value') ?? 1));
  const rest = Math.trunc(length - filled);
  for (const part of element.querySelectorAll('table')) {
    const isWhole = noted(part, 'contentdata') === '1';
    if (isHorizontal) {
      const isFirst = styleBox(part).left === 0;
      fill([part], { width: isFirst ? (isWhole ? length : filled) : rest, height: box.height });
      if (!isFirst) part.style.left = `${filled}px`;
      continue;
    }
    const isResized = change === 'adjustmentsize';
    if (isResized || change === 'adjustmentwidth') fill([part], { width: box.width });
    if (!isResized && change !== 'adjustmentheight') continue;
    // Here the upper part is the rest and the lower one is filled.
    const isFirst = styleBox(part).top === 0;
    fill([part], { height: isFirst ? (isWhole ? length : rest) : filled });
    if (!isFirst) part.style.top = `${rest}px`;
  }
}
