import { expect, test } from 'vitest';
import { getBoolStr, getBoolStr2, getRestoreElem, getStrBool } from './storedValues';

test('flags are written and read', () => {
  const written = [true, 1, '1', '0', 2, '', undefined].map((value) => getBoolStr(value) + getBoolStr2(value));
  expect(written).toEqual(['10', '11', '11', '10', '10', '00', '00']);
  expect(['0', '', ' ', '0.0', 0, false].some(getStrBool)).toBe(false);
  expect(['1', 'false', undefined, null, true].every(getStrBool)).toBe(true);
});

test('a field that a stored string lacks takes its default', () => {
  const fields = ['a', null, 'c'];
  expect([0, 1, 2, 3].map((index) => getRestoreElem(fields, 1, index, 'default'))).toEqual([
    'a',
    'default',
    'default',
    'default',
  ]);
});
