import { expect, test } from 'vitest';
import { utf8_encodeML } from './utf8';

test('writes a text as its bytes', () => {
  const bytes = Array.from(utf8_encodeML('a\r\nñ€'), (byte) => byte.charCodeAt(0));
  expect(bytes).toEqual([...new TextEncoder().encode('a\nñ€')]);
});
