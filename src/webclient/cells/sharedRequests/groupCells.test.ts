import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { cMultiFilter } from '../declaration/multiFilter';
import { declareCell, forgetCells } from '../testCells';
import { GroupFillCells } from './groupCells';
import { fContainsDims, getUniqueCellsDims, removeFilterSync } from './singleSteps';

const NORTH = '[Region].[Key].[1]';
const SOUTH = '[Region].[Key].[2]';
const TEA = '[Product].[Key].[10]';

beforeEach(() => {
  forgetCells();
  filtersReach({});
});

/** By component, the dimensions of the filters that reach it. */
function filtersReach(dimensions: Record<string, string>): void {
  Object.assign(window, { getKeysWhoSync: (id: string) => dimensions[id] ?? '' });
}

type Settings = Parameters<typeof declareCell>[1];

test('cells that one answer can serve share a request', () => {
  const ratio = (sFormula: string) => ({ nIndicator: -1, sFormula });
  const april = { InitialDate: '2024-04-01', FinalDate: '2024-04-01' };
  const cases: [string, Settings[], groups: number[]][] = [
    ['other indicators and months', [{}, { nIndicator: 12, ...april }], [1, 1]],
    ['a span of time keeps to itself', [{}, { FinalDate: '2024-04-01' }, { PeriodKey: 5 }], [1, 2, 3]],
    ['other members of a dimension', [{ sFilter: NORTH }, { sFilter: SOUTH }], [1, 1]],
    ['alternatives are a filter of their own', [{ sFilter: `${NORTH} OR ${SOUTH}` }, { sFilter: NORTH }], [1, 2]],
    ['dimensions that the first one lacks', [{ sDims: '1,2' }, { sDims: '2,3' }], [1, 2]],
    ['fewer dimensions', [{ sDims: '2' }, { sDims: '1,2' }], [1, 1]],
    ['a total does not fit into a filter', [{ sFilter: TEA, sDims: '1' }, { sDims: '1' }], [1, 2]],
    ['advanced ones share with their copies', [{ bAdvanced: true }, {}, { bAdvanced: true }], [1, 2, 1]],
    [
      'each formula has an answer of its own',
      [ratio('{11} / {12}'), ratio('{11}'), {}, ratio('{11} / {12}')],
      [1, 2, 3, 1],
    ],
    ['a request with more to say', [{ sCPMd: 'a' }, { sCPMd: 'b' }], [1, 2]],
    ['the widest begins', [{}, { sDims: '1', Divisor: 1000 }, { sDims: '1', Divisor: 1000 }], [2, 1, 1]],
  ];
  for (const [name, settings, groups] of cases) {
    forgetCells();
    settings.forEach((cell, index) => {
      declareCell(`CELL${index}`, cell);
    });
    GroupFillCells();
    expect(
      page.aCells.map(({ nGroup }) => nGroup),
      name,
    ).toEqual(groups);
  }
});

test('a dimension that a filter of the page may change is asked for whole', () => {
  filtersReach({ CELL1: '1', CELLP2: '1', TD1: '3' });
  const cell = declareCell('CELL1', { sFilter: `${NORTH} AND ${TEA}`, Levels: '1,2' });
  const column = declareCell('TD1Col5', { sFilter: TEA, sDims: '1' });
  const chartPoint = declareCell('CELLP2Trend1', { sFilter: `${NORTH} AND ${TEA}` });
  GroupFillCells();
  expect(cell).toMatchObject({ sAllDims: '1,2', gjdFilter: TEA, sFilter: `${NORTH} AND ${TEA}` });
  expect(column).toMatchObject({ sAllDims: '1,2,3', gjdFilter: TEA, nGroup: 1 });
  expect(chartPoint.gjdFilter).toBe(TEA);
});

test('a request takes a dimension whole when one of its cells needs it so', () => {
  filtersReach({ CELL2: '1' });
  const filtered = declareCell('CELL1', { sFilter: `${NORTH} AND ${TEA}` });
  const whole = declareCell('CELL2', { sFilter: `${SOUTH} AND ${TEA}` });
  GroupFillCells();
  expect([filtered.nGroup, whole.nGroup]).toEqual([1, 1]);
  expect([filtered.gjdFilter, whole.gjdFilter]).toEqual([TEA, TEA]);
});

test('what stands beside other filters and may filter is asked for, too', () => {
  Object.assign(page, { oXylarMaps: { MAP1: { dimension: [2, 1] } } });
  page.aMultiFilter = { MAP1: new cMultiFilter(3, 2, '', ''), MAP9: new cMultiFilter(3, 3, '', '') };
  const cell = declareCell('CELL1', { sDims: '3' });
  GroupFillCells();
  page.aMultiFilter = {};
  expect([cell.sAllDims, page.sDimsMultiFilter]).toEqual(['1,2,3', '2,1']);
});

test('cells that are declared later leave the data of the others alone', () => {
  declareCell('CELL1');
  declareCell('CELL2', { Divisor: 1000 });
  GroupFillCells();
  declareCell('CELL1');
  declareCell('CELL3', { Divisor: 1000 });
  GroupFillCells();
  expect(page.aCells.map(({ nGroup }) => nGroup)).toEqual([1, 2, 3]);
});

test('pages may take the steps one by one', () => {
  filtersReach({ CELL1: '1' });
  const cell = declareCell('CELL1', { sFilter: `${NORTH} AND ${TEA}`, Levels: '1,2' });
  removeFilterSync(cell);
  expect(cell).toMatchObject({ sFilter: TEA, Levels: '2', sOriginalFilter: `${NORTH} AND ${TEA}` });
  expect(getUniqueCellsDims(cell, '3')).toBe('1,2,3');

  const seed = declareCell('CELL2', { sFilter: TEA, sDims: '1' });
  const [total, product] = ['1', '2'].map((sDims, index) => declareCell(`CELL${index + 3}`, { sDims }));
  GroupFillCells();
  expect([total, product].map((each) => each && fContainsDims(each, seed))).toEqual([false, true]);
});
