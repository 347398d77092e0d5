import { expect, test, vi } from 'vitest';
import { parent_unload } from './leaving';

test('only the exit ends the sign-in, not a dashboard that loads again', () => {
  const endSession = vi.fn();
  Object.assign(window, { endSession, closeWindow: 0 });
  parent_unload();
  expect(endSession).not.toHaveBeenCalled();
  Object.assign(window, { closeWindow: 1 });
  parent_unload();
  expect(endSession).toHaveBeenCalledOnce();
});
