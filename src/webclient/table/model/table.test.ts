import { expect, test } from 'vitest';
import {
  NFT_Calculated,
  NFT_Dimension,
  NFT_Indicator,
  NFT_Period,
  NFT_Ranges,
  NFT_Row_Indicator,
  NFV_80_20,
  NFV_Customized,
} from './codes';
import { cJovrelTableColumn } from './column';
import { cJovrelTableRow } from './row';
import { cJovrelTable } from './table';
import { columnOf, tableOf } from './testTable';

test('new tables, columns and rows start with their own values, and share none', () => {
  const table = new cJovrelTable();
  expect(table).toMatchObject({
    nVersion: 4,
    nDivisor: 1,
    bFreezeDims: true,
    PorcFormat: '#0.00%',
    bEditionMode: false,
  });
  expect(new cJovrelTableColumn()).toMatchObject({
    nId: -1,
    nColumn: -1,
    nGroup: 1,
    bPlotted: true,
    nPreviousPeriods: 5,
  });
  expect(new cJovrelTableRow()).toMatchObject({ nId: -1, nHeight: 16, bCalcBD: true, cColor: { bActive: true } });
  expect(new cJovrelTable().aColumns).not.toBe(table.aColumns);
});

test('dimensions are counted with row names and ranges as asked', () => {
  const kinds = [NFT_Dimension, NFT_Dimension, NFT_Period, NFT_Row_Indicator, NFT_Ranges, NFT_Indicator];
  const table = tableOf(...kinds.map((nType) => ({ nType, bVisible: false })));
  expect([table._countDimensions(), table._countDimensions(false), table._countDimensions(true, true)]).toEqual([
    4, 3, 5,
  ]);
});

test('a table names what it shows', () => {
  const table = tableOf({ nType: NFT_Indicator, nKey: 33 }, { nType: NFT_Dimension, nKey: 5 });
  table.nCubeKey = 12;
  expect(table._getExecOrigDimInd()).toBe('12_5_0_33');
  expect(table._ExecIndsChange('33')).toBe(false);
  Object.assign(table, { EscId: 'TD1', indexTableID: 'TD1_12_7', aEscIdEnlReplDim: { piv: '12_8_1' } });
  expect(table._getindexTableID()).toBe('TD1_12_7');
  table.aEscIdEnlReplDim.col = '12_7';
  expect(table._getindexTableID()).toBe('TD1_12_7,12_8_1');
});

test('a row is found with all below it, wherever they are listed', () => {
  const table = new cJovrelTable();
  table.aRowsIDs = [4, 1, 2, 3, 9];
  for (const [nId, nParentId] of [
    [1, -1],
    [2, 1],
    [3, 1],
    [4, 3],
    [9, -1],
  ] as const) {
    table.aRows[nId] = Object.assign(new cJovrelTableRow(), { nId, nParentId });
  }
  expect(table._GetRowAndSons(1)).toBe(',1,2,3,4,');
  expect([
    table._GetRowFirstParent(4),
    table._GetRowFirstParent(9),
    table._getChildRowId(3),
    table._getChildRowId(9),
  ]).toEqual([1, 9, 4, -1]);
});

test('comments are numbered on; keys without a number are dropped', () => {
  const table = new cJovrelTable();
  expect(table._GetNextComm()).toBe(1);
  for (const key of ['C1_XWCOMM_ann_XWCOMM_d_XWCOMM_4', 'C2_XWCOMM_ann_XWCOMM_d_XWCOMM_2', 'C3_XWCOMM_ann_XWCOMM_d']) {
    table.aCommentary[key] = 'text';
  }
  expect(table._GetNextComm()).toBe(5);
  expect(Object.keys(table.aCommentary)).toHaveLength(2);
});

test('data rows stand between the totals and above the hidden members', () => {
  const table = new cJovrelTable();
  Object.assign(table.filled, { bAppliedTotal: true, bAppliedOthers: true });
  table.Table.nrows = 10;
  expect([table._getFirstDataRow(), table._getLastDataRow()]).toEqual([1, 7]);
  table.bShowRowTotalAbove = true;
  expect([table._getFirstDataRow(), table._getLastDataRow()]).toEqual([2, 8]);
});

test('visibility rules leave out zeros unless the table shows them', () => {
  const table = tableOf({ nType: NFT_Indicator }, { nType: NFT_Calculated });
  const passes = (rule: number, id: number) => table._GetShowRow(rule, columnOf(table, id), 0);
  expect([passes(NFV_Customized, 1), passes(NFV_Customized, 2), passes(NFV_80_20, 2)]).toEqual([false, true, false]);
  table.bShowZeros = true;
  expect([passes(NFV_Customized, 1), passes(NFV_80_20, 1)]).toEqual([true, false]);
});
