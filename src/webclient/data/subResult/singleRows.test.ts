import { expect, test } from 'vitest';
import { page } from '../../../page';
import { fillDataPage, resultOf } from '../dataPage/testPage';
import { FiltertoArray } from '../filterText/terms';
import { oJovrelData } from '../resultSet/cell';
import { deleteEmptyRows, JovrelResult, oJovrelDataRows } from '../resultSet/result';
import { AlarmResultSet } from './alarms';
import { addFormulaInds, setCalcIndicators } from './formulas';
import { checkRowFilter, checksLikeDesc, getORDimMD, getsubDataDimKeys, OrderBR } from './singleRows';

const rowOf = (...cells: (string | number)[]) => resultOf([cells]).Rows[0] ?? new oJovrelDataRows<number | null>();

test('a row passes a filter as it does in a whole result set', () => {
  fillDataPage([]);
  const row = rowOf('1 North', '10 Tea', 5);
  const north = '[Region].[Key].[1]';
  const south = '[Region].[Key].[2]';
  const tea = '[Product].[Key].[10]';
  const cases: [filter: string, passes: boolean][] = [
    ['XWSREMOVE', true],
    [`[EXCEPT] ${north} OR ${south}`, false],
    [`${tea} AND ((${north} AND ${tea}) OR (${south}))`, true],
    [`[EXCEPT] ((${south} AND ${tea})) AND ${south}`, false],
    ['[EXCEPT] (([Month].[Key].[1]))', true],
  ];
  for (const [filter, passes] of cases) {
    const terms = FiltertoArray(filter);
    const names = getORDimMD(row, terms, ['[Region].[Key]', '[Product].[Key]']);
    expect(checkRowFilter(row, names, terms), filter).toBe(passes);
  }
  page.bTendencia = 1;
  const dated = rowOf('2024-01-01', '10 Tea', 5);
  const ofYear = (year: number) => checkRowFilter(dated, ['', ''], [], { [`${year}-01-01 00:00:00`]: true }, true);
  expect([ofYear(2024), ofYear(2025)]).toEqual([true, false]);
});

test('rows are searched, grouped and sorted by their members', () => {
  const row = rowOf('7 ABC', '8 CAB', 1);
  expect([checksLikeDesc(row, '0,1', '%ab%'), checksLikeDesc(row, '0,1', 'ab%')]).toEqual([true, false]);
  expect(getsubDataDimKeys(row, '0,1')).toBe('7_XWSep_8');
  const result = resultOf([['1 b'], ['3 a'], ['2 a'], ['0 a']]);
  OrderBR(result, '0', 0, 3);
  expect(result.Rows.map(({ Data }) => Data[0]?.Key)).toEqual(['2', '3', '1', '0']);
});

test('rows that were worked out get results of formulas and alarms, and stay themselves', () => {
  fillDataPage([], { aDims: ['1'], aIndKeys: [5, 7, 5], aIndFormulas: ['', '{5}-{7}', ''] });
  const [positions, , formulas] = addFormulaInds('2', [], 1);
  expect(positions, 'of two columns for an indicator the last one counts').toBe('2,2,3');
  const row = new oJovrelDataRows();
  row._construct();
  row.bData = true;
  for (const { Type, Key, Value } of rowOf('1 North', 0, -3, 10).Data) {
    row._Add(Object.assign(new oJovrelData(), { Type, Key, Value, aAlarms: [[4, 13, '=', 13]] }));
  }
  const result = new JovrelResult();
  result._Add(row);
  setCalcIndicators(result, formulas, 1);
  AlarmResultSet(result, 1, 1);
  expect(row.Data[1]).toMatchObject({ Value: 13, sAlarmedKeys: '4' });
  expect(deleteEmptyRows(result).Rows).toEqual([row]);
});
