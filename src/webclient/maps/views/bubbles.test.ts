/** Bubbles and words show the members that a value cell has found. */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { clsMapRegion } from '../model/map';
import { BubbleBounce } from './bouncingBubbles/bouncingBubbles';
import { BubblePack } from './bubblePack/bubblePack';
import type { MapViewItem } from './data/items';
import { WordCloud } from './wordCloud/wordCloud';

const TDRowEAS = vi.fn();
Object.assign(window, { TDRowEAS });

const item = (i: number, desc: string, val: number, more: Partial<MapViewItem> = {}): MapViewItem => ({
  i,
  sDimKey: `${i}`,
  desc,
  key: desc,
  val,
  title: `<b>Sales<br>${desc}</b>`,
  color: '#60a5fa',
  ...more,
});
const items = () => [
  item(0, 'Tea &amp; cake', 100),
  item(1, 'Tea &amp; cake', 25),
  item(2, 'Mineral water without gas', 81, { eas: `TDRowEAS('Water')` }),
];

const CLEAR = `TDRowEAS('all')`;
const container = document.createElement('div');
const map = new clsMapRegion();

beforeEach(() => {
  container.id = 'MAP1_paint';
  document.body.append(container);
  map.ExecuteClickOnGoogleMap = vi.fn();
  page.oXylarMaps = { MAP1: map };
  TDRowEAS.mockClear();
});

const drawings: Record<string, { draw(list: MapViewItem[]): void; shapes: string }> = {
  packed: { draw: (list) => BubblePack('MAP1_paint', 400, 200, list, -1, CLEAR), shapes: '.node circle' },
  bouncing: {
    draw: (list) => BubbleBounce('MAP1_paint', 400, 200, list, -1, 0, 25, CLEAR),
    shapes: '.g-node circle',
  },
  words: {
    draw: (list) => WordCloud('MAP1_paint', 400, 200, list, -1, -60, 60, 5, 'arial black', 250, 5, 25, CLEAR, 0),
    shapes: '.wordCloud text',
  },
};

test.each(Object.entries(drawings))(
  '%s: every member answers a click, also those of one name',
  async (_, { draw, shapes }) => {
    draw(items());
    const shown = () => [...container.querySelectorAll(shapes)];
    await expect.poll(() => shown().length).toBe(3);
    // A double click counts once.
    for (const shape of shown())
      for (const detail of [1, 2])
        shape.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, detail }));
    const chosen = vi.mocked(map.ExecuteClickOnGoogleMap).mock.calls.toSorted();
    expect(chosen).toEqual([
      ['0', 'Tea &amp; cake'],
      ['1', 'Tea &amp; cake'],
    ]);
    expect(TDRowEAS.mock.calls).toEqual([['Water']]);
    container.querySelector('.viewIcon')?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    expect(TDRowEAS.mock.lastCall).toEqual(['all']);

    draw([]);
    expect(container.textContent).toBe('No data available');
  },
);

test('bubbles go by their values', () => {
  const radii = () => [...container.querySelectorAll('circle')].map((circle) => Number(circle.getAttribute('r')));
  drawings.bouncing?.draw(items());
  expect(radii()).toEqual([25, 13.5, 22.7]);
  drawings.packed?.draw(items());
  const [largest = 0, smallest = 0] = radii();
  expect(largest / smallest).toBeCloseTo(2);
  const [name] = [...container.querySelectorAll('.node text')].map(({ textContent }) => textContent);
  expect('Tea & cake'.startsWith(name || '-')).toBe(true);
});

test('a bouncing bubble goes with the pointer, and joins the others again once it is let go', async () => {
  drawings.bouncing?.draw(items());
  const [bubble] = [...container.querySelectorAll('.g-node circle')] as [SVGCircleElement];
  const { left, top } = container.getBoundingClientRect();
  const middle = () => {
    const { x, y, width, height } = bubble.getBoundingClientRect();
    return { clientX: x + width / 2, clientY: y + height / 2 };
  };
  const corner = { clientX: left + 360, clientY: top + 160 };
  const distance = () => Math.hypot(middle().clientX - corner.clientX, middle().clientY - corner.clientY);
  await expect.poll(() => bubble.parentElement?.hasAttribute('transform')).toBe(true); // it has its first place
  bubble.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, view: window, ...middle() }));
  window.dispatchEvent(new MouseEvent('mousemove', { view: window, ...corner }));
  await expect.poll(distance, { timeout: 5000 }).toBeLessThan(30);
  window.dispatchEvent(new MouseEvent('mouseup', { view: window, ...corner }));
  await expect.poll(distance, { timeout: 5000 }).toBeGreaterThan(50);
});

test('the largest words are the largest members, and long ones are cut', async () => {
  const members = Array.from({ length: 300 }, (_, i) => item(i, `${i} long name of a member`, i + 1));
  drawings.words?.draw(members);
  const words = () => [...container.querySelectorAll<SVGTextElement>('.wordCloud text')];
  await expect.poll(() => words().length).toBe(250);
  const [first] = words();
  expect([first?.textContent, first?.style.fontSize]).toEqual(['299 long name o', '25px']);
  const { width, height } = (container.querySelector('.wordCloud') as SVGGElement).getBoundingClientRect();
  expect(Math.max(width / 400, height / 200)).toBeGreaterThan(0.7);
  expect(Math.max(width / 400, height / 200)).toBeLessThan(1.05);
});
