/*
 * Runs the outline engine in a real browser and checks what a user would meet: which marker a
 * press reaches, what a fitted view shows, and how windows and shapes behave. Both style sheets
 * are loaded because presses are found by the real layout and stacking of elements. Each test gets
 * a new map of 500 by 400 pixels centred on Madrid at zoom 6, and the pixel positions in the tests
 * are worked out from that. Presses go through the browser or as events on elements, and the
 * results are read from mocks, from the page or from the map object.
 */
import 'leaflet/dist/leaflet.css';
import '../../../look/styles/outlineMap.css';
import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import type { EngineMap } from '../engine';
import { outlines } from './outlines';

const MADRID = { lat: 40.4, lng: -3.7 };
/**
 * Nothing is drawn in this picture, so no point of it counts as seen, and chooserAt has to go by
 * distance alone.
 */
const DOT = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="50" height="50"/>')}`;
let map: EngineMap;

// Replacing the body drops the former map's element, so markers of one test can't be hit in the
// next.
beforeEach(() => {
  document.body.innerHTML = '<div id="map" style="width:500px;height:400px"></div>';
  const element = document.getElementById('map') as HTMLElement;
  map = outlines.createMap(element, { center: MADRID, zoom: 6, showsControls: true });
});

test('a marker answers only where its image takes clicks, and not while something is drawn', async () => {
  const clicked = vi.fn();
  const onMap = vi.fn();
  map.on('click', onMap);
  map.addMarker({
    at: MADRID,
    image: { address: DOT, size: [50, 50], anchor: [8, 50] },
    clickArea: { rectangle: [0, 5, 20, 50] },
    title: 'Madrid',
    onClick: clicked,
  });
  const place = document.querySelector('#map') as HTMLElement;
  // The anchor stands in the middle of the map: the image reaches from 242 to 292 and from 150 to 200.
  await userEvent.click(place, { position: { x: 285, y: 180 } });
  // At x 285 the press is 43 pixels into the image, beyond the area's right edge at 20, so the map
  // gets it.
  expect([clicked.mock.calls.length, onMap.mock.calls.length]).toEqual([0, 1]);
  await userEvent.click(place, { position: { x: 250, y: 180 } });
  expect([clicked.mock.calls.length, onMap.mock.calls.length]).toEqual([1, 1]);
  // The same press as before now adds to the map's count and not to the marker's: choose passes it
  // on.
  map.answersClicks = false;
  await userEvent.click(place, { position: { x: 250, y: 180 } });
  expect([clicked.mock.calls.length, onMap.mock.calls.length]).toEqual([1, 2]);
});

test('a small bubble can be chosen although a large one covers its place', async () => {
  const clicked = vi.fn();
  // At this zoom a degree of latitude is about 60 pixels, so the centres lie about 3 and 15 pixels
  // below the middle of the map.
  for (const radius of [5, 25])
    map.addMarker({
      at: { lat: MADRID.lat - radius / 100, lng: MADRID.lng },
      image: { address: DOT, size: [50, 50], anchor: [25, 25] },
      clickArea: { circle: [25, 25, radius] },
      onClick: () => clicked(radius),
    });
  // The press is inside both circles, about 1 pixel from the small one's centre and 13 from the
  // large one's. Both distances are therefore 0, and the topmost area wins. By latitude alone that
  // would be the large one, which stands further south, so the layer has to lift the small one.
  await userEvent.click(document.getElementById('map') as HTMLElement, { position: { x: 250, y: 202 } });
  expect(clicked.mock.calls).toEqual([[5]]);
});

test('a press beside a small marker chooses the one that is seen there', () => {
  const clicked = vi.fn();
  const bar = (name: string, lng: number, height: number) =>
    map.addMarker({
      at: { lat: MADRID.lat, lng },
      image: { address: DOT, size: [50, 50], anchor: [8, 50] },
      clickArea: { rectangle: [0, 50 - height, 16, 50] },
      onClick: () => clicked(name),
    });
  bar('tall', MADRID.lng, 50);
  // Half a degree is about 23 pixels here, so the bars, 16 wide, stand side by side without
  // touching.
  bar('small', MADRID.lng + 0.5, 10);
  const [tall, small] = Array.from(document.querySelectorAll<HTMLElement>('.markerArea'));
  const { left = 0, top = 0 } = tall?.getBoundingClientRect() ?? {};
  small?.append(Object.assign(document.createElement('i'), { style: 'position:absolute;inset:-40px' })); // as for fingers
  // The event is sent to the child of the small area, so the small marker's handler runs. The
  // point lies inside the tall bar and outside the small one's own box, and chooserAt must hand
  // the press over.
  small?.lastElementChild?.dispatchEvent(
    new MouseEvent('click', { bubbles: true, clientX: left + 8, clientY: top + 25 }),
  );
  expect(clicked.mock.calls).toEqual([['tall']]);
});

