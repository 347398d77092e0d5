/*
 * Draws a chain of five nested members below a root and opens it by clicking from the outermost
 * inwards. New nodes are in the document as soon as a click returns, so their names are compared
 * at once. Fading in and removal take time and are polled. Positions are measured on screen, which
 * needs an environment with real layout.
 */
import { expect, test, vi } from 'vitest';
import type { MapViewItem } from '../data/items';
import { makeTree } from './tree';

/**
 * The innermost member's `eas` calls this by name, so it has to be on `window` before the clicks.
 */
const TDRowEAS = vi.fn();
Object.assign(window, { TDRowEAS });

const member = (i: number, desc: string, value: string, more: Partial<MapViewItem> = {}): MapViewItem => ({
  i,
  desc,
  val: 0,
  title: `<b>Sales<br>${desc}<br>${value}</b>`,
  color: '#60a5fa',
  ...more,
});

test('nodes open and close, always within the view, and members without any below them drill', async () => {
  const container = document.createElement('div');
  container.id = 'MAP1_paint';
  document.body.append(container);
  const levels = ['Europe', 'Spain', 'Andalucía', 'Sevilla', 'Dos Hermanas'];
  // Each `desc` holds the whole path, such as `Europe_DSep_Spain` at depth 2, while labels show
  // its last part.
  const below = (depth: number): MapViewItem[] => {
    const desc = levels.slice(0, depth).join('_DSep_');
    const more = depth < levels.length ? { children: below(depth + 1) } : { eas: `TDRowEAS('${desc}')` };
    return [member(depth, desc, '1,234', more)];
  };
  makeTree('MAP1_paint', 500, 200, member(-1, 'root', '', { title: 'root', eas: '', children: below(1) }), -1);

  const labels = () => [...container.querySelectorAll('.node text')];
  const names = () => labels().map(({ textContent }) => textContent);
  const click = (name: string) =>
    labels()
      .find(({ textContent }) => textContent?.startsWith(name))
      ?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  expect(names()).toEqual(['root 0', 'Europe 1,234']);
  // The order matters: a member has a label only once the one above it is open.
  for (const name of levels) click(name);
  expect(names()).toEqual(['root 0', ...levels.map((name) => `${name} 1,234`)]);
  expect(TDRowEAS.mock.calls).toEqual([[levels.join('_DSep_')]]);
  await expect.poll(() => labels().map((label) => getComputedStyle(label).fillOpacity)).toEqual(Array(6).fill('1'));
  const view = container.querySelector('svg')?.getBoundingClientRect() as DOMRect;
  for (const label of labels()) {
    const { left, right } = label.getBoundingClientRect();
    expect([left >= view.left, right <= view.right]).toEqual([true, true]);
  }
  // Labels that leave stay until their transition ends.
  click('Europe');
  await expect.poll(names).toEqual(['root 0', 'Europe 1,234']);
});
