import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { XWuserDirPath } from '../../addresses';
import { device } from '../../device';
import { preparation } from '../../preparation/backFire';
import { startPoll } from '../../preparation/poll';
import { clearXWintervals, isPreparing } from '../../preparation/timer';
import { onNetworkChange } from '../../services/networkChange';
import { switchToXWFrame } from '../../services/stageReport';
import { stageFrame } from '../frames';
import { stageAddress } from '../kept/cacheAddresses';
import { isOutdated } from '../kept/fetching';
import { requestOfData } from '../kept/keptData';
import { isOnItsWay, opened } from '../opened';
import { openTestApp, type TestApp } from '../testApp';
import { summonXWstage } from './openStage';

let app: TestApp;
beforeEach(() => {
  app = openTestApp();
});
afterEach(() => {
  clearXWintervals();
  vi.restoreAllMocks();
});

const SKELETON = 'projects/demo/app_JOVREL_STAGE_12.html';
const FOUND = {
  bFound: true,
  skeletonStage: SKELETON.replace('app_', 'appDashboards/app_'),
  stageVersion: 9.3,
  fileList: ['projects/demo/offline/data_user_7/appcache_data_frameAppCache12_GC1.html'],
};
const ONLINE = { 'transparent.gif': {}, 'checkappstage.php': FOUND };

/** What stands in front, what the main page shows, and what the server gets ready. */
const seen = () => {
  const skeleton = document.querySelector<HTMLIFrameElement>('#XWSkeletonFrame');
  const isCovered = document.querySelector<HTMLElement>('#XWFrame')?.style.visibility === 'hidden';
  const backFire = document.querySelector<HTMLIFrameElement>('#XWbackFire');
  return {
    front: isCovered ? nameIn(skeleton) : 'main page',
    stage: nameIn(stageFrame()),
    prepared: nameIn(backFire),
  };
};
const nameIn = (frame: HTMLIFrameElement | null) =>
  /[^/]*$/.exec(frame?.src.replace(/\?.*|^about:blank$/, '') ?? '')?.[0];

const skeletons = () => [...document.querySelectorAll<HTMLIFrameElement>('#XWSkeletonFrame')];

/** Skeletons count as loaded at once: how long a busy test server takes to say that it has no such page is no matter. */
const soon = (check: () => void) =>
  vi.waitFor(() => {
    for (const skeleton of skeletons()) skeleton.dispatchEvent(new Event('load'));
    check();
  }, 10_000);

/** What was opened has taken the place of what showed. */
const placed = () => soon(() => expect(isOnItsWay()).toBe(false));

test('a dashboard begins with its skeleton, and the server gets it ready once it shows', async () => {
  const endChange = vi.fn();
  Object.assign(app.mainPage, { endChange });
  app.answers = ONLINE;
  await summonXWstage('JOVREL_STAGE_12.php');
  const skeleton = 'app_JOVREL_STAGE_12.html';
  await soon(() => expect(seen()).toEqual({ front: skeleton, stage: skeleton, prepared: '' }));
  expect(endChange, 'until it shows, its links do nothing').not.toHaveBeenCalled();
  switchToXWFrame({ bIsWDScs: 1, bOffline: 0 });
  expect(endChange).toHaveBeenCalled();
  expect(seen()).toEqual({ front: 'main page', stage: skeleton, prepared: 'JOVREL_STAGE_12.php' });
});

test('the skeleton of one dashboard stays until that of the next can be seen', async () => {
  const shown = new Set<string>();
  const observer = new MutationObserver(() => {
    const inSight = skeletons().filter(({ style }) => style.visibility === 'visible');
    shown.add(inSight.map(nameIn).join());
  });
  app.answers = ONLINE;
  await summonXWstage('JOVREL_STAGE_12.php');
  await soon(() => expect(seen().front).toBe('app_JOVREL_STAGE_12.html'));
  observer.observe(document.body, { attributes: true, childList: true, subtree: true });
  const skeletonStage = FOUND.skeletonStage.replace('12', '5');
  app.answers = { ...ONLINE, 'checkappstage.php': { ...FOUND, skeletonStage } };
  await summonXWstage('JOVREL_STAGE_5.php');
  await soon(() => expect([...shown]).toEqual(['app_JOVREL_STAGE_12.html', 'app_JOVREL_STAGE_5.html']));
  observer.disconnect();
});

