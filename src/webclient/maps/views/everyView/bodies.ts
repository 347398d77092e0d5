/** Circles that find their places by pulling and pushing each other. People can drag them. */
import { type D3DragEvent, type DragBehavior, drag, type SubjectPosition } from 'd3-drag';
import { forceSimulation, forceX, forceY, type Simulation, type SimulationNodeDatum } from 'd3-force';
import { scaleSqrt } from 'd3-scale';
import type { MapViewItem } from '../data/items';
import type { Extent } from './filling';

export interface Body extends SimulationNodeDatum {
  data: MapViewItem;
  radius: number;
  x: number;
  y: number;
}

export type Bodies = Simulation<Body, undefined>;

/** How lively the circles find new places, such as while one is dragged. */
export const LIVELY = 0.3;

/** The area of a circle goes by its value, from `smallest`, its radius for 0, to `largest`. */
export function bodiesOf(items: readonly MapViewItem[], smallest: number, largest: number): Body[] {
  const sizeOf = ({ val }: MapViewItem) => Math.max(0, Number(val) || 0);
  const most = items.reduce((most, item) => Math.max(most, sizeOf(item)), 0);
  const radiusOf = scaleSqrt([0, most || 1], [smallest, largest]);
  return items.map((data) => ({ data, radius: radiusOf(sizeOf(data)), x: Number.NaN, y: Number.NaN }));
}

/** Starts around the middle of the view, which draws the circles back by these strengths. They never leave their room. */
export function letLoose(
  bodies: Body[],
  { width, height }: { readonly width: number; readonly height: number },
  pull: { readonly x: number; readonly y: number },
  show: () => void,
  room: Extent = { x: 0, y: 0, width, height },
): Bodies {
  const simulation = forceSimulation(bodies);
  for (const body of bodies) {
    body.x += width / 2;
    body.y += height / 2;
  }
  const within = (place: number, radius: number, start: number, length: number) =>
    Math.max(start + radius, Math.min(start + length - radius, place));
  return simulation
    .force('x', forceX<Body>(width / 2).strength(pull.x))
    .force('y', forceY<Body>(height / 2).strength(pull.y))
    .on('tick', () => {
      for (const body of bodies) {
        body.x = within(body.x, body.radius, room.x, room.width);
        body.y = within(body.y, body.radius, room.y, room.height);
      }
      show();
    });
}

/** A dragged circle goes with the pointer, or with a finger that has rested on it (`takeByRestingFinger`). */
export function dragging<Shape extends Element>(simulation: Bodies): DragBehavior<Shape, Body, Body | SubjectPosition> {
  return drag<Shape, Body>()
    .touchable(false) // or nobody could scroll from there
    .on('start', ({ sourceEvent }: D3DragEvent<Shape, Body, Body>, body) => {
      sourceEvent.preventDefault(); // the press is taken
      hold(body, body);
    })
    .on('drag', (event: D3DragEvent<Shape, Body, Body>, body) => {
      hold(body, event);
      simulation.alphaTarget(LIVELY).restart();
    })
    .on('end', () => simulation.alphaTarget(0));
}

/** It stays there whatever the others do. */
function hold(body: Body, { x, y }: { readonly x: number; readonly y: number }): void {
  body.fx = x;
  body.fy = y;
}

export function release(body: Body): void {
  body.fx = null;
  body.fy = null;
}
