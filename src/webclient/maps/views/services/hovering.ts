import type { BaseType, Selection } from 'd3-selection';

/** While the pointer is on one of the `answering` elements, the shape of its item is marked. */
export function markHovered<Item, Parent extends BaseType, Above>(
  answering: Selection<Element, Item, Parent, Above>,
  shapes: Selection<Element, Item, Parent, Above>,
): void {
  answering.on('mouseover.mark', (_event, hovered) => shapes.classed('g-hover', (item) => item === hovered));
  answering.on('mouseout.mark', () => shapes.classed('g-hover', false));
}
