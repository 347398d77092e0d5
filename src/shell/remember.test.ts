import { expect, test } from 'vitest';
import { device } from './device';
import { allRemembered, forget, remember, restoreRemembered } from './remember';

/** The phone ends the app before the browser has written its storage: the next start finds the one of before. */
async function endSuddenly(change: () => void): Promise<void> {
  const before = Object.entries(localStorage);
  change();
  await allRemembered();
  localStorage.clear();
  for (const [name, value] of before) localStorage.setItem(name, value);
  await device.files.open();
  restoreRemembered();
}

test('what is kept for the next start outlives a sudden end, and what is gone stays gone', async () => {
  localStorage.clear();
  remember('user', 'Ana');
  await allRemembered();
  await endSuddenly(() => forget('user'));
  expect(localStorage.getItem('user')).toBeNull();
  await endSuddenly(() => remember('user', 'Luis'));
  expect(localStorage.getItem('user')).toBe('Luis');

  // where nothing was lost, the storage counts
  await allRemembered();
  localStorage.setItem('user', 'Eva');
  restoreRemembered();
  expect(localStorage.getItem('user')).toBe('Eva');
});
