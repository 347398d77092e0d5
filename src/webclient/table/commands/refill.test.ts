import { expect, test } from 'vitest';
import { shownRows } from '../filling/testFilling';
import * as codes from '../model/codes';
import { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { addRow, tableOf } from '../model/testTable';

const VALUES = { nType: codes.NFT_Indicator, sFormat: '0' };

/** What shows after each command. */
function after(table: cJovrelTable, commands: [option: string, value: string][]): string[] {
  return commands.map(([option, value]) => {
    table._easdrop(option, value);
    return shownRows(table).join(', ');
  });
}

test('a table that the page has filled itself keeps its rows', () => {
  document.body.innerHTML = '';
  const dimension = { nType: codes.NFT_Dimension };
  const table = tableOf(dimension, dimension, { ...VALUES, nTotal: 14 });
  Object.assign(table, { EscId: 'TD1', bStartSetCells: 2, bShowTotal: true, bShowRowSubtotal: true });
  table.filled.bAppliedTotal = true;
  addRow(table, { nLevel: 2 }, 'Tea', 'North', 4);
  addRow(table, { nLevel: 2 }, 'Tea', 'South', 10);
  addRow(table, { nLevel: 1 }, 'Tea', '', 14);
  addRow(table, { nLevel: 0 }, 'Total', '', 14);
  expect(
    after(table, [
      ['ORDER', 'ORDER,0,1,3'],
      ['SumRows', ''],
      ['ShowRowSubtotal', ''],
      ['SeeAs', '3,1'],
      ['DuplicateAs', '3,0'],
      ['DelCol', '4'],
      ['CalcCol', '0_XWSep_0_XWSep_Double_XWSep_{(3) Sales} * 2_XWSep_0.0_XWSep_0'],
    ]),
  ).toEqual([
    'Tea | South | 10, Tea | North | 4, Tea |  | 14, Total |  | 14',
    'Tea | South | 10, Tea | North | 4, Tea |  | 14',
    'Tea | South | 10, Tea | North | 4',
    'Tea | South | 71.43%, Tea | North | 28.57%',
    'Tea | South | 71.43% | 10, Tea | North | 28.57% | 4',
    'Tea | South | 71.43%, Tea | North | 28.57%',
    'Tea | South | 71.43% | 1.4, Tea | North | 28.57% | 0.6',
  ]);
});

test('its totals come back with the rows that a rule has hidden, whatever their unit is by then', () => {
  document.body.innerHTML = '';
  const dimension = { nType: codes.NFT_Dimension };
  const table = tableOf(dimension, dimension, { ...VALUES, nKey: 11, is_divisor: true });
  const switches = { bShowTotal: true, bShowRowSubtotal: true, bShowTotalVis: true };
  Object.assign(table, { ...switches, EscId: 'TD1', bStartSetCells: 2, Visible: true }).filled.bAppliedTotal = true;
  addRow(table, { nLevel: 2 }, 'Milk', 'North', 20);
  addRow(table, { nLevel: 1 }, 'Milk', '', 20);
  addRow(table, { nLevel: 2 }, 'Tea', 'North', 40);
  addRow(table, { nLevel: 2 }, 'Tea', 'South', 100);
  addRow(table, { nLevel: 1 }, 'Tea', '', 60); // an average price
  addRow(table, { nLevel: 0 }, 'Total', '', 50);
  for (const { Col } of table.Table.cells) for (const cell of Col) cell.OrKeyValue = cell.KeyValue;
  expect(
    after(table, [
      ['Visibility', `3,${codes.NFV_Customized},${codes.NFF_Above}@30`],
      ['OPD', '10'],
      ['Visibility', `3,${codes.NFV_All}`],
    ]),
  ).toEqual([
    'Tea | North | 40, Tea | South | 100, Tea |  | 60, Total |  | 140',
    'Tea | North | 4, Tea | South | 10, Tea |  | 6, Total |  | 14',
    'Milk | North | 2, Milk |  | 2, Tea | North | 4, Tea | South | 10, Tea |  | 6, Total |  | 5',
  ]);
});

test('its pivot columns move with the columns that they are made from', () => {
  document.body.innerHTML = '';
  const clone = (source: number, sPivotKey: string) => ({
    ...VALUES,
    nId: `${source}\t${sPivotKey}`,
    nOriginalId: source,
    sPivotKey,
  });
  const sources = [2, 3].map(() => ({ ...VALUES, bVisiblePivot: false }));
  const clones = ['North', 'South'].flatMap((key) => [clone(2, key), clone(3, key)]);
  const table = tableOf({ nType: codes.NFT_Dimension }, ...sources, ...clones);
  Object.assign(table, { EscId: 'TD1', bStartSetCells: 2, sPivots: '6', nPivots: 1, bPivoteTable: true });
  addRow(table, { nLevel: 1 }, 'Tea', 0, 0, 11, 12, 21, 22);
  expect(after(table, [['MOVEC', 'MOVEC,3,2']])).toEqual(['Tea | 12 | 11 | 22 | 21']);
});

test('so does a chronological one, which gets rows for calculations', () => {
  document.body.innerHTML = '';
  const table = tableOf({ nType: codes.NFT_Row_Indicator }, VALUES);
  Object.assign(table, { EscId: 'TD101', bIndRows: 1, bStartSetCells: 2, aRowsIDs: [1, 2] });
  for (const nId of [1, 2]) {
    table.aRows[nId] = Object.assign(new cJovrelTableRow(), { nId, nRow: nId, nLevel: 0, nType: codes.NFT_Indicator });
    addRow(table, {}, ['Sales', 'Costs'][nId - 1] ?? '', nId * 10);
  }
  expect(
    after(table, [
      ['CalcRow', '0_XWSep_0_XWSep_Margin_XWSep_(ID1) - (ID2)_XWSep_0.0_XWSep_0'],
      ['ORDER', 'ORDER,0,0,1'],
      ['ORDER', 'ORDER,0,0,2'],
    ]),
  ).toEqual([
    'Sales | 10, Costs | 20, Margin | -10.0',
    'Costs | 20, Margin | -10.0, Sales | 10',
    'Sales | 10, Costs | 20, Margin | -10.0',
  ]);
});
