import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { StagePage } from '../../../page';
import { DeviceFileError, type Notes } from '../../../surroundings/device/device';
import { stageFile } from '../../../webclient/common/device/deviceFiles';
import { XWuserDirPath } from '../../addresses';
import { device } from '../../device';
import { fetchPrepared } from '../../preparation/prepared';
import { clearXWintervals } from '../../preparation/timer';
import { repository } from '../../repository/repository';
import { stageFrame } from '../frames';
import { opened } from '../opened';
import { summonXWstage } from '../opening/openStage';
import { openTestApp, type TestApp } from '../testApp';
import { fetchData } from './fetching';
import { newCopy } from './whoseCopy';

const FOLDER = 'projects/demo/';
const SKELETON = `${FOLDER}app_JOVREL_STAGE_12.html`;
const PLAIN = 'JOVREL_STAGE_12.php';
const in12 = (month: string) => `${PLAIN}?paramDate_1=${month}&sactstg=popupfilters`;
const dataFile = () => `${FOLDER}offline/data_user_${repository.XWuserkey}/appcache_data_frameAppCache12_GC1.html`;

let app: TestApp;
/** What the server has just now, and what each file on the device was made of. */
let onServer: string;
let onDevice: Map<string, string>;
let failing: RegExp;

beforeEach(() => {
  app = openTestApp();
  onDevice = new Map();
  failing = /^$/;
  const path = (address: string) => address.replace(XWuserDirPath, '');
  const arrive = (target: string) => onDevice.set(path(target), `${onServer} for ${repository.XWuserkey}`);
  vi.mocked(device.files.download).mockImplementation(async (_source, target) => {
    if (failing.test(target)) throw new Error('500');
    arrive(target);
  });
  vi.mocked(device.files.fetchTogether).mockImplementation(async (sources) => {
    const [failed, come] = [true, false].map((fails) =>
      [...sources.keys()].filter((key) => failing.test(key) === fails),
    );
    const keep = async (notes: Notes) => {
      come?.forEach(arrive);
      await device.files.writeNotes(notes);
    };
    return { failures: new Map(failed?.map((target) => [target, new DeviceFileError('UNKNOWN', '500')])), keep };
  });
  vi.mocked(device.files.exists).mockImplementation((address) => onDevice.has(path(address)));
  vi.mocked(device.files.copy).mockImplementation(async (source, target) => {
    onDevice.set(path(target), onDevice.get(path(source)) ?? '');
  });
  vi.spyOn(device.files, 'remove').mockImplementation(async (address) => void onDevice.delete(path(address)));
  vi.spyOn(device.files, 'list').mockImplementation(async () => {
    return [...onDevice.keys()].map((name) => name.slice(FOLDER.length)).filter((name) => !name.includes('/'));
  });
});
afterEach(() => {
  clearXWintervals();
  vi.restoreAllMocks();
});

/** Opens the dashboard while the server has this, and waits for all that it brings for the device. */
async function open(request: string, content: string, stageVersion = 9.3): Promise<void> {
  onServer = content;
  const skeletonStage = SKELETON.replace('app_', 'appDashboards/app_');
  const answer = { bFound: true, skeletonStage, stageVersion, fileList: [dataFile()] };
  app.answers = { 'transparent.gif': {}, 'checkappstage.php': answer };
  await summonXWstage(request);
  await new Promise((resolve) => setTimeout(resolve, 20));
  clearXWintervals();
  const files = [FOLDER + stageFile(request, repository.XWuserkey), dataFile()];
  const prepared = { location: { href: request }, appDashboardsFileList: () => files, bIsWDScs: 1, bOffline: false };
  await fetchPrepared(prepared as unknown as StagePage);
}

/** What the page shows that opens without the server, and the data that it reads. */
async function openOffline(request = PLAIN): Promise<(string | undefined)[]> {
  app.answers = {};
  const Stage = vi.fn();
  Object.assign(app.mainPage, { Stage });
  Object.assign(app.stage, { Stage() {} });
  stageFrame()?.removeAttribute('src');
  await summonXWstage(request);
  await vi.waitFor(() => {
    document.querySelector('#XWSkeletonFrame')?.dispatchEvent(new Event('load'));
    expect(Stage.mock.calls.length > 0 || stageFrame()?.src || app.alerts.length > 0).toBeTruthy();
  });
  const [own] = Stage.mock.lastCall ?? [];
  const page = own ? FOLDER + stageFile(own, repository.XWuserkey) : stageFrame()?.src.replace(XWuserDirPath, '');
  return [onDevice.get(page ?? ''), onDevice.get(dataFile())];
}

test.each([
  ['nothing', /^$/, 'March for 7'],
  ['the data', /offline/, 'February for 7'],
  ['the skeleton', /app_JOVREL/, 'March for 7'],
  ["the person's own page", /appcache_12_7/, 'March for 7'],
  ['all of it', /12/, 'February for 7'],
])('a page and its figures are of one month, whatever fails on the way: %s', async (_, files, shown) => {
  await open(PLAIN, 'February');
  failing = files;
  await open(PLAIN, 'March');
  expect(await openOffline()).toEqual([shown, shown]);
});

test('new figures without a page replace the older ones together or not at all, and only for who asked', async () => {
  await open(PLAIN, 'February');
  onServer = 'March';
  const files = [dataFile(), dataFile().replace('GC1', 'GC2')];
  failing = /GC2/;
  expect(await fetchData(newCopy(PLAIN), files)).toBe(false);
  failing = /^$/;
  const ofLast = newCopy(PLAIN);
  repository.XWuserkey = '8';
  expect(await fetchData(ofLast, files)).toBe(false);
  repository.XWuserkey = '7';
  expect(onDevice.get(dataFile())).toBe('February for 7');
});

test('figures from a time when the clock was wrong give way to new ones', async () => {
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1e10);
  await open(PLAIN, 'February');
  clock.mockRestore();
  await open(PLAIN, 'March');
  expect(await openOffline()).toEqual(['March for 7', 'March for 7']);
});

test('on a shared phone everybody has their own figures, under their own choice', async () => {
  await open(PLAIN, 'March');
  await open(in12('2024-02-01'), 'February');
  repository.XWuserkey = '8';
  expect(await openOffline()).toEqual([undefined, undefined]);
  await open(PLAIN, 'March');
  repository.XWuserkey = '7';
  expect(await openOffline()).toEqual(['February for 7', 'February for 7']);
  expect(opened.XWstageName).toBe(in12('2024-02-01'));
});

test('also a dashboard of an older client has the month that its figures are of, where they lie in files', async () => {
  await open(PLAIN, 'March', 9.02);
  await open(in12('2024-02-01'), 'February', 9.02);
  expect(await openOffline()).toEqual(['February for 7', 'February for 7']);
});

test('of all choices only the last one stays on the device, as only that has its data there', async () => {
  await open(PLAIN, 'March');
  for (const month of ['2024-01-01', '2024-02-01']) await open(in12(month), month);
  const pages = [PLAIN, in12('2024-02-01')].map((request) => FOLDER + stageFile(request, '7'));
  expect([...onDevice.keys()].sort()).toEqual([SKELETON, dataFile(), ...pages].sort());
});
