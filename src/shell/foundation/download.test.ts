import { afterEach, expect, test, vi } from 'vitest';
import { DeviceFileError } from '../../surroundings/device/device';
import { server } from '../addresses';
import { device } from '../device';
import { downloads, downloadTogether, fsXWdownloadFileListContents } from './download';

afterEach(() => vi.restoreAllMocks());

test.each([
  ['breaks off', new DeviceFileError('UNKNOWN', ''), 2],
  ['lacks them', new DeviceFileError('NOT_FOUND_ERR', ''), 1],
  ['says nothing any more', new DeviceFileError('UNKNOWN', '', '', true), 1],
  ['sends more than the device has room for', new DeviceFileError('QUOTA_EXCEEDED_ERR', ''), 1],
])('files are asked for again where that can help: the server %s', async (_, failure, attempts) => {
  const one = vi.spyOn(device.files, 'download').mockRejectedValue(failure);
  const failures = new Map([['a.js', failure]]);
  const together = vi.spyOn(device.files, 'fetchTogether').mockResolvedValue({ failures, keep: vi.fn() });
  server.XWsourceDirPath = 'http://server/';
  const next = vi.fn();
  await fsXWdownloadFileListContents(['js\\a (1).js'], next, ['a.js']);
  expect([next.mock.calls.length, downloads.XWmissingFiles]).toEqual([1, ['js/a%20%281%29.js']]);
  expect(await downloadTogether(['a.js'], ['a.js'], () => undefined)).toBe(false);
  expect([one.mock.calls.length, together.mock.calls.length]).toEqual([attempts, attempts]);
});
