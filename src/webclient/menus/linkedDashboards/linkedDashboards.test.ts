import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { groupsInOrder } from './groups';
import { ShowTreeScsMenu } from './menu';

/** Two people have a group 5; another group was published to the person, and its user group sees more. */
beforeEach(() => {
  Object.assign(page, {
    aEscKeys: [1, 2, 3, 4, 6],
    aEscGroupKeys: [5, 5, 5, 8, 9],
    aEscGroupUserKeys: [7, 7, 12, 7, 12],
    aEscNames: ['Sales', '*New "one"', 'Theirs', 'Costs', 'Plan'],
    aEscGroupNames: ['Shops', '', 'Partners', 'Money', '(P) Plans'],
    aUserGroups: [1, 2],
    aEscKeysGP: { 1: [2, 20], 2: [21, 30] },
    aEscGroupKeysGP: { 1: [5, 5], 2: [5, 40] },
    aEscNamesGP: { 1: ['Sales', 'Tea'], 2: ['Juice', 'Alone'] },
    aEscGroupNamesGP: { 1: ['Shops', ''], 2: ['Shops', 'Others'] },
    CurrentUserKey: 7,
    nAuxStage: 1,
    bLoading: 1,
    aEscGroupKeys_SubGroupKeys: undefined,
  });
});

test.each([
  [
    'its own, then what others publish there',
    5,
    [
      ['Shops', 1, 2, 20, 21],
      ['Partners', 3],
    ],
  ],
  ["one person's of several", '5*12', [['Partners', 3]]],
  ['a published one', -9, [['(P) Plans', 6]]],
  ['one that only others have', 40, [['Others', 30]]],
  ['none', 99, []],
  [
    'all of them, each dashboard once',
    32767,
    [
      ['Shops', 1, 2, 20, 21],
      ['Partners', 3],
      ['Money', 4],
      ['(P) Plans', 6],
      ['Others', 30],
    ],
  ],
])('a link to a group leads to %s', (_, wanted, found) => {
  expect(groupsInOrder(wanted).map(({ title, entries }) => [title, ...entries.map(({ key }) => key)])).toEqual(found);
});

test('a group that only others have shows its dashboards in the language of the person', () => {
  page.METADATA_ML = { alone: 'Solo' };
  expect(groupsInOrder(40)).toEqual([{ title: 'Others', entries: [{ key: 30, label: 'Solo' }] }]);
  page.METADATA_ML = {};
});

const shownRows = () => Array.from(document.querySelectorAll('[id^=menu_][id*=row]'), (row) => row.textContent?.trim());

test('the dashboards of a single group are offered at once, and the chosen one opens', () => {
  const Stage = vi.fn();
  vi.stubGlobal('Stage', Stage);
  page.aUserGroups = [];
  page.aEscGroupNames = ['Shops', '', '', 'Money', ''];
  ShowTreeScsMenu(5, new MouseEvent('click'));
  expect(shownRows()).toEqual(['Sales', "*New ''one''", 'Theirs']);
  document.querySelector<HTMLElement>('[id^=menu_][id$=row_1]')?.click();
  expect(Stage).toHaveBeenCalledExactlyOnceWith('JOVREL_STAGE_2.php');
  vi.unstubAllGlobals();
});

test('a group that is divided shows its parts, then what is in none of them', () => {
  Object.assign(page, {
    aEscGroupKeys_SubGroupKeys: [[5, 50]],
    aEscSubGroup_Esc: [[50, 2]],
    aEscSubGroupKeys: [50],
    aEscSubGroupNames: ['North'],
    aEscLigadosASubGrupos: [2],
  });
  ShowTreeScsMenu(5, new MouseEvent('click'));
  const labels = page.jovrelRootMenu?.items.map(
    (item) => item.type === 'menu' && item.object.items.map((row) => row.type !== 'separator' && row.label),
  );
  expect(labels).toEqual([['North', 'Sales', 'Theirs']]);
  page.jovrelRootMenu?.close();
  page.jovrelRootMenu = null;
  ShowTreeScsMenu(77, new MouseEvent('click'));
  expect(page.jovrelRootMenu, 'there is no such group').toBe(null);
});
