import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { pressOn, rowsOf } from '../../../common/menus/testMenus';
import { design } from '../testMenus';
import { GetStgMenu } from './stageMenu';

/** Which rows are ticked. */
function tickedIn(stage?: unknown[], OffLine?: string): string[] {
  design({ INFO: { Stage: stage, OffLine } });
  GetStgMenu(pressOn(document.body));
  return (rowsOf(page.jovrelRootMenu).flat() as string[]).filter((row) => row.startsWith('*'));
}

test('the menu of the dashboard ticks its settings, and the usual ones where it has none', () => {
  const usual = ['*Daily', '*Synchronize updating period types'];
  expect(tickedIn()).toEqual(usual);
  expect(tickedIn(['640x480', 0, '', 1, 7, 0])).toEqual(['*1024 x 768', ...usual]);
  const all = ['*Tiles', '*1600 x 1200', '*Disable', '*Do not synchronize', '*Pre-loaded'];
  expect(tickedIn(['1600x1200', 1, '', '6', 1, 1], 'for phones')).toEqual(all);
  expect(page.jovrelRootMenu?.items.at(-1)).toMatchObject({ object: 'Offline', stitle: 'for phones' });
});

test('its choices are about no component', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  Object.assign(page, { oComponentMenu: document.body, oComponentMenuSet: document.body });
  GetStgMenu(pressOn(document.body));
  expect([page.oComponentMenu, page.oComponentMenuSet]).toEqual([null, null]);
  const sizes = page.jovrelRootMenu?.items[2];
  const keys = sizes?.type === 'menu' ? sizes.object.items.map((item) => 'object' in item && item.object) : [];
  expect(keys).toEqual(['Res,800x600', 'Res,1024x768', 'Res,1280x1024', 'Res,1600x1200']);
  page.jovrelRootMenu?.action('BCKGCOLOR' as never);
  expect(open.mock.lastCall?.[0]).toContain('Stage;BackColor');
  open.mockRestore();
});
