import { expect, test } from 'vitest';
import { myReplace, Trim } from './trimAndReplace';

test('trims blanks, tabs and line breaks only', () => {
  expect([' \t\r\n', '\n a b\t', '\u00a0', 5].map(Trim)).toEqual(['', 'a b', '\u00a0', '5']);
  expect([undefined, null, 'undefined'].map(Trim)).toEqual([null, null, null]);
});

test('replaces literally and never searches what it put in', () => {
  expect(myReplace('aa', 'a', 'ba')).toBe('baba');
  expect(myReplace('1.2', '.', '$&')).toBe('1$&2');
  expect(myReplace('text', '', 'x')).toBe('text');
});
