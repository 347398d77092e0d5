import { bench, describe } from 'vitest';
import { page } from '../../../page';
import { declareCell, forgetCells } from '../../cells/testCells';
import { answerRequest } from '../../data/dataPage/testFrame';
import { getDimFName } from '../../data/filterText/dimensions';
import { getsubData } from '../../data/subResult/getsubData';
import { tellFollowers } from './tellFollowers';

const NAMES = ['[Region].[Key]', '[Product].[Key]'];

Object.assign(parent, { getDimFName }); // where data frames look for it
forgetCells();
const rows = Array.from({ length: 100_000 }, (_, i) => [
  `${(i * 31) % 50} Region`,
  `${(i * 17) % 200} Product`,
  i % 997,
  i % 13,
]);
answerRequest('GC1', rows);

const components = Array.from({ length: 10 }, (_, index) => `CELL${index + 1}`);
for (const id of components) {
  document.body.insertAdjacentHTML('beforeend', `<span id="${id}"></span>`);
  Object.assign(declareCell(id), { compID: 'GC1', nDataFromGJD: 1, bMayPeriods: false });
}
page.aBISyncTo = { DIM1: components.join() };

/** The yardstick: to two dimensions, every cell read. */
function aggregate(): number {
  let total = 0;
  for (const { Data } of getsubData(null, '0,1', '2,3', '', NAMES, []).Rows)
    for (const { Value } of Data) total += Value;
  return total;
}

let choices = 0;
/** Forty regions, and other ones each time. */
function choose(): void {
  const first = choices++ % 10;
  const filter = Array.from({ length: 40 }, (_, key) => `[Region].[Key].[${first + key}]`).join(' OR ');
  tellFollowers('DIM1', { kind: 'choice', choice: { filter, names: '[Region].[Key]', levels: '1', cube: 3 } });
}

describe('a choice that ten components follow', () => {
  bench('one aggregation of 100,000 rows', () => void aggregate());
  bench('ten components, at most 12 times', choose);
});
