import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CallbackError } from '../../surroundings/device/device';
import { askForInfo } from '../builtPages/builtPages';
import { device } from '../device';
import { recovery } from '../preparation/recovery';
import { clearXWintervals } from '../preparation/timer';
import { openTestApp, type TestApp } from '../stages/testApp';
import { signInHolds } from './endedSignIn';
import { session } from './session';

const ENDED = '<script>location = "main.php?LoginError=4"</script>';

let app: TestApp;
let posts: string[];
const opened = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  app = openTestApp();
  localStorage.setItem('SBRfullCheckURL', 'http://server/check.php?user=7');
  posts = [];
  const answer = async () => ({ status: 200, contentType: '', text: posts.shift() ?? ENDED });
  vi.mocked(device.web.request).mockImplementation(answer);
  signInHolds();
  opened.mockReset();
  vi.spyOn(device.web, 'callback').mockImplementation(async (address) => opened(address) ?? {});
});
afterEach(() => {
  clearXWintervals();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** What the answers were, for as long as the request was repeated. */
const ask = async () => {
  const answers: unknown[] = [];
  const request = async () => {
    answers.push(await askForInfo({ info_type: 'getfavs' }, request));
  };
  await request();
  await vi.advanceTimersByTimeAsync(20_000);
  return answers;
};

test('after an ended sign-in the app signs in again and repeats its request', async () => {
  posts = [ENDED, '{"aKeysFAVS":[]}'];
  expect(await ask()).toEqual([undefined, { aKeysFAVS: [] }]);
  expect(opened.mock.calls).toEqual([['http://server/check.php?user=7']]);
  expect(app.alerts).toEqual([]);
});

test('a server that keeps ending the sign-in is asked three times more', async () => {
  for (const alerts of [1, 2]) {
    expect((await ask()).length).toBe(4);
    expect(app.alerts).toEqual(Array(alerts).fill('Unable to recover from previous error(s)'));
  }
});

test('a server that refuses says why, and one that does not answer is asked again', async () => {
  opened.mockReturnValueOnce({ error: true, errormsg: 'Expired' }).mockReturnValueOnce({ error: true });
  for (const message of ['Expired', 'Unable to start session']) {
    expect((await ask()).length).toBe(1);
    expect(app.alerts.pop()).toBe(message);
  }
  opened.mockImplementation(() => {
    throw new CallbackError('error');
  });
  opened.mockClear();
  await ask();
  expect(opened).toHaveBeenCalledTimes(4);
  expect(app.alerts).toEqual(['Unable to recover from previous error(s)']);
});

test('a logout ends the attempts', async () => {
  opened.mockImplementation(() => session.start.abort());
  expect((await ask()).length).toBe(1);
  expect(recovery.XWrecoveryCount).toBe(0);
  session.start = new AbortController();
});
