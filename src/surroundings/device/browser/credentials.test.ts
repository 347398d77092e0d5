/*
 * Stores a password, then looks past `credentials` into the storage itself.
 */
import { expect, test } from 'vitest';
import { credentials } from './credentials';
import { read } from './storage';

test('a password is kept, but not in the clear', async () => {
  await credentials.set('server mode', 'pässword');
  expect(await credentials.get('server mode')).toBe('pässword');
  const stored = await read('secrets', 'server mode');
  // Decoding replaces invalid bytes instead of throwing, and "ssword" is plain ASCII, so readable
  // text would be found.
  expect(new TextDecoder().decode(stored?.data)).not.toContain('ssword');
  expect((await read('keys', 'credentials'))?.extractable).toBe(false);
  await credentials.remove('server mode');
  expect(await credentials.get('server mode')).toBeUndefined();
});
