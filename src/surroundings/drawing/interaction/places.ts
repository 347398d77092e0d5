import type { Chart } from '../chart';
import type { Spot } from '../frame';

/** Where in the plot an event happened, also when the page is shown smaller than it is. */
export function placeOf({ clientX, clientY }: MouseEvent, { container, plot }: Chart): Spot {
  const ground = container.getBoundingClientRect();
  const scale = ground.width / container.offsetWidth || 1;
  return { x: (clientX - ground.left) / scale - plot.x, y: (clientY - ground.top) / scale - plot.y };
}