test('a dashboard that has its data with it shows once it comes from the device', async () => {
  app.answers = { ...ONLINE, 'checkappstage.php': { ...FOUND, fileList: [] } };
  await summonXWstage('JOVREL_STAGE_12.php');
  await soon(() => expect(seen().front).toBe('app_JOVREL_STAGE_12.html'));
  switchToXWFrame({ bOffline: 1 });
  expect(seen()).toMatchObject({ front: 'app_JOVREL_STAGE_12.html', prepared: 'JOVREL_STAGE_12.php' });
  app.files.add(`${XWuserDirPath}projects/demo/appcache_12_7.html`);
  preparation.XWsignalCallback();
  await soon(() => expect(seen().stage).toBe('appcache_12_7.html'));
  switchToXWFrame({});
  expect(seen().front).toBe('main page');
});

test.each(['names no skeleton', 'has lost the skeleton'])(
  'a server that %s gets the dashboard ready at once, and then it shows',
  async (kind) => {
    const isNamed = kind === 'has lost the skeleton';
    app.answers = { ...ONLINE, 'checkappstage.php': isNamed ? FOUND : { bFound: true } };
    if (isNamed) vi.mocked(device.files.download).mockRejectedValue(new Error('404'));
    await summonXWstage('JOVREL_STAGE_12.php');
    await soon(() => {
      expect(seen()).toEqual({ front: 'main page', stage: '', prepared: 'JOVREL_STAGE_12.php' });
    });
    app.files.add(`${XWuserDirPath}projects/demo/appcache_12_7.html`);
    preparation.XWsignalCallback();
    await soon(() => expect(seen().stage).toBe('appcache_12_7.html'));
  },
);

test('without the server only what the device has kept opens, and the dashboard that shows stays usable', async () => {
  const Stage = vi.fn();
  const endChange = vi.fn();
  Object.assign(app.mainPage, { Stage, endChange });
  Object.assign(app.stage, { Stage() {} });
  app.files.add(`${XWuserDirPath}projects/demo/appcache_12_7.html`);
  startPoll(); // for what was opened before the server went
  await summonXWstage('JOVREL_STAGE_12.php');
  expect(isPreparing()).toBe(false);
  await summonXWstage('JOVREL_STAGE_5.php');
  await summonXWstage('JOVREL_STAGE_12.php', true);
  expect(Stage.mock.calls).toEqual([['JOVREL_STAGE_12.php']]);
  expect(endChange).toHaveBeenCalledTimes(2);
  expect(app.alerts).toEqual([expect.stringContaining('connection is unavailable'), 'Unable to contact Server']);
  expect(opened.XWcurrentStage).toBe('JOVREL_STAGE_12.php');
});

test('figures from the device count as older until newer ones come, whatever else does not come meanwhile', async () => {
  const open = (number: string) => {
    app.files.add(stageAddress(`JOVREL_STAGE_${number}.php`));
    return summonXWstage(`JOVREL_STAGE_${number}.php`);
  };
  const older = () => ['12', '5'].filter((number) => isOutdated(`JOVREL_STAGE_${number}.php`));
  await open('12');
  app.answers = ONLINE;
  vi.mocked(device.files.download).mockRejectedValue(new Error('it breaks off'));
  await open('5');
  await soon(() => expect(older()).toEqual(['12', '5']));
  vi.mocked(device.files.download).mockResolvedValue();
  await open('12');
  await soon(() => expect(older()).toEqual(['5']));
});

test('a dashboard that is ready at last waits for what people have typed meanwhile', async () => {
  const Stage = vi.fn();
  const askToSaveTyped = (_: () => void, stay: () => void) => stay();
  Object.assign(app.mainPage, { Stage });
  Object.assign(app.stage, { Stage() {}, hasTypedValues: () => false, askToSaveTyped });
  app.answers = { ...ONLINE, 'checkappstage.php': { bFound: true } };
  opened.XWcurrentStage = 'JOVREL_STAGE_5.php';
  app.files.add(`${XWuserDirPath}projects/demo/appcache_12_7.html`);
  await summonXWstage('JOVREL_STAGE_12.php');
  Object.assign(app.stage, { hasTypedValues: () => true });
  preparation.XWsignalCallback();
  await soon(() => expect(opened.XWcurrentStage).toBe('JOVREL_STAGE_5.php'));
  expect(Stage).not.toHaveBeenCalled();
});

