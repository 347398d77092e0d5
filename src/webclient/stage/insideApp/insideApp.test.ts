import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { AddParamDateMove } from '../../cells/periodControl/periodControl';
import { openWindowDialog } from '../../common/dialogs/opening';
import { onServer } from '../../common/requests/onServer';
import { parentPage } from '../../common/windows/parentPage';
import { LOADED } from '../../table/model/arrival';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { columnOf, tableOf } from '../../table/model/testTable';
import { updateLoadingComponent } from '../dataFrames/awaitedData';
import { endClickedChoice } from '../localRefill/clickedChoices';
import { SetDataDate } from '../periods/changingPeriod';
import { postPartialUpdate, settleChoices } from '../posts/partialUpdates';
import { getListDimsAppDash, resubmitMaps } from './appRefresh';
import { updateOnlineStatus } from './connection';
import { closeAppEAS, setIFrameAppDash } from './coveringFrame';
import { updateCurrentDimFilters } from './currentFilters';
import { submitAppCache } from './navigation';
import { leaveToNextPage, takeOverFromLastPage } from './nextPageOfStage';

/** The page around the tests stands for the main page, and for the app's own page two frames up. */
const around = parentPage();
if (!around) throw new Error('The tests run in a frame.');
let requests: string[];

const OPEN = ['paramDim_3_4', 'pOPE1'];

beforeEach(() => {
  requests = [];
  Object.assign(around, {
    currentDimsFilters: 'old',
    closeAppEAS: vi.fn(),
    setIFrmDashboard: (...[, text, , , fromMainPage, , hasNewFilters]: unknown[]) => {
      requests.push([text, fromMainPage && 'ready', hasNewFilters && 'filters'].filter(Boolean).join(' '));
    },
  });
  Object.assign(page, { sLogginFrom: 'appDashboards', nAuxStage: 12, CurrentUserKey: 7, repository: 'projects/demo' });
  Object.assign(page, { ap_showWaitMessage: vi.fn(), bDesigner: false, sGDims: '', aBISyncTo: {} });
  document.body.innerHTML = `<div id="nStage">JOVREL_STAGE_12.php</div>
    <form id="ScenForm"><input id="Stage" value="JOVREL_STAGE_12.php"><input id="FILTERS" value="a b">
    <input id="inpStageParams" value="paramDim_3_4=x_XWPSep__XWPSep_OPE1=1_XWPSep_kept=a%20b_XWPSep_note">
    <input id="inpSecurityTag">${OPEN.map((id) => `<input id="${id}">`).join('')}</form><form id="scenFormAppCache"></form>`;
});
afterEach(() => {
  for (const name of ['currentDimsFilters', 'closeAppEAS', 'setIFrmDashboard', 'addressOnServer'])
    Reflect.deleteProperty(around, name);
  page.sLogginFrom = 'XYLAR';
});

const fill = (id: string, value: string) => Object.assign(document.getElementById(id) ?? {}, { value });

test.each<{ asked: Parameters<typeof submitAppCache>; told: string }>([
  { asked: ['JOVREL_STAGE_7.php'], told: '7' },
  { asked: ['JOVREL_STAGE_7_FILTERS.php'], told: 'JOVREL_STAGE_7_FILTERS.php?FILTERS=a b' },
  { asked: ['JOVREL_STAGE_7.php?FILTERS=x', true], told: 'JOVREL_STAGE_7.php?FILTERS=x ready' },
  { asked: ['JOVREL_STAGE_12_paramDim_3_4.php?a=1', true], told: 'JOVREL_STAGE_12_paramDim_3_4.php?a=1 ready' },
  {
    asked: ['JOVREL_STAGE_7.php?a=1&sactstg=popupfilters', true],
    told: 'JOVREL_STAGE_7.php?a=1&sactstg=popupfilters ready',
  },
  { asked: ['dimension.php?pDim=4'], told: 'dimension.php?pDim=4&nAuxStage=12' },
  { asked: ['dimension.php?pDim=4', true], told: 'dimension.php?pDim=4 ready' },
  { asked: ['JOVREL_STAGE_7_TD1.php', false, true], told: '7' },
])('the main page is asked for $told', ({ asked, told }) => {
  submitAppCache(...asked);
  expect(requests).toEqual([told]);
  expect(page.ap_showWaitMessage).toHaveBeenCalledWith('waitDiv', 0);
});

test('a change carries all that the dashboard shows now, and waits for the new page', () => {
  fill('paramDim_3_4', "[A].[é] OR (b's)");
  fill('pOPE1', '2');
  postPartialUpdate('paramDim_3_4');
  const others = '&&OPE1=2&kept=a%20b&note';
  fill('paramDim_3_4', 'DIC XWSREMOVE');
  submitAppCache('JOVREL_STAGE_12.php', false, true, true);
  expect(requests).toEqual([
    `JOVREL_STAGE_12_paramDim_3_4.php?paramDim_3_4=%5BA%5D.%5B%C3%A9%5D+OR+%28b%27s%29${others}`,
    `JOVREL_STAGE_12.php?paramDim_3_4=${others} filters`,
  ]);
  expect(page.ap_showWaitMessage).not.toHaveBeenCalledWith('waitDiv', 0);
});

