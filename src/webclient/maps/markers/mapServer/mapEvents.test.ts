/*
 * Checks how events from a map's frame become a filter call, a new frame address or nothing, and
 * how the indicator menu is built and answers.
 */
import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { chooseInMenu, keysOf, pressOn, rowsOf } from '../../../common/menus/testMenus';
import { MapData, ShowMapRegIndMenu } from './mapEvents';

test('a zone filters by its city, takes the filter back, or does nothing', () => {
  const setFilterMap1 = vi.fn();
  Object.assign(window, { setFilterMap1 });
  // Zone 13 has no filter and isn't 10, the zone that drills, so three events leave two calls.
  for (const zone of [28, 15, 13]) MapData('MAP1', zone, 'DRILLDOWN', 'mexico');
  expect(setFilterMap1.mock.calls).toEqual([
    ['paramDim_4_10', '[DM_D_STORE].[CITY_10].[Durango]', 'Durango', 'Durango'],
    ['paramDim_4_10', 'XWSREMOVE', 'Todos - Ciudad Tienda', ''],
  ]);
});

test('a map loads to be set up, however often it is asked', async () => {
  document.body.innerHTML = '<iframe id="MAP1" src="about:blank?a=1"></iframe>';
  // Each call starts from the frame's src, which replacing its location leaves as it was, so
  // loadWizard=1 stands in the address once.
  for (const _ of [1, 2]) MapData('MAP1', '', 'WIZARD', '');
  const address = () => document.querySelector('iframe')?.contentWindow?.location.href;
  await expect.poll(address).toBe('about:blank?a=1&loadWizard=1');
});

test('a map offers its indicators, with the chosen one ticked', () => {
  const alert = vi.spyOn(window, 'alert').mockReturnValue();
  page.bLoading = 1;
  // The number 12 still ticks the key "12", as both are compared as text.
  ShowMapRegIndMenu(pressOn(document.body), '11,12', 'Amount,Units', 12);
  const menu = page.jovrelRootMenu;
  expect([keysOf(menu), rowsOf(menu)]).toEqual([
    ['11', '12'],
    ['Amount', '*Units'],
  ]);
  chooseInMenu('11');
  expect(alert.mock.lastCall?.[0]).toContain('11');
});
