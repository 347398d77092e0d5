/*
 * Switching Multifilter off also puts the 1 of masterfilter back to 0, and inheriting filters sets
 * the periods to 2.
 */
import { expect, test } from 'vitest';
import { beginAnew, draft } from './design';
import { changeSetting } from './settings';

test('what the details show as changed along with another setting is', () => {
  beginAnew();
  changeSetting('Multifilter', '');
  changeSetting('masterfilter', 'true');
  changeSetting('Multifilter', '');
  changeSetting('dash_inhfilters', 'true');
  expect([draft().settings, draft().periods]).toEqual([{ 9: 0, 11: 0, 13: 1 }, 2]);
});
