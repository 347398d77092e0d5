/*
 * Checks that ableToContact weighs the content type against the ending of the address, and not the
 * status alone.
 */
import { expect, test, vi } from 'vitest';
import { device } from './device';
import { ableToContact } from './reachability';

test('a server that says at every address that it is closed counts as out of reach', async () => {
  const request = vi.spyOn(device.web, 'request');
  const isThere = (address: string, contentType: string) => {
    request.mockResolvedValueOnce({ status: 200, contentType, text: '' });
    return ableToContact(`http://a/${address}`);
  };
  expect(await isThere('transparent.gif', 'text/plain')).toBe(false);
  expect(await isThere('transparent.gif', 'image/gif')).toBe(true);
  // The status is 200 here too; HTML in answer to a .txt address is what makes it false.
  expect(await isThere('3.txt', 'text/html; charset=utf-8')).toBe(false);
  expect(await isThere('3.txt', 'text/plain')).toBe(true);
});
