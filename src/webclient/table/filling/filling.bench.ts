import { bench, describe } from 'vitest';
import { longTable, plainMarkup } from './testFilling';

const small = longTable(2000);
const half = longTable(25_000);
const large = longTable(50_000);

describe('a grid of 2,000 rows and 12 columns, with subtotals and total', () => {
  bench('the same cells shown as plain markup', plainMarkup(small()));
  bench('filled, at most 0.1 times', () => void small());
});

describe('a grid up to the limit of rows', () => {
  bench('25,000 rows', () => void half(), { iterations: 5, time: 0 });
  bench('50,000 rows, at most 2.3 times', () => void large(), { iterations: 5, time: 0 });
});
