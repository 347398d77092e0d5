import { expect, test } from 'vitest';
import { page } from '../../page';
import { leaveToServer } from '../stage/replies/paintedByServer';
import { LOADED } from '../table/model/arrival';
import { NFT_Dimension, NFT_Indicator } from '../table/model/codes';
import { addRow, tableOf } from '../table/model/testTable';
import { clickedRow } from './clickedRow';

test.each([
  { layout: 'plain', rows: '<td colid="1">Valencia<td colid="2">Tea', path: '3_xws_18_XWD_4_xws_5', meant: 4 },
  { layout: 'indented', rows: '<td colid="1">Valencia', path: '3_xws_18_XWD_', meant: 3, bIndent: true },
])('of members with one name, the painted values tell by their keys which is meant: $layout', (painted) => {
  const table = tableOf({ nType: NFT_Dimension, nKey: 3 }, { nType: NFT_Dimension, nKey: 4 }, { nType: NFT_Indicator });
  Object.assign(table, { EscId: 'TD1', nDataFromGJD: LOADED, bIndent: painted.bIndent ?? false });
  for (const region of ['17', '18']) {
    for (const [name, key] of Object.entries({ '': '', Tea: '5' })) {
      addRow(table, {}, 'Valencia', name, 5);
      const [outer, inner] = table.Table.cells.at(-1)?.Col ?? [];
      Object.assign(outer ?? {}, { SoloKeyValue: region });
      Object.assign(inner ?? {}, { SoloKeyValue: key });
    }
  }
  page.oEASJovrelTable = { TD1: table };
  leaveToServer('DTD1');
  document.body.innerHTML = `<table><tr>${painted.rows}<td id="TD1_XWId_${painted.path}_XWC_11_xws_3_XWF_2024-03-01">5</table>`;
  let row: unknown;
  const cell = document.querySelector('td');
  cell?.addEventListener('click', (event) => {
    row = clickedRow(table, 2, event);
  });
  cell?.click();
  expect(row).toBe(table.Table.cells[painted.meant]);
});
