/** Where a component lies in what holds it, in whole pixels, and how commands tell it the server. */
import { BETWEEN_IDS } from '../selectionState';

export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** As the page lays the element out, its border included. */
export function layoutBox({ offsetLeft, offsetTop, offsetWidth, offsetHeight }: HTMLElement): Box {
  return { left: offsetLeft, top: offsetTop, width: offsetWidth, height: offsetHeight };
}

/** As the element's own style says, without fractions. What it leaves out counts as 0. */
export function styleBox({ style }: HTMLElement): Box {
  const { left, top, width, height } = style;
  return { left: wholePixels(left), top: wholePixels(top), width: wholePixels(width), height: wholePixels(height) };
}

export function wholePixels(length: string): number {
  return Number.parseInt(length, 10) || 0;
}

/** Ids and boxes of components that have moved together, as the command "Move" names them. */
export function movedTogether(moved: readonly { component: string; box: Box }[]): [components: string, boxes: string] {
  const boxes = moved.map(({ box: { left, top, width, height } }) => [left, top, width, height].join());
  return [moved.map(({ component }) => component).join(BETWEEN_IDS), boxes.join(BETWEEN_IDS)];
}

/** A component's box as a record, of which "multiselwizaction" sends a list. */
export function boxRecord(compID: string, { left, top, width, height }: Box): Box & { compID: string } {
  return { compID, left, top, width, height };
}
