import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { GroupFillCells } from '../sharedRequests/groupCells';
import { declareCell, forgetCells } from '../testCells';
import { initializeCellFill, submitCellGJD } from './requesting';

const NORTH = '[Region].[Key].[1]';
const SOUTH = '[Region].[Key].[2]';
const TEA = '[Product].[Key].[10]';
const submitGJD = vi.fn(() => true);

beforeEach(() => {
  forgetCells();
  document.body.innerHTML = '<span id="CELL0"></span>';
  submitGJD.mockClear();
  Object.assign(window, { submitGJD, getKeysWhoSync: () => '' });
});

type Settings = Parameters<typeof declareCell>[1];

/** Declares the cells and gives what is asked for them: a list for each request. */
function requestsFor(...settings: Settings[]): unknown[][] {
  settings.forEach((cell, index) => {
    declareCell(`CELL${index}`, cell);
  });
  GroupFillCells();
  initializeCellFill();
  return submitGJD.mock.calls;
}

test('a group is asked for in one request, and its cells wait for the answer', () => {
  const [request] = requestsFor({ sDims: '1', nAttDate: 7 }, { nIndicator: 12, nAttDate: 7 }, { nAttDate: 7 });
  const period = '4,2024-03-01,2024-03-01';
  const cells = 'CELL0, CELL1, CELL2';
  expect(request).toEqual(['GC1', 3, '1', '11,12', period, '', '', '', [], true, -1, cells, 7, '']);
  expect(document.getElementById('frameAppCacheGC1')).toBeInstanceOf(HTMLIFrameElement);
  submitGJD.mockClear();
  initializeCellFill();
  expect(submitGJD, 'asked for once').not.toHaveBeenCalled();
});

test('a page may send the request of a group once more, into another frame', () => {
  requestsFor({ sDims: '1,2', bMustCalcSubs: true }, { Divisor: 1000 });
  expect([page.aGCells, page.aGCellsIds]).toEqual([
    { 1: [0], 2: [1] },
    { 1: ['CELL0'], 2: ['CELL1'] },
  ]);
  const [request] = Object.values(page.aInfoGJD);
  submitGJD.mockClear();
  const months = { '2024-03-01': '2024-03-01', '2024-01-01': '2024-01-01' };
  const dates = { InitialDate: '2024-01-01', FinalDate: '2024-03-01', AllPeriods: months, countperiods: 2 };
  if (request) submitCellGJD(1, 'GC1L2', { ...request, ...dates }, { 1: [11, 12], 2: [13] }, false);
  expect(submitGJD.mock.calls[0]?.slice(0, 8)).toEqual([
    'GC1L2',
    3,
    '1,2',
    '11,12',
    '4,2024-01-01,2024-03-01,2024-01-01,2024-03-01',
    '',
    '',
    '1_2_1,2',
  ]);
  expect(page.aCells[0]?.compID).toBe('GC1');
});

test('an answer that is still on its way does not pass for that of a new request', () => {
  requestsFor({});
  const frame = document.getElementById('frameAppCacheGC1');
  requestsFor({ sFilter: NORTH });
  expect(frame?.isConnected).toBe(false);
  expect(document.querySelectorAll('iframe')).toHaveLength(1);
});

test('months that are asked for together get rows of their own', () => {
  const months = ['2024-01-01', '2024-05-01', '2024-03-01'];
  const [request] = requestsFor(...months.map((date) => ({ InitialDate: date, FinalDate: date })));
  expect(request?.[4]).toBe('4,2024-01-01,2024-05-01,2024-01-01,2024-03-01,2024-05-01');
  expect(request?.[9]).toBe(false);
});

test('the filter of a request lets pass what each cell needs', () => {
  const both = `${SOUTH} AND ${TEA}`;
  const cases: [Settings[], filter: string][] = [
    [[{ sFilter: NORTH }, { sFilter: SOUTH }, { sFilter: NORTH }], `${NORTH} OR ${SOUTH}`],
    [[{ sFilter: both }, { sFilter: `${NORTH} AND ${TEA}` }], `((${both}) OR (${NORTH} AND ${TEA}))`],
    [
      [
        { sFilter: NORTH, sDims: '2' },
        { sFilter: TEA, sDims: '1' },
      ],
      '',
    ],
  ];
  for (const [settings, filter] of cases) {
    forgetCells();
    submitGJD.mockClear();
    expect(requestsFor(...settings).map((request) => request[5])).toEqual([filter]);
  }
});

test('sub-results are asked for every combination of dimensions, up to a limit', () => {
  expect(requestsFor({ bMustCalcSubs: true, sDims: '1,2,3' })[0]?.[7]).toBe('1_2_3_1,2_1,3_2,3_1,2,3');
  submitGJD.mockClear();
  forgetCells();
  const sDims = Array.from({ length: 17 }, (_, index) => index + 1).join();
  expect(requestsFor({ bMustCalcSubs: true, sDims })).toEqual([]);
  expect(document.getElementById('CELL0')?.title).toBe('Failed the reading of the Data source');
});
