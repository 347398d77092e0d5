import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { declareCell, forgetCells } from '../../cells/testCells';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import { keepClickedChoice } from '../localRefill/clickedChoices';
import { appDashboardsBackfireSignal } from './appQuestions';
import { expectNoMoreRequests, expectRequests, updateLoadingComponent } from './awaitedData';
import { getFrameAppCacheId } from './requestedFrames';
import { submitGJD } from './requests';

const FIELDS = [
  'pCube',
  'pDims',
  'pFilters',
  'pCompId',
  'pStageKey',
  'pFormulas',
  'bMayPeriods',
  'pAttDate',
  'pExport',
];
const PERIOD = '4,2024-03-01,2024-03-01';
let posts: string[] = [];
const Export = vi.fn();

beforeEach(() => {
  posts = [];
  Object.assign(page, { nAuxStage: 12, repository: 'projects/demo', bGotoExportPDF: false, Export, bOffline: true });
  document.body.innerHTML = `<ul id="div_loading_comps"></ul><span id="CELL1"></span><div id="DTD1"></div>
    <div id="PGB1"><i id="PGB1_2"></i></div><div id="banner_parent_0"></div>
    <form id="fGJD" action="../../data.php">${FIELDS.map((id) => `<input id="${id}" name="${id}">`).join('')}</form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(
      `${this.target} ${this.getAttribute('action')} ${decodeURIComponent(String(new URLSearchParams(new FormData(this) as never)))}`,
    );
  });
});
afterEach(() => vi.restoreAllMocks());

function request(id: string, dimensions: string, cells = ''): boolean {
  return submitGJD(id, 3, dimensions, '11,12', PERIOD, '', '', '', ['{11}/2', '{12}'], true, -1, cells);
}

test('a request needs its frame, says what it wants, and leaves the form empty', () => {
  expect(request('GC1', '1,2')).toBe(false);
  hiddenFrame('frameAppCacheGC1');
  expect(request('GC1', '1,2')).toBe(true);
  updateLoadingComponent(false, 'GC1');
  expect(posts).toEqual([
    'frameAppCacheGC1 ../../data.php pCube=3&pDims=1,2&pFilters=&pCompId=GC1&pStageKey=12&pFormulas={11}/2_XWSep_{12}&bMayPeriods=true&pAttDate=-1&pExport=0',
  ]);
  const left = Array.from(document.querySelectorAll('input'), ({ value }) => value).join();
  expect(left).toBe(',,,,,,0,-1,0');
  expect(getFrameAppCacheId(3, PERIOD, '2,0,', '11')).toBe('frameAppCacheGC1');
  expect(getFrameAppCacheId(3, PERIOD, '2', '1')).toBe('');
});

test('the dashboard is complete, and exported, when all that the start asked for is in', async () => {
  page.bGotoExportPDF = true;
  expectRequests();
  updateLoadingComponent(false, 'TD1'); // a table that never asked
  const frame = hiddenFrame('frameAppCacheGC2');
  request('GC2', '1', 'CELL1, TD1Col3, PGB1_2, BAN1_1');
  // this test's page is no answer of the server's, so the data lie beside it
  const file = '../../projects/demo/offline/data_user_-1/appcache_data_frameAppCache12_GC2.html?';
  expect(posts).toEqual([`frameAppCacheGC2 ${file} `]);
  hiddenFrame('frameAppCacheGC3');
  request('GC3', '2', 'TD1Col2');
  expectNoMoreRequests();

  // an answer without data shows on what waits for it, until the data come after all
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  frame.srcdoc = '<p>The server failed.';
  await loaded;
  const failed = () => Array.from(document.querySelectorAll('[data-failed]'), ({ id }) => id);
  updateLoadingComponent(false, 'GC3'); // some of the table's columns have theirs
  expect(failed()).toEqual(['CELL1', 'DTD1', 'PGB1', 'banner_parent_0']);
  expect(appDashboardsBackfireSignal()).toMatch(/^67\s?%\s*\(2\/3\)$/);
  expect(document.querySelector('#div_loading_comps')?.textContent).toBe('GC2');
  expect(Export).not.toHaveBeenCalled();
  updateLoadingComponent(false, 'GC2');
  expect(failed()).toEqual([]);
  expect(Export).toHaveBeenCalledOnce();
  expect([appDashboardsBackfireSignal(), appDashboardsBackfireSignal()]).toEqual(['z', '']);
});

test('data that come together with others leave no message of the request that has failed before', async () => {
  hiddenFrame('frameAppCacheGC5').srcdoc = '<p>The server failed.';
  request('GC5', '1', 'CELL1');
  const failed = () => Array.from(document.querySelectorAll('[data-failed]'), ({ id }) => id);
  await expect.poll(failed).toEqual(['CELL1']);
  hiddenFrame('frameAppCacheGC6');
  request('GC6', '1', 'CELL1, TD1Col3');
  updateLoadingComponent(false, 'GC6');
  expect([failed(), document.querySelector('#div_loading_comps')?.textContent]).toEqual([[], '']);
});

test('a table whose formula uses a value that failed says that it is from before', async () => {
  forgetCells();
  declareCell('CELL1', { sVarName: 'sales' });
  declareCell('CELL2', { sVarName: 'cost' });
  page.aVariablesSync = { '[sales]': { TD1: 1 } };
  const failed = () => Array.from(document.querySelectorAll('[data-failed]'), ({ id }) => id);
  document.body.insertAdjacentHTML('beforeend', '<span id="CELL2"></span>');
  hiddenFrame('frameAppCacheGC11');
  for (const [id, cell, marked] of [
    ['GC9', 'CELL2', ['CELL2']],
    ['GC10', 'CELL1', ['CELL1', 'DTD1', 'CELL2']],
  ] as const) {
    hiddenFrame(`frameAppCache${id}`).srcdoc = '<p>The server failed.';
    request(id, '1', cell);
    await expect.poll(failed).toEqual(marked);
  }
  page.aVariablesSync['[cost]'] = { TD1: 1 };
  request('GC11', '1', 'CELL2');
  updateLoadingComponent(false, 'GC11');
  expect(failed(), 'the other value is still missing').toEqual(['CELL1', 'DTD1']);
  updateLoadingComponent(false, 'GC10');
  expect(failed()).toEqual([]);
  page.aVariablesSync = {};
});

test('data wait for all others to follow what people have clicked, also for those that never come', async () => {
  Object.assign(page, { oEASJovrelTable: { TD1: { sMAP_ID: 'MapReg1' } } });
  document.body.insertAdjacentHTML('beforeend', '<div id="MAP1"></div>');
  forgetCells();
  const cell = Object.assign(declareCell('CELL1'), { compID: 'GC7', nDataFromGJD: 1 });
  const choice = { cube: 3, levels: '1', names: '[Region].[Key]', filter: '[Region].[Key].[1]' };
  keepClickedChoice('MAP9', { choice, options: {}, followers: ['CELL1'] });
  const marked = (mark: string) => Array.from(document.querySelectorAll(`[${mark}]`), ({ id }) => id);
  hiddenFrame('frameAppCacheGC7');
  request('GC7', '1', 'CELL1');
  const late = hiddenFrame('frameAppCacheGC8');
  request('GC8', '1', 'TD1Col3');
  updateLoadingComponent(false, 'GC7');
  expect([cell.sFilter, marked('aria-busy')]).toEqual(['', ['CELL1', 'DTD1', 'MAP1']]);
  late.srcdoc = '<p>The server failed.';
  await expect.poll(() => cell.sFilter).toBe(choice.filter);
  expect([marked('aria-busy'), marked('data-failed')]).toEqual([[], ['DTD1', 'MAP1']]);
  updateLoadingComponent(false, 'GC8');
  keepClickedChoice('MAP9', { choice: { ...choice, filter: '' }, options: {}, followers: [] });
});

test('a dimension filter whose data fail goes on without them', async () => {
  document.body.insertAdjacentHTML('beforeend', '<iframe id="DIM1"></iframe>');
  const filter = document.getElementById('DIM1') as HTMLIFrameElement;
  const goOnWithoutData = vi.fn();
  Object.assign(filter.contentWindow ?? {}, { goOnWithoutData });
  const answer = hiddenFrame('frameAppCacheDIM1');
  request('DIM1', '1');
  answer.srcdoc = '<p>The server failed.';
  await expect.poll(() => goOnWithoutData.mock.calls).toHaveLength(1);
  expect(filter.dataset.failed, 'its list comes from elsewhere').toBeUndefined();
});

test('a dashboard from the device has only the answers to what it asked when it started', () => {
  page.bGotoExportPDF = true;
  const ask = (dimensions: string) => {
    document.querySelector('#frameAppCacheGC4')?.remove(); // with what it still loads
    hiddenFrame('frameAppCacheGC4');
    request('GC4', dimensions);
  };
  expectRequests();
  ask('1');
  expectNoMoreRequests();
  ask('1,2');
  ask('1');
  expect(posts.map((post) => /data\.php|offline/.exec(post)?.[0])).toEqual(['offline', 'data.php', 'offline']);
});
