/** Changes that people can follow. */
import type { BaseType, Selection } from 'd3-selection';
import 'd3-transition';

/** With the Alt key held, everything moves at a tenth of its pace. */
export function paceOf(event: { altKey?: boolean } | undefined): 1 | 10 {
  return event?.altKey ? 10 : 1;
}

/** These shapes, taking on what is then set of them little by little, in so many milliseconds. `end` tells when they have. */
export function gradually<Shape extends BaseType, Item, Parent extends BaseType, Above>(
  shapes: Selection<Shape, Item, Parent, Above>,
  duration: number,
): Selection<Shape, Item, Parent, Above> & { end(): Promise<void> } {
  // A transition takes attributes and styles as a selection does.
  return shapes.transition().duration(duration) as unknown as ReturnType<typeof gradually<Shape, Item, Parent, Above>>;
}
