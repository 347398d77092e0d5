/*
 * Checks the order and the states of queue entries, with one mock in place of both functions that
 * open pages. Enqueuing starts the first entry, and fnXWverifyRequest stands for its end, after
 * which the next one is opened. Queue and waiting flag are module state, so the teardown puts them
 * back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { waiting } from '../messages/wait';
import { forgetOpened, noteOnItsWay } from '../stages/opened';
import {
  fnXWenqueueRequest,
  fnXWremoveRequest,
  fnXWverifyRequest,
  type QueuedRequest,
  XWrequestQueue,
} from './requests';

const entry = (type: number, urlAssigned: string, detailTextLabel = ''): QueuedRequest => {
  return { type, urlAssigned, accessoryText: 'Queued', detailTextLabel };
};
const opened = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  forgetOpened();
  Object.assign(window, { summonXWstage: opened, summonXWeas: opened });
});
afterEach(() => {
  vi.useRealTimers();
  XWrequestQueue.length = 0;
  waiting.XWsplashInfo = true;
  for (const name of ['summonXWstage', 'summonXWeas']) Reflect.deleteProperty(window, name);
});

test('entries are got ready one after the other, unseen', async () => {
  const stage = entry(1, '12');
  const analysis = entry(2, '21');
  await fnXWenqueueRequest(stage);
  await fnXWenqueueRequest(analysis);
  // One call for two entries: the second dispatch finds the first entry already Listening, not
  // Queued, and opens nothing.
  expect(opened.mock.calls).toEqual([['JOVREL_STAGE_12.php', true, false]]);
  expect([stage.accessoryText, analysis.accessoryText, waiting.XWsplashInfo]).toEqual(['Listening', 'Queued', false]);

  // while the user waits for something, the next one waits too
  noteOnItsWay();
  // Not awaited, since under fake timers its promise settles only when the clock is advanced
  // below.
  fnXWverifyRequest();
  await vi.advanceTimersByTimeAsync(5000);
  expect([stage.accessoryText, opened.mock.calls.length]).toEqual(['Download', 1]);
  forgetOpened();
  // takeTurn looks again every 500 ms, so one such step is enough for the waiting entry to start.
  await vi.advanceTimersByTimeAsync(500);
  expect(opened.mock.lastCall).toEqual(['openfav.php?key=21', true, false]);

  fnXWverifyRequest();
  await vi.advanceTimersByTimeAsync(1000);
  expect([XWrequestQueue.length, waiting.XWsplashInfo]).toEqual([0, true]);
});

test('an entry that is taken out leaves at once, unless it is being worked on', async () => {
  const first = entry(1, '12');
  const second = entry(1, '5', 'Offline Ready');
  await fnXWenqueueRequest(first);
  await fnXWenqueueRequest(second);
  await fnXWremoveRequest(second);
  await fnXWremoveRequest(first);
  expect(XWrequestQueue).toEqual([first]);
  // The first entry stays in the queue as Canceling until its next step; the second has a label,
  // so it becomes Refresh instead of Download.
  expect([first.accessoryText, second.accessoryText]).toEqual(['Canceling', 'Refresh']);
});
