import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import type { VennOverlap, VennSet } from '../data/items';
import { circleInsideIsWrong, Venn } from './venn';

beforeEach(() => {
  document.body.innerHTML = '<div id="MAP4_paint"></div>';
});

const setsOf = (...sizes: number[]) =>
  sizes.map((size, i): VennSet => ({ i, size, label: `Set ${i}`, title: '', eas: '', color: '#000099' }));
const shown = () => [...document.querySelectorAll('text')].map(({ textContent }) => textContent);

test('sets with rows are circles, however they overlap; without any there are no data', () => {
  const overlaps: VennOverlap[] = [{ sets: [0, 2], size: 4 }];
  Venn('MAP4_paint', 300, 200, { sets: setsOf(9, 0, 4, 6, 5), overlaps }, -1);
  const circles = [...document.querySelectorAll('circle')].map(({ cx, cy, r }) =>
    [cx, cy, r].map((at) => at.baseVal.value),
  );
  expect(shown()).toEqual(['Set 0', 'Set 2', 'Set 3', 'Set 4']);
  for (const [x = 0, y = 0, radius = 0] of circles) {
    expect(Math.min(x - radius, y - radius)).toBeGreaterThanOrEqual(5.9);
    expect([x + radius <= 294.1, y + radius <= 194.1]).toEqual([true, true]);
  }
  for (const data of [null, { sets: [], overlaps: [] }, { sets: setsOf(0), overlaps: [] }]) {
    Venn('MAP4_paint', 300, 200, data, -1);
    expect(shown()).toEqual(['No data available']);
  }
});

test('the same sets lie in the same places each time', () => {
  const sets = setsOf(5, 9, 4, 8);
  const overlaps: VennOverlap[] = [
    { sets: [0, 1], size: 4 },
    { sets: [0, 2], size: 2 },
    { sets: [0, 3], size: 4 },
    { sets: [1, 2], size: 3 },
    { sets: [1, 3], size: 5 },
    { sets: [2, 3], size: 3 },
  ];
  const draw = () => {
    Venn('MAP4_paint', 300, 200, { sets, overlaps }, -1);
    return [...document.querySelectorAll('circle')].map(({ outerHTML }) => outerHTML);
  };
  expect(draw()).toEqual(draw());
});

test('a name answers for its set, also where other circles lie over it', () => {
  const sets = setsOf(5, 5, 5).map((set) => ({ ...set, title: `About ${set.label}` }));
  const overlaps = [[0, 1] as const, [0, 2] as const, [1, 2] as const].map(
    ([...sets]): VennOverlap => ({ sets, size: 4 }),
  );
  Venn('MAP4_paint', 300, 200, { sets, overlaps }, -1);
  for (const name of document.querySelectorAll('text')) {
    const { x, y, width, height } = name.getBoundingClientRect();
    const pointedAt = document.elementFromPoint(x + width / 2, y + height / 2);
    pointedAt?.dispatchEvent(new MouseEvent('mouseover', { bubbles: true }));
    expect(page.bubbleTooltip.textContent).toBe(`About ${name.textContent}`);
  }
});

test('a name stands in lines inside its circle', () => {
  const [set] = setsOf(4);
  if (set)
    Venn('MAP4_paint', 90, 90, { sets: [{ ...set, label: 'Tea &amp; coffee for restaurants' }], overlaps: [] }, -1);
  const lines = [...document.querySelectorAll('tspan')].map(({ textContent }) => textContent);
  expect(lines).toEqual(['Tea & coffee', 'for', 'restaurants']);
});

test.each([
  ['apart', [10, 50, 5], [], false],
  ['inside, as its set is', [50, 50, 5], [[0, 1]], false],
  ['inside, though its set is not', [50, 50, 5], [], true],
  ['inside, but the other way round', [50, 50, 5], [[1, 0]], true],
] as const)('a circle is %s', (_, [x, y, radius], inclusions, isWrong) => {
  const container = document.getElementById('MAP4_paint') as HTMLElement;
  container.innerHTML = `<svg><circle cx="50" cy="50" r="20"/><circle cx="${x}" cy="${y}" r="${radius}"/></svg>`;
  expect(circleInsideIsWrong('MAP4_paint', inclusions)).toBe(isWrong);
});
