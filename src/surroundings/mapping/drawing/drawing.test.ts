/*
 * Runs `drawPolygon` and `editPolygon` in a browser, with real clicks and drags on a map of the
 * outlines engine. Each test starts with a new element and map, and finds the dots in the page by
 * their class. Positions are pixels in the map element, so its size, centre and zoom decide which
 * places they hit.
 */
import 'leaflet/dist/leaflet.css';
import '../../../look/styles/outlineMap.css';
import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import type { EngineMap } from '../engine';
import { outlines } from '../outlines/outlines';
import { drawPolygon } from './drawPolygon';
import { editPolygon } from './editing';

let map: EngineMap;
const dots = () => document.querySelectorAll('.outlineMarker');
const click = (x: number, y: number) =>
  userEvent.click(document.getElementById('map') as HTMLElement, { position: { x, y } });

beforeEach(() => {
  document.body.innerHTML = '<div id="map" style="width:500px;height:400px"></div>';
  const element = document.getElementById('map') as HTMLElement;
  // At zoom 4 the world is 256 * 2 ** 4 = 4096 pixels wide, about 11 to a degree of longitude, and
  // pixel (250, 200) is latitude 0, longitude 0.
  map = outlines.createMap(element, { center: { lat: 0, lng: 0 }, zoom: 4, showsControls: false });
});

test('clicks set corners, also on other shapes, and one on the first corner closes the polygon', async () => {
  const onShape = vi.fn();
  const onDrawn = vi.fn();
  map.addCircle({ lat: 0, lng: 0 }, 200_000, { fill: '#aa0000' }, { onClick: onShape });
  drawPolygon(map, onDrawn);
  await click(100, 100);
  await click(400, 100);
  await click(100, 100); // with two corners there is nothing to close
  expect(onDrawn).not.toHaveBeenCalled();
  await click(250, 200); // in the circle
  await click(100, 100);
  expect(onDrawn).toHaveBeenCalledOnce();
  // Three corners, although there were five clicks: the two on the first dot reached only the dot.
  expect(onDrawn.mock.calls[0]?.[0]).toHaveLength(3);
  expect(onShape).not.toHaveBeenCalled();
  expect(dots()).toHaveLength(0);
  await click(250, 200);
  expect(onShape).toHaveBeenCalledOnce();
});

test('a dot between two corners becomes a corner when it is dragged', async () => {
  const square = [
    { lat: 10, lng: -10 },
    { lat: 10, lng: 10 },
    { lat: -10, lng: 10 },
    { lat: -10, lng: -10 },
  ];
  const polygon = map.addPolygon(square, { fill: '#1e90ff' });
  const stop = editPolygon(map, polygon);
  expect(dots()).toHaveLength(8);
  const above = document.elementFromPoint(...middleOfTopEdge()) as Element;
  await userEvent.dragAndDrop(above, document.getElementById('map') as HTMLElement, {
    targetPosition: { x: 250, y: 30 },
  });
  expect(polygon.path).toHaveLength(5);
  expect(polygon.path[1]?.lat).toBeGreaterThan(12);
  // The end of the drag draws the dots anew: five corners and five between them.
  expect(dots()).toHaveLength(10);
  stop();
  expect(dots()).toHaveLength(0);
});

/** Where the map shows 10 degrees north, in the middle. */
function middleOfTopEdge(): [x: number, y: number] {
  const { left, top } = (document.getElementById('map') as HTMLElement).getBoundingClientRect();
  // At this zoom, 10 degrees north lies about 114 pixels above the equator, which is at 200.
  return [left + 250, top + 200 - 114];
}
