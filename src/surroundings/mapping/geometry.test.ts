/*
 * Checks the geometry helpers with small figures that can be worked out by hand.
 */
import { expect, test } from 'vitest';
import { boundsOf, boundsOfCircle, centerOf, distanceBetween, isInside } from './geometry';

const places = (...list: [lat: number, lng: number][]) => list.map(([lat, lng]) => ({ lat, lng }));

test('the area of places is the smallest one, also across the date line', () => {
  expect(boundsOf([])).toBeUndefined();
  expect(boundsOf(places([37, -6], [41, 2], [40, -4]))).toEqual({ south: 37, north: 41, west: -6, east: 2 });
  // Sorted, the longitudes are -172 and 178. The gap of 350 degrees between them is wider than the
  // 10 across the date line, so it is left out and `west` becomes 178. The middle is 178 + 5 =
  // 183, wrapped to -177.
  const pacific = { south: -18, north: -13, west: 178, east: -172 };
  expect(boundsOf(places([-18, 178], [-13, -172]))).toEqual(pacific);
  expect(centerOf(pacific)).toEqual({ lat: -15.5, lng: -177 });
});

test('the area of a circle reaches as far as its radius', () => {
  const center = { lat: 60, lng: 10 };
  const { north, east } = boundsOfCircle(center, 10_000);
  expect(distanceBetween(center, { lat: north, lng: 10 })).toBeCloseTo(10_000, 0);
  expect(distanceBetween(center, { lat: 60, lng: east })).toBeCloseTo(10_000, -1);
});

test('a place in the notch of a polygon lies outside', () => {
  const notched = places([0, 0], [10, 0], [10, 10], [5, 5], [0, 10]);
  // For [5, 8] the crossings at latitude 5 are at longitudes 0 and 5, both west of it, so none
  // counts.
  expect(places([5, 2], [8, 7], [5, 8], [-1, 1]).map((at) => isInside(at, notched))).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
