import { afterEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { takeSwitchesAsTexts } from './flags';

afterEach(() => {
  Reflect.deleteProperty(window, 'bOffline');
});

test('a page may write its switches as texts, before and after the script loads', () => {
  Object.assign(page, { bOffline: '0' });
  takeSwitchesAsTexts('bOffline');
  expect(page.bOffline).toBe(0);
  const written = ['1', '', 'true', '0', true, 1].map((setting) => {
    Object.assign(page, { bOffline: setting });
    return page.bOffline;
  });
  expect(written).toEqual([1, 0, 1, 0, true, 1]);
});
