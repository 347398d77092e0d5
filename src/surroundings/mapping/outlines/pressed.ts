/** Small markers take presses from a little around them. Where that lies over another one, the nearest is meant. */

const choosers = new WeakMap<Element, () => void>();

/** @param area what is seen of the marker */
export function setChooser(area: HTMLElement, choose: () => void): void {
  choosers.set(area, choose);
}

export function chooserAt({ clientX, clientY }: MouseEvent): (() => void) | undefined {
  const areas = document.elementsFromPoint(clientX, clientY).filter((element) => choosers.has(element));
  const distances = areas.map((area) => distanceTo(area, clientX, clientY));
  const nearest = areas[distances.indexOf(Math.min(...distances))]; // of those that are equally near, the topmost
  return nearest && choosers.get(nearest);
}

function distanceTo(area: Element, x: number, y: number): number {
  const { left, top, right, bottom, width } = area.getBoundingClientRect();
  const isRound = getComputedStyle(area).borderRadius === '50%';
  if (isRound) return Math.max(Math.hypot(x - (left + right) / 2, y - (top + bottom) / 2) - width / 2, 0);
  return Math.hypot(Math.max(left - x, x - right, 0), Math.max(top - y, y - bottom, 0));
}
