/*
 * Draws a design as a small SVG: one translucent rectangle for each component that isn't hidden,
 * in the design's own coordinates, which the viewBox scales to whatever size the picture gets. The
 * type in a component's id chooses the colour.
 */
import { type Finished, html } from '../server/markup';
import { typeOf } from './componentIds';
import type { Design } from './design';

const BLUE = '#93b4f5';
const GREEN = '#8fd0b4';
const GREY = '#b8c4d6';
/**
 * Types that are missing here get BLUE.
 */
const COLOURS: Partial<Record<number, string>> = { 10: GREY, 115: GREEN, 120: GREY, 140: GREY, 176: GREY, 335: GREY };

/** A small picture of a dashboard: where its components stand. */
export function pictureOf({ width, height, colour = 'ffffff', components }: Design): Finished {
  const boxes = components.flatMap(({ id, left, top, width, height, isHidden }) =>
    isHidden
      ? []
      : html`<rect x="${left}" y="${top}" width="${width}" height="${height}" rx="8" fill="${COLOURS[typeOf(id)] ?? BLUE}" fill-opacity=".5" stroke="#fff" stroke-width="4"/>`,
  );
  return html`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" aria-hidden="true"><rect width="100%" height="100%" fill="#${colour}"/>${boxes}</svg>`;
}
