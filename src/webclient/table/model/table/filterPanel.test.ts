import { expect, test } from 'vitest';
import { page } from '../../../../page';
import { NFT_Dimension, NFT_Indicator } from '../codes';
import { addRow, tableOf } from '../testTable';

test('a filter panel offers the members in the visible rows, by their names', () => {
  Object.assign(page, { aDimKeys: { 3: [2] }, aDimNames: { 3: ['Product'] } });
  const table = Object.assign(tableOf({ nType: NFT_Dimension, nKey: 2 }, { nType: NFT_Indicator }), { nCubeKey: 3 });
  const filled: string[] = [];
  Object.assign(window, { initializeTableFilterMD: (id: string) => filled.push(id) });
  for (const [key, bVisible] of [
    [7, true],
    [3, true],
    [7, true],
    [9, false],
  ] as const)
    addRow(table, { bVisible }, key, 1);
  table.Table._set_Textmatrix(2, 0, 'Tea &amp; more');
  expect(table._BuildTableFilter()).toBe(false);
  Object.assign(table, { EscId: 'TD1', sTableFilterMD: '1' });
  table._BuildTableFilter();
  expect(page.aDimColDataTableFilter.TD1?.Product).toEqual({
    Name: { _7_: '7', _3_: 'Tea & more' },
    Data: { _7_: [1, 3], _3_: [2] },
  });
  expect(filled).toEqual(['TD1']);
});
