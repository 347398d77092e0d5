import { afterEach, expect, test, vi } from 'vitest';
import { DeviceFileError } from '../../surroundings/device/device';
import { device } from '../device';
import { lastUpdateOk } from './appliedLists';
import { copyPackagedClient } from './packagedClient';

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

test.each([
  ['the same app', {}, 4],
  ['a later app, by the end of its version', { xylar_ver: '9.30' }, 4],
  ['an app of another version', { xylar_ver: '9.29.000' }, 0],
  ['an app of another build', { xylar_build: '0.002' }, 0],
  ['an app with other files', { packagedClient: '1' }, 0],
  ['no app', { xylar_ver: '' }, 0],
  ['the same app, whose files are gone', { isGone: 'yes' }, 0],
])('after %s the device keeps its client, or gets the one that came with the app', async (_, stored, list) => {
  const copy = vi.spyOn(device.files, 'copyPackaged').mockResolvedValue();
  const isThere = () => !('isGone' in stored) || copy.mock.calls.length > 0;
  vi.spyOn(device.files, 'exists').mockImplementation(isThere);
  const last = { xylar_ver: '9.30.000', xylar_build: '0.001', packagedClient: '', lastUpdateOk: '4', ...stored };
  for (const [key, value] of Object.entries(last)) localStorage.setItem(key, value);
  await copyPackagedClient();
  expect([lastUpdateOk(), copy.mock.calls.length]).toEqual([list, list === 0 ? 1 : 0]);
  await copyPackagedClient();
  expect(copy.mock.calls.length).toBe(list === 0 ? 1 : 0);
});

test('a new app that finds no room for its client says so once, and goes on with the last one until the next start', async () => {
  vi.spyOn(device.files, 'exists').mockReturnValue(true);
  vi.spyOn(device.files, 'copyPackaged').mockRejectedValue(new DeviceFileError('QUOTA_EXCEEDED_ERR', ''));
  const alert = vi.spyOn(device, 'alert').mockResolvedValue();
  const last = { xylar_ver: '9.29.000', lastUpdateOk: '4' };
  for (const [key, value] of Object.entries(last)) localStorage.setItem(key, value);
  await copyPackagedClient();
  await copyPackagedClient(); // at the sign-in
  expect(alert.mock.calls.map(([message]) => message)).toEqual(['No space left on the device']);
  expect(localStorage).toMatchObject(last);
});
