/*
 * Runs the offline map against a small page and checks where its markers stand, what a click
 * passes on and when the drawing is renewed. Before each test the page, the dashboard's values and
 * the map record are set anew, as tests change them. The code under test finds the map and the
 * positions by the frame's name, so that name has to be set before it starts.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { clsMapRegion } from '../../model/map';
import { initialize } from './start';

const around = parent as unknown as Record<string, unknown>;
const filter = vi.fn();
/**
 * The fields stand in the order in which drawMarker takes them apart: 40 is the size, 11 the
 * indicator's key, and the name serves as the member's key too.
 */
const marker = (name: string) =>
  [`${name}°March`, '-5.99', '37.39', '1,200', 'images/a.png', '40', '', '11', name, ''].join('_XWSep_');
const map = new clsMapRegion();

beforeEach(() => {
  document.body.innerHTML = '<img id="googleMapX" usemap="#map_pointsX"><map name="map_pointsX"></map>';
  window.name = 'MAP2';
  const sMarkerInf = ['Lugo', 'Sevilla', 'Cádiz'].map(marker).join('_XWSepMkr_');
  Object.assign(map, { sMarkerInf, sColors: '#112233,#ff0000,#00ff00', sDataDesc: 'Amount' });
  Object.assign(map, { ExecuteClickOnGoogleMap: filter });
  Object.assign(around, { bOnLine: false, sLogginFrom: 'appDashboards', nAuxStage: 70, oXylarMaps: { MAP2: map } });
  // Lugo has no position and isn't drawn, yet it keeps index 0, so Sevilla is 1 and Cádiz 2.
  Object.assign(window, { oMAP2_Markers: { Sevilla: { x: 100, y: 200 }, Cádiz: { x: 90, y: 230 } } });
  Object.assign(page, { oMap: map, sEffect: 'Markers_Pin', iMarkerHeight: 50, imgDir: 'pins/' });
});

const placeOf = (element: Element | null) => element instanceof HTMLElement && [element.style.left, element.style.top];

test('pins stand on the stored picture, and a click on one filters by its member', () => {
  initialize();
  expect(document.querySelector<HTMLImageElement>('#googleMapX')?.src).toMatch(/\/Map_70_MAP2\.png$/);
  // A pin is shifted by 1 and -27: 100 + 1 = 101 and 200 - 27 = 173.
  expect(placeOf(document.querySelector('[src="pins/pin_rojo.png"]'))).toEqual(['101px', '173px']);
  const [seville, cadiz] = document.querySelectorAll('area');
  expect(seville).toMatchObject({ coords: '100,172,8', title: 'Sevilla\nMarch\nAmount\n1,200' });
  cadiz?.click();
  expect(filter).toHaveBeenCalledWith(expect.objectContaining({ index: 2, dimKey: 'Cádiz' }));
});

test('bubbles have the size and colour of their marker', () => {
  page.sEffect = 'Bubbles';
  initialize();
  const [block] = document.querySelectorAll('body > div');
  // The block begins a third of its 50 pixels before the place: 100 - 16.67 = 83.33.
  expect(placeOf(block ?? null)).toEqual(['83.3333px', '183.333px']);
  const bubble = block?.firstElementChild as HTMLElement;
  expect([bubble.offsetWidth, bubble.style.background]).toEqual([40, expect.stringContaining('rgba(255, 0, 0, 0.1)')]);
});

test('markers that the dashboard is still reading follow, and new ones take their place', async () => {
  const { sMarkerInf } = map;
  // With -1 nothing is drawn, but the repeated look goes on and finds the text once it is there.
  map.sMarkerInf = '-1';
  initialize();
  expect(document.querySelector('area')).toBeNull();
  map.sMarkerInf = sMarkerInf;
  await vi.waitFor(() => expect(document.querySelectorAll('area')).toHaveLength(2));
  map.sMarkerInf = marker('Sevilla');
  // One area and one titled pin are left; without removing the earlier drawing there would be
  // more.
  await vi.waitFor(() => expect(document.querySelectorAll('area, body > img[title]')).toHaveLength(2));
});

test.each([{ bOnLine: true }, { sLogginFrom: 'XYLAR' }])('%o: the map itself shows', (where) => {
  Object.assign(around, where);
  initialize();
  expect(document.querySelector('img')?.getAttribute('src')).toBeNull();
});
