import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { page } from '../../../../page';
import type { EngineMap } from '../../../../surroundings/mapping/engine';
import { dashboard, fillMap, openFrame } from '../frameAroundTests';
import { initialize } from './initialize';
import { initializeMap } from './initializeMap';

const SEVILLA = { name: 'Sevilla', at: [37.4, -6] } as const;
const MADRID = { name: 'Madrid', at: [40.4, -3.7] } as const;
const shown = () => (page.map as EngineMap).bounds;

beforeEach(() => openFrame([SEVILLA, MADRID]));

test('the map shows all markers, and the dashboard hears of it', async () => {
  initializeMap();
  const { south, north, west, east } = shown();
  expect(south < 37.4 && north > 40.4 && west < -6 && east > -3.7).toBe(true);
  await expect.poll(() => dashboard.aComponentList).toEqual({ MAP2: true });
});

test('new markers take the place of the old ones on the same map', () => {
  Object.assign(page, { bCercasEnabled: 1, bDrawTool: false });
  initializeMap();
  const { map } = page;
  fillMap([SEVILLA, MADRID, { name: 'Bilbao', at: [43.3, -2.9] }]);
  initializeMap();
  expect(page.map).toBe(map);
  expect(document.querySelectorAll('.outlineMarker')).toHaveLength(3);
  expect(document.querySelectorAll('.mapToolbar input')).toHaveLength(2);
});

test('a single marker shows with its neighbourhood, and a map without any shows its usual place', () => {
  openFrame([MADRID]);
  initializeMap();
  expect([page.map?.zoom, page.map?.center.lat]).toEqual([6, expect.closeTo(40.4)]);
  openFrame([]);
  initializeMap();
  expect([page.map?.zoom, page.map?.center.lat]).toEqual([4, expect.closeTo(22.249)]);
});

test('without a map service, a still picture shows', () => {
  page.outlineEngine = undefined;
  initializeMap();
  initializeMap();
  const pictures = document.querySelectorAll('img');
  expect([pictures.length, pictures[0]?.style.width, page.map]).toEqual([1, '600px', undefined]);
  expect(document.getElementById('map_canvas')?.offsetParent).toBeNull();
});

test.each([
  [2, [SEVILLA, MADRID]],
  [1, [SEVILLA]],
])('the map waits until its %d bubbles are drawn, also when it is started once more meanwhile', async (_, markers) => {
  openFrame(markers);
  const bubbles: Record<string, number> = { MAP2: 7 };
  Object.assign(page, { sEffect: 'Bubbles' });
  Object.assign(dashboard, { aMapsBubblesMarkers: bubbles });
  const others = setTimeout(() => {}, 60_000);
  initialize();
  initialize();
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(page.map).toBeUndefined();
  bubbles.MAP2 = -1;
  await expect.poll(() => page.map).toBeDefined();
  clearTimeout(others);
});

test('the dashboard keeps the chosen type of map', () => {
  initializeMap();
  (page.map as EngineMap).type = 'mapStyles';
  expect(dashboard.aGoogleMapConfig).toMatchObject({ MapReg2: { MapTypeId: 'mapStyles' } });
});

test('a drawn geofence belongs to what new ones belong to, and is selected', async () => {
  const setSelection = vi.fn();
  Object.assign(page, { setSelection, bCercasEnabled: 1, bDrawTool: true, aCercaDimKey: [7, 8], cercaAnalisisKey: 5 });
  initializeMap();
  await userEvent.click(document.querySelector('.mapDrawingTool') as HTMLElement);
  const place = document.getElementById('map_canvas') as HTMLElement;
  for (const [x, y] of [
    [200, 100],
    [400, 100],
    [300, 300],
    [200, 100],
  ] as const)
    await userEvent.click(place, { position: { x, y } });
  expect(page.polysArray.map(({ path }) => path.length)).toEqual([3]);
  expect(page.geometricFigureArrayData).toMatchObject([{ anaKey: 5, dimKey: 7, cercaName: '' }]);
  expect(page.polysArray[0]?.style.fill).toBe('#000000'); // nobody has chosen a colour yet
  expect(setSelection).toHaveBeenCalledWith(page.polysArray[0]);
  Reflect.deleteProperty(page, 'setSelection');
});
