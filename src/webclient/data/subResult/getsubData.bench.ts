import { bench, describe } from 'vitest';
import { page } from '../../../page';
import { inTurns } from '../../common/testInTurns';
import { AddDCtoRow } from '../dataPage/building';
import { fillDataPage } from '../dataPage/testPage';
import { JovrelResult, oJovrelDataRows } from '../resultSet/result';
import { getsubData } from './getsubData';

const REGIONS = 50;
const PRODUCTS = 200;

/** Rows of regions and products with two values, numbers written once and no order in them. */
function writeRows(count: number): void {
  const members = Math.max(REGIONS, PRODUCTS);
  page.aDataF = [
    'FFFFFF',
    '000000',
    'Arial',
    ...Array.from({ length: members }, (_, member) => [`${member}`, `Member ${member}`]).flat(),
  ];
  page.oResult = new JovrelResult<number | null>();
  for (let i = 0; i < count; i++) {
    const row = new oJovrelDataRows<number | null>();
    row._construct();
    for (const member of [(i * 31) % REGIONS, (i * 17 + (i >> 5)) % PRODUCTS]) {
      const key = 3 + 2 * member;
      AddDCtoRow(row, 1, key, key, key + 1, [], 0, false, false, false, '', 0, 1, false, false, false, 2, '', [], []);
    }
    for (const value of [(i % 997) + 0.25, i % 13]) {
      AddDCtoRow(row, 0, 0, 0, 0, [], value, false, false, false, '', 0, 1, false, false, false, 2, '', [], []);
    }
    page.oResult._Add(row);
  }
}

fillDataPage([]);
writeRows(100_000);
const small = page.oResult;
writeRows(200_000);
const large = page.oResult;

const [regions, products, amounts, units] = small.columns.map(({ codes, values }, position) => {
  return position < 2 ? Uint32Array.from(codes) : Float64Array.from(values);
}) as [Uint32Array, Uint32Array, Float64Array, Float64Array];

/** The least that anyone must do: numbers coded beforehand, a slot for every pair, subtotals by region. */
function plainLoop(): number {
  const sums = [new Float64Array(REGIONS * PRODUCTS), new Float64Array(REGIONS * PRODUCTS)] as const;
  const subtotals = [new Float64Array(REGIONS), new Float64Array(REGIONS)] as const;
  for (let row = 0; row < regions.length; row++) {
    const region = regions[row] ?? 0;
    const slot = region * PRODUCTS + (products[row] ?? 0);
    const amount = amounts[row] ?? 0;
    const unit = units[row] ?? 0;
    sums[0][slot] = (sums[0][slot] ?? 0) + amount;
    sums[1][slot] = (sums[1][slot] ?? 0) + unit;
    subtotals[0][region] = (subtotals[0][region] ?? 0) + amount;
    subtotals[1][region] = (subtotals[1][region] ?? 0) + unit;
  }
  return (sums[0][0] ?? 0) + (sums[1][0] ?? 0) + (subtotals[0][0] ?? 0) + (subtotals[1][0] ?? 0);
}

const NAMES = ['[Region].[Key]', '[Product].[Key]'];
/** Reads what a component reads: every cell. */
function aggregate(rows = small, dimensions = '0,1', filter = ''): number {
  page.oResult = rows;
  let total = 0;
  for (const { Data } of getsubData(null, dimensions, '2,3', filter, NAMES, []).Rows)
    for (const cell of Data) total += cell.Value;
  return total;
}
const FILTER = `${Array.from({ length: 40 }, (_, key) => `[Region].[Key].[${key}]`).join(' OR ')} AND [EXCEPT] [Product].[Key].[7]`;

describe('100,000 rows grouped by two dimensions, every cell read', () => {
  bench('a plain loop', () => void plainLoop());
  bench('the data page, at most 10 times', () => void aggregate());
});

describe('twice the rows grouped by two dimensions', () => {
  const [once, twice] = inTurns(
    () => aggregate(),
    () => aggregate(large),
  );
  bench('100,000 rows', ...once);
  bench('200,000 rows, at most 3 times', ...twice);
});

describe('a changed filter on 100,000 rows', () => {
  bench('one aggregation', () => void aggregate());
  bench('ten components, at most 12 times', () => {
    for (let component = 0; component < 10; component++) aggregate(small, '0,1', FILTER);
  });
});
