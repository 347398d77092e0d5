import { expect, test } from 'vitest';
import { page } from '../../page';
import { leaveToServer } from '../stage/replies/paintedByServer';
import { LOADED } from '../table/model/arrival';
import { NFT_Dimension, NFT_Indicator } from '../table/model/codes';
import { addRow, tableOf } from '../table/model/testTable';
import { clickedRow } from './clickedRow';

test('of two members with one name, the one whose key the painted values carry is meant', () => {
  const table = tableOf({ nType: NFT_Dimension, nKey: 3 }, { nType: NFT_Indicator });
  Object.assign(table, { EscId: 'TD1', nDataFromGJD: LOADED });
  for (const key of ['17', '18']) {
    addRow(table, {}, 'Valencia', 5);
    Object.assign(table.Table.cells.at(-1)?.Col[0] ?? {}, { SoloKeyValue: key });
  }
  page.oEASJovrelTable = { TD1: table };
  leaveToServer('DTD1');
  document.body.innerHTML = `<table><tr><td colid="1">Valencia</td><td id="TD1_XWId_3_xws_18_XWC_11_xws_2_XWF_2024-03-01">5</td></tr></table>`;
  let row: unknown;
  const cell = document.querySelector('td');
  cell?.addEventListener('click', (event) => {
    row = clickedRow(table, 1, event);
  });
  cell?.click();
  expect(row).toBe(table.Table.cells.at(-1));
});
