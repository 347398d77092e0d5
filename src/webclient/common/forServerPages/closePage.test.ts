import { afterEach, expect, test, vi } from 'vitest';
import { cerrar } from './closePage';

afterEach(() => vi.unstubAllGlobals());

test("a page in a box of the server's page goes with the box, any other by itself", () => {
  const close = vi.spyOn(window, 'close').mockReturnValue();
  const hidePopWin = vi.fn();
  vi.stubGlobal('parent', { hidePopWin });
  cerrar();
  expect([hidePopWin.mock.calls.length, close.mock.calls.length]).toEqual([1, 0]);
  vi.stubGlobal('parent', {});
  cerrar();
  expect([hidePopWin.mock.calls.length, close.mock.calls.length]).toEqual([1, 1]);
});
