import { afterEach, expect, test, vi } from 'vitest';
import { XWuserDirPath } from '../addresses';
import { device } from '../device';
import { waiting } from '../messages/wait';
import { repository } from '../repository/repository';
import { beginOpening } from '../stages/opened';
import { openTestApp } from '../stages/testApp';
import { getFavFile, showFav } from './favourites';

afterEach(() => vi.restoreAllMocks());

const SERVER_FAILED = 'Server failed to fulfill an apparently valid request';
const isCovered = () => document.getElementById('overlay')?.hidden === false;

test('a favourite that the server does not give leaves the page usable, and the user knows', async () => {
  const app = openTestApp();
  waiting.XWsplashInfo = true;
  const shown = showFav(21);
  expect(isCovered()).toBe(true);
  await shown;
  expect([isCovered(), app.alerts]).toEqual([false, [expect.stringContaining('connection is unavailable')]]);
  const fields = vi.mocked(device.web.request).mock.lastCall?.[2]?.fields;
  expect(fields).toEqual({ key: '21', FILTERS: '', info_type: 'openfav' });
});

test('an ended sign-in is renewed, and then the page comes; one for another folder does not', async () => {
  const app = openTestApp();
  const signsIn = vi.spyOn(device.web, 'callback').mockResolvedValue({ error: false });
  const answers = ['<a href="main.php?LoginError=4">', '{"fileurl": "a.php", "filelocal": "fav 21.html"}'];
  const asked = vi.mocked(device.web.request);
  asked.mockImplementation(async () => ({ status: 200, contentType: '', text: answers.shift() ?? '' }));
  const show = vi.fn();
  await getFavFile({ key: 21, FILTERS: '' }, show);
  await vi.waitFor(() => expect(show.mock.calls).toEqual([[`${XWuserDirPath}fav%2021.html`]]));
  expect([signsIn.mock.calls.length, asked.mock.calls.length]).toEqual([1, 2]);

  answers.push('{"fileurl": "a.php", "filelocal": "../../a.html"}');
  await getFavFile({ key: 21, FILTERS: '' }, show);
  expect(show).toHaveBeenCalledOnce();
  expect(app.alerts).toEqual([SERVER_FAILED]);
});

test('a page that does not come is shown as it was, but never in place of another one', async () => {
  const app = openTestApp();
  app.answers = { 'getInfoForApp.php': { fileurl: 'a.php', filelocal: 'favourite.html' } };
  const show = vi.fn();
  const isShown = async (key: number) => {
    show.mockClear();
    await getFavFile({ key }, show);
    return show.mock.calls.length === 1;
  };
  expect(await isShown(21)).toBe(true);
  vi.mocked(device.files.download).mockRejectedValue(new Error('500'));
  expect([await isShown(21), await isShown(22)]).toEqual([true, false]);
  repository.XWrepositoryName = 'other';
  expect(await isShown(21)).toBe(false);
  Object.assign(repository, { XWrepositoryName: 'demo', XWuserkey: '8' });
  expect(await isShown(21)).toBe(false);
  expect(app.alerts).toEqual(Array(3).fill(SERVER_FAILED));
});

test('a page that comes late takes the place of nothing that was wanted since', async () => {
  const app = openTestApp();
  app.answers = { 'getInfoForApp.php': { fileurl: 'a.php', filelocal: 'favourite.html' } };
  const show = vi.fn();
  await Promise.all([21, 22].map((key) => getFavFile({ key }, () => show(key))));
  expect(show.mock.calls).toEqual([[22]]);
  const late = getFavFile({ key: 21 }, show);
  beginOpening(); // a dashboard opens
  await late;
  expect(show).toHaveBeenCalledOnce();
});
