import { expect, test } from 'vitest';
import { page } from '../../../page';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import { addRow, tableOf } from '../model/testTable';

test('the visible rows as a filter', () => {
  page.aDimKeys[12] = [5, 7];
  page.aDimFNames[12] = ['[Region].[Key]', '[Product].[Key]'];
  const product = { nType: NFT_Dimension, nKey: 7 };
  const region = { nType: NFT_Dimension, nKey: 5 };
  const filterOf = (...columns: Parameters<typeof tableOf>) => {
    const table = tableOf(...columns);
    table.nCubeKey = 12;
    addRow(table, { nLevel: 2 }, 1, 10);
    addRow(table, { nLevel: 2 }, 2, 20);
    addRow(table, { nLevel: 2, bVisible: false }, 3, 30);
    table._setsWhereWithVisibility();
    return table.filled.sWhereWithVisibility;
  };
  expect(filterOf(product, { nType: NFT_Indicator })).toBe('[Product].[Key].[1] OR [Product].[Key].[2]');
  expect(filterOf(product, region)).toBe(
    '(([Region].[Key].[10] AND [Product].[Key].[1]) OR ([Region].[Key].[20] AND [Product].[Key].[2]))',
  );
});
