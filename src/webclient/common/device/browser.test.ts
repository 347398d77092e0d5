import { afterEach, expect, test, vi } from 'vitest';
import { FFModal, isGoogleChrome } from './browser';
import { IsMobile } from './mobileBrowsers';

afterEach(() => vi.restoreAllMocks());

test.each([
  ['Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/120.0.0.0 Mobile Safari/537.36', true],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15', true],
  ['Mozilla/5.0 (iPad; CPU OS 12_0 like Mac OS X) AppleWebKit/605.1.15', false],
  ['Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 Chrome/120.0.0.0 Safari/537.36', false],
  ['SAMSUNG-SGH-E250/1.0', true],
  ['sam', false],
])('%s is mobile: %s', (userAgent, mobile) => {
  expect(IsMobile(userAgent)).toBe(mobile);
});

test.each([
  ['Chrome/120.0.0.0 Safari/537.36', { chrome: true, firefox: false }],
  ['Chrome/64.0 Safari/537.36 Edge/17.0', { chrome: false, firefox: false }],
  ['Chrome/120.0.0.0 Safari/537.36 OPR/106.0', { chrome: false, firefox: false }],
  ['Gecko/20100101 Firefox/121.0', { chrome: false, firefox: true }],
  ['Gecko/2008 Firefox/2.0', { chrome: false, firefox: false }],
])('%s', (userAgent, expected) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent);
  expect({ chrome: isGoogleChrome(), firefox: FFModal() }).toEqual(expected);
});
