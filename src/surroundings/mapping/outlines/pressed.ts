/** Small markers take presses from a little around them. A press chooses the marker that is seen there, or the nearest. */

interface Shown {
  picture: HTMLImageElement;
  choose: () => void;
}

const markers = new WeakMap<Element, Shown>();

/** @param area what takes presses */
export function setChooser(area: HTMLElement, picture: HTMLImageElement, choose: () => void): void {
  markers.set(area, { picture, choose });
}

export function chooserAt({ clientX, clientY }: MouseEvent): (() => void) | undefined {
  const areas = document.elementsFromPoint(clientX, clientY).filter((element) => markers.has(element));
  const distances = areas.map((area) => distanceTo(area, clientX, clientY));
  const nearest = areas[distances.indexOf(Math.min(...distances))]; // of those that are equally near, the topmost
  const seen = areas.find((area) => isSeenAt(markers.get(area)?.picture, clientX, clientY));
  return markers.get(seen ?? nearest ?? document.body)?.choose;
}

/** Pictures are mostly empty around what they show, and have pale shadows. */
function isSeenAt(picture: HTMLImageElement | undefined, x: number, y: number): boolean {
  const point = document.createElement('canvas').getContext('2d');
  if (!picture || !point) return false;
  const { left, top, width, height } = picture.getBoundingClientRect();
  try {
    point.drawImage(picture, left - x, top - y, width, height);
    return (point.getImageData(0, 0, 1, 1).data[3] ?? 0) > 64;
  } catch {
    return false; // the picture is broken, or another server's, which keeps its points to itself
  }
}

function distanceTo(area: Element, x: number, y: number): number {
  const { left, top, right, bottom, width } = area.getBoundingClientRect();
  const isRound = getComputedStyle(area).borderRadius === '50%';
  if (isRound) return Math.max(Math.hypot(x - (left + right) / 2, y - (top + bottom) / 2) - width / 2, 0);
  return Math.hypot(Math.max(left - x, x - right, 0), Math.max(top - y, y - bottom, 0));
}
