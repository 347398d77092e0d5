import { afterEach, expect, test, vi } from 'vitest';
import { XWuserDirPath } from '../../addresses';
import { space } from '../../foundation/space';
import { preparation } from '../../preparation/backFire';
import { clearXWintervals } from '../../preparation/timer';
import { openTestApp } from '../testApp';
import { summonXWeas } from './openAnalysis';

afterEach(() => {
  clearXWintervals();
  vi.restoreAllMocks();
});

test('an analysis opens once the server has it ready, or from the device', async () => {
  const app = openTestApp();
  const appOpenFav = vi.fn();
  Object.assign(app.mainPage, { appOpenFav });
  const request = 'openfav.php?key=21&FILTERS=a=1';
  await summonXWeas(request);
  expect(app.alerts).toEqual(['Unable to contact Server']);

  app.files.add(`${XWuserDirPath}appcache_eas_demo_7_21.html`);
  await summonXWeas(request);
  expect(appOpenFav.mock.calls).toEqual([[21]]);

  app.answers = { 'transparent.gif': {} };
  await summonXWeas(request);
  expect(document.querySelector<HTMLIFrameElement>('#XWbackFire')?.src).toContain(`/xylar/${request}&d=`);
  expect(appOpenFav).toHaveBeenCalledOnce();
  preparation.XWsignalCallback();
  expect(appOpenFav).toHaveBeenCalledTimes(2);
});

test('an analysis for which the device has no room is refused, and an older copy says so', async () => {
  const app = openTestApp();
  const appOpenFav = vi.fn();
  Object.assign(app.mainPage, { appOpenFav });
  app.answers = { 'transparent.gif': {} };
  await summonXWeas('openfav.php?key=21');
  space.isFull = true;
  preparation.XWsignalCallback();
  expect([app.alerts.length, appOpenFav.mock.calls.length]).toEqual([1, 0]);
  app.files.add(`${XWuserDirPath}appcache_eas_demo_7_21.html`);
  await summonXWeas('openfav.php?key=21');
  space.isFull = true;
  preparation.XWsignalCallback();
  expect([app.alerts.length, appOpenFav.mock.calls.length]).toEqual([2, 1]);
});
