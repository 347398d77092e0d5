import { expect, test } from 'vitest';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import { addRow, columnOf, tableOf } from '../model/testTable';

test('values are divided anew from what they were filled with', () => {
  const sales = { nType: NFT_Indicator, nKey: 8, is_divisor: true };
  const table = tableOf({ nType: NFT_Dimension }, sales, { ...sales, is_divisor: false });
  addRow(table, { nLevel: 1 }, 'Tea', 5000, 5000);
  addRow(table, { nLevel: 1 }, 'Milk', '', 5000);
  addRow(table, { nLevel: 0 }, 'Total', 5000, 5000);
  for (const { Col } of table.Table.cells) for (const cell of Col) cell.OrKeyValue = cell.KeyValue;
  const cell = table.Table.cells[1]?.Col[1];
  if (cell) cell.aAlarms = [[3, 4000, '>', 4000]];
  table.nDivisor = 10;
  table._applyDivisor();
  table.nDivisor = 1000;
  table._applyDivisor();
  const values = [1, 2, 3].map((row) => [1, 2].map((column) => table.Table._get_KeyValue(row, column)));
  expect(values).toEqual([
    [5, 5000],
    ['', 5000],
    [5, 5000],
  ]);
  expect([cell?.aAlarms?.[0]?.[1], columnOf(table, 2).nTotal]).toEqual([4, 5]);
  table.nDivisor = 0;
  table._applyDivisor();
  expect([table.nDivisor, cell?.KeyValue]).toEqual([1, 5000]);
});
