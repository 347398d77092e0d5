import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { openFrame } from '../frameAroundTests';
import { initializeMap } from '../startUp/initializeMap';
import { autoLocate, errorAutoLocale } from './autoLocate';
import { bubbleZoom } from './bubbleZoom';
import { getCurrentLocation } from './currentLocation';
import { getCountry, namesInLine, namesInParts } from './getCountry';
import { drawRoute } from './routes';

const part = (type: string, name: string, line = name) => ({ type, name, line });

beforeEach(() => {
  openFrame(
    [
      { name: 'inside', at: [0, 0.02] },
      { name: 'in the corner', at: [0.025, 0.025] },
      { name: 'of another indicator', at: [0, 0.01], indicator: 12 },
      { name: 'near', at: [0, -0.01] },
    ],
    { bAutoLocate: true, autoLocateLat: 0, autoLocateLng: 0 },
  );
  initializeMap();
});

test('what lies in the circle is found, also around a place on the equator', () => {
  bubbleZoom(3);
  expect(page.autoLocateCircleZoom).toBeUndefined(); // no place yet
  Object.assign(page, { autoLocateLat: 0, autoLocateLng: 0.001 });
  bubbleZoom(3);
  expect([page.aMarkersContained, page.map?.zoom]).toEqual([[0, 3], 13]);
  bubbleZoom(1);
  expect([page.aMarkersContained, page.map?.zoom]).toEqual([[], 14]);
  expect(page.geometricFigureArrayData).toMatchObject([{ cercaName: '1K' }]);
  expect(page.map?.center).toEqual({ lat: expect.closeTo(0, 3), lng: expect.closeTo(0.001, 3) });
});

test('the location buttons stand beside the others, each once', () => {
  const buttons = Array.from(document.querySelectorAll<HTMLElement>('.mapToolbar input'), ({ id }) => id);
  expect(buttons).toEqual(['autoLocate', 'bubbleZoom_1K', 'bubbleZoom_3K', 'bubbleZoom_5K', 'bubbleZoom_10K']);
});

test('addresses in parts and in one line give country, state, city and address', () => {
  const sevilla = [
    part('country', 'Spain'),
    part('administrative_area_level_1', 'Andalucía'),
    part('locality', 'Sevilla'),
  ];
  const street = part('street_address', '1', 'Sierpes 1, Sevilla, Andalucía');
  const names = { country: 'Spain', state: 'Andalucía', city: 'Sevilla' };
  expect(namesInParts([...sevilla, street])).toEqual({ ...names, desc: 'Sierpes 1, ' });
  const route = [part('neighborhood', 'Centro'), part('route', 'Sierpes'), part('street_number', '1')];
  expect(namesInParts([...sevilla, ...route, street])).toEqual({ ...names, desc: 'Centro, Sierpes, 1' });
  expect(namesInLine('Sierpes 1, Sevilla, Andalucía, Spain')).toMatchObject({ country: ' Spain', city: ' Sevilla' });
  expect(namesInLine('Sevilla, Spain')).toMatchObject({ state: 'Sevilla', city: '' });
});

test('a new place takes no names over from the old one, and one without an address changes nothing', async () => {
  const lookUp = vi.fn().mockResolvedValueOnce({ line: 'a,b,c,d' }).mockResolvedValueOnce({ line: 'sea' });
  page.geocoder = { lookUp };
  await getCountry({ lat: 1, lng: 1 });
  await getCountry({ lat: 2, lng: 2 });
  expect(page.objAutoLocationInf).toEqual({ country: 'sea', state: '', city: '', desc: 'sea' });
  page.sGeoCode = '';
  lookUp.mockRejectedValueOnce(new Error('OVER_QUERY_LIMIT'));
  await getCountry({ lat: 3, lng: 3 });
  expect([page.objAutoLocationInf.country, page.sGeoCode]).toEqual(['sea', '']);
});

test('people read why their place was not found', () => {
  const alert = vi.spyOn(window, 'alert').mockReturnValue();
  errorAutoLocale({ code: 1 });
  errorAutoLocale({ code: 9 });
  expect(alert.mock.calls).toEqual([
    ["Can't get current location. Error:Permission denied"],
    ["Can't get current location. Error:9"],
  ]);
});

test('a window says where the device is, or why nobody knows', () => {
  const locate = vi.spyOn(navigator.geolocation, 'getCurrentPosition');
  const text = () => Array.from(document.querySelectorAll('.leaflet-popup-content'), (box) => box.textContent).at(-1);
  locate.mockImplementationOnce((found) => found({ coords: { latitude: 5, longitude: 6 } } as GeolocationPosition));
  getCurrentLocation();
  expect([text(), page.map?.center.lat]).toEqual(['Location found.', expect.closeTo(5)]);
  locate.mockImplementationOnce((_found, failed) => failed?.({ code: 1 } as GeolocationPositionError));
  getCurrentLocation();
  expect(text()).toBe('Error: The Geolocation service failed.');
});

test('the device tells where people are', () => {
  autoLocate({ coords: { latitude: 5, longitude: 6 } } as GeolocationPosition);
  expect([page.autoLocateLat, page.autoLocateLng]).toEqual([5, 6]);
});

test('a route has a marker for each stop, also when there is no way', async () => {
  const before = document.querySelectorAll('.outlineMarker').length;
  await drawRoute(
    [
      ['start', 1, 1],
      ['end', 2, 2],
    ],
    undefined,
    '#FF0000',
  );
  expect(document.querySelectorAll('.outlineMarker')).toHaveLength(before + 2);
  expect(page.routePolylines).toEqual([]);
});
