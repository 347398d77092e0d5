/*
 * Checks which entries the adding menus offer and what a choice sends. The table shows dimension 1
 * of cube 3 and the bar holds dimensions 1 and 2, so only 2 is left to offer. Menus are read back
 * from `page.jovrelRootMenu`, while choices are caught as commands or, for data held by the phone
 * app, at the table's `_easdrop`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { keysOf } from '../../common/menus/testMenus';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { tableOf } from '../../table/model/testTable';
import { initializeEASVars } from '../page/tableVariables';
import { watchCommands } from '../requests/testCommands';
import { AddDimFromTB, AddMDimMenu, AddMenuAction, MenuAdd } from './adding';

const table = tableOf(
  { nType: NFT_Dimension, nKey: 1, sName: 'Region' },
  { nType: NFT_Indicator, nKey: 11, sName: 'Sales' },
);

beforeEach(() => {
  vi.clearAllMocks();
  Object.assign(table, { nCubeKey: 3, sRanges: '' });
  Object.assign(page, { oEASJovrelTable: table, bLoading: 1, sLogginFrom: 'XYLAR' });
  Object.assign(page, {
    aDimKeys: { 3: [1, 2] },
    aDimNames: { 3: ['Region', 'Product'] },
    aDimGroups: { 3: ['', ''] },
  });
  // `dimensionsOfBar` looks for the bar among the frames around the page; without its keys no
  // dimension would be offered.
  Object.assign(parent, { frameeastoolbar: { name: '', aKeysOrig: [1, 2] }, bUploadData: false });
  // Comes after the table is set on `page`, because the page's variables are taken from it.
  initializeEASVars();
  return () => Reflect.deleteProperty(parent, 'frameeastoolbar');
});

test('the menu offers what the table lacks, as rows or as columns, and in the phone app nothing that is calculated', () => {
  const offered = () => {
    MenuAdd();
    return keysOf(page.jovrelRootMenu);
  };
  expect(offered()).toEqual([['DIM,2'], ['PDD,', '---', 'PIV,2'], 'ADDCALC', 'Ranges']);
  // Being in the app drops the formula and ranges entries; holding the data as well drops the
  // split by dates, `PDD,`.
  Object.assign(page, { sLogginFrom: 'appDashboards' });
  Object.assign(parent, { bUploadData: true });
  expect(offered()).toEqual([['DIM,2'], ['PIV,2']]);
});

test('a menu of dimensions alone is complete, also after the other menu, and follows the table', () => {
  const offered = () => {
    AddMDimMenu(new MouseEvent('click'));
    return keysOf(page.jovrelRootMenu);
  };
  // `MenuAdd` leaves a plain list of keys in `aDimKeysMenu` without labels to match, so
  // `AddMDimMenu` has to build both anew.
  MenuAdd(new MouseEvent('click'));
  expect(offered()).toEqual([['DIM,2'], ['PDD,', '---', 'PIV,2']]);
  table.nPivots = 1;
  initializeEASVars();
  // The table is shared by the tests and gets its value back, while `page.nPivots` stays 1 and
  // brings in `DPD,`.
  table.nPivots = 0;
  expect(offered()).toEqual([['DIM,2'], ['DPD,', '---', 'PDD,', '---', 'PIV,2']]);
  // Lists that are kept would be shown again, so they are emptied to have the new `sDims` count.
  Object.assign(page, { aDimKeysMenu: null, aPivDimKeysMenu: null, sDims: '1,2', nPivots: 1 });
  expect(offered()).toEqual([['DPD,', '---', 'PDD,']]); // the table has all dimensions
});

test('what is chosen is added: by the server, or by the phone app to the data that it holds', () => {
  const commands = watchCommands();
  // A number is an indicator; in a text the first four characters choose the command and the rest
  // is the dimension, so "DIM,2" in cube 3 gives "3,2".
  for (const key of ['DIM,2', 'PIV,2', 'DPD,', 12]) AddMenuAction(key);
  AddDimFromTB(2);
  expect(commands).toEqual([
    ['AddDim', '3,2_XWS_0_XWS_'],
    ['AddPiv', '3,2_XWS_0'],
    ['DelPiv', ''],
    ['AddInd', '12'],
    ['AddDim', '3,2_XWS_0_XWS_'],
  ]);
  // The empty implementation keeps the shared table unchanged.
  const easdrop = vi.spyOn(table, '_easdrop').mockImplementation(() => {});
  Object.assign(page, { sLogginFrom: 'appDashboards' });
  Object.assign(parent, { bUploadData: true });
  AddMenuAction(12);
  expect(easdrop).toHaveBeenCalledWith('AddInd', '12');
});
