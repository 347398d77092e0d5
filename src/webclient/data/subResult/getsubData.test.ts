import { expect, test } from 'vitest';
import { fillDataPage, type TestCell } from '../dataPage/testPage';
import type { JovrelResult } from '../resultSet/result';
import { getsubData } from './getsubData';

const NAMES = ['[Region].[Key]', '[Product].[Key]'];
const SALES: TestCell[][] = [
  ['1 North', '10 Tea', 120, 12],
  ['1 North', '20 Coffee', 200, 25],
  ['2 East', '10 Tea', 80, 8],
  ['2 East', '20 Coffee', null, 15],
  ['3 South', '10 Tea', -5, 1],
];

/** Each row as its members' descriptions and its values; null for an empty one. */
function shown({ Rows }: JovrelResult): (string | number | null)[][] {
  return Rows.map(({ Data }) =>
    Data.map((cell) => (cell.Type === 1 ? cell.Description : cell.bNull ? null : cell.Value)),
  );
}
const ask = (dimensions: string, values: string, filter = '', like = '') =>
  shown(getsubData(null, dimensions, values, filter, NAMES, [], '', like));

test('rows are grouped by members, in the order of their descriptions', () => {
  fillDataPage(SALES);
  expect(ask('0', '2,3')).toEqual([
    ['East', 80, 23],
    ['North', 320, 37],
    ['South', -5, 1],
  ]);
  expect(ask('1,0', '2')).toEqual([
    ['Coffee', 'East', null],
    ['Coffee', 'North', 200],
    ['Tea', 'East', 80],
    ['Tea', 'North', 120],
    ['Tea', 'South', -5],
  ]);
  expect(ask('', '3,2'), 'the grand total').toEqual([[61, 395]]);
  expect(ask('1', ''), 'members only').toEqual([['Coffee'], ['Tea']]);
});

test('each indicator is brought together in its own way', () => {
  const cells = (values: TestCell[], weights: number[]) =>
    values.map((value, row) => ['1 North', value, weights[row] ?? 0]);
  const cases: [type: number, values: TestCell[], weights: number[], result: number | null][] = [
    [0, [null, 5, 3], [], 8],
    [0, [null, null], [], null],
    [1, [10, null, 20], [1, 100, 3], 17.5],
    [1, [10, 20], [0, 0], 0],
    [1, [10], [0], 10],
    [2, [null, 5, 3], [], 3],
    [3, [-5, null, -3], [], -3],
  ];
  for (const [type, values, weights, result] of cases) {
    fillDataPage(cells(values, weights), { aDims: ['1'], aIndKeys: ['11'], aIndTypes: [type] });
    expect(ask('0', '1'), `${type}: ${values}`).toEqual([['North', result]]);
  }
});
