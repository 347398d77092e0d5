import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { StagePage } from '../../page';
import { stageFile } from '../../webclient/common/device/deviceFiles';
import { device } from '../device';
import { waiting } from '../messages/wait';
import { background } from '../queue/requests';
import { stageFrame } from '../stages/frames';
import { stageAddress } from '../stages/kept/cacheAddresses';
import { newCopy } from '../stages/kept/whoseCopy';
import { forgetOpened, lastRequest, noteOnItsWay, noteOpened, opened, stageInfo } from '../stages/opened';
import { openTestApp, type TestApp } from '../stages/testApp';
import { addCommands } from '../tabs/runCommands';
import { preparation } from './backFire';
import { startPoll } from './poll';
import { recovery, resetRecovery } from './recovery';
import { clearXWintervals, isPreparing } from './timer';

let app: TestApp;
let prepared: StagePage;
const shows = vi.fn();
const repeats = vi.fn(startPoll);
const refreshes = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  app = openTestApp();
  waiting.bShowLoadingMsg = true;
  resetRecovery();
  for (const each of [shows, repeats, refreshes]) each.mockClear();
  prepared = document.querySelector<HTMLIFrameElement>('#XWbackFire')?.contentWindow as unknown as StagePage;
  addCommands({ refresh: refreshes });
  Object.assign(preparation, { copy: undefined, XWsignalCallback: shows });
  recovery.XWlastFnCalled = repeats;
  noteOnItsWay();
});
afterEach(() => {
  clearXWintervals();
  waiting.bShowLoadingMsg = false;
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);

/** The server's page answers with these signals, one a second, and then with the last one again. */
function answerWith(signals: string[], files: string[] = []): void {
  const appDashboardsBackfireSignal = () => (signals.length > 1 ? signals.shift() : signals[0]) ?? '';
  Object.assign(prepared, { appDashboardsBackfireSignal, appDashboardsFileList: () => files });
}

test('a dashboard that is ready is fetched, shown, and brings what the server made of its filters', async () => {
  const values = { paramDim_3: 'Cocoa', paramDim_4: 'all', inpStageParams: 'old', inpSecurityTag: 'a' };
  const input = (id: string, value: string) => `<input id="${id}" value="${value}">`;
  app.stage.document.body.innerHTML = Object.entries(values)
    .map(([id, value]) => input(id, value))
    .join('');
  Object.assign(app.stage, { Stage() {} });
  prepared.document.body.innerHTML =
    input('inpStageParams', 'paramDim_3=Tea_XWPSep_paramDim_4=A%26B') + input('inpSecurityTag', 'b');
  Object.assign(prepared, { getChangedDimensions: () => ({ paramDim_3: 'Tea', paramDim_9: 'elsewhere' }) });
  noteOpened('JOVREL_STAGE_12_paramDim_4.php?paramDim_3=Cocoa&sactstg=dim');
  const download = vi.mocked(device.files.download);
  answerWith(['', '50 % (1/2)', 'z'], ['js/map.js', 'js/map.js', '../../x.js']);

  startPoll();
  await seconds(2);
  expect([shows.mock.calls.length, isPreparing()]).toEqual([0, true]);
  await seconds(1);
  expect([shows.mock.calls.length, isPreparing()]).toEqual([1, false]);
  expect(download.mock.calls.map(([source]) => source)).toEqual(['http://server/xylar/js/map.js']);
  const inputs = [...app.stage.document.querySelectorAll('input')].map(({ value }) => value);
  expect(inputs).toEqual(['Tea', 'all', 'paramDim_3=Tea_XWPSep_paramDim_4=A%26B', 'b']);
  expect(lastRequest()).toBe('JOVREL_STAGE_12_paramDim_4.php?paramDim_3=Tea&paramDim_4=A%26B&sactstg=dim');
  expect(opened.XWstageName).toBe('JOVREL_STAGE_12_paramDim_4.php?paramDim_3=Tea&paramDim_4=A&B&sactstg=dim');
});

test('a dashboard shown from the device is the copy that the server lists, named by what it made of the filters', async () => {
  const request = (filter: string) => `JOVREL_STAGE_12_paramDim_3.php?paramDim_3=${filter}&sactstg=dim`;
  stageInfo.bOffline = 1;
  noteOpened(request('Cocoa'));
  app.stage.document.body.innerHTML = '<input id="inpStageParams">';
  Object.assign(app.stage, { Stage() {} });
  prepared.document.body.innerHTML = '<input id="inpStageParams" value="paramDim_3=Tea%26Co">';
  Object.assign(prepared, { getChangedDimensions: () => ({}) });
  answerWith(['z'], [`projects/demo/${stageFile(request('Tea&Co'), '7')}`]);
  startPoll();
  await seconds(1);
  expect([opened.XWstageName, lastRequest()]).toEqual([request('Tea&Co'), request('Tea%26Co')]);
});

test('what the download queue gets ready leaves the dashboard that shows its filters', async () => {
  Object.assign(app.stage, { Stage() {} });
  app.stage.document.body.innerHTML = '<input id="inpStageParams" value="paramDim_3=Cocoa">';
  prepared.document.body.innerHTML = '<input id="inpStageParams" value="paramDim_3=">';
  Object.assign(prepared, { getChangedDimensions: () => ({}) });
  answerWith(['z']);
  background.isPreparing = true;
  startPoll();
  await seconds(1);
  expect(shows).toHaveBeenCalledOnce();
  expect(app.stage.document.querySelector('input')?.value).toBe('paramDim_3=Cocoa');
});

test.each([
  ['brings up to date', 'objUpd = parent;'],
  ['takes the place of', 'var objUpd = null;'],
])("another month's page %s the one that shows", async (effect, code) => {
  const request = 'JOVREL_STAGE_12_paramDate_1.php?paramDate_1=2024-02-01&sactstg=dat';
  noteOpened(request);
  preparation.copy = newCopy(request);
  const Stage = vi.fn();
  Object.assign(app.mainPage, { Stage });
  Object.assign(app.stage, { Stage() {} });
  app.stage.document.body.innerHTML = '<input id="inpStageParams" value="paramDate_1=2024-03-01">';
  prepared.document.body.innerHTML = '<input id="inpStageParams" value="paramDate_1=2024-02-01">';
  Object.assign(prepared, { getChangedDimensions: () => ({}) });
  vi.spyOn(device.files, 'readText').mockResolvedValue(`<script>${code}</script>`);
  answerWith(['z'], [`projects/demo/${stageFile(request, '7')}`]);
  startPoll();
  await seconds(1);
  const isUpdate = effect === 'brings up to date';
  expect([Stage.mock.calls, stageFrame()?.src]).toEqual(isUpdate ? [[[request]], ''] : [[], stageAddress(request)]);
});

test('what the user has opened while files still arrive shows, and not what they are for', async () => {
  let arrive = () => {};
  vi.mocked(device.files.download).mockReturnValueOnce(new Promise((arrived) => (arrive = arrived)));
  answerWith(['z', ''], ['a.html']);
  startPoll();
  await seconds(1);
  const showsNext = vi.fn();
  preparation.XWsignalCallback = showsNext;
  startPoll();
  arrive();
  await seconds(1);
  expect([shows.mock.calls.length, showsNext.mock.calls.length]).toEqual([0, 0]);
  answerWith(['z']);
  await seconds(1);
  expect([shows.mock.calls.length, showsNext.mock.calls.length]).toEqual([0, 1]);
});

test('a page that fails is asked for three times more, and then once more afresh when nothing shows yet', async () => {
  const reopens = vi.fn(startPoll);
  Object.assign(window, { summonXWstage: reopens });
  startPoll();
  for (const count of [1, 2, 3, 3, 4, 5, 6, 6, 6]) {
    recovery.XWerrCode = -1;
    await seconds(3);
    expect(repeats).toHaveBeenCalledTimes(count);
  }
  expect(app.alerts).toEqual(Array(2).fill('Unable to recover from previous error(s)'));
  expect(reopens).toHaveBeenCalledOnce();
  Reflect.deleteProperty(window, 'summonXWstage');
});

test('a failed page is not asked for again once the user has gone on', async () => {
  startPoll();
  recovery.XWerrCode = -1;
  await seconds(1);
  clearXWintervals();
  await seconds(5);
  expect(repeats).not.toHaveBeenCalled();
});

test('a dashboard that takes too long is asked for anew', async () => {
  answerWith(['99 % (99/100)']);
  startPoll();
  await seconds(115);
  expect(refreshes).not.toHaveBeenCalled();
  await seconds(1);
  expect([refreshes.mock.calls.length, isPreparing(), recovery.nIntento]).toEqual([1, false, 1]);
});

test('when nothing comes of that either, the user is told, and the wait ends', async () => {
  answerWith(['']);
  refreshes.mockImplementation(startPoll);
  startPoll();
  await seconds(4 * 116);
  refreshes.mockReset();
  expect([app.alerts, isPreparing()]).toEqual([['Unable to recover from previous error(s)'], false]);
});

test('a dashboard that shows is not opened once more: only its copy for the device is asked for', async () => {
  const frame = () => document.querySelector('#XWbackFire');
  const first = frame();
  forgetOpened();
  recovery.XWerrCode = -1; // also where that was told before
  startPoll();
  await seconds(3);
  const second = frame();
  await seconds(116);
  expect(new Set([first, second, frame()]).size).toBe(3);
  expect([refreshes.mock.calls.length, repeats.mock.calls.length]).toEqual([0, 0]);
});

test.each(['Database is not available', '<h1>Back at noon</h1><script></script>'])(
  "%s, which comes in place of the server's page, is not waited for",
  async (answer) => {
    const frame = document.querySelector<HTMLIFrameElement>('#XWbackFire');
    const loaded = new Promise((resolve) => frame?.addEventListener('load', resolve, { once: true }));
    frame?.setAttribute('srcdoc', answer);
    await loaded;
    vi.spyOn(prepared.performance, 'now').mockReturnValue(20_000);
    startPoll();
    await seconds(3);
    expect(repeats).toHaveBeenCalled();
  },
);
