import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { withoutScripts } from '../looks/withoutScripts';
import { askYesNo } from './askYesNo';

afterEach(() => {
  document.body.replaceChildren();
  page.textsReachOut = false;
});

test.each([
  '<style>dialog { opacity: 0 } dialog button { position: fixed; inset: 0 }</style>',
  '<svg><style>dialog { opacity: 0 }</style></svg>',
  '<iframe src="main.php" style="opacity: 0"></iframe>',
])('what a text could hide is asked by the browser: %s', (text) => {
  const confirmed = vi.spyOn(window, 'confirm').mockReturnValueOnce(false).mockReturnValueOnce(true);
  const run = vi.fn();
  const ask = () => askYesNo({ title: 'Delete', message: 'Delete Sales ?', isWarning: true }, run);
  withoutScripts('<b style="color: red">Sales</b>');
  ask();
  expect([document.querySelectorAll('dialog').length, confirmed.mock.calls]).toEqual([1, []]);
  document.querySelector('dialog')?.remove();

  withoutScripts(text);
  ask();
  expect(run).not.toHaveBeenCalled();
  ask();
  expect([run.mock.calls.length, document.querySelector('dialog')]).toEqual([1, null]);
  expect(confirmed.mock.calls).toEqual([['Delete Sales ?'], ['Delete Sales ?']]);
  vi.restoreAllMocks();
});
