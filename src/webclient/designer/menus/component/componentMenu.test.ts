/*
 * Lays out components by their ids and checks the menus that open for them, both the labels and
 * what a click sends. Most menus are read through menuOf, while the last test calls
 * GetWDComponentMenu itself to tell a press on a component from one beside it. The tests share the
 * page object, so what they need there is set before each check.
 */
import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { pressOn, rowsOf } from '../../../common/menus/testMenus';
import { design, menuOf } from '../testMenus';
import { GetWDComponentMenu } from './componentMenu';

test('a component has what its type offers, then what all have', () => {
  // The border code "4" is the second code for a raised border, so "Raised" carries the mark just
  // as it would for 2.
  design({ INFO: { '141_2': ['', '', '', '', '', '4'] }, BLOCKED: { '141_2': 1 } });
  const StgParams = vi.fn();
  Object.assign(window, { StgParams, bDesigner: true });
  const border = ['Border', 'None', 'Normal', '*Raised', 'Sunken'];
  const common = ['---', '*Blocked', 'Copy', 'Delete'];
  expect(menuOf('141_2')).toEqual(['Properties', 'Elements', border, '---', 'Synchronize', ...common]);
  document.querySelectorAll<HTMLElement>('[role=menuitem]').forEach((row) => {
    if (row.textContent?.includes('Copy')) row.click();
  });
  expect(StgParams.mock.calls).toEqual([['141_2', 'COPY', '', 1]]);
  Reflect.deleteProperty(window, 'StgParams');
});

test('panels, groups and slide shows have no menu', () => {
  design({});
  expect(['331_1', '332_1', '334_1', '335_1'].map(menuOf)).toEqual([[], [], [], []]);
});

test('the button of a toolbar opens the menu of its component, which a press beside all of them does not', () => {
  design({});
  document.body.innerHTML = '<div id="176_1" sGoPar="0"></div><button></button>';
  const press = pressOn(document.querySelector('button') as Element);
  // Emptied first, so that null afterwards shows that the press opened nothing.
  page.jovrelRootMenu = null;
  GetWDComponentMenu(press);
  expect([page.jovrelRootMenu, page.currentEvent]).toEqual([null, press]);
  GetWDComponentMenu(press, document.getElementById('176_1'));
  expect(rowsOf(page.jovrelRootMenu)).toEqual(['Properties', '---', 'Blocked', 'Copy', 'Delete']);
  expect(page.oMovingObject, 'readers select nothing').toBeNull();
  page.sWhatSource = 'webdesigner';
  GetWDComponentMenu(press, document.getElementById('176_1'));
  expect(page.oMovingObject?.divOrig?.id, 'what is chosen is for it').toBe('176_1');
});
