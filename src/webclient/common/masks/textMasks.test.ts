import { expect, test } from 'vitest';
import { formatString, unformatString, unformatStringRegExpStr, validateFormat } from './textMasks';

test.each([
  ['5551234567', '(000) 000-0000', '(555) 123-4567', '5551234567'],
  ['55512', '(000) 000-0000', '(555) 12', '55512'],
  ['(555) 123-4567', '(000) 000-0000', '(555) 123-4567', '(555) 123-4567'],
  ['abc123', 'AAA-000', 'abc-123', 'abc123'],
  ['AB-12x', 'aa-00', 'AB-12', 'AB-12'],
  ['a1b', 'an|\\n.n', 'a1|n.b', 'a1b'],
  ['x1', '0', '', ''],
  [null, '0', '', ''],
])('%s through %s', (text, mask, written, kept) => {
  expect(formatString(text, mask)).toBe(written);
  expect(unformatString(text, mask)).toBe(kept);
});

test('an input refuses the key that breaks its mask', () => {
  const input = document.createElement('input');
  const pattern = unformatStringRegExpStr('(000) 000-0000');
  const accepts = (key: string) => validateFormat(input, pattern, key.charCodeAt(0));
  input.value = '55';
  expect([accepts('5'), accepts('x'), accepts('\r')]).toEqual([true, false, true]);
  input.value = '5551234567';
  expect(accepts('8')).toBe(false);
  input.setSelectionRange(0, 3);
  expect(accepts('8')).toBe(true);
});
