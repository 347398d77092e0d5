import { beforeEach, expect, test, vi } from 'vitest';
import type { EngineMap, MapEngine } from '../engine';
import { mapKitEngine } from './mapKit';
import { installMapKit, type KitObject, kitMap } from './standIn';

const MADRID = { lat: 40.4, lng: -3.7 };
let engine: MapEngine;
let map: EngineMap;

beforeEach(() => {
  installMapKit();
  document.body.innerHTML = '<div style="width:512px;height:256px"></div>';
  engine = mapKitEngine() as MapEngine;
  map = engine.createMap(document.body.firstElementChild as HTMLElement, {
    center: MADRID,
    zoom: 4,
    showsControls: true,
  });
});

test('zoom levels are those of other maps, although the kit has none', () => {
  map.moveTo({ lat: 0, lng: 0 }, 3);
  // At level 3 the world is 2048 pixels wide.
  expect(kitMap().visibleMapRect).toMatchObject({
    origin: { x: 0.375, y: 0.4375 },
    size: { width: 0.25, height: 0.125 },
  });
  // Worked back from the recorded rectangle: log2(512 / 256 / 0.25) = 3.
  expect(map.zoom).toBeCloseTo(3);
});

test('an area is fitted with at least the smallest span around it', () => {
  // No height and 2 degrees of width both grow to 6, then by the margin to 7.2. The middle stays
  // at longitude 180.
  map.fit({ south: 40, north: 40, west: 179, east: -179 }, 6);
  const { center, span } = kitMap().region;
  expect([center.latitude, center.longitude]).toEqual([40, 180]);
  expect([span.latitudeDelta, span.longitudeDelta].every((degrees) => degrees >= 6)).toBe(true);
});

test('a marker stands on its place, and the kit asks for its callout', () => {
  const callout = document.createElement('p');
  const clicked = vi.fn();
  const marker = map.addMarker({
    at: MADRID,
    image: { address: 'a.png', size: [50, 40], anchor: [8, 40] },
    makeCallout: () => callout,
    onClick: clicked,
  });
  const annotation = kitMap().annotations[0] as KitObject;
  // The anchor is 8 pixels from the left, the middle of the lower edge 25, hence -17.
  expect(annotation).toMatchObject({ url: { 1: 'a.png' }, anchorOffset: { x: -17, y: 0 }, size: { width: 50 } });
  expect(
    (annotation.callout as mapkit.AnnotationCalloutDelegate).calloutElementForAnnotation?.(annotation as never),
  ).toBe(callout);
  annotation.send('select');
  expect(clicked).toHaveBeenCalledOnce();
  marker.visible = false;
  expect([kitMap().annotations, marker.visible]).toEqual([[], false]);
});

test('an address comes as one line, and may be missing', async () => {
  const geocoder = engine.createGeocoder?.();
  expect(await geocoder?.lookUp(MADRID)).toEqual({ line: 'Sol 1, Madrid, Spain' });
  await expect(geocoder?.lookUp({ lat: 0, lng: 0 })).rejects.toThrow();
});
