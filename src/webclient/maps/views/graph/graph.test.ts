/*
 * Draws one small graph and follows it from its first circles and lines through clicks and a drag
 * to the double click that frees a circle again. The steps build on each other: the drag needs
 * circles that the simulation has placed, and the double click needs the circle that the drag has
 * fixed. Positions are polled, as the simulation sets them over time.
 */
import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { clsMapRegion } from '../../model/map';
import { makeGrafo } from './graph';

const TDRowEAS = vi.fn();
Object.assign(window, { TDRowEAS });

test('circles go by their values, and answer clicks by drilling or through their map; a dragged one stays', async () => {
  const container = document.createElement('div');
  container.id = 'MAP1_paint';
  document.body.append(container);
  const map = new clsMapRegion();
  map.ExecuteClickOnGoogleMap = vi.fn();
  page.oXylarMaps = { MAP1: map };
  const eas = `TDRowEAS('Tea')`;
  // Links name nodes by their position in this list, not by `i`: position 3 is North, whose `i` is
  // 2.
  const nodes = [
    { i: -1, desc: 'root', title: 'root', val: 0, eas: '', color: '#ff0000' },
    { i: 0, desc: 'North_DSep_Tea', sDimKey: 'North_DSep_Tea', title: 'Tea', val: 100, eas, color: '#00ff00' },
    { i: 1, desc: 'North_DSep_Oil', sDimKey: 'North_DSep_Oil', title: 'Oil', val: -25, eas, color: '#00ff00' },
    { i: 2, desc: 'North', sDimKey: 'North', title: 'North', val: 0, color: '#0000ff' },
  ];
  const links = [1, 2].map((target) => ({ source: 3, target })).concat({ source: 0, target: 3 });
  makeGrafo('MAP1_paint', 300, 200, { nodes, links, bNoPlot: 0 }, -1, -40, 20, 4);

  const circles = [...container.querySelectorAll('circle')];
  // `makeGrafo` sets the limits to the radius and four times as much, here 4 and 16. Tea has the
  // largest value and gets 16; -25 gets the least, as 0 does.
  expect(circles.map((circle) => circle.getAttribute('r'))).toEqual(['4', '16', '4', '4']);
  expect(container.querySelectorAll('line').length).toBe(3);
  const tea = circles[1] as Element;
  const north = circles[3] as Element;
  // Dragging in d3 listens for moves and the release on the `view` of the press, so the event must
  // carry the window.
  const fire = (type: string, x = 0, y = 0) =>
    new MouseEvent(type, { bubbles: true, view: window, clientX: x, clientY: y });
  // Tea has an action, which runs; North has none, so its click goes to the map.
  for (const circle of [tea, north]) circle.dispatchEvent(fire('click'));
  expect(TDRowEAS.mock.calls).toEqual([['Tea']]);
  expect(map.ExecuteClickOnGoogleMap).toHaveBeenCalledExactlyOnceWith('North', 'North');

  await expect.poll(() => tea.getAttribute('cx')).not.toBeNull();
  const { left, top } = container.getBoundingClientRect();
  const { x, y, width, height } = tea.getBoundingClientRect();
  tea.dispatchEvent(fire('mousedown', x + width / 2, y + height / 2));
  window.dispatchEvent(fire('mousemove', left + 250, top + 40));
  window.dispatchEvent(fire('mouseup', left + 250, top + 40));
  // The circle was pressed at its centre, so that follows the pointer to 250, 40. Dividing by ten
  // before rounding allows a few pixels of difference.
  await expect.poll(() => ['cx', 'cy'].map((name) => Math.round(Number(tea.getAttribute(name)) / 10))).toEqual([25, 4]);
  expect(tea.classList.contains('fixed')).toBe(true);
  tea.dispatchEvent(fire('dblclick'));
  expect(tea.classList.contains('fixed')).toBe(false);
});
