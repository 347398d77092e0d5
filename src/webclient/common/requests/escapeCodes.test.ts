import { expect, test } from 'vitest';
import { PutHtmlNonChar, RemoveHtmlNonChar } from './escapeCodes';

test('every character that could end a field comes back', () => {
  const text = `a\tb & "c" 'd' <e> \\f XWSS_`;
  expect(RemoveHtmlNonChar(text)).toMatch(/^\w+$/);
  expect(PutHtmlNonChar(RemoveHtmlNonChar(text))).toBe(text);
  expect(PutHtmlNonChar('a_xwsp_b')).toBe('a b');
});
