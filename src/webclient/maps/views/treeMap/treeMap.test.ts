import { beforeEach, expect, test, vi } from 'vitest';
import type { MapViewItem } from '../data/items';
import { makeTreeMapNLevels } from './allLevels';
import { makeTreeMap1Level } from './oneLevel';
import { makeTreeMap2Levels } from './twoLevels';

const TDRowEAS = vi.fn();
Object.assign(window, { TDRowEAS });

const member = (desc: string, val: number | null, more: Partial<MapViewItem> = {}): MapViewItem => ({
  i: 0,
  desc,
  val,
  value: val,
  valAlarm: val,
  isNull: val === null,
  title: desc,
  eas: `TDRowEAS(event,'${desc}')`,
  color: null,
  ...more,
});
const group = (desc: string, children: MapViewItem[]): MapViewItem => ({ i: 0, desc, title: desc, val: 0, children });
const tree = () =>
  group('root', [
    group('North', [member('North_DSep_Oil', 100), member('North_DSep_Rum', 300, { color: '#123456' })]),
    group('South', [member('South_DSep_Tea', 200), member('South_DSep_Ale', -50), member('South_DSep_Gin', null)]),
  ]);
const colours = [100, 300, '#ff0000', '#0000ff', '#cccccc', '#00ff00'] as const;
const place = ['MAP1_paint', 400, 300, tree(), -1] as const;

const container = document.createElement('div');
const shown = (selector: string) => [...container.querySelectorAll<SVGElement>(selector)];
const withText = (selector: string, text: string) =>
  shown(selector).find(({ textContent }) => textContent === text) as SVGElement;
const click = (element: Element) => element.dispatchEvent(new MouseEvent('click', { bubbles: true }));
const hasArea = (box: Element | null) => ['width', 'height'].every((side) => Number(box?.getAttribute(side)) > 0);

beforeEach(() => {
  container.id = 'MAP1_paint';
  document.body.append(container);
  TDRowEAS.mockClear();
});

test('boxes go by their values, in the colour of the alarm, of none or between those of the extremes', () => {
  makeTreeMap1Level(...place, ...colours);
  const boxes = shown('.cell').map((cell) => {
    const box = cell.querySelector('rect');
    const label = cell.querySelector('text');
    return [label?.textContent, hasArea(box) && label?.style.opacity === '1', box?.style.fill];
  });
  expect(Object.fromEntries(boxes.map(([name, ...box]) => [name, box]))).toEqual({
    Oil: [true, 'rgb(255, 0, 0)'],
    Tea: [true, 'rgb(0, 255, 0)'],
    Rum: [true, 'rgb(18, 52, 86)'],
    Ale: [false, expect.any(String)], // below 0
    Gin: [false, 'rgb(204, 204, 204)'],
  });
});

test('the first click on a box enlarges its group, the next one drills, and the icon leads back', async () => {
  makeTreeMap1Level(...place, ...colours);
  const box = () => withText('.cell', 'Oil').querySelector('rect') as Element;
  const before = box().getAttribute('width');
  const back = () => container.querySelector<SVGElement>('.viewIcon')?.style;
  click(box());
  expect([TDRowEAS.mock.calls, back()?.visibility]).toEqual([[], 'visible']);
  await expect.poll(() => shown('.cell').filter((cell) => cell.getBoundingClientRect().left < 400).length).toBe(2);
  click(box());
  expect(TDRowEAS).toHaveBeenCalledExactlyOnceWith(expect.any(MouseEvent), 'North_DSep_Oil');
  click(shown('.viewIcon')[0] as Element);
  await expect.poll(() => box().getAttribute('width')).toBe(before);
  expect(back()?.visibility).toBe('hidden');
});

test('with two levels, groups open and the bar leads up, one step at a time', async () => {
  makeTreeMap2Levels(...place, 800, 14, '#555555', ...colours);
  const path = () => container.querySelector('.treeMapBar text')?.textContent;
  const names = () => shown('.treeMapLevels text').map(({ textContent }) => textContent);
  expect([path(), names()]).toEqual(['root', ['North', 'South']]);
  click(withText('.treeMapGroup', 'North'));
  click(withText('.treeMapGroup', 'South')); // while the first one still opens
  expect(path()).toBe('root->North');
  await expect.poll(names).toEqual(['Rum', 'Oil']);
  click(withText('.treeMapLevels g', 'Oil'));
  expect(TDRowEAS).toHaveBeenCalledExactlyOnceWith(expect.any(MouseEvent), 'North_DSep_Oil');
  click(shown('.treeMapBar')[0] as Element);
  await expect.poll(names).toEqual(['North', 'South']);
  click(withText('.treeMapGroup', 'South'));
  await expect.poll(names).toEqual(['Tea', '', '']); // the others have no value
});

test('with all levels, a header enlarges its group, whose members then show their names, and leads back', async () => {
  makeTreeMapNLevels(...place, 50, 14, '#555555', ...colours);
  const named = () => shown('.child .treeMapLabel').filter(({ style }) => style.visibility === 'visible');
  expect(named()).toEqual([]);
  click(withText('.parent', 'North'));
  await expect
    .poll(() => Object.fromEntries(named().map(({ textContent, style }) => [textContent, style.color])))
    .toEqual({ Rum: 'rgb(255, 255, 255)', Oil: 'rgb(255, 255, 255)' }); // the one under the pointer is the last
  const header = withText('.parent', 'North').querySelector('rect');
  expect([header?.getAttribute('width'), header?.getAttribute('height')]).toEqual(['400', '14']);
  click(withText('.parent', 'North'));
  await expect.poll(() => Number(header?.getAttribute('width'))).toBeLessThan(400);
  expect(named()).toEqual([]);
});

test('without members a tree map says so', () => {
  makeTreeMap2Levels('MAP1_paint', 400, 300, group('root', []), -1, 800, 14, '#555555', ...colours);
  expect(container.textContent).toBe('No data available');
});
