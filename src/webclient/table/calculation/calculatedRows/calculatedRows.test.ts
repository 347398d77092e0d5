import { expect, test } from 'vitest';
import * as codes from '../../model/codes';
import { cJovrelTableColumn } from '../../model/column';
import { cJovrelTableRow } from '../../model/row';
import type { cJovrelTable } from '../../model/table';
import { addRow, tableOf } from '../../model/testTable';
import { calculateRows } from './calculateRows';

/** Sales and costs with two regions below the sales, and a row for each formula, behind those. */
function statement(...rows: Partial<cJovrelTableRow>[]): cJovrelTable {
  const table = tableOf(
    { nType: codes.NFT_Row_Indicator },
    { nType: codes.NFT_Indicator },
    { nType: codes.NFT_Indicator, nMask: codes.NFM_RankingDesc },
    { nType: codes.NFT_Indicator, nMask: codes.NFM_Porcentage },
  );
  table.bIndRows = 1;
  const define = (nId: number, values: Partial<cJovrelTableRow>) => {
    table.aRows[nId] = Object.assign(new cJovrelTableRow(), { nId, sFormat: '0', bCalcBD: false }, values);
    table.aRowsIDs.push(nId);
  };
  define(14, { nType: codes.NFT_Indicator });
  define(15, { nType: codes.NFT_Dimension, nParentId: 14 });
  define(16, { nType: codes.NFT_Indicator });
  addRow(table, { nLevel: 0, nRowId: 14 }, 'Sales', 100, 7, 1);
  addRow(table, { nLevel: 1, nRowId: 15 }, '[Region].[Key].[5 (a)]', 60, 7, 1);
  addRow(table, { nLevel: 0, nRowId: 16 }, 'Costs', 30, 7, 1);
  for (const [index, rank] of [2, 0, 0].entries()) table.Table._set_MaskValue(index + 1, 2, rank);
  for (const [index, values] of rows.entries()) {
    define(20 + index, { nType: codes.NFT_Calculated, ...values });
    addRow(table, { nLevel: 0, nRowId: 20 + index }, 'Calculated', '', '', 'as filled');
  }
  return table;
}

function textsOfLastRow(table: cJovrelTable): string[] {
  return table.Table.cells.at(-1)?.Col.map(({ Text }) => Text) ?? [];
}

test('rows are worked out from other rows, column by column', () => {
  const cases: [row: Partial<cJovrelTableRow>, values: [sales: string, rank: string]][] = [
    [{ sFormula: '(ID14) - {(16) Costs}' }, ['70', '2']],
    [{ sFormula: '(ID14{1,[Region].[Key].[5 (a_XWRP_]})*2 + (ID14{1,[Region].[Key].[6]}) + [None]' }, ['120', '0']],
    [{ sFormula: '(ID14) > 50', aColFormulas: { 2: '(ID14)/(ID99)' } }, ['1', '0']],
    [{ sFormula: '(ID14)', aColFormulas: { 1: '(ID16)' }, aColFormats: { 1: '0.0' } }, ['30.0', '2']],
    [{ sFormula: '(ID14)', nType: codes.NFT_Edit, aColFormulas: { 2: '5' } }, ['', '5']],
    [{ sFormula: '(ID14)', bCalcBD: true }, ['0', '0']],
    [{ sFormula: 'Sales' }, ['0', '0']],
  ];
  for (const [row, values] of cases) {
    const table = statement(row);
    calculateRows(table);
    expect(textsOfLastRow(table), JSON.stringify(row)).toEqual(['Calculated', ...values, 'as filled']);
  }
});

test('a row has its values at once, wherever the rows stand that it refers to', () => {
  const table = statement({ sFormula: '(ID21) * 2' }, { sFormula: '(ID14) + 1' });
  calculateRows(table);
  expect(table.Table._get_KeyValue(4, 1)).toBe(202);
});

test('where a column shows what an alarm compares with, rows that are worked out stay empty', () => {
  const table = statement({ sFormula: '(ID14) - (ID16)' });
  Object.assign(table.aColumns[3] ?? {}, { nMask: codes.NFM_Alarm });
  for (const index of [1, 2, 3]) table.Table._set_MaskValue(index, 2, 0);
  calculateRows(table);
  expect(textsOfLastRow(table)).toEqual(['Calculated', '70', '', 'as filled']);
});

test('formulas for single columns stay with these, wherever the values of a row put them', () => {
  const table = statement({ aColFormulas: { 1: '(ID14) * 2', 2: '5' } });
  Object.assign(table, { nPosColRowIndicatorTC: 2 });
  Object.assign(table.aRows[14] ?? {}, { nRowOrder: 1 });
  for (const _ of ['filled', 'changed', 'changed again']) {
    table._refresh();
    expect(table.aCoslIDs).toEqual([4, 3, 1, 2]);
    expect(textsOfLastRow(table).slice(0, 3)).toEqual(['Calculated', '200', '5']);
  }
});

test('links that stand before all columns count, though they are not saved', () => {
  const table = statement({ aColFormulas: { 2: '5' } });
  table.aColsIdsOriginal = [...table.aCoslIDs];
  table.aColumns[5] = Object.assign(new cJovrelTableColumn(), { nId: 5, nType: codes.NFT_Scenario });
  table.aCoslIDs.unshift(5);
  calculateRows(table);
  expect(textsOfLastRow(table).slice(0, 3)).toEqual(['Calculated', '5', '']);
});