test('what is given up on its way leaves the dashboard that shows, with the choices of its figures', async () => {
  const settleChoices = vi.fn();
  Object.assign(app.stage, { Stage() {}, hidePogressPage() {}, settleChoices });
  opened.XWcurrentStage = 'JOVREL_STAGE_5.php';
  app.answers = { ...ONLINE, 'checkappstage.php': { bFound: true } };
  await summonXWstage('JOVREL_STAGE_12.php');
  expect([opened.XWcurrentStage, isPreparing()]).toEqual(['JOVREL_STAGE_12.php', true]);
  await onNetworkChange();
  expect([opened.XWcurrentStage, isPreparing(), settleChoices.mock.calls]).toEqual([
    'JOVREL_STAGE_5.php',
    false,
    [[false]],
  ]);
});

test.each([
  ['no network', {}, 'connection is unavailable'],
  ['a silent server', { 'transparent.gif': 0 }, 'Unable to contact Server'],
  ['a server that fails altogether', { 'transparent.gif': 503 }, 'Unable to contact Server'],
  ['a server that fails at this', { 'transparent.gif': {}, 'checkappstage.php': 500 }, 'apparently valid request'],
])('a dashboard that can not be had is put down to what is wrong: %s', async (_, answers, text) => {
  app.answers = answers;
  await summonXWstage('JOVREL_STAGE_12.php');
  expect(app.alerts).toEqual([expect.stringContaining(text)]);
});

test('without the server a dashboard shows the filter that its data were fetched for, and no other', async () => {
  const filteredBy = (value: string) => `JOVREL_STAGE_12.php?paramDim_3_1=${value}&sactstg=popupfilters`;
  app.answers = ONLINE;
  for (const value of ['a', 'b']) {
    await summonXWstage(filteredBy(value));
    await soon(() => expect(requestOfData(filteredBy(value))).toBe(filteredBy(value)));
    app.files.add(stageAddress(filteredBy(value)));
  }
  app.files.add(stageAddress('JOVREL_STAGE_12.php'));
  app.answers = {};
  await summonXWstage('JOVREL_STAGE_12.php');
  await soon(() => expect(seen().stage).toBe('app_JOVREL_STAGE_12.html'));
  expect([opened.XWstageName, app.alerts]).toEqual([filteredBy('b'), []]);
  await summonXWstage(filteredBy('a'));
  expect(app.alerts).toEqual([expect.stringContaining('connection is unavailable')]);
});

test('of quick steps through the months only the last is asked for, and none once something else is opened', async () => {
  const month = (date: string) => `JOVREL_STAGE_12_paramDate_1.php?paramDate_1=${date}&sactstg=dat`;
  const list = 'dimension.php?pParentName=DIM1&nAuxStage=12';
  app.answers = ONLINE;
  await summonXWstage('JOVREL_STAGE_12.php');
  await placed();
  const openings: Promise<void>[] = [];
  for (const request of [month('2024-02-01'), month('2024-01-01'), list]) {
    openings.push(summonXWstage(request));
    await new Promise((passed) => setTimeout(passed, 200));
  }
  await Promise.all(openings);
  await Promise.all([summonXWstage(month('2023-12-01')), summonXWstage('JOVREL_STAGE_5.php')]);
  const asked = vi.mocked(device.web.request).mock.calls.flatMap(([, , options]) => options?.fields?.appstage ?? []);
  const requests = asked.map((address) => String(address).replace(/^.*?(?=JOVREL|dimension)/, ''));
  expect(requests).toEqual(['JOVREL_STAGE_12.php', list, month('2024-01-01'), 'JOVREL_STAGE_5.php']);
});

test('what people type until the skeleton stands in front is asked about', async () => {
  app.answers = ONLINE;
  const hasTypedValues = () => skeletons().length > 0;
  const askToSaveTyped = vi.fn((_goOn: () => void, stay: (reason: string) => void) => stay(''));
  Object.assign(app.stage, { hasTypedValues, askToSaveTyped, hidePogressPage() {} });
  await summonXWstage('JOVREL_STAGE_12.php');
  await placed();
  expect([askToSaveTyped.mock.calls.length, seen().front, seen().stage]).toEqual([1, 'main page', '']);
});

