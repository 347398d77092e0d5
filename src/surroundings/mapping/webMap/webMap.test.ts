import { beforeEach, expect, test, vi } from 'vitest';
import type { EngineMap, MapEngine } from '../engine';
import { geocode, installWebMap, latest, made, placeObject, route } from './standIn';
import { webMapEngine } from './webMap';

const MADRID = { lat: 40.4, lng: -3.7 };
const SEVILLA = { lat: 37.4, lng: -6 };
let engine: MapEngine;
let map: EngineMap;

beforeEach(() => {
  installWebMap();
  engine = webMapEngine() as MapEngine;
  const ownType = { id: 'mapStyles', name: 'Simple', styles: [] };
  map = engine.createMap(document.createElement('div'), { center: MADRID, zoom: 15, showsControls: false, ownType });
});

test('the map hides its controls, offers the own type, and tells which one was chosen', () => {
  expect(latest('Map').options).toMatchObject({
    center: MADRID,
    zoom: 15,
    zoomControl: false,
    mapTypeControl: false,
    streetViewControl: false,
    mapTypeControlOptions: { mapTypeIds: ['roadmap', 'terrain', 'hybrid', 'satellite', 'mapStyles'] },
  });
  const chosen = vi.fn();
  map.on('typeChange', chosen);
  map.type = 'mapStyles';
  latest('Map').send('maptypeid_changed');
  expect(chosen).toHaveBeenCalledWith('mapStyles');
});

test('a marker stands with its anchor on the place, and opens its window there', () => {
  const clicked = vi.fn();
  const marker = map.addMarker({
    at: MADRID,
    image: { address: 'a.png', size: [50, 40], anchor: [8, 40] },
    clickArea: { rectangle: [0, 5, 20, 40] },
    onClick: clicked,
  });
  expect(latest('Marker').options).toMatchObject({
    position: MADRID,
    visible: true,
    shape: { type: 'rect', coords: [0, 5, 20, 40] },
    icon: { url: 'a.png', scaledSize: [50, 40], anchor: [8, 40] },
  });
  latest('Marker').send('click');
  expect(clicked).toHaveBeenCalledOnce();

  map.openWindow(document.createElement('div'), MADRID);
  const first = latest('InfoWindow');
  map.openWindow(document.createElement('div'), marker, { width: 250, height: 350 });
  expect([first.options.isOpen, latest('InfoWindow').options]).toMatchObject([false, { isOpen: true, maxWidth: 250 }]);
  expect(latest('InfoWindow').options.anchor).toBe(latest('Marker'));
});

test('while something is drawn, clicks on markers and shapes count as clicks on the map', () => {
  const onMap = vi.fn();
  const onShape = vi.fn();
  map.on('click', onMap);
  map.addMarker({ at: MADRID, onClick: onShape });
  map.addPolygon([MADRID, SEVILLA], { fill: '#1e90ff' }, { onClick: onShape });
  map.answersClicks = false;
  latest('Marker').send('click');
  latest('Polygon').send('click', { latLng: placeObject(SEVILLA) });
  expect(onMap.mock.calls).toEqual([[MADRID], [SEVILLA]]);
  expect(onShape).not.toHaveBeenCalled();
});

test('addresses come in parts, and a refusal with its reason', async () => {
  const geocoder = engine.createGeocoder?.();
  const country = { types: ['country'], address_components: [{ long_name: 'Spain' }], formatted_address: 'Spain' };
  geocode.mockResolvedValueOnce({ results: [country] });
  expect(await geocoder?.lookUp(MADRID)).toEqual({ parts: [{ type: 'country', name: 'Spain', line: 'Spain' }] });
  geocode.mockRejectedValueOnce({ code: 'OVER_QUERY_LIMIT' });
  await expect(geocoder?.lookUp(MADRID)).rejects.toThrow('OVER_QUERY_LIMIT');
});

test('a route passes its stops, and there may be none', async () => {
  const stop = { lat: 39, lng: -5 };
  route.mockResolvedValueOnce({ routes: [{ overview_path: [placeObject(MADRID), placeObject(SEVILLA)] }] });
  expect(await engine.findRoute?.([MADRID, stop, SEVILLA])).toEqual([MADRID, SEVILLA]);
  expect(route.mock.calls[0]?.[0]).toMatchObject({
    origin: MADRID,
    destination: SEVILLA,
    waypoints: [{ location: stop, stopover: true }],
  });
  route.mockRejectedValueOnce({ code: 'ZERO_RESULTS' });
  expect(await engine.findRoute?.([MADRID, SEVILLA])).toBeUndefined();
  expect(await engine.findRoute?.([MADRID])).toBeUndefined();
});

test('without its script there is no engine', () => {
  Reflect.deleteProperty(globalThis, 'google');
  expect([webMapEngine(), made.length > 0]).toEqual([undefined, true]);
});
