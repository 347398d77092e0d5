import { expect, test } from 'vitest';
import { NFF_First, NFT_Indicator } from '../codes';
import { columnOf, tableOf } from '../testTable';

test('the rows are sorted by the column whose first rows a filter keeps', () => {
  const table = tableOf({ nType: NFT_Indicator }, { nType: NFT_Indicator, PersonalizedFilterType: NFF_First });
  const sorts: unknown[][] = [];
  table._order = () => sorts.push([table.nIdOrder, table.bOrderDesc]);
  const other = columnOf(table, 1);
  const column = columnOf(table, 2);
  table.bShowOthers = true;
  table._SortTofilter(column);
  table._SortTofilter(other);
  table.nIdOrder = '1\t';
  table.bOrderDesc = true;
  table.nPivots = 1;
  table._SortTofilter(other);
  expect(sorts).toEqual([
    [2, true],
    [2, true],
    [1, true],
  ]);
  expect(table.nIdOrder).toBe('1\t');
});
