import { expect, test } from 'vitest';
import type { Value } from '../../../common/values/expressions';
import { cBIFLXRow } from '../../grid/row';
import * as codes from '../../model/codes';
import { cJovrelTableRow } from '../../model/row';
import type { cJovrelTable } from '../../model/table';
import { addRow, columnOf, tableOf } from '../../model/testTable';
import { readFormula } from './columnFormulas';
import type { FormulaUse } from './referencedColumns';

/** What a formula gives in the table's last row. */
function result(table: cJovrelTable, formula: string, use?: FormulaUse): Value {
  const row = table.Table.cells.at(-1) ?? new cBIFLXRow();
  return table.bIndRows ? table._GetCalcFormulaTC(formula)(row) : readFormula(table, formula, use)(row);
}

test('references read the cells of the row and the totals of columns', () => {
  const table = tableOf(
    { nType: codes.NFT_Dimension },
    { nType: codes.NFT_Indicator, nTotal: 1000, nTotalVisQuery: 700 },
    { nType: codes.NFT_Indicator, nMask: codes.NFM_RankingDesc, nTotalMask: 9, bVisible: false },
    { nType: codes.NFT_Indicator, nMask: codes.NFM_Comparative, nTypeVar: 3 },
  );
  addRow(table, { nLevel: 0 }, 'Total', 1000, 9, 50);
  table.Table._set_MaskValue(1, 3, 20);
  addRow(table, { nLevel: 1 }, 'Tea', 120, 8, 30);
  table.Table._set_MaskValue(2, 2, 2);
  table.Table._set_MaskValue(2, 3, 25);
  const cases: [formula: string, value: Value, use?: FormulaUse][] = [
    ['{(2) Sales} / {(2)(+) Total Sales}', 0.12],
    ['{(3) Rank}', 2],
    ['{(3) Rank}', 8, { isCondition: true }],
    ['{(4) Variation}', 5],
    ['{(4) Variation} + {(3) Rank}', 39, { ofTotals: true }],
    ['{(R2) Relative column}', 5], // the hidden column doesn't count
    ['{(R9) Relative column} + {(77) Gone}', 0],
    ["{(1) Product} = 'Tea' AND {(2) Sales}", 120],
  ];
  for (const [formula, value, use] of cases) expect(result(table, formula, use), formula).toBe(value);
  table.bShowTotalVis = true;
  expect(result(table, '{(2)(+) Total Sales}')).toBe(700);
  expect(() => result(table, '{2}')).toThrow(SyntaxError);
  const ofTotals = table._GetCalcFormula('{(4) Variation}', '', true);
  expect(ofTotals(new cBIFLXRow())).toBe(30);
});

test('a pivot clone refers to the clones for its members, a column across pivots names them', () => {
  const clone = (nId: string, year: string) => ({
    nId,
    nType: codes.NFT_Indicator,
    nOriginalId: 2,
    nPivots: 1,
    sPivotKey: nId.split('\t')[1],
    aPivotDesc: [year],
  });
  const table = tableOf(
    { nType: codes.NFT_Dimension },
    { nType: codes.NFT_Indicator, bVisiblePivot: false },
    clone('2\tthis AND that', '2024'),
    { ...clone('2\ty23', '2023'), nTotal: 200 },
    { ...clone(`2\t${codes.NFColTotal}`, codes.TOTAL_MARK), nTotal: 55 },
  );
  Object.assign(table, { nPivots: 1, sPivots: '7' });
  addRow(table, { nLevel: 1 }, 'Tea', '', 10, 20, 30);
  const cases: [formula: string, value: Value, use: FormulaUse][] = [
    ['{(2) Sales}', 20, { pivotKey: 'y23' }],
    ['{(2) Sales [2024]} - {(2) Sales [2023]}', -10, { acrossPivots: true }],
    ['{(2) Sales}', 0, { acrossPivots: true }],
    ['{(2)(+) Total Sales [Total]}', 55, { acrossPivots: true, ofTotals: true }],
    ['{(2\tthis AND that) Sales}', 10, {}],
    ['{(R2) Relative column}', 20, { pivotKey: 'y23' }],
    // the name of a column may have brackets
    ['{(2) Sales [EUR]}', 200, { pivotKey: 'y23', ofTotals: true }],
    ['{(2) Sales [EUR] [2023]}', 20, { acrossPivots: true }],
  ];
  for (const [formula, value, use] of cases) expect(result(table, formula, use), formula).toBe(value);

  // Members without sales are hidden: they have no place, and stay hidden.
  table.filled.nCountNormalRows = 1;
  table.Table._set_KeyValue(1, 2, 0);
  table._setShowZeros(true);
  expect(result(table, '{(R1) Relative column}', {})).toBe(20);
  expect(columnOf(table, '2\tthis AND that').bVisibleByData).toBe(false);
});

test('chronological tables compare the names of rows, and refer to a single period of a column', () => {
  const table = tableOf(
    { nType: codes.NFT_Row_Indicator },
    { nType: codes.NFT_Indicator, nMask: codes.NFM_Alarm },
    { nType: codes.NFT_Indicator, nId: '2\tJan', nOriginalId: 2 },
    { nType: codes.NFT_Indicator, nId: '2\tFeb', nOriginalId: 2 },
  );
  table.bIndRows = 1;
  table.aRows[5] = Object.assign(new cJovrelTableRow(), { nId: 5 });
  addRow(table, { nLevel: 0, nRowId: 5 }, '&nbsp;Sales', 7, 8, 9);
  expect([
    result(table, "{(1) Indicator} = 'Sales'"),
    result(table, '{(2\t@2) Sales}'),
    result(table, '{(2) Sales}'),
  ]).toEqual([true, 9, 0]);
  table.aRows[5].sFormula = '(ID1)';
  expect(result(table, '{(2) Sales}')).toBe(7); // alarms aren't seen in rows with formulas
});

test('a page may have the operators of a formula as scripts write them', () => {
  const formula = "{(2\tthis AND that) Sales} = 1 and {(3) Units} <> 'a = b' OR {(4) Costs} >= 2";
  const inScripts = "{(2\tthis AND that) Sales} == 1 && {(3) Units} != 'a = b' || {(4) Costs} >= 2";
  expect(tableOf()._replace_Formula(formula)).toBe(inScripts);
  expect(tableOf()._replace_Formula(inScripts)).toBe(inScripts);
});
