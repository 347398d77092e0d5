import { afterEach, expect, test, vi } from 'vitest';
import { DeviceFileError } from '../../surroundings/device/device';
import { server, XWuserDirPath } from '../addresses';
import { device } from '../device';
import { lastUpdateOk, rememberApplied } from './appliedLists';
import { fsXWGetUpdateFileList } from './clientUpdates';
import { CLIENT } from './origins';

afterEach(async () => {
  vi.restoreAllMocks();
  localStorage.clear();
  await device.files.writeNotes(new Map([[CLIENT, undefined]]));
});

test('lists apply in order; one that lacks a file is fetched whole at the next sign-in', async () => {
  server.XWsourceDirPath = 'http://server/';
  const lists: Partial<Record<string, string>> = {
    'appUpdates/1.txt': '\r\n',
    'appUpdates/2.txt': 'js%5Cmaps\\a (1).js\r\n\r\ncss/a.css\n../../outside.js\n',
  };
  const kept = new Map<string, string>();
  const nameOf = (address: string) => address.replace(/^.*?(server|xylarWebG9)\//, '').replace(/\?.*/, '');
  vi.spyOn(device.web, 'request').mockImplementation(async (_method, address) => {
    return { status: lists[nameOf(address)] === undefined ? 404 : 200, contentType: 'text/plain', text: '' };
  });
  vi.spyOn(device.files, 'download').mockImplementation(async (source, target) => {
    kept.set(target, lists[nameOf(source)] ?? source);
  });
  vi.spyOn(device.files, 'readText').mockImplementation(async (address) => kept.get(address) ?? '');
  vi.spyOn(device.files, 'writeText').mockImplementation(async (address, text) => void kept.set(address, text));
  vi.spyOn(device.files, 'remove').mockImplementation(async (address) => void kept.delete(address));
  rememberApplied(0);

  expect(await fsXWGetUpdateFileList()).toEqual(['../../outside.js']);
  expect(lastUpdateOk()).toBe(1);
  expect(Object.fromEntries(kept)).toEqual({
    [`${XWuserDirPath}appUpdates/2.txt`]: '../../outside.js',
    [`${XWuserDirPath}js/maps/a%20%281%29.js`]: 'http://server/js/maps/a%20%281%29.js',
    [`${XWuserDirPath}css/a.css`]: 'http://server/css/a.css',
  });

  lists['appUpdates/2.txt'] = 'css/a.css';
  expect(await fsXWGetUpdateFileList()).toEqual([]);
  expect([lastUpdateOk(), kept.has(`${XWuserDirPath}appUpdates/2.txt`)]).toEqual([2, false]);
  localStorage.setItem('lastUpdateOk', '4'); // the storage may come back as it was
  expect(lastUpdateOk()).toBe(2);
});

test("another server's lists begin with the client that came with the app, and with the first one", async () => {
  const copy = vi.spyOn(device.files, 'copyPackaged').mockResolvedValue();
  const asked = vi.spyOn(device.web, 'request').mockResolvedValue({ status: 404, contentType: '', text: '' });
  const signInTo = async (base: string) => {
    server.XWsourceDirPath = base;
    await fsXWGetUpdateFileList();
    return asked.mock.lastCall?.[1].replace(/\?.*/, '');
  };
  rememberApplied(4);
  expect([await signInTo('http://a/'), copy.mock.calls.length]).toEqual(['http://a/appUpdates/5.txt', 0]);
  copy.mockRejectedValueOnce(new DeviceFileError('QUOTA_EXCEEDED_ERR', ''));
  await expect(signInTo('http://b/')).rejects.toThrow();
  expect(await signInTo('http://a/'), 'which still has its own').toBe('http://a/appUpdates/5.txt');
  expect([await signInTo('http://b/'), copy.mock.calls.length]).toEqual(['http://b/appUpdates/1.txt', 2]);
});

test('a full device goes on with the client that it has, and says so', async () => {
  vi.spyOn(device.web, 'request').mockResolvedValue({ status: 200, contentType: 'text/plain', text: '' });
  vi.spyOn(device.files, 'download').mockRejectedValue(new DeviceFileError('QUOTA_EXCEEDED_ERR', ''));
  const told = vi.spyOn(device, 'alert').mockResolvedValue();
  rememberApplied(2);
  expect(await fsXWGetUpdateFileList()).toEqual(['appUpdates/3.txt']);
  expect([lastUpdateOk(), told.mock.calls[0]?.[0]]).toEqual([2, 'No space left on the device']);
});
