import { expect, test } from 'vitest';
import { cJovrelTableColumn } from './column';
import { cJovrelTableRow } from './row';
import { cJovrelTable } from './table';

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
