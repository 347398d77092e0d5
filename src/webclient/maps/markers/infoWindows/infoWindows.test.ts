/*
 * Starts a whole marker map in a test frame and follows clicks from the marker, its window or its
 * box to what they cause. Two mocks tell the outcomes apart: clicked stands for filtering by the
 * map, FilterStage for opening a linked dashboard.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import type { MapMarker } from '../../../../surroundings/mapping/engine';
import { dashboard, fillMap, map, openFrame } from '../frameAroundTests';
import { initializeMap } from '../startUp/initializeMap';
import { showCallout } from './callout';
import { showMarkerInfo } from './markerWindow';

const FilterStage = vi.fn();
const clicked = vi.fn();
const HOSTILE = '<img src=x onerror=alert(1)>';

beforeEach(() => {
  vi.clearAllMocks();
  Object.assign(dashboard, { FilterStage, aCellsIdsIndex: { MAP2: 0 } });
});

/**
 * The order counts: openFrame makes a new map and clears page.oMap, so the mock and the map can
 * only be put in place after it, and the markers are drawn last.
 */
function open(settings: object, link = ''): void {
  openFrame(
    [
      { name: HOSTILE, link, style: 'color:red;position:fixed' },
      { name: 'Cádiz', at: [36, -6] },
    ],
    settings,
  );
  map.ExecuteClickOnGoogleMap = clicked;
  page.oMap = map;
  initializeMap();
}

// The rows follow the order of the choices: bFilter wins over a link, a link over the window. "-1"
// has no part after a "|", so it names no dashboard and the window opens.
test.each([
  ['filters', { bFilter: 1, bDrilldown: 1 }, '5|12', { filters: 1, links: 0, windows: 0 }],
  ['opens its dashboard', { bDrilldown: 1 }, '5|12', { filters: 0, links: 1, windows: 0 }],
  ['opens the window', { bDrilldown: 1 }, '-1', { filters: 0, links: 0, windows: 1 }],
  ['drills', {}, '', { filters: 1, links: 0, windows: 0 }],
])('a click on a marker %s', (_what, settings, link, expected) => {
  open(settings, link);
  showMarkerInfo(0);
  const windows = document.querySelectorAll('.markerWindow').length;
  expect({ filters: clicked.mock.calls.length, links: FilterStage.mock.calls.length, windows }).toEqual(expected);
});

// This marker has no link of its own, so the default "5|13|1" counts: 13 is the dashboard, and the
// last 1 becomes the third argument. The filter's name ends before the line break, without
// "March".
test('the linked dashboard is filtered by the member, and may float', () => {
  open({ sScsKeyDefault: '5|13|1' });
  showMarkerInfo(1);
  expect(FilterStage).toHaveBeenCalledWith('JOVREL_STAGE_13.php', '3_1_XWDim_key1_XWDim_Cádiz', 1);
});

test('names stay texts, and a style reaches no further than its value', () => {
  open({ bDrilldown: 1 });
  showMarkerInfo(0);
  const window = document.querySelector('.markerWindow') as HTMLElement;
  expect(window.querySelector('th')?.textContent).toBe(`${HOSTILE}\nMarch`);
  const value = window.querySelector('button') as HTMLButtonElement;
  expect([value.textContent, value.style.color, value.style.position]).toEqual(['1,000', 'red', '']);
  value.click();
  expect(clicked).toHaveBeenCalledWith(page.aMarkersInf[0]);
});

test('a window of old values closes when new ones come', async () => {
  open({ bDrilldown: 1 });
  const windows = () => document.querySelectorAll('.leaflet-popup').length;
  document.querySelector<HTMLElement>('.outlineMarker')?.click();
  expect(windows()).toBe(1);
  fillMap([{ name: 'Cádiz', at: [36, -6] }]);
  initializeMap();
  // Polls, because the popup need not be gone from the page as soon as it is closed.
  await expect.poll(windows).toBe(0);
});

test('on the map kit, a click on the box does what the marker is for', () => {
  open({ bMapKit: true }, '5|12');
  const callout = (index: number) => showCallout(page.annotationsArray[index] as MapMarker);
  expect(callout(0).textContent).toContain('Go to "Shops & stock"');
  // Asks for the box again because all markers share it. The counts add up over both clicks.
  callout(0).click();
  expect([FilterStage.mock.calls.length, clicked.mock.calls.length]).toEqual([1, 0]);
  callout(1).click();
  expect([FilterStage.mock.calls.length, clicked.mock.calls.length]).toEqual([1, 1]);
});

test('zoom buttons in the box do not lead to the linked dashboard', () => {
  open({ bMapKit: true, bDrilldown: 1 }, '5|12');
  showCallout(page.annotationsArray[0] as MapMarker)
    .querySelector<HTMLElement>('[title="Zoom In"]')
    ?.click();
  expect(FilterStage).not.toHaveBeenCalled();
});
