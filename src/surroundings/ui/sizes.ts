/** Sizes of the parts of a layout: of cells, and of the rows and columns that hold others. */

export type Direction = 'row' | 'col';

/** No part gets smaller than this under the user's hand, unless it has a least size of its own. */
const SMALLEST = 60;
const LEAST_SIZE = '--least-size';

/** The cell, or what holds it, where it lies beside others in a row or column. */
export function partAlong(direction: Direction, cell: HTMLElement): HTMLElement | null {
  return cell.closest(`.ui-${direction} > *`);
}

export function setSize(part: HTMLElement | null, pixels: number): void {
  part?.style.setProperty('--size', `${pixels}px`);
  part?.classList.add('ui-sized');
  part?.classList.toggle('ui-flat', pixels <= 0);
}

export function setLeastSize(part: HTMLElement | null, pixels: number): void {
  part?.style.setProperty(LEAST_SIZE, String(pixels));
}

function leastSizeOf({ style }: HTMLElement): number {
  return Number(style.getPropertyValue(LEAST_SIZE)) || SMALLEST;
}

/** Begins to move the border between two neighbours; the answer does so by this many pixels. */
export function beginResize(before: HTMLElement, after: HTMLElement, direction: Direction): (pixels: number) => void {
  const sizeOf = (part: HTMLElement) => (direction === 'row' ? part.offsetWidth : part.offsetHeight);
  const changed = !before.classList.contains('ui-sized') && after.classList.contains('ui-sized') ? after : before;
  const size = sizeOf(changed);
  const largest = sizeOf(before) + sizeOf(after) - leastSizeOf(changed === before ? after : before);
  return (pixels) => {
    const wanted = size + (changed === before ? pixels : -pixels);
    setSize(changed, Math.max(leastSizeOf(changed), Math.min(wanted, largest)));
  };
}
