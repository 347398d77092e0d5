/*
 * Tests a layout in a real browser page, since the sizes come from the style sheet and are
 * measured after layout. Each test gets a fresh one, 1000 by 400 pixels: a on the left, b above d
 * in the middle, c on the right. Steps within a test build on each other.
 */
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import '../../look/styles/kit.css';
import type { Layout } from './layout';
import { ui } from './ui';

let layout: Layout;
beforeEach(async () => {
  await page.viewport(1000, 400);
  document.body.innerHTML = '<div style="width:1000px;height:400px"></div>';
  const base = document.body.firstElementChild as HTMLElement;
  layout = ui.layout(base, { row: ['a', { col: ['b', 'd'] }, 'c'] }, { a: { size: 200 }, c: { title: 'Properties' } });
});
const widths = () => ['a', 'b', 'd', 'c'].map((id) => layout.cells(id).width);

test('cells without a size share what the others leave', () => {
  // The two upright separators take 6 pixels each: 1000 - 200 - 12 = 788, which the middle column
  // and c halve. b and d both have the column's width.
  expect(widths()).toEqual([200, 394, 394, 394]);
  layout.cells('c').width = 100;
  expect(widths()).toEqual([200, 688, 688, 100]);
  layout.cells('a').hide();
  // The separator beside a goes with it: 1000 - 100 - 6 = 894.
  expect(widths()).toEqual([0, 894, 894, 100]);
  layout.cells('b').width = 500;
  // A width set on b goes to the whole column, so d has it too.
  expect(layout.cells('d').width).toBe(500);
});

test('a sized cell of a column fills it when it is left alone, and leaves room to the others in a lower window', () => {
  const upper = layout.cells('b');
  const lower = layout.cells('d');
  upper.height = 300;
  lower.hide();
  expect(upper.height).toBe(400);
  lower.show();
  expect(upper.height).toBe(300);
  layout.base.style.height = '200px';
  // 140 + 6 + 54 = 200: the upper cell gives up part of its 300 so that the lower one stays
  // visible.
  expect([upper.height, lower.height]).toEqual([140, 54]);
});

test('the user moves a separator by hand or by keys', async () => {
  const [separator] = document.querySelectorAll<HTMLElement>('[role=separator]');
  const ended: number[] = [];
  layout.on('splitterEnd', () => ended.push(layout.cells('a').width));
  separator?.focus();
  await userEvent.keyboard('{ArrowRight}{ArrowLeft}{ArrowLeft}');
  await userEvent.dragAndDrop(separator as Element, layout.cells('c').element, { targetPosition: { x: 5, y: 50 } });
  expect(ended.slice(0, 3)).toEqual([216, 200, 184]);
  // The pull asks for more than a may take. It stops near 184 + 402 - 60 = 526, as the column
  // keeps the smallest size.
  expect(ended[3]).toBeGreaterThan(500);
  layout.cells('a').width = 150;
  layout.cells('a').leastWidth = 145;
  separator?.focus();
  await userEvent.keyboard('{ArrowLeft}');
  // A step of 16 would lead to 134, so the least width of 145 holds.
  expect(ended[4]).toBe(145);
});

test('a collapsed cell leaves its name, by which it opens again', async () => {
  const cell = layout.cells('c');
  const seen: string[] = [];
  // Measuring inside the listeners shows that the cell already has its new size when the event
  // comes.
  layout.on('collapse', (id) => seen.push(`${id} ${cell.width < 50}`));
  layout.on('expand', (id) => seen.push(`${id} ${cell.width > 50}`));
  const arrow = cell.element.querySelector('button') as HTMLElement;
  await userEvent.click(arrow);
  await userEvent.click(arrow);
  expect(seen).toEqual(['c true', 'c true']);
});

test('a frame keeps running when it is put into a cell', async () => {
  const frame = document.createElement('iframe');
  document.body.append(frame);
  const { contentWindow } = frame;
  // A frame that loads again gets a new global object, so this mark would be lost.
  Reflect.set(contentWindow as object, 'running', true);
  layout.cells('b').mount(frame);
  expect([frame.contentWindow, Reflect.get(frame.contentWindow as object, 'running')]).toEqual([contentWindow, true]);
  expect(layout.cells('b').frame).toBe(frame);
});