test('of several choices on their way, a new page brings all, or each goes back to what the figures show', () => {
  settleChoices(true);
  document.body.insertAdjacentHTML('beforeend', '<input id="paramDate_1" value="2024-03-01">');
  const month = document.querySelector<HTMLInputElement>('#paramDate_1');
  page.bMaySincFilters = true;
  for (const date of ['2024-02-01', '2024-01-01']) SetDataDate(date, 'paramDate_1');
  postPartialUpdate('paramDim_3_4');
  expect(requests.map((request) => request.split('?', 1)[0])).toEqual([
    'JOVREL_STAGE_12_paramDate_1.php',
    'JOVREL_STAGE_12_paramDate_1.php',
    'JOVREL_STAGE_12.php',
  ]);
  settleChoices(false);
  expect(month?.value).toBe('2024-03-01');
});

test('a page that comes with all periods, as people have chosen, keeps them', async () => {
  document.body.insertAdjacentHTML('beforeend', '<input id="paramDate_1_All_12" value="1">');
  AddParamDateMove(1, 0, '2024-03-01', 'March', 4, false, '2024-03-31');
  const left = { stage: '12', choices: [], rows: {}, views: {}, periods: [['paramDate_1', 'ALL']] };
  Object.assign(around, { sLeftByStage: JSON.stringify(left) });
  Object.assign(window, { SetDataDate });
  takeOverFromLastPage();
  for (const isLoading of [true, false]) updateLoadingComponent(isLoading, 'CELL1');
  await Promise.resolve();
  expect(requests).toEqual([]);
  page.aParamDates = {};
});

test('what people choose while their values are saved before another choice comes, too', async () => {
  document.body.insertAdjacentHTML('beforeend', '<input name="TD2_inputValue" oldValue="5" value="8">');
  page.aMetaTD = { TD2: Object.assign([], { 37: [1] }, { C1: Object.assign([], { 3: 4, 19: 7 }) }) };
  const headers = { 'Content-Type': 'text/html' };
  vi.spyOn(window, 'fetch').mockResolvedValue(new Response('<script>parent.aMetaTD</script>', { headers }));
  postPartialUpdate('paramDim_3_4', () => {});
  const buttons = [...document.querySelectorAll<HTMLElement>('dialog button')];
  buttons.find(({ textContent }) => textContent === page.ML[698])?.click();
  postPartialUpdate('OPE1', () => {});
  postPartialUpdate('values'); // the answer to saved values asks for new figures
  await expect
    .poll(() => requests.map((request) => request.split('?', 1)[0]))
    .toEqual(['JOVREL_STAGE_12_paramDim_3_4.php', 'JOVREL_STAGE_12.php']);
  settleChoices(true);
  page.aMetaTD = {};
  vi.restoreAllMocks();
});

test('the app knows the filters of the dashboard, or those of its components', () => {
  document.body.insertAdjacentHTML(
    'beforeend',
    `<input id="paramDim_5_2" value="XWSREMOVE"><input id="paramDim_5_7" value="5_XWSep2_7_XWSep2_[A].[x|y\\z]_XWSep2_paramDim_5_7">
    <i id="DIM1_MD_C">3</i><i id="DIM1_MD_D">4</i><i id="DIM1_MD_K">k</i><i id="DIM1_period">4,2024-03-01</i>`,
  );
  page.sGDims = '5_2,5_7,5_9';
  const told = () => Reflect.get(around, 'currentDimsFilters');
  updateCurrentDimFilters();
  expect(told()).toBe('|GDIMS:5_2,5_7,5_9|-99|0|[A].[x_XWSPipe_y_XWBS_z]');
  updateCurrentDimFilters(true);
  expect(told()).toBe('');
  page.aBISyncTo = { DIM1: 'TD1', TD1: 'CELL1', DIM2: '' };
  updateCurrentDimFilters(true);
  expect(told()).toBe('|GDIMS:3_4_DIM1_4XWCOMMA2024-03-01,__DIM2_-99|-99|0|k AND ');
});

test('a dashboard that is opened anew has nothing of this page, also where one before only brought this up to date', () => {
  Object.assign(around, { sLeftByStage: '' });
  for (const goesOn of [true, false]) leaveToNextPage(goesOn);
  window.dispatchEvent(new Event('pagehide'));
  expect(Reflect.get(around, 'sLeftByStage')).toBe('');
});

test('a page that makes way for the next before it has begun leaves what it was to take over', () => {
  Object.assign(around, { sLeftByStage: 'of the last page' });
  leaveToNextPage(true);
  window.dispatchEvent(new Event('pagehide'));
  leaveToNextPage(false);
  expect(Reflect.get(around, 'sLeftByStage')).toBe('of the last page');
});

