import { expect, test } from 'vitest';
import { fillDataPage } from './testPage';
import { getUniqueFilter } from './uniqueFilter';

test('only dimensions that the rows lack leave the filter', () => {
  fillDataPage([], { aDims: [1] });
  const names = ['[Region].[Key]', '[Product].[Key]'];
  const filter = '[EXCEPT] [Product].[Key].[10] AND [Region].[Key].[1]';
  expect(getUniqueFilter(filter, '1,2', names)).toBe('[Region].[Key].[1]');
  expect(getUniqueFilter(filter, '1, ', names)).toBe(filter);
});