test("a filter's list waits for what is on its way, and does not come to another dashboard", async () => {
  const list = 'dimension.php?pParentName=DIM1&nAuxStage=12';
  app.answers = ONLINE;
  await summonXWstage('JOVREL_STAGE_12.php');
  await placed();
  for (const [number, next, asked] of [
    ['12', 'JOVREL_STAGE_12.php?paramDate_1=2024-02-01&sactstg=popupfilters', list],
    ['5', 'JOVREL_STAGE_5.php', 'JOVREL_STAGE_5.php'],
  ] as const) {
    const skeletonStage = FOUND.skeletonStage.replace('12', number);
    app.answers = { ...ONLINE, 'checkappstage.php': { ...FOUND, skeletonStage } };
    await summonXWstage(next);
    const listed = summonXWstage(list);
    await placed();
    await listed;
    expect(vi.mocked(device.web.request).mock.lastCall?.[2]?.fields?.appstage).toContain(asked);
  }
});

test('another choice that does not come brings no files of its own for the one that shows', async () => {
  app.answers = ONLINE;
  await summonXWstage('JOVREL_STAGE_12.php');
  await soon(() => expect(seen().stage).toBe('app_JOVREL_STAGE_12.html'));
  app.answers = { ...ONLINE, 'checkappstage.php': 500 };
  await summonXWstage('JOVREL_STAGE_5.php?FILTERS=a&sactstg=filters');
  expect(isPreparing(), 'the device still gets the one that shows').toBe(true);
  await summonXWstage('JOVREL_STAGE_12.php?paramDate_1=2024-02-01&sactstg=popupfilters');
  expect(isPreparing()).toBe(false);
});

test('a refresh keeps the filters, and a dashboard that the server lacks changes nothing', async () => {
  app.answers = ONLINE;
  const filtered = 'JOVREL_STAGE_12.php?paramDim_3_1=a&sactstg=popupfilters';
  await summonXWstage('JOVREL_STAGE_12.php');
  await summonXWstage(filtered);
  await summonXWstage(opened.XWcurrentStage, true);
  expect(vi.mocked(device.web.request).mock.lastCall?.[2]?.fields?.appstage).toMatch(`/projects/demo/${filtered}`);
  const prepared = document.querySelector<HTMLIFrameElement>('#XWbackFire')?.src;
  expect(prepared, 'no cache may answer').toMatch(/&sactstg=popupfilters&d=/);
  await placed();
  app.answers = { ...ONLINE, 'checkappstage.php': { bFound: false } };
  await summonXWstage('JOVREL_STAGE_5.php');
  expect(app.alerts).toEqual(['Stage was not found on Server You might want to export it first']);
  expect(opened).toMatchObject({ XWcurrentStage: 'JOVREL_STAGE_12.php', XWstageName: filtered });
  app.answers = ONLINE;
  await summonXWstage('JOVREL_STAGE_5.php?FILTERS=a&sactstg=filters'); // a link
  expect(opened).toMatchObject({ XWcurrentStage: 'JOVREL_STAGE_5.php', XWpriorStage: 'JOVREL_STAGE_12.php' });
});

test('a dashboard that the server has taken back makes room for the first one', async () => {
  app.answers = ONLINE;
  opened.XWdefaultStage = 'JOVREL_STAGE_12.php';
  for (const number of ['12', '5']) {
    const skeletonStage = FOUND.skeletonStage.replace('12', number);
    app.answers = { ...ONLINE, 'checkappstage.php': { ...FOUND, skeletonStage } };
    await summonXWstage(`JOVREL_STAGE_${number}.php`);
    await placed();
  }
  app.files.add(`${XWuserDirPath}projects/demo/appcache_5_7.html`);
  vi.mocked(device.web.request).mockImplementation(async (_method, _address, options) => {
    const answer = String(options?.fields?.appstage).includes('_5.php') ? { bFound: false } : FOUND;
    return { status: 200, contentType: '', text: JSON.stringify(answer) };
  });
  await summonXWstage(opened.XWcurrentStage, true);
  expect(app.alerts).toEqual(['This dashboard is no longer available']);
  expect(opened).toMatchObject({ XWcurrentStage: 'JOVREL_STAGE_12.php', XWpriorStage: 'JOVREL_STAGE_12.php' });
});
