import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { showFavouriteButton } from '../../../menus/mainMenu/ownDashboards';
import type { JovrelTree } from '../../tree/widget/tree';
import { showStageFavourite, updateTreeNode } from '../favourites/star';
import { getDashboardsInfo } from './appMenu';
import { bodyTreeStgs } from './tree';
import '../../mainPage/sharedValues';

/** Two groups of the person's own, of which the second belongs to somebody else; two groups of users see more. */
beforeEach(() => {
  vi.stubGlobal('parent', window);
  Object.assign(page, {
    nUserKLogged: 7,
    bWebDesigner: true,
    METADATA_ML: { sales: 'Ventas' },
    aEscKeys: [1, 2, 3],
    aEscGroupKeys: [10, 10, 20],
    aEscGroupNames: ['(P) Sales', '', 'Stock'],
    aEscGroupUserKeys: [7, 7, 8],
    aEscNames: ['Tea &amp; coffee', '<i>Regions</i>', 'Stores'],
    aEscTypes: [2, 1, 2],
    aKeysFAVSxUSR: [2],
    aUserGroups: [1, 2, 3],
    aEscKeysGP: { 1: ['3', 4], 3: [5, 6, '4', 7] }, // the server writes some keys as texts
    aEscGroupKeysGP: { 1: [30, 30], 3: ['10', '30', 30, 10] },
    aEscGroupNamesGP: { 1: ['Shared', ''], 3: ['(P) Sales', 'Shared', '', '(P) Sales'] },
    aEscNamesGP: { 1: ['Stores', 'Plans'], 3: ['<b>Offers</b>', 'Targets', 'Plans', 'Prices &amp; costs'] },
  });
});

test('the tree shows each dashboard once, in its group, with names as text', () => {
  page.jovrelTrees.length = 0;
  bodyTreeStgs();
  const tree = page.jovrelTrees[0] as JovrelTree;
  tree.drawTree();
  for (const group of tree.nodes) tree.updateTree(group.id);
  const shown = tree.nodes.map(({ label, nodes }) => [label, ...nodes.map((node) => node.label)]);
  expect(shown.map((labels) => labels.map((label) => label?.textContent.trim()))).toEqual([
    ['(P) Ventas', 'Tea & coffee', '<i>Regions</i>', '<b>Offers</b>', 'Prices & costs'],
    ['Stock', 'Stores'],
    ['Shared', 'Plans', 'Targets'],
  ]);
  const own = tree.nodes[0]?.nodes ?? [];
  expect(own.map(({ key }) => key)).toEqual(['STG,2', 'STG,1', 'STG,0', 'STG,0']);
  expect(tree.nodes[1]?.nodes[0]?.key, "somebody else's group").toBe('STG,0');
  expect(own.map(({ image }) => image?.split('|')[0] ?? '')).toEqual([
    'images/starempty.png',
    'images/starsel.png',
    '',
    '',
  ]);
  for (const stage of [1, 5]) showStageFavourite(stage, true);
  expect([own[0]?.image?.split('|')[0], own[2]?.image], 'chosen on the dashboard').toEqual([
    'images/starsel.png',
    null,
  ]);
  expect(page.aDashsWDNamsOpen).toEqual(['Edit_XWSep_open.gif', ['(P) Sales', 'Tea & coffee']]);
  expect(page.aDashsWDKeysDel).toEqual([['DST,1_XWSep_Tea & coffee']]);
});

test('the settings of the open dashboard, which may be open, know that it is a favourite now', () => {
  page.jovrelTrees.length = 0;
  bodyTreeStgs();
  page.jovrelTrees[0]?.drawTree();
  Object.assign(page, { mainFrame: window, bLoading: 1, showFavouriteButton });
  document.body.innerHTML = '<i id="nStage">JOVREL_STAGE_1.php</i><button id="btnMMSetFavDash" fav="0"></button>';
  const [own, other] = page.jovrelTrees[0]?.nodes[0]?.nodes ?? [];
  const isFavourite = () => document.getElementById('btnMMSetFavDash')?.getAttribute('fav');
  updateTreeNode(0, other?.id ?? '', true);
  expect(isFavourite()).toBe('0');
  updateTreeNode(0, own?.id ?? '', true);
  expect(isFavourite()).toBe('1');
});

test('the phone app gets them as menus of plain texts; long ones lead back at both ends', () => {
  const height = (pixels: number) =>
    Object.defineProperty(window, 'innerHeight', { value: pixels, configurable: true });
  height(800);
  const [close, sales, ...others] = getDashboardsInfo();
  expect([close?.urlAssigned, others.map(({ urlAssigned }) => urlAssigned)]).toEqual([-2, [20, 30]]);
  expect(sales).toEqual({
    textLabel: '(P) Ventas',
    urlAssigned: 10,
    childKeys: [-1, 1, 2, 5, 7],
    childNames: ['Back', 'Tea & coffee', '<i>Regions</i>', '<b>Offers</b>', 'Prices & costs'],
  });
  height(100); // five rows
  page.aEscKeysGP[2] = [8];
  page.aEscGroupKeysGP[2] = [10];
  page.aEscGroupNamesGP[2] = ['(P) Sales'];
  expect(getDashboardsInfo()[1]?.childKeys).toEqual([-1, 1, 2, 8, 5, 7, -1]);
});
