/*
 * Runs the queue on fake timers with the app's own opening code, to see that it moves on when
 * something outside ends what its first entry waits for. Entries go in through fnXWenqueueRequest,
 * the clock is advanced, and the shared queue is read. The teardown must leave that queue empty
 * and its turn free, or the next test would wait for a turn that never comes.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { device } from '../device';
import { clearXWintervals, isPreparing } from '../preparation/timer';
import { onNetworkChange } from '../services/networkChange';
import { startServerSideSession } from '../signIn/endedSignIn';
import { logOutContinue } from '../signIn/logout';
import { session } from '../signIn/session';
import { forgetOpened } from '../stages/opened';
import { summonXWstage } from '../stages/opening/openStage';
import { openTestApp, type TestApp } from '../stages/testApp';
import { fnXWenqueueRequest, type QueuedRequest, XWrequestQueue } from './requests';

const entry = (urlAssigned: string): QueuedRequest => {
  return { type: 1, urlAssigned, accessoryText: 'Queued', detailTextLabel: '' };
};
const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);

let app: TestApp;

beforeEach(() => {
  vi.useFakeTimers();
  app = openTestApp();
  app.answers = { 'transparent.gif': {}, 'checkappstage.php': { bFound: true } };
  // openInBackground looks the function up on the window and skips a missing one silently: the
  // entry would turn Listening with nothing opened.
  Object.assign(window, { summonXWstage });
});
afterEach(async () => {
  // Emptied before clearXWintervals, because fnXWverifyRequest goes on to open whatever entry is
  // left.
  XWrequestQueue.length = 0;
  forgetOpened();
  clearXWintervals();
  await seconds(2); // the queue ends its turn
  session.start = new AbortController();
  Reflect.deleteProperty(window, 'summonXWstage');
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test.each([
  ['the network changes', onNetworkChange, 'Listening'],
  ['the user opens another dashboard', () => summonXWstage('JOVREL_STAGE_3.php'), 'Queued'],
])('the queue goes on when what it waits for is given up: %s', async (_, giveUp, next) => {
  await fnXWenqueueRequest(entry('12'));
  await fnXWenqueueRequest(entry('5'));
  await seconds(1);
  expect([XWrequestQueue.length, isPreparing()]).toEqual([2, true]);
  giveUp();
  // Time for the one-second check that drops 12. Then 5 turns Listening, or stays Queued while the
  // dashboard that the user opened is on its way.
  await seconds(3);
  expect(XWrequestQueue.map(({ urlAssigned, accessoryText }) => [urlAssigned, accessoryText])).toEqual([['5', next]]);
});

test('a logout ends also while the app signs in again for the queue', async () => {
  // This promise never settles, so whatever waits for it stays pending throughout the test.
  vi.spyOn(device.web, 'callback').mockReturnValue(new Promise(() => {}));
  await fnXWenqueueRequest(entry('12'));
  await seconds(1);
  startServerSideSession();
  logOutContinue().catch(() => {}); // the test has no login page
  await seconds(5);
  expect(XWrequestQueue).toEqual([]);
});
