import { expect, test, vi } from 'vitest';

test('a storage that never opens fails, and can be opened later', async () => {
  vi.useFakeTimers();
  vi.resetModules();
  const open = vi.spyOn(indexedDB, 'open').mockReturnValue({ readyState: 'pending' } as IDBOpenDBRequest);
  const { keysOf } = await import('./storage');
  const failed = expect(keysOf('files')).rejects.toThrow();
  await vi.advanceTimersByTimeAsync(60_000);
  await failed;
  open.mockRestore();
  vi.useRealTimers();
  expect(await keysOf('files')).toBeInstanceOf(Array);
});
