import { bench, describe } from 'vitest';
import { inTurns } from '../../common/testInTurns';
import { longTable, plainMarkup } from './testFilling';

const small = longTable(2000);
const half = longTable(25_000);
const large = longTable(50_000);

describe('a grid of 2,000 rows and 12 columns, with subtotals and total', () => {
  bench('the same cells shown as plain markup', plainMarkup(small()));
  bench('filled, at most 0.1 times', () => void small());
});

describe('a grid up to the limit of rows', () => {
  const [once, twice] = inTurns(half, large);
  bench('25,000 rows', ...once);
  bench('50,000 rows, at most 3 times', ...twice);
});
