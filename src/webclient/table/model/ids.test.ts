import { expect, test } from 'vitest';
import { Is_TD } from './ids';

test('the number of a table tells whether it is a pivot table, also in the name of its field', () => {
  expect(['', 'TD100', 'TD7Option', 'TD101', 'CELL1'].map(Is_TD)).toEqual([true, true, true, false, false]);
});
