import { expect, test } from 'vitest';
import { NFT_Dimension, NFT_Indicator, NFT_Scenario } from '../model/codes';
import { addRow, tableOf } from '../model/testTable';

test('stage links before the dimensions', () => {
  const hiddenLink = { nType: NFT_Scenario, bVisible: false };
  const dimension = { nType: NFT_Dimension };
  expect(tableOf(hiddenLink, dimension)._HaveScenariesLeft()).toBe(true);
  expect(tableOf(dimension, hiddenLink)._HaveScenariesLeft()).toBe(false);
});

test('charts take over the colours that say something', () => {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator });
  addRow(table, { nLevel: 0 }, 'Total', 7);
  addRow(table, { nLevel: 1 }, 'Tea', 7);
  addRow(table, { nLevel: 1 }, 'Coffee', 7);
  const [, total, detail, late] = table.Table.cells.map((row) => row.Col[1]);
  for (const cell of [total, detail, late]) Object.assign(cell ?? {}, { BackColor: 'EEEEEE', ForeColor: 'AA0000' });
  Object.assign(late ?? {}, { Alarms: '7' });
  const colours = (hasFormats = false) =>
    [1, 2, 3].map((row) => [false, true].map((ofText) => table._get_cell_FC_BC(row, 1, ofText, hasFormats, false)));

  const both = ['EEEEEE', 'AA0000'];
  const none = ['', ''];
  expect(colours()).toEqual([both, none, both]);
  expect(colours(true)).toEqual([none, none, none]);
  table.bShowColorAlarm = false;
  expect(colours()).toEqual([both, none, ['', 'AA0000']]);
  table.bShowAlarms = false;
  expect(colours()).toEqual([both, none, none]);
  Object.assign(detail ?? {}, { bPautado: true });
  expect(colours()).toEqual([both, ['EEEEEE', ''], none]);
});
