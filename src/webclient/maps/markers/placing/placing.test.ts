import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import type { EngineMap } from '../../../../surroundings/mapping/engine';
import { dashboard, openFrame } from '../frameAroundTests';
import { initializeMap } from '../startUp/initializeMap';
import { getLatLngCenter, zoomOnPoint } from './fittedView';
import { setMarkers } from './setMarkers';

const titles = () => Array.from(document.querySelectorAll<HTMLElement>('.outlineMarker'), ({ title }) => title);
const names = () => titles().map((title) => title.split('\n')[0]);

beforeEach(() => openFrame([{ name: 'Sevilla' }, { name: 'Madrid', indicator: 12, at: [41, -4] }, { name: 'Cádiz' }]));

test('only the markers of one indicator show, and the dashboard knows which', () => {
  initializeMap();
  expect([names(), page.iMarkersInMap]).toEqual([['Sevilla', 'Cádiz'], 2]);
  setMarkers(12);
  expect([names(), page.iMarkersInMap]).toEqual([['Madrid'], 1]);
  expect(dashboard.aGoogleMapConfig).toMatchObject({ MapReg2: { CurrentInd: 12 } });
  setMarkers();
  expect(names()).toEqual(['Madrid']);
  dashboard.bExecutingIndChangeOnMap = true; // now the first one counts again
  setMarkers();
  expect([names(), dashboard.bExecutingIndChangeOnMap]).toEqual([['Sevilla', 'Cádiz'], false]);
});

test('a title has the values, and names the dashboard that the marker leads to', () => {
  openFrame(
    [
      { name: 'Sevilla', link: '5|12' },
      { name: 'Madrid', link: '-1' },
    ],
    { sScsKeyDefault: '5|13' },
  );
  initializeMap();
  expect(titles()).toEqual(['Sevilla\nMarch\nAmount\n1,000\n\nGo to "Shops & stock"', 'Madrid\nMarch\nAmount\n2,000']);
});

test('a marker that fails leaves the others in their places', () => {
  initializeMap();
  const map = page.map as EngineMap;
  const { addMarker } = map;
  vi.spyOn(map, 'addMarker').mockImplementation((spec) => {
    if (spec.title?.startsWith('Sevilla')) throw new Error('no such place');
    return addMarker(spec);
  });
  setMarkers();
  expect([page.markersArray[0], page.markersArray[2]?.title]).toEqual([undefined, expect.stringMatching(/^Cádiz/)]);
  initializeMap();
  expect(names()).toEqual(['Cádiz']);
});

test('zooming keeps to the levels of the map and goes to the marker', () => {
  initializeMap();
  for (const [before, step, after] of [
    [17, 1, 17],
    [4, -3, 2],
    [10, 3, 13],
  ] as const) {
    page.map?.moveTo({ lat: 0, lng: 0 }, before);
    zoomOnPoint(step, 1);
    expect([page.map?.zoom, page.map?.center.lat]).toEqual([after, expect.closeTo(41, 0)]);
  }
});

test('the middle of markers on both sides of the date line lies between them', () => {
  openFrame([
    { name: 'Fiji', at: [0, 179] },
    { name: 'Samoa', at: [0, -179] },
  ]);
  initializeMap();
  getLatLngCenter();
  expect(Math.abs(page.center_lat_lng?.lng ?? 0)).toBeCloseTo(180);
});

test('on the map kit, the designer may bring the map nearer once its markers fit', async () => {
  openFrame([{ name: 'Sevilla' }, { name: 'Cádiz', at: [36.5, -6.3] }], { bMapKit: true });
  Object.assign((dashboard.oXylarMaps as { MAP2: { fontD3: object } }).MAP2.fontD3, { iZoom: '2' });
  for (let starts = 0; starts < 2; starts++) initializeMap(); // as with a quick change of the dashboard's filters
  const map = page.map as EngineMap;
  const fitted = map.zoom;
  const { west, east } = map.bounds;
  expect(east - west).toBeGreaterThan(14);
  await expect.poll(() => map.zoom).toBe(fitted + 2);
  zoomOnPoint(0);
  await expect.poll(() => map.zoom).toBe(fitted);
});
