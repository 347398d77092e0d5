import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { clsMapRegion } from '../../model/map';
import type { MapViewItem } from '../data/items';
import type { ViewSettings } from '../everyView/settings';
import { Wheel } from './wheel';

const TDRowEAS = vi.fn();
Object.assign(window, { TDRowEAS });

const member = (i: number, desc: string, more: Partial<MapViewItem>): MapViewItem => ({
  i,
  desc,
  sDimKey: desc,
  title: desc,
  color: '#60a5fa',
  ...more,
});
const members = () => [
  member(0, 'West', { eas: `TDRowEAS('West')` }),
  member(3, 'Far South', {
    children: [
      member(1, 'Far South_DSep_Tea', { eas: `TDRowEAS('Tea')` }),
      member(2, 'Far South_DSep_Oil', { eas: `TDRowEAS('Oil')` }),
    ],
  }),
];
const maps = [new clsMapRegion(), new clsMapRegion()] as const;
const fieldsOf = (map: string) => [...document.querySelectorAll<SVGPathElement>(`#${map}_paint path`)];
const outlines = (map: string) => fieldsOf(map).map((field) => field.getAttribute('d'));
const click = (field: Element | undefined) => field?.dispatchEvent(new MouseEvent('click', { bubbles: true }));

beforeEach(() => {
  document.body.innerHTML = '<div id="MAP1_paint"></div><div id="MAP2_paint"></div>';
  page.oXylarMaps = { MAP1: maps[0], MAP2: maps[1] };
  for (const map of maps) map.ExecuteClickOnGoogleMap = vi.fn();
  page.fontD3 = { MAP1_paint: { currentDepth: 0, resetFilterD3: `TDRowEAS('all')` } as ViewSettings };
  TDRowEAS.mockClear();
  for (const map of ['MAP1', 'MAP2']) Wheel(`${map}_paint`, 300, 200, members(), -1, 3, 50);
});

test('fields go by how many members there are below them', () => {
  const nodes = page.aNodesWheel.MAP1 ?? {};
  expect(nodes[0]?.dx).toBeCloseTo(4.8 / 12.4);
  expect([nodes[1]?.parent, nodes[3]?.parent]).toEqual([nodes[3], nodes[-1]]);
  expect(fieldsOf('MAP1').map(({ dataset }) => dataset.node)).toEqual(['-1', '0', '3', '1', '2']);
});

test('a click enlarges a field and drills or filters by it; the middle leads back', async () => {
  const whole = outlines('MAP1');
  const [middle, , south, tea] = fieldsOf('MAP1');
  click(tea);
  await expect.poll(() => outlines('MAP1').filter(Boolean).length).toBe(3); // with those that it lies in
  click(south);
  expect(TDRowEAS.mock.calls).toEqual([['Tea']]);
  expect(maps[0].ExecuteClickOnGoogleMap).toHaveBeenLastCalledWith('Far South', 'Far South');
  expect(page.lastWheelNodeSelected).toBe('3');
  click(middle);
  expect(TDRowEAS.mock.calls).toEqual([['Tea'], ['all']]);
  await expect.poll(() => outlines('MAP1')).toEqual(whole);
});

test('a field that is enlarged from elsewhere is found in its own wheel', async () => {
  const first = outlines('MAP1');
  const second = outlines('MAP2');
  const south = page.aNodesWheel.MAP1?.[3];
  if (south) page.clickWheel(south);
  await expect.poll(() => outlines('MAP1')).not.toEqual(first);
  expect(outlines('MAP2')).toEqual(second);
});
