import { type Map as Leaflet, type PointTuple, point } from 'leaflet';
import type { Bounds } from '../engine';
import { toLeafletBounds } from './places';

interface Room {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Markers reach beyond their places, most of them upwards. */
const AIR: Room = { left: 24, top: 40, right: 24, bottom: 40 };
/** From the place of a marker to a button. */
const BESIDE_BUTTON = 24;

/**
 * What stays free around an area, so that no button lies over its markers. The area can keep out of a corner on two
 * sides: those are taken that leave it largest.
 */
export function roomBetweenButtons(leaflet: Leaflet, area: Bounds) {
  const bounds = toLeafletBounds(area);
  const zoomWith = ({ left, top, right, bottom }: Room) =>
    leaflet.getBoundsZoom(bounds, false, point(left + right, top + bottom));
  const rooms = cornersOf(leaflet).reduce<Room[]>(
    (rooms, sides) => rooms.flatMap((room) => sides.map((side) => widened(room, side))),
    [AIR],
  );
  const { x: width, y: height } = leaflet.getSize();
  const roomy = rooms.filter(({ left, top, right, bottom }) => left + right < width && top + bottom < height);
  const zooms = roomy.map(zoomWith);
  const { left, top, right, bottom } = roomy[zooms.indexOf(Math.max(...zooms))] ?? AIR; // a small map has no such room
  return { paddingTopLeft: [left, top] as PointTuple, paddingBottomRight: [right, bottom] as PointTuple };
}

/** For each corner that has buttons, how far these reach from either side. */
function cornersOf(leaflet: Leaflet): Partial<Room>[][] {
  const map = leaflet.getContainer().getBoundingClientRect();
  return (['top', 'bottom'] as const).flatMap((end) =>
    (['left', 'right'] as const).flatMap((side) => {
      const buttons = leaflet.getContainer().querySelectorAll(`.leaflet-${end}.leaflet-${side} :is(input, button, a)`);
      const boxes = Array.from(buttons, (button) => button.getBoundingClientRect());
      if (boxes.length === 0) return [];
      const reach = (edge: keyof Room) => Math.max(...boxes.map((box) => Math.abs(box[OPPOSITE[edge]] - map[edge])));
      return [[{ [end]: reach(end) }, { [side]: reach(side) }]];
    }),
  );
}

const OPPOSITE = { left: 'right', top: 'bottom', right: 'left', bottom: 'top' } as const;

function widened(room: Room, side: Partial<Room>): Room {
  const [[edge, reach]] = Object.entries(side) as [[keyof Room, number]];
  return { ...room, [edge]: Math.max(room[edge], reach + BESIDE_BUTTON) };
}