test('the next page of a dashboard says which row people have chosen', () => {
  document.body.innerHTML = '<p id="TXT1"></p>';
  const choice = { filter: '[Region].[Key].[1]', names: '[Region].[Key]', levels: '1', cube: 3 };
  const made = { choice, options: { description: 'North' }, followers: ['CELL1', 'TXT1'] };
  const sLeftByStage = JSON.stringify({ stage: '12', choices: [['TD1', made]], rows: {}, views: {}, periods: [] });
  Object.assign(around, { sLeftByStage });
  takeOverFromLastPage();
  expect(document.body.textContent).toBe('North');
  endClickedChoice('TD1');
});

test('what people made a table show stays, but a column that follows a filter has the one of the new page', async () => {
  const [tea, coffee] = ['[Product].[Key].[10]', '[Product].[Key].[20]'];
  const table = tableOf({ nType: NFT_Dimension, nKey: 1 }, { nType: NFT_Indicator, nKey: 11, sFilter: tea });
  const settings = { EscId: 'TD1', nDataFromGJD: LOADED, aColsIdsOriginal: [1, 2] };
  Object.assign(table, settings, { sTotalTitle: 'All regions' });
  const { indexTableID, aEscIdEnlReplDim } = table;
  const views = { TD1: { definition: table._Save(), indexTableID, aEscIdEnlReplDim } };
  columnOf(table, 2).sFilter = coffee;
  table.sTotalTitle = '';
  Object.assign(page, { oEASJovrelTable: { TD1: table }, aBISyncTo: { DIM1: 'TD1Col2' }, aBIWhoSync: null });
  Object.assign(around, { sLeftByStage: JSON.stringify({ stage: '12', choices: [], rows: {}, views, periods: [] }) });
  takeOverFromLastPage();
  for (const isLoading of [true, false]) updateLoadingComponent(isLoading, 'CELL1');
  await expect.poll(() => table.sTotalTitle).toBe('All regions');
  expect(columnOf(table, 2).sFilter).toBe(coffee);
  Object.assign(page, { oEASJovrelTable: {}, aBIWhoSync: null });
});

test('without a connection the page shows what works without, and afterwards as before', () => {
  document.body.innerHTML = '<b class="onlyonline">Send</b>';
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const look = () => [page.gbExpress, document.querySelector('b')?.style.visibility];
  page.gbExpress = false;
  updateOnlineStatus();
  expect(look()).toEqual([true, 'hidden']); // the tests' page was not made by a server just now
  onLine.mockReturnValue(true);
  updateOnlineStatus();
  expect(look()).toEqual([false, 'visible']);
  onLine.mockRestore();
});

test('the address of a page that the device has no copy of leads to the server', () => {
  page.jsDir = '../../';
  Object.assign(around, { addressOnServer: (path: string) => `http://server/xylar/${path}` });
  expect(onServer('../../about.php?lang=BE')).toBe('http://server/xylar/about.php?lang=BE');
  expect(onServer('http://other/about.php')).toBe('http://other/about.php');
  const open = vi.spyOn(window, 'open').mockReturnValue({ closed: true } as Window);
  openWindowDialog('../../comment.php', [], null, 480, 250);
  expect(open).toHaveBeenCalledExactlyOnceWith('http://server/xylar/comment.php', expect.anything(), expect.anything());
  open.mockRestore();
});

test('a page over the dashboard covers it until it closes itself', () => {
  document.body.innerHTML = '<iframe id="frameUpdate12" style="visibility: hidden"></iframe>';
  const frame = document.querySelector('iframe') as HTMLIFrameElement;
  setIFrameAppDash(frame.id, page.aSettingsIFrmOpen);
  const { width, height, visibility } = getComputedStyle(frame);
  expect([width, height, visibility]).toEqual([`${innerWidth}px`, `${innerHeight}px`, 'visible']);
  closeAppEAS();
  expect(frame.style.visibility).toBe('hidden');
  expect(Reflect.get(around, 'closeAppEAS')).toHaveBeenCalledOnce();
});

test('new files on the device: the lists of filters by name, and region maps drawn again', () => {
  document.body.innerHTML = '<iframe id="DIM1"></iframe><iframe id="other"></iframe><iframe id="DIM3"></iframe>';
  expect(getListDimsAppDash()).toEqual(['appcache_DIM1_demo_12_7.html', 'appcache_DIM3_demo_12_7.html']);
  const googleMaps_2 = vi.fn();
  Object.assign(window, { googleMaps_2, isAppStageLoaded: false });
  page.aMapsRegToPaint = ['1', '2'].map((MapRegId) => ({ MapRegId, MapRegHash: 'h' }));
  resubmitMaps();
  expect(googleMaps_2).not.toHaveBeenCalled();
  resubmitMaps();
  expect(googleMaps_2).toHaveBeenCalledExactlyOnceWith(true, '_h', true);
});
