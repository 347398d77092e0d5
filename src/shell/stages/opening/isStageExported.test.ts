import { afterEach, expect, test, vi } from 'vitest';
import { device } from '../../device';
import { openTestApp } from '../testApp';
import { isStageExported } from './isStageExported';

afterEach(() => vi.restoreAllMocks());

const SKELETON = 'projects/demo/appDashboards/app_JOVREL_STAGE_12.html';

test.each([
  ['has it', { bFound: true, skeletonStage: SKELETON, fileList: ['a.js'] }, true, 2, 0, false],
  ['has it, without a skeleton', { bFound: true }, true, 0, 0, false],
  ['lacks it', { bFound: false, skeletonStage: SKELETON }, false, 0, 0, false],
  ['lacks it, and says so by a text', { bFound: '0', skeletonStage: SKELETON }, false, 0, 0, false],
  ['fails', 500, false, 0, 1, true],
])('pages learn whether the server has a dashboard: it %s', async (_, answer, isThere, files, alerts, isFailure) => {
  const app = openTestApp();
  app.answers = { 'checkappstage.php': answer };
  expect(await isStageExported('http://server/xylar/projects/demo/JOVREL_STAGE_12.php')).toBe(isThere);
  expect([vi.mocked(device.files.download).mock.calls.length, app.alerts.length]).toEqual([files, alerts]);
  expect(Reflect.get(window, 'unableContactServer')).toBe(isFailure);
});
