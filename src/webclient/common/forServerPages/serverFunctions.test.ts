import { expect, test } from 'vitest';
import { array_search, isset, strpos } from './serverFunctions';

test('finds keys written as numbers or as texts', () => {
  expect(array_search('5', ['a', 5])).toBe(1);
  expect(array_search(5, ['05', '5'])).toBe(0);
  expect(array_search('05', ['5'])).toBe(-1);
});

test('a text at the start is found', () => {
  expect([strpos('abab', 'ab'), strpos('abab', 'ab', 1), strpos('abab', 'c')]).toEqual([0, 2, false]);
});

test('asks whether every value is there', () => {
  expect([isset(0, ''), isset(1, null), isset(undefined)]).toEqual([true, false, false]);
  expect(() => isset()).toThrow('Empty isset');
});
