/*
 * Draws small heat maps through `HeatMap` and reads the result from the document: fills, sizes,
 * names and places of the cells. `draw` turns rows of numbers into cells and labels, and each test
 * varies only what it is about, such as the width or the action. Cells are found in the order in
 * which they were given, row by row, also after sorting has moved them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { addActions } from '../../../common/actions/allowedCalls';
import type { MapViewItem } from '../data/items';
import { labelWidth } from '../everyView/settings';
import { HeatMap } from './heatMap';

beforeEach(() => {
  document.body.innerHTML = '<div id="MAP4"><div id="MAP4_paint"></div></div>';
  // Without fonts of views, `labelWidth` measures in its defaults, Calibri at 10 pixels.
  Object.assign(page, { bWD_Mode: 0, fontD3: {} });
});

/** Rows of values, of which "" is an empty cell. */
function draw(values: readonly (readonly (number | '')[])[], width = 300, rows = ['North', 'South'], eas = ''): void {
  const columns = ['Tea', 'Milk', 'Sugar'].slice(0, values[0]?.length);
  // An empty cell gets the value 0, as `Number('')` is 0, so only `isNull` tells it from a real
  // zero.
  const cells = values.flatMap((line, row) =>
    line.map(
      (value, col): MapViewItem => ({
        i: 0,
        row: row + 1,
        col: col + 1,
        title: '',
        eas,
        value: Number(value),
        isNull: value === '',
      }),
    ),
  );
  const labels = rows.map((text) => ({ text }));
  // Black and white are the ends of the scale, and blue is for empty cells. 18 is the size that
  // cells keep in a narrow place.
  HeatMap('MAP4_paint', width, 200, cells, -1, columns, labels, 18, 200, '#000000', '#ffffff', '#0000ff', 0, 'left');
}
const cells = () => [...document.querySelectorAll<SVGRectElement>('.cell')];
const texts = (kind: string) => [...document.querySelectorAll(kind)].map(({ textContent }) => textContent);

test('cells go from colour to colour by their values', () => {
  draw([
    [10, 20],
    ['', 40],
  ]);
  // White stands for 40 here, so 10 is a quarter of the way: 255 / 4 is 63.75, rounded to 64,
  // which is 40 in hexadecimal.
  expect(cells().map((cell) => cell.getAttribute('fill'))).toEqual(['#404040', '#808080', '#0000ff', '#ffffff']);
  draw([[7, 7]], 300, ['North']);
  // Equal values leave no range to spread over, and take the first colour.
  expect(cells().map((cell) => cell.getAttribute('fill'))).toEqual(['#000000', '#000000']);
});

test('cells share the room, but in a narrow place keep their size and shorten the names beside them', () => {
  const names = ['Castilla-La Mancha', 'Aragón'];
  const widthOf = (text: string) => labelWidth(text, 'MAP4_paint');
  draw(
    [
      [1, 2],
      [3, 4],
    ],
    90,
    names,
  );
  expect(cells().map(({ width }) => width.baseVal.value)).toEqual([18, 18, 18, 18]);
  const [shortened = '', whole] = texts('.rowLabel');
  // Four characters are cut off, the three dots and one more, before the rest is measured.
  expect([shortened.endsWith('...'), widthOf(shortened.slice(0, -4)) <= 50, whole]).toEqual([true, true, 'Aragón']);
  draw(
    [
      [1, 2],
      [3, 4],
    ],
    300,
    names,
  );
  expect(texts('.rowLabel')).toEqual(names);
  expect(document.querySelector('svg')?.width.baseVal.value).toBeLessThanOrEqual(300); // else its place scrolls
  expect(cells()[0]?.width.baseVal.value).toBeGreaterThan(60);
});

test('a click on a name sorts by it, the largest first; the next one turns the order', async () => {
  draw([
    [2, 3, 1],
    [9, 8, 7],
  ]);
  const names = document.querySelectorAll('.rowLabel');
  // North puts its largest first: 3, 2, 1. South then turns the order, as rows share one flag, and
  // gives 7, 8, 9: Sugar, Milk, Tea. The click on Tea is the first on a column, so 9 comes before
  // 2 and South goes on top.
  for (const name of names) name.dispatchEvent(new MouseEvent('click'));
  document.querySelector('.colLabel')?.dispatchEvent(new MouseEvent('click'));
  // Dividing by the width of a cell turns pixels into the numbers of its column and row.
  const places = () => cells().map(({ x, y, width }) => [x, y].map((at) => at.baseVal.value / width.baseVal.value));
  await vi.waitFor(
    () =>
      expect(places()).toEqual([...[2, 1, 0].map((column) => [column, 1]), ...[2, 1, 0].map((column) => [column, 0])]),
    10_000,
  );
});

test('pressing a cell runs its action; cells that open dashboards leave no room for names above', () => {
  const FilterStage = vi.fn();
  addActions({ FilterStage });
  draw([[1, 2]], 300, ['North'], " FilterStage('JOVREL_STAGE_3.php')");
  // Cells answer to the press itself; a click event alone would run nothing.
  cells()[0]?.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  expect(FilterStage).toHaveBeenCalledWith('JOVREL_STAGE_3.php');
  expect(texts('.colLabel')).toEqual([]);
});
