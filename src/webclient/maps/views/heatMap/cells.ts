/** What a heat map is drawn of, and what it answers to the pointer. */
import type { Selection } from 'd3-selection';
import { page } from '../../../../page';
import { executeDrillDown } from '../../../common/actions/drillDown';
import { isForFinger } from '../../../common/device/fingerSize';
import type { MapViewItem } from '../data/items';
import type { RowLabel } from '../data/map';
import { setLabelFont } from '../everyView/settings';
import type { Drawing } from '../everyView/start';
import { hideTooltip, showTitles } from '../everyView/tooltip';
import { type HeatMapLayout, RIGHT } from './layout';
import { type Axis, columnPlace, rowPlace, sortbylabel } from './sorting';

declare module '../../../../page' {
  interface PageState {
    /** Sorts the heat map that was drawn last, as a click on a name does. Names count from 0. */
    sortbylabel(axis: Axis, place: number, largestFirst: boolean): void;
  }
}

/**
 * Cells count their rows and columns from 1, names and `rowLabels` from 0. `rowLabels[place]`
 * gives the action of a row, while `layout.rowNames[place]` gives the text that is written for it,
 * so both must keep the same order.
 */
export interface HeatMapContents {
  containerId: string;
  cells: readonly MapViewItem[];
  rowLabels: readonly RowLabel[];
  layout: HeatMapLayout;
  alignment: 'left' | 'right';
  colourOf(cell: MapViewItem): string;
}

/**
 * The group whose origin is the top left corner of the first cell: names of rows lie at its left,
 * those of columns above it.
 */
export type Grid = Selection<SVGGElement, unknown, null, undefined>;

interface Name {
  text: string;
  place: number;
}

/**
 * Sizes the drawing to its contents, whatever size it had before: three columns of 18 with 100 at
 * their left make 154 and `RIGHT`. Names and cells then go into one grid, which sorting works on
 * together with the same cells and size.
 */
export function drawHeatMap(drawing: Drawing, contents: HeatMapContents): void {
  const { cells, layout } = contents;
  const { size, top, left, rowNames, columnNames } = layout;
  drawing.attr('width', size * columnNames.length + left + RIGHT).attr('height', size * rowNames.length + top + 5);
  drawing.attr('class', page.bWD_Mode === 1 ? 'heatMap isDesigned' : 'heatMap');
  const grid: Grid = drawing.append('g').attr('transform', `translate(${left},${top})`);
  // One flag for each axis, not for each name. The first click on a row sorts the largest first;
  // the next one turns the order even if it is on another row. Calls through `page.sortbylabel`
  // leave the flags alone.
  const isDescending = { r: false, c: false };
  const map = { grid, cells, size };
  page.sortbylabel = (axis, place, largestFirst) => sortbylabel(axis, Number(place), largestFirst, map);
  const sort = (axis: Axis, place: number) => {
    isDescending[axis] = !isDescending[axis];
    sortbylabel(axis, place, isDescending[axis], map);
  };
  drawRowNames(grid, contents, sort);
  // A top of 3 or less means that there is no room for the names of columns.
  if (top > 3) drawColumnNames(grid, contents, sort);
  drawCells(grid, contents);
}

function drawRowNames(
  grid: Grid,
  { containerId, rowLabels, layout, alignment }: HeatMapContents,
  sort: (axis: Axis, place: number) => void,
): void {
  const isLeft = alignment === 'left';
  const names = grid.selectAll('.rowLabel').data(namesOf(layout.rowNames)).join('text');
  setLabelFont(names, containerId)
    .attr('class', ({ place }) => `rowLabel r${place}`)
    .attr('x', isLeft ? 10 - layout.nameWidth : 0)
    .attr('text-anchor', isLeft ? 'start' : 'end')
    .attr('transform', ({ place }) => rowPlace(place, layout.size))
    .text(({ text }) => text)
    .on('click', (event: MouseEvent, { place }) => {
      const { eas = '' } = rowLabels[place] ?? {};
      // Only an action with this name runs from a row name. With any other, or none, the click
      // sorts.
      if (eas.includes('FilterStage')) executeDrillDown(eas, event);
      else sort('r', place);
    });
}

function drawColumnNames(
  grid: Grid,
  { containerId, layout }: HeatMapContents,
  sort: (axis: Axis, place: number) => void,
): void {
  const names = grid.selectAll('.colLabel').data(namesOf(layout.columnNames)).join('text');
  setLabelFont(names, containerId)
    .attr('class', ({ place }) => `colLabel c${place}`)
    .attr('transform', ({ place }) => columnPlace(place, layout.size))
    .text(({ text }) => text)
    .on('click', (_event, { place }) => sort('c', place));
}

function namesOf(texts: readonly string[]): Name[] {
  return texts.map((text, place) => ({ text, place }));
}

function drawCells(grid: Grid, { cells, layout: { size }, colourOf }: HeatMapContents): void {
  // The cell in row 2 and column 1 marks the names `.r1` and `.c0`. Cells have `cr1` and `cc0`
  // instead, so that this selector doesn't take them too.
  const markNames = ({ row = 0, col = 0 }: MapViewItem, isMarked: boolean) =>
    grid.selectAll(`.r${row - 1}, .c${col - 1}`).classed('isPointedAt', isMarked);
  const squares = grid
    .selectAll('.cell')
    .data(cells)
    .join('rect')
    .attr('class', ({ row = 0, col = 0 }) => `cell cell-border cr${row - 1} cc${col - 1}`)
    .attr('x', ({ col = 0 }) => (col - 1) * size)
    .attr('y', ({ row = 0 }) => (row - 1) * size)
    .attr('width', size)
    .attr('height', size)
    .attr('fill', colourOf)
    .on('mouseover', (_event, cell) => markNames(cell, true))
    .on('mouseout', (_event, cell) => markNames(cell, false))
    .on('mousedown', (event: MouseEvent, { eas }) => {
      event.preventDefault(); // nor does dragging select anything
      event.stopPropagation();
      // Comes after the two calls above, so a press on a cell without an action goes no further
      // either.
      if (!eas) return;
      if (!isForFinger) hideTooltip(); // a menu may open there
      executeDrillDown(eas, event);
    });
  // Its listeners have names of their own, ending in ".title", so they stand beside the
  // `mouseover` and `mouseout` set above instead of replacing them.
  showTitles(squares);
}
