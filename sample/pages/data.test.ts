import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { type SalesRow, salesRows } from '../business/sales';
import type { PageRequest } from '../server/request';
import { dataPage } from './data';

/**
 * Months are counted from January 2022 as 0, so March 2024 is 2 * 12 + 2 = 26.
 */
const MARCH = 26;
const product = (key: number) => `[Product].[ProductKey].[${key}]`;
const region = (key: number) => `[Region].[RegionKey].[${key}]`;

type Cells = unknown[];
class JovrelResult {
  readonly rows: Cells[] = [];
  /**
   * Keeps the row's own array, not a copy, so cells that are added to the row later show up here
   * too.
   */
  _Add({ cells }: oJovrelDataRows) {
    this.rows.push(cells);
  }
}
class oJovrelDataRows {
  readonly cells: Cells = [];
  _construct() {}
}

/** Runs a data page as the client's frame would, and gives what its rows say: keys first, then values. */
function answerTo(question: Record<string, string>) {
  // The question comes last and can replace the cube or the indicators. Indicator 11 is the amount
  // and 12 the units, in which order their cells follow the keys.
  const form = new URLSearchParams({ pCube: '3', pInds: '11,12', ...question });
  const [, script = ''] = dataPage({ form, headers: {} } as PageRequest).text.split(
    /<body><script>|<\/script><\/body>/,
  );
  const loaded: string[] = [];
  const page = {
    JovrelResult,
    oJovrelDataRows,
    // Type 1 is a key, which the script gives as an index into aDataF; for other types the value
    // is the seventh argument, more[3].
    AddDCtoRow: (row: oJovrelDataRows, type: number, key: number, ...more: Cells) =>
      row.cells.push(type === 1 ? page.aDataF[key] : more[3]),
    parent: { onLoadedGJDGroupCell: (id: string) => loaded.push(id) },
    aDataF: [] as string[],
    oResult: {} as JovrelResult & Record<string, JovrelResult>,
  };
  // The script assigns to entries of lists such as aName[3], 3 being the cube's key. These lists
  // must exist beforehand or the assignment would throw, so their names are read from the script
  // and each gets an empty array.
  const catalogue = Array.from(script.matchAll(/^(a\w+)\[3\]/gm), ([, list]) => [list, []]);
  // Object.assign gives back page itself, so what the script assigns to its globals can be read
  // from page afterwards, oResult among them.
  runInNewContext(script, Object.assign(page, Object.fromEntries(catalogue)));
  return { result: page.oResult, loaded };
}

function amountOf(passes: (row: SalesRow) => boolean): number {
  return salesRows.filter(passes).reduce((sum, { amount }) => sum + amount, 0);
}

test('rows are grouped by the asked dimensions, in their order', () => {
  const question = { pDims: '2,1', pPeriod: '4,2024-03-01,2024-03-01', pCompId: 'GC1' };
  const { result, loaded } = answerTo(question);
  // The question asks for 2,1, so the product's key comes before the region's, though members has
  // the region first. Keys arrive as text.
  const cocoaInMadrid = result.rows.find(([product, region]) => product === '18' && region === '13');
  const expected = salesRows.filter(({ month, members: [r, p] }) => month === MARCH && p === 18 && r === 13);
  expect(cocoaInMadrid?.slice(2)).toEqual([
    expected.reduce((sum, { amount }) => sum + amount, 0),
    expected.reduce((sum, { units }) => sum + units, 0),
  ]);
  expect(loaded).toEqual(['GC1']);
});

// A name, the filter as the client writes it, and the same condition as a function. In the second
// case OR binds tighter than AND: region 1 or 2, and in both cases product 1.
test.each<[string, string, (members: SalesRow['members']) => boolean]>([
  ['members of one dimension', `${product(1)} OR ${product(2)}`, ([, p]) => p < 3],
  ['two dimensions', `${region(1)} OR ${region(2)} AND ${product(1)}`, ([r, p]) => r < 3 && p === 1],
  ['all but some', `DIC [EXCEPT] ${product(1)} OR ${product(2)}`, ([, p]) => p > 2],
  ['paths', `((${region(1)} AND ${product(1)}) OR (${region(2)}))`, ([r, p]) => (r === 1 && p === 1) || r === 2],
  ['parts', `${region(1)}_XWSep__XWSep_${product(1)}`, ([r, p]) => r === 1 && p === 1],
  ['no filter', 'XWSREMOVE', () => true],
])('the filter lets through: %s', (_, pFilters, passes) => {
  const { result } = answerTo({ pFilters, pPeriod: '4,2024-03-01,2024-03-01' });
  expect(result.rows[0]?.[0]).toBe(amountOf(({ month, members }) => month === MARCH && passes(members)));
});

test('a month before the first one has no rows', () => {
  expect(answerTo({ pDims: '1', pPeriod: '4,2021-03-01,2021-03-01' }).result.rows).toEqual([]);
});

test('single dates give each its own rows; a range and a year are added up', () => {
  // Two pairs of equal dates are two single months, each with a row that starts with its date. One
  // pair of different dates is a range: a single row without a date, which includes February,
  // month 25.
  const dates = answerTo({ pPeriod: '4,2024-01-01,2024-03-01,2024-01-01,2024-03-01' }).result.rows;
  const january = amountOf(({ month }) => month === 24);
  const march = amountOf(({ month }) => month === MARCH);
  expect(dates.map(([date, amount]) => [date, amount])).toEqual([
    ['2024-01-01', january],
    ['2024-03-01', march],
  ]);
  const [range] = answerTo({ pPeriod: '4,2024-01-01,2024-03-01' }).result.rows;
  expect(range?.[0]).toBe(january + march + amountOf(({ month }) => month === 25));
  const [year] = answerTo({ pPeriod: '5,2023-01-01,2023-01-01' }).result.rows;
  expect(year?.[0]).toBe(amountOf(({ month }) => month >= 12 && month < 24));
});

test('combinations come as results of their own, with the one without dimensions', () => {
  const { result } = answerTo({ pDims: '1,2', pPeriod: '4,2024-03-01,2024-03-01', pCombDims: '1_2_1,2' });
  const total = amountOf(({ month }) => month === MARCH);
  expect(result['']?.rows[0]?.[0]).toBe(total);
  // The number is how many keys a row starts with, and so the index of its amount: 2 for rows by
  // both dimensions. However the rows are grouped, the amounts add up to the same total.
  for (const [key, values] of [
    ['1', 1],
    ['2', 1],
    ['1_2', 2],
  ] as const)
    expect(result[key]?.rows.reduce((sum, row) => sum + Number(row[values]), 0)).toBe(total);
});
