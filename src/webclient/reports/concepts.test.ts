/*
 * Types are found by the place of their key: '7' matches 7, the second, which gives 2.
 */
import { expect, test } from 'vitest';
import { getConceptType } from './concepts';

test('The type of a concept is known by its key, as number or text', () => {
  Object.assign(window, { aConceptIds: [4, 7], aConceptTypes: [0, 2] });
  expect([getConceptType('7'), getConceptType(4), getConceptType(5)]).toEqual([2, 0, null]);
});
