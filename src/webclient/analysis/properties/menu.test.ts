import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import type { MenuKeys } from '../../common/menus/quickMenu';
import { rowsOf } from '../../common/menus/testMenus';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { tableOf } from '../../table/model/testTable';
import { getPropertiesDescMenu, getPropertiesKeyMenu, Properties } from './menu';

let table: cJovrelTable;
beforeEach(() => {
  table = tableOf({ nType: NFT_Dimension, nKey: 1 }, { nType: NFT_Dimension, nKey: 2 }, { nType: NFT_Indicator });
  Object.assign(page, { oEASJovrelTable: table, sLogginFrom: 'XYLAR', bLoading: 1, IsReport: false });
});

const keys = () => (getPropertiesKeyMenu(table) as MenuKeys).flat(3);

test('entries are there where they mean something for the table', () => {
  expect(keys()).not.toContain('ShowColSubtotal');
  expect(keys()).not.toContain('bDDSameTable'); // with two dimensions a row can't be opened in its table
  Object.assign(table, { bIndent: true, nPivots: 0 });
  expect(keys()).toContain('bDDSameTable');
  Object.assign(table, { sRanges: '3_XWSep_10' });
  expect(keys()).not.toContain('bDDSameTable');
  Object.assign(table, { bIndent: false, nPivots: 2, sPivots: '-1', bPivDateRange: true, nSortBySubtotals: 2 });
  expect(keys()).toEqual(expect.arrayContaining(['ShowColSubtotal', 'OrdColPiv', 'Ranges']));
  const [, , , sort] = getPropertiesDescMenu(table);
  expect(sort).toEqual([
    'Sort',
    'Columns',
    expect.stringMatching(/^Advanced sort/),
    'Order Pivot Period_XWSep__XWSep_1',
    ['Sort subtotals', 'Default', 'Yes', '*No'],
  ]);
  page.sLogginFrom = 'appDashboards';
  for (const key of ['bFreezeDims', 'Colors', 'Ranges']) expect(keys()).not.toContain(key);
});

test('where no languages are offered, an analysis and a report have no entry for them', () => {
  for (const [isReport, known] of [
    [false, 'Duplicate'],
    [true, 'Page setup'],
  ] as const) {
    page.IsReport = isReport;
    Properties(new MouseEvent('click'));
    const names = rowsOf(page.jovrelRootMenu).flat();
    expect(names).toContain(known);
    expect(names).not.toContain(''); // an entry without a name
  }
});

test('beside the open tree, the menu still opens below its button', () => {
  Object.assign(parent, { bXShowTree: true, nTreeWidth: 200 });
  const places = [150, 250].map((clientX) => {
    Properties(new MouseEvent('click', { clientX, clientY: 10 }));
    const { left, top } = page.jovrelRootMenu?.div?.style ?? {};
    return [left, top];
  });
  for (const name of ['bXShowTree', 'nTreeWidth']) Reflect.deleteProperty(parent, name);
  expect(places).toEqual([
    ['0px', '0px'],
    ['50px', '0px'],
  ]);
  expect(page.jovrelMenuLeftMinus).toBe(0);
});
