import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { XWuserDirPath } from '../../addresses';
import { device } from '../../device';
import { addCommands } from '../../tabs/runCommands';
import { lastRequest, opened, rememberRequest } from '../opened';
import { openTestApp, type TestApp } from '../testApp';
import { deleteStageCache } from './deleteCache';

const FOLDER = `${XWuserDirPath}projects/demo/`;
const COPIES = ['appcache_12_7.html', 'appcache_12_-99_7.html'];
const OTHERS = ['appcache_120_7.html', 'appcache_12_8.html', 'app_JOVREL_STAGE_12.html'];

let app: TestApp;
let removed: string[];
const refreshes = vi.fn();

beforeEach(() => {
  app = openTestApp();
  removed = [];
  refreshes.mockClear();
  addCommands({ refresh: refreshes });
  opened.XWcurrentStage = 'JOVREL_STAGE_12.php';
  rememberRequest('JOVREL_STAGE_12_paramDim_3.php?paramDim_3=Tea&sactstg=dim');
  app.answers = { 'transparent.gif': {} };
  vi.spyOn(device, 'confirm').mockResolvedValue(1);
  vi.spyOn(device.files, 'list').mockResolvedValue([...COPIES, ...OTHERS]);
  vi.spyOn(device.files, 'remove').mockImplementation(async (address) => {
    removed.push(address);
    if (removed.length === 1) throw new Error('In use');
  });
});
afterEach(() => vi.restoreAllMocks());

test('the copies of the dashboard that shows go, and the server gets it ready without filters', async () => {
  await deleteStageCache();
  expect(removed).toEqual(COPIES.map((name) => FOLDER + name));
  expect(lastRequest()).toBe('JOVREL_STAGE_12.php');
  expect(refreshes).toHaveBeenCalledOnce();
});

test('nothing is deleted without a yes, or without a server', async () => {
  vi.mocked(device.confirm).mockResolvedValueOnce(2);
  await deleteStageCache();
  expect(app.alerts).toEqual([]);
  app.answers = {};
  await deleteStageCache();
  expect(app.alerts).toEqual(['Unable to contact Server']);
  expect([removed.length, refreshes.mock.calls.length]).toEqual([0, 0]);
});
