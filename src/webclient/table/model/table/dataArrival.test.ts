import { expect, test } from 'vitest';
import { LOADED, LOADING } from '../arrival';
import { NFT_Calculated, NFT_Indicator } from '../codes';
import { cJovrelTableColumn } from '../column';
import { cJovrelTableRow } from '../row';
import { cJovrelTable } from '../table';

function table(): cJovrelTable {
  const made = new cJovrelTable();
  const columns = [
    { nId: 5, nKey: 12, nType: NFT_Indicator, nGroup: 1 },
    { nId: 6, nKey: 13, nType: NFT_Indicator, nGroup: 2 },
    { nId: 7, nKey: 0, nType: NFT_Calculated },
    { nId: '5\t1', nType: NFT_Indicator, nOriginalId: 5 },
  ];
  for (const column of columns) made.aColumns[column.nId] = Object.assign(new cJovrelTableColumn(), column);
  made.aRows[1] = Object.assign(new cJovrelTableRow(), { nId: 1, nType: NFT_Indicator, nGroup: 4 });
  made.aVariablesCells['[rate]'] = LOADING;
  return made;
}

test('a table is loaded once its indicators, rows and variables are', () => {
  const waiting = table();
  Object.assign(window, { aVariablesFilled: {} });
  const arrivals: Parameters<cJovrelTable['_setNDataFromGJD']>[] = [
    [LOADED, undefined, undefined, '5_12'],
    [LOADED, '2'],
    [LOADED, undefined, 4],
  ];
  for (const arrival of arrivals) {
    waiting._setNDataFromGJD(...arrival);
    expect(waiting._checkAllDataFromGJD()).toBe(false);
  }
  Object.assign(window, { aVariablesFilled: { '[rate]': 1 } });
  waiting._setNDataFromGJD(LOADED);
  expect(waiting._checkAllDataFromGJD()).toBe(true);
  expect(waiting.nDataFromGJD).toBe(LOADED);
});

test('what is loaded waits again only after a reset', () => {
  const loaded = table();
  loaded._resetDataFromGJD(LOADED);
  loaded._setNDataFromGJD(LOADING, 1);
  expect(loaded._checkAllDataFromGJD()).toBe(true);
  loaded._resetDataFromGJD(LOADING);
  expect([loaded.nDataFromGJD, loaded.aColumns[6]?.nDataFromGJD]).toEqual([LOADING, LOADING]);
});

test('a chronological table waits for its cells, but not for those with dates', () => {
  const chronological = Object.assign(new cJovrelTable(), { bIndRows: 1 });
  chronological.aCellsIdsTC = { TD1_GR1xw1: LOADED, TD1_paramDate_1: LOADING };
  expect(chronological._checkAllDataFromGJD()).toBe(true);
  chronological.aCellsIdsTC.TD1_GR2xw1 = LOADING;
  expect(chronological._checkAllDataFromGJD()).toBe(false);
});
