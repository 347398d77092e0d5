import { expect, test, vi } from 'vitest';

vi.mock('./language', () => ({ DECIMAL_SYMBOL: ',', DIGIT_GROUPING_SYMBOL: '.' }));
const { readTypedNumber, whyUnreadable } = await import('./typedNumber');

test.each([
  ['61.000', /61000 or 61\./],
  ['-1.125', /-1125 or -1,125\./],
  ['61 mil', /must be a number/],
])('where points group digits, it is said how to type "%s" instead', (text, expected) => {
  expect(readTypedNumber(text)).toBeUndefined();
  expect(whyUnreadable(text)).toMatch(expected);
});
