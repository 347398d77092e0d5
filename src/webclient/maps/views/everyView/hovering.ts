import type { BaseType, Selection } from 'd3-selection';

/** While the pointer is on one of the `answering` elements, the shape of its item is marked. */
export function markHovered<
  Item,
  Answering extends BaseType,
  Shape extends BaseType,
  P extends BaseType,
  Q extends BaseType,
>(answering: Selection<Answering, Item, P, unknown>, shapes: Selection<Shape, Item, Q, unknown>): void {
  answering.on('mouseover.mark', (_event, hovered) => shapes.classed('g-hover', (item) => item === hovered));
  answering.on('mouseout.mark', () => shapes.classed('g-hover', false));
}
