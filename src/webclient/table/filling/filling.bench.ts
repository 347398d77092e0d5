import { bench, describe } from 'vitest';
import { longTable, plainMarkup } from './testFilling';

const small = longTable(2000);
const half = longTable(25_000);
const large = longTable(50_000);

// Goal: a tenth of the time that it takes to show the same cells as plain markup.
describe('2,000 rows of 12 columns, with subtotals and total', () => {
  bench('fill the grid', () => void small());
  bench('show plain markup', plainMarkup(small()));
});

// Goal: 2.3 times as long for twice the rows.
describe('rows up to the limit', () => {
  bench('25,000 rows', () => void half(), { iterations: 5, time: 0 });
  bench('50,000 rows', () => void large(), { iterations: 5, time: 0 });
});
