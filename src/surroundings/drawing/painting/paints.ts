import { type Gradient, isGradient, type Paint } from '../paint';
import type { Box } from '../surface';
import { element } from './markup';

/** Gives the paints of one drawing the form that its shapes refer to, and collects the gradients for it. */
export class Paints {
  readonly #ids = new Map<string, string>();
  markup = '';

  constructor(readonly prefix: string) {}

  /** A gradient runs over each shape by itself, or over the area that is given. */
  fill(paint: Paint, area?: Box): string {
    if (!isGradient(paint)) return paint;
    const gradient = area && !paint.pixels ? inPixels(paint, area) : paint;
    const key = JSON.stringify(gradient);
    const known = this.#ids.get(key);
    if (known) return `url(#${known})`;
    const id = `${this.prefix}-${this.#ids.size}`;
    this.#ids.set(key, id);
    this.markup += paintGradient(id, gradient);
    return `url(#${id})`;
  }

  /** Cuts off what lies outside. */
  clip(area: Box): string {
    const id = `${this.prefix}-area`;
    if (!this.markup.includes(id)) this.markup += element('clipPath', { id }, element('rect', { ...area }));
    return `url(#${id})`;
  }
}

function inPixels({ line, circle, stops }: Gradient, { x, y, width, height }: Box): Gradient {
  if (circle)
    return { circle: [x + circle[0] * width, y + circle[1] * height, circle[2] * width], pixels: true, stops };
  const [x1, y1, x2, y2] = line ?? [0, 0, 0, 1];
  return { line: [x + x1 * width, y + y1 * height, x + x2 * width, y + y2 * height], pixels: true, stops };
}

function paintGradient(id: string, { line, circle, pixels, stops }: Gradient): string {
  const gradientUnits = pixels ? 'userSpaceOnUse' : undefined;
  const colours = stops.map(([offset, colour]) => element('stop', { offset, 'stop-color': colour })).join('');
  if (circle) {
    const [cx, cy, r] = circle;
    return element('radialGradient', { id, cx, cy, r, gradientUnits }, colours);
  }
  const [x1, y1, x2, y2] = line ?? [0, 0, 0, 1];
  return element('linearGradient', { id, x1, y1, x2, y2, gradientUnits }, colours);
}
