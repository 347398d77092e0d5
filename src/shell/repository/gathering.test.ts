/*
 * Checks how gatherFiles walks from a first reply through the frames that it names, and how it
 * fails. The mocked device looks replies up by callback and address together, so a frame asked
 * with the wrong callback finds none and is rejected.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { server } from '../addresses';
import { device } from '../device';
import { gatherFiles } from './gathering';

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

const CHECK = 'http://server/check.php?user=7';

/** The server's answers, by the end of the address and the function that they call. */
function answerWith(replies: Record<string, object>): void {
  server.XWsourceDirPath = 'http://server/';
  vi.spyOn(device.web, 'callback').mockImplementation(async (address, callback) => {
    return replies[`${callback} ${address.replace('http://server/', '')}`] ?? Promise.reject(new Error(address));
  });
}

test('a start knows everything that the pages of the repository list, each file once', async () => {
  // With this version kept, the first request carries &bDirectDash=1, as its key below does; the
  // other test keeps none, and its keys lack the flag.
  localStorage.setItem('xylarwebversion', '9.03');
  answerWith({
    'fillXWfileListSackCallback check.php?user=7&bDirectDash=1': {
      fileList: ['main.html', 'a.js'],
      backFire: 'projects/demo/JOVREL_STAGE_12.php',
      frames: ['tree.php?a=1', 'other.php'],
      framesCallbacks: ['fnStageTreeCallBack', 'fnDashboardCallBack'],
    },
    'fnStageTreeCallBack tree.php?a=1': {
      fileList: null,
      frames: { 0: 'deep.php' },
      framesCallbacks: { 0: 'fnDashboardCallBack' },
    },
    'fnDashboardCallBack other.php': { fileList: ['a.js', 'b.js'], backFire: 'projects/demo/JOVREL_STAGE_5.php' },
    'fnDashboardCallBack deep.php': { fileList: ['c.js'] },
  });
  const { files, backFire, defaultStage } = await gatherFiles(CHECK, new AbortController().signal);
  // The replies mix arrays, null and an object with places, which Object.values reads alike. The
  // file c.js comes last because deep.php is asked only after tree.php has answered.
  expect([...files]).toEqual(['main.html', 'a.js', 'b.js', 'c.js']);
  // The two differ on purpose: a later backFire replaces the earlier one, while defaultStage keeps
  // the first name found, here that of stage 12.
  expect([backFire, defaultStage]).toEqual(['projects/demo/JOVREL_STAGE_5.php', 'JOVREL_STAGE_12.php']);
});

test('a start ends when one of its pages refuses or does not answer', async () => {
  const start = { frames: ['tree.php'], framesCallbacks: ['fnStageTreeCallBack'] };
  answerWith({ 'fillXWfileListSackCallback check.php?user=7': start, 'fnStageTreeCallBack tree.php': { error: true } });
  const { signal } = new AbortController();
  await expect(gatherFiles(CHECK, signal)).rejects.toMatchObject({ title: 'Server Error' });
  // Now tree.php has no reply, so the mock rejects, and ask turns that into a StartFailure because
  // the signal is not aborted.
  answerWith({ 'fillXWfileListSackCallback check.php?user=7': start });
  await expect(gatherFiles(CHECK, signal)).rejects.toThrow('There was a problem while launching Default Stage');
});
