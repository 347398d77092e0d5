import { shownScale } from '../../common/looks/geometry';
import { windowRoom } from '../../common/windowRoom';

/** Shows an element with its corner at this place of the window, or as near to it as all of it fits. */
export function placeBeside(element: HTMLElement, x: number, y: number): void {
  const { clientWidth, clientHeight } = windowRoom();
  Object.assign(element.style, { left: '0', top: '0' });
  const box = element.getBoundingClientRect();
  const scale = shownScale(element);
  element.style.left = `${(within(x, box.width, clientWidth) - box.left) / scale}px`;
  element.style.top = `${(within(y, box.height, clientHeight) - box.top) / scale}px`;
}

function within(start: number, length: number, room: number): number {
  return Math.max(0, Math.min(start, room - length));
}
