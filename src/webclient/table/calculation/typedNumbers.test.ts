import { expect, test } from 'vitest';
import * as codes from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { cJovrelTableRow } from '../model/row';
import { columnOf, tableOf } from '../model/testTable';
import { changeDivisor } from './typedNumbers';

const AMOUNT = { nType: codes.NFT_Indicator, nKey: 11, is_divisor: true };
const UNITS = { ...AMOUNT, is_divisor: false };
const RANKS = { ...AMOUNT, nMask: codes.NFM_RankingDesc };

const calculated = (sFormula: string) => ({ nType: codes.NFT_Calculated, sFormula });

/** What is typed about the column once the table shows thousands, and once it doesn't any more. */
function typed(column: Partial<cJovrelTableColumn>, field: 'PersonalizedFilterValue' | 'sDynProp'): string[] {
  const profit = calculated('{(2) Amount} - {(5) Cost}');
  const table = tableOf({ nType: codes.NFT_Dimension }, AMOUNT, UNITS, { ...profit, ...column }, AMOUNT, RANKS);
  return [1000, 1].map((divisor) => {
    changeDivisor(table, divisor);
    return columnOf(table, 4)[field];
  });
}

test.each<[typed: string, inThousands: string, Partial<cJovrelTableColumn>?]>([
  ['20000', '20', AMOUNT],
  ['20000', '20'],
  ['5000_XWSep_7', '5_XWSep_0.007', { PersonalizedFilterType: codes.NFF_Between }],
  ['[Limit]', '[Limit]'],
  ['5', '5', { PersonalizedFilterType: codes.NFF_First }],
  ['0.2', '0.2', { nMask: codes.NFM_Porcentage }],
  ['300', '300', UNITS],
  ['700', '0.7', calculated('{(2) Amount} / {(3) Units}')],
  ['0.5', '0.5', calculated('{(2) Amount} / {(5) Cost}')],
  ['700', '0.7', calculated('{(2) Amount} - 5000')],
  ['7', '7', calculated('({(2) Amount} < 10000) * 7')],
])('a rule about %s is one about %s in thousands', (value, inThousands, column = {}) => {
  expect(typed({ ...column, PersonalizedFilterValue: value }, 'PersonalizedFilterValue')).toEqual([inThousands, value]);
});

test.each([
  ['{(4) Profit} > 20000', '{(4) Profit} > 20'],
  [
    '({(2) Amount}>=500 and {(3) Units} < 500) or {(2)(+) Total} = 7',
    '({(2) Amount}>=0.5 and {(3) Units} < 500) or {(2)(+) Total} = 0.007',
  ],
  ['{(6) Amount, seen as ranks} > 20000', '{(6) Amount, seen as ranks} > 20'],
  ['{(2) Amount} / {(3) Units} > 20', '{(2) Amount} / {(3) Units} > 20'],
  ['{(2) Amount} > 2 * {(3) Units}', '{(2) Amount} > 2 * {(3) Units}'],
])('a format for %s is one for %s in thousands', (condition, inThousands) => {
  const formats = (one: string) => `1|Big|${one}|||1|||FF0000|_XWSep_1|Other|${one}|||0|||0000FF|`;
  expect(typed({ sDynProp: formats(condition) }, 'sDynProp')).toEqual([formats(inThousands), formats(condition)]);
});

test.each([
  ['{(2) Amount} - 5000', '{(2) Amount} - 5'],
  ['({(2) Amount} > 10000) * 7', '({(2) Amount} > 10) * 7'],
  ['{(2) Amount} - {(5) Cost} - 5000', '{(2) Amount} - {(5) Cost} - 5'],
  ['{(2) Amount} - {(3) Units} - 5000', '{(2) Amount} - {(3) Units} - 5000'],
  ['{(2) Amount} / 12 + {(3) Units}', '{(2) Amount} / 12 + {(3) Units}'],
  ['{(6) Rank} + 1', '{(6) Rank} + 1'],
])('%s is calculated as %s in thousands', (formula, inThousands) => {
  const table = tableOf({ nType: codes.NFT_Dimension }, AMOUNT, UNITS, calculated(formula), AMOUNT, RANKS);
  changeDivisor(table, 1000);
  expect(columnOf(table, 4).sFormula).toBe(inThousands);
  changeDivisor(table, 1);
  expect(columnOf(table, 4).sFormula).toBe(formula);
});

test('a number comes back from the largest units', () => {
  const table = tableOf(AMOUNT, calculated('{(1) Amount} - 500'));
  for (const divisor of [1e9, 1]) changeDivisor(table, divisor);
  expect(columnOf(table, 2).sFormula).toBe('{(1) Amount} - 500');
});

test('so are the rows of a chronological table', () => {
  const table = tableOf(AMOUNT);
  const row = (values: Partial<cJovrelTableRow>) => Object.assign(new cJovrelTableRow(), values);
  const aColFormulas = { 1: '({(1) Sales} > 20000) * 7', 2: '(ID1) - 300' };
  const calculatedRow = row({ bCalcBD: false, sFormula: '(ID1) - 5000', aColFormulas, aColCalcBD: { 2: true } });
  Object.assign(table.aRows, { 1: row({ is_divisor: true }), 2: calculatedRow });
  changeDivisor(table, 1000);
  expect(calculatedRow).toMatchObject({
    sFormula: '(ID1) - 5',
    aColFormulas: { 1: '({(1) Sales} > 20) * 7', 2: '(ID1) - 300' }, // the server works out the last one
  });
});

test('the rules of single pivot members change, too, and those that people can choose, which compare what shows', () => {
  const aPivColsVis = { '1\t7': '1|1_XWSChr9_7,3,2@1000@0@0@0@1@0' };
  const aVisibilities = { mine: '3_XWSep_Big_XWSep_{(1) Amount} > 500 and {(2) Rank} < 9_XWSep_0' };
  const table = tableOf({ ...AMOUNT, aPivColsVis, aVisibilities }, RANKS);
  changeDivisor(table, 1000);
  expect(columnOf(table, 1)).toMatchObject({
    aPivColsVis: { '1\t7': '1|1_XWSChr9_7,3,2@1@0@0@0@1@0' },
    aVisibilities: { mine: '3_XWSep_Big_XWSep_{(1) Amount} > 0.5 and {(2) Rank} < 9_XWSep_0' },
  });
});
