import { expect, test } from 'vitest';
import { NFT_Indicator, NFT_Row_Indicator } from '../codes';
import { cJovrelTableRow } from '../row';
import { addRow, tableOf } from '../testTable';

test('the columns of a chronological table stand in the order of a row', () => {
  const table = tableOf(
    { nType: NFT_Indicator },
    { nType: NFT_Row_Indicator },
    { nType: NFT_Indicator },
    { nType: NFT_Indicator },
  );
  table.aRowsIDs = [5];
  table.aRows[5] = Object.assign(new cJovrelTableRow(), { nId: 5, nRowOrder: 2 });
  addRow(table, { nRowId: 4 }, 9, 'Cost', 1, 2);
  addRow(table, { nRowId: 5 }, 3, 'Sales', 8, 3);
  table._SortByRow();
  expect(table.aCoslIDs).toEqual([2, 3, 1, 4]);
});
