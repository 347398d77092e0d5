/**
 * A dashboard that was designed for a desktop, on phones: what stands side by side there stands below each other, in the
 * order in which people read it.
 */

import type { Box, ColumnLayout } from '../dashboards/dashboard';
import { half, whole } from '../dashboards/pageColumns';
import { typeOf } from './componentIds';
import { componentsForReaders } from './components';
import type { Design, DesignedBox } from './design';
import { formOf, heightOfForm } from './filterForms';
import { slideOf } from './slideShows';

const FIRST = 12;
const GAP = 8;
/** Below a slide show stand the points that lead from slide to slide. */
const POINTS = 30;

/** What can be read in half a column: buttons, values, gauges, bars, filters. */
const SMALL = [100, 110, 115, 120, 140, 175];
const FILTERS = [120, 140];
const CHART = 170;
const CHART_OF_VALUE = 171;
const MAP = 180;
const PANEL = 331;
const PICTURE = 20;
const SLIDE_SHOW = 335;
const TABLE = 155;

/** How high they are at least and at most: a finger hits them, and nothing fills the whole screen. */
const HEIGHTS: Partial<Record<number, readonly [least: number, most: number]>> = {
  110: [40, 60],
  120: [40, 240],
  140: [40, 240],
  [TABLE]: [120, 400],
  82: [120, 400],
  [CHART]: [240, 360],
  [CHART_OF_VALUE]: [160, 360],
  [MAP]: [280, 360],
};

export function onPhone(design: Design): ColumnLayout {
  const components = placesOnPhone(design);
  const outside = components.filter((each) => !slideOf(each, components));
  const columns = [0, 1].map((column) => outside.filter((box) => (box.column ?? 0) === column));
  return {
    columnHeights: columns.filter(({ length }) => length > 0).map(heightOf),
    isForPhonesOnly: true,
    components: componentsForReaders({ ...design, components }),
  };
}

/** In one column, whose lower half stands beside the upper one where a turned phone has room for it. */
export function placesOnPhone({ components, width }: Design): DesignedBox[] {
  const shown = components.filter(({ id }) => typeOf(id) !== PANEL); // they hold together what stands apart here
  const outside = shown.filter((each) => !slideOf(each, shown));
  const placed = stacked(outside, shown, width);
  const middle = heightOf(placed) / 2;
  const end = Math.min(...placed.flatMap(({ top }) => (top > middle ? top : [])));
  const columns = placed.map((box) => (box.top < end ? box : { ...box, top: box.top - end + FIRST, column: 1 }));
  const onSlides = columns.flatMap((show) => slidesOf(show, shown, width));
  const places = new Map([...columns, ...onSlides].map((box) => [box.id, box]));
  return shown.map((each) => places.get(each.id) ?? each);
}

/** What lies over something else in the design, such as the content of tabs, does so here. */
function stacked(boxes: readonly DesignedBox[], all: readonly DesignedBox[], width: number): DesignedBox[] {
  const placed = new Map<DesignedBox, DesignedBox>();
  let top = FIRST;
  let isHalfFull = false;
  let height = 0;
  const endRow = () => {
    if (height > 0) top += height + GAP;
    isHalfFull = false;
    height = 0;
  };
  for (const box of boxes) if (box.isHidden) placed.set(box, { ...box, ...whole, top, height: 0 });
  for (const box of inReadingOrder(boxes.filter(({ isHidden }) => !isHidden))) {
    const below = [...placed.keys()].find((other) => !other.isHidden && covers(box, other));
    const isSmall = SMALL.includes(typeOf(box.id)) && box.width <= width / 2;
    if (!below && !(isSmall && isHalfFull)) endRow();
    const place = isSmall ? half(isHalfFull ? 1 : 0, top) : { ...whole, top };
    const { left, top: ownTop } = (below && placed.get(below)) ?? place;
    const own = { ...box, ...place, left, top: ownTop, height: heightOnPhone(box, all, width) };
    placed.set(box, own);
    if (below && height === 0) top = Math.max(top, ownTop + own.height + GAP);
    else height = Math.max(height, ownTop + own.height - top);
    if (below) continue;
    isHalfFull = isSmall && !isHalfFull;
    if (!isHalfFull) endRow();
  }
  return [...placed].map(([{ id, width: before }, own]) => (typeOf(id) === PICTURE ? inMiddle(own, before) : own));
}

/** A small picture isn't drawn out to the width of the screen. */
function inMiddle(place: DesignedBox, before: number): DesignedBox {
  const width = Math.min(before, place.width);
  return { ...place, left: place.left + (place.width - width) / 2, width };
}

function inReadingOrder(boxes: readonly DesignedBox[]): DesignedBox[] {
  const line = ({ top }: Box) => Math.round(top / 20);
  return boxes.toSorted((one, other) => line(one) - line(other) || one.left - other.left);
}

/** Whether they share more than half of the place of one of them. */
function covers(one: Box, other: Box): boolean {
  const shared = (start: 'left' | 'top', size: 'width' | 'height') =>
    Math.min(one[start] + one[size], other[start] + other[size]) - Math.max(one[start], other[start]);
  const width = shared('left', 'width');
  const height = shared('top', 'height');
  const least = Math.min(one.width * one.height, other.width * other.height);
  return width > 0 && height > 0 && width * height > least / 2;
}

function heightOnPhone(box: DesignedBox, all: readonly DesignedBox[], width: number): number {
  const type = typeOf(box.id);
  if (type === SLIDE_SHOW) return heightOf(slidesOf({ ...box, top: 0 }, all, width)) + POINTS;
  if (type === PICTURE) return Math.min(box.height, (box.height * whole.width) / box.width);
  const [usualLeast, most] = HEIGHTS[type] ?? [0, Number.POSITIVE_INFINITY];
  const least = FILTERS.includes(type) ? Math.max(usualLeast, heightOfForm(formOf(box)[0])) : usualLeast;
  return Math.min(Math.max(box.height, least), most);
}

/** What stands on the slides of a show, counted from the same corner as the show. */
function slidesOf(show: DesignedBox, all: readonly DesignedBox[], width: number): DesignedBox[] {
  return (show.slides ?? []).flatMap((ids) => {
    const boxes = all.filter(({ id }) => ids.includes(id));
    return stacked(boxes, all, width).map((box) => ({ ...box, top: show.top + box.top - FIRST }));
  });
}

function heightOf(boxes: readonly Box[]): number {
  return Math.max(0, ...boxes.map(({ top, height }) => top + height)) + FIRST;
}
