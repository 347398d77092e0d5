/** Rows and columns of a heat map change places, so that the values of one of them stand in order. */
import 'd3-transition';
import type { MapViewItem } from '../data/items';
import type { Grid } from './cells';

/** A row's name, or a column's. */
export type Axis = 'r' | 'c';

interface SortedMap {
  grid: Grid;
  cells: readonly MapViewItem[];
  size: number;
}

/** Long enough to follow with the eyes, in milliseconds. */
const DURATION = 3000;

export const rowPlace = (row: number, size: number) => `translate(-3,${row * size + size / 1.5})`;
export const columnPlace = (column: number, size: number) =>
  `translate(${column * size + size / 2 + 3},-3) rotate(-90)`;

/** Sorts the columns by the values of a row, or the rows by those of a column. Each time from the order of the table. */
export function sortbylabel(axis: Axis, place: number, isDescending: boolean, { grid, cells, size }: SortedMap): void {
  const [own, other] = axis === 'r' ? (['row', 'col'] as const) : (['col', 'row'] as const);
  const sorted = cells
    .filter((cell) => cell[own] === place + 1)
    .sort((one, next) => ((one.value ?? 0) - (next.value ?? 0)) * (isDescending ? -1 : 1));
  const places = new Map(sorted.map((cell, at) => [cell[other], at]));
  const moving = grid.transition(axis).duration(DURATION); // rows and columns may move at the same time
  const placeOf = (at: number | undefined) => places.get(at) ?? (at ?? 1) - 1;
  moving
    .selectAll<SVGRectElement, MapViewItem>('.cell')
    .attr(axis === 'r' ? 'x' : 'y', (cell) => placeOf(cell[other]) * size);
  moving
    .selectAll<SVGTextElement, { place: number }>(axis === 'r' ? '.colLabel' : '.rowLabel')
    .attr('transform', (name) => (axis === 'r' ? columnPlace : rowPlace)(placeOf(name.place + 1), size));
}
