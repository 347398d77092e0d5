import { expect, test } from 'vitest';
import { NFT_Dimension, NFT_Indicator, NFT_Period } from '../model/codes';
import { addRow, tableOf } from '../model/testTable';
import { rowPaths } from './rowPath';

test('rows sort by the texts of their members, numbers as numbers', () => {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Period }, { nType: NFT_Indicator });
  addRow(table, { nLevel: 2 }, '42', '2024-01-01', 7);
  addRow(table, { nLevel: 0, bSubtotalDown: true }, 'Tea', '', 7);
  const path = rowPaths(table, table.Table, { separator: '|', separatorsBehind: 1 });
  expect([path(1), path(2)]).toEqual(['000000000000042|k42|2024-01-01||', '\u00feTea|kTea|\u00fe|||']);
  expect(table._get_DimensionDesc(1, 1, '|', 0, table.Table)).toBe('000000000000042|k42|');
});