test('a press chooses what shows under it, not an empty part of a picture that lies above', async () => {
  const clicked = vi.fn();
  // The bars fill 0 to 20 and 30 to 50 of pictures that lie almost exactly over each other. The
  // second stands slightly further south, which puts it on top.
  for (const [name, x] of Object.entries({ below: 0, above: 30 })) {
    const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="50" height="50"><path d="M${x} 0h20v50h-20z"/></svg>`;
    map.addMarker({
      at: { lat: MADRID.lat - x / 1000, lng: MADRID.lng },
      image: { address: `data:image/svg+xml,${encodeURIComponent(picture)}`, size: [50, 50], anchor: [25, 25] },
      clickArea: { rectangle: [0, 0, 50, 50] },
      onClick: () => clicked(name),
    });
  }
  // A picture that isn't loaded yet draws nothing on the canvas, and the press would then go to
  // the topmost marker.
  await Promise.all(Array.from(document.querySelectorAll<HTMLImageElement>('.outlineMarker img'), (i) => i.decode()));
  const place = document.getElementById('map') as HTMLElement;
  // The pictures begin at x 225, so these presses fall on 10 and 40 within them, one in each bar.
  // Both areas cover both points, so only the painted pixels can tell them apart.
  for (const x of [235, 265]) await userEvent.click(place, { position: { x, y: 200 } });
  expect(clicked.mock.calls).toEqual([['below'], ['above']]);
});

test('the first view keeps markers clear of buttons', () => {
  const tools = document.createElement('div');
  tools.innerHTML = '<button style="width:300px;height:80px">Tools</button>';
  map.addControl(tools);
  // These are the corners with buttons beside them: the tools at the north-west, the zoom buttons
  // at the south-east.
  const corners = [
    { lat: 43.7, lng: -9.3 },
    { lat: 36, lng: 3.3 },
  ];
  for (const at of corners) map.addMarker({ at, onClick: () => {} });
  map.fit({ south: 36, north: 43.7, west: -9.3, east: 3.3 });
  // The topmost element at the middle of each pin must be the pin itself; a button lying over it
  // would be found instead.
  const tops = Array.from(document.querySelectorAll('.markerArea'), (marker) => {
    const { left, top, width, height } = marker.getBoundingClientRect();
    return document.elementFromPoint(left + width / 2, top + height / 2);
  });
  expect(tops.map((element) => element?.className)).toEqual(['markerArea', 'markerArea']);
});

test('an area stays in sight when the window gets narrower, unless somebody has moved the map', async () => {
  const element = document.getElementById('map') as HTMLElement;
  const resize = async (width: number) => {
    element.style.width = `${width}px`;
    window.dispatchEvent(new Event('resize'));
    // Leaflet puts off its own answer to a resize to the next animation frame, so the new size
    // counts only after it.
    await new Promise(requestAnimationFrame);
  };
  const spain = { south: 36, north: 43.7, west: -9.3, east: 3.3 };
  map.fit(spain);
  await resize(250);
  expect(map.bounds.west).toBeLessThan(spain.west);
  expect(map.bounds.east).toBeGreaterThan(spain.east);
  // Moving the map makes it forget the fitted area. Otherwise the next resize would fit Spain
  // again and lose zoom 9.
  map.moveTo(MADRID, 9);
  await resize(400);
  expect(map.zoom).toBe(9);
});

test('an area is shown whole, and a small one with what lies around it', () => {
  map.fit({ south: 36, north: 43.7, west: -9.3, east: 3.3 });
  const { south, north, west, east } = map.bounds;
  expect(south < 36 && north > 43.7 && west < -9.3 && east > 3.3).toBe(true);
  // A single point has no extent, so the smallest span of 6 degrees decides the view. The zoom is
  // checked too, as at zoom 5 the map would show about 22 degrees.
  map.fit({ south: 40, north: 40, west: -3, east: -3 }, 6);
  expect(map.bounds.east - map.bounds.west).toBeGreaterThan(6);
  expect(map.zoom).toBeGreaterThan(5);
});

test('one window is open at most', () => {
  const text = (content: string) => Object.assign(document.createElement('div'), { textContent: content });
  const open = () => Array.from(document.querySelectorAll('.leaflet-popup-content'), (window) => window.textContent);
  map.openWindow(text('first'), MADRID);
  // The first window was opened at a place, this one at a marker, so both kinds of target are
  // used.
  map.openWindow(text('second'), map.addMarker({ at: MADRID }));
  // The first window may still be fading out in the page, ahead of the second, hence the last one
  // is read.
  expect(open().at(-1)).toBe('second');
  map.closeWindow();
  expect(document.querySelector('.leaflet-popup:not(.leaflet-zoom-animated)')).toBeNull();
});

test('shapes are moved, restyled and hidden', () => {
  const circle = map.addCircle(MADRID, 1000, { fill: '#aa0000', strokeWidth: 0 });
  circle.radius = 5000;
  circle.restyle({ fillOpacity: 0.1 });
  // The fill and stroke width given at the start must survive a restyle that names only the
  // opacity.
  expect([circle.radius, circle.style]).toEqual([5000, { fill: '#aa0000', strokeWidth: 0, fillOpacity: 0.1 }]);
  const polygon = map.addPolygon([MADRID, { lat: 41, lng: -3 }, { lat: 40, lng: -2 }], { fill: '#1e90ff' });
  expect(polygon.path).toHaveLength(3);
  polygon.visible = false;
  expect(polygon.visible).toBe(false);
});
