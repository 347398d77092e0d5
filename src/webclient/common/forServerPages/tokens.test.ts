import { expect, test } from 'vitest';
import { JOVRELGetSiguiente, type TokenHolder } from './tokens';

test('reads a text field by field', () => {
  const holder: TokenHolder = ['a|| b'];
  expect([1, 2, 3, 4].map(() => JOVRELGetSiguiente(holder, '|'))).toEqual(['a', '', ' b', '']);

  const blank: TokenHolder = ['  '];
  expect(JOVRELGetSiguiente(blank, '|')).toBe('');
  expect(blank).toEqual(['  ']);
});
