import { afterEach, expect, test, vi } from 'vitest';
import { ui } from './ui';
import type { WinOptions } from './windows';

const windows = ui.windows();
const options = (id: string, more: Partial<WinOptions> = {}): WinOptions => ({ id, width: 300, height: 200, ...more });
const page = (text: string) => `data:text/html,<title>${text}</title>`;

afterEach(() => {
  windows.unload();
  document.body.replaceChildren();
});

test('behind a modal window nothing answers, but what opens later does', () => {
  const behind = document.createElement('p');
  const menu = document.createElement('p');
  document.body.append(behind);
  const first = windows.open(options('first', { modal: true }));
  document.body.append(menu);
  expect([behind.inert, menu.inert]).toEqual([true, false]);
  const second = windows.open(options('second', { modal: true }));
  expect([behind.inert, menu.inert]).toEqual([true, true]);
  first.close?.();
  expect(behind.inert).toBe(true);
  second.hide();
  expect([behind.inert, menu.inert]).toEqual([false, false]);
});

test('the page stays where it is when a window opens further down', () => {
  const below = document.createElement('div');
  below.style.cssText = 'margin-top: 200vh; height: 400px';
  document.body.append(below);
  const opened = ui.windows(below).open(options('below'));
  expect([document.activeElement, scrollY]).toEqual([opened.titleElement.parentElement, 0]);
  opened.close?.();
});

test('a window closes once, unless a listener keeps it open', () => {
  const opened = windows.open(options('one'));
  const end = opened.on('close', () => false);
  opened.close?.();
  expect(windows.get('one')).toBe(opened);
  end();
  opened.close?.();
  expect([opened.close, windows.get('one'), document.querySelector('section')]).toEqual([null, undefined, null]);
});

test('a posted page arrives in its own window, also with windows of other frames around', async () => {
  const frame = document.createElement('iframe');
  document.body.append(frame);
  const elsewhere = ui.windows(frame.contentDocument?.body).open(options('same'));
  elsewhere.load(page('other'));
  const opened = windows.open(options('same'));
  const arrived = vi.fn();
  opened.on('contentLoaded', arrived);
  opened.load(page('posted'), { submit: 'a field of any name' });
  await expect.poll(() => arrived.mock.calls.length, { timeout: 10_000 }).toBe(1);
  expect(opened.frame?.name).not.toBe(elsewhere.frame?.name);
});

test('a page can close the window that shows it', () => {
  const opened = windows.open(options('one'));
  opened.load(page('inside'));
  expect(ui.closeWindowOf(window)).toBe(false);
  expect(ui.closeWindowOf(opened.frame?.contentWindow as Window)).toBe(true);
  expect(opened.close).toBeNull();
});
