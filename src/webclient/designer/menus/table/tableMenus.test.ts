import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { LOADED } from '../../../table/model/arrival';
import * as codes from '../../../table/model/codes';
import { setTableWithId } from '../../../table/model/tablesOfPage';
import { tableOf } from '../../../table/model/testTable';
import { getAddMenu } from './addMenu';
import { getPropsMenu } from './properties/propertiesMenu';
import { getShowColMenu } from './shownColumnMenu';

type Builder = typeof getPropsMenu;
/** "*key" is ticked, "key!" can't be chosen; a submenu stands under its title. */
type Rows = (string | { [title: string]: Rows })[];

function rowsOf(keys: readonly unknown[], labels: readonly unknown[]): Rows {
  return keys.map((key, place) => {
    const label = labels[place + 1];
    if (Array.isArray(key) && Array.isArray(label))
      return { [String(label[0]).split('_XWSep_')[0] ?? '']: rowsOf(key, label) };
    const [name = '', , isDisabled] = String(label).split('_XWSep_');
    return `${name.startsWith('*') ? '*' : ''}${key}${isDisabled === '1' ? '!' : ''}`;
  });
}

function menuOf(build: Builder, component: string, option?: string): Rows {
  const keys: unknown[] = ['before'];
  const labels: unknown[] = ['', 'Before'];
  const count = build(keys, labels, 1, Number.parseInt(component, 10), component, option);
  expect([keys.length, labels.length]).toEqual([count, count + 1]);
  return rowsOf(keys, labels).slice(1);
}

const submenu = (rows: Rows, title: string): Rows =>
  rows.flatMap((row) => (typeof row === 'object' && row[title]) || []);

/** Settings of a table by their places, and of its columns by theirs. */
function tell(tableId: string, settings: object): void {
  page.aMetaTD = { [tableId]: Object.assign([], settings) };
}

beforeEach(() => {
  Object.assign(page, {
    oEASJovrelTable: {},
    aColsEdit: {},
    aDimsKeysOrig: { TD1: [1, 2, 3] },
    aTplKeysMenu: null,
    aTplDescMenu: null,
    aTemplateKeys: [4],
    aTemplateNames: ['Grey'],
    aDimKeys: { 7: [1, 2, 3] },
    aDimNames: { 7: ['A', 'B', 'C'] },
    aDimGroups: { 7: ['', '', ''] },
  });
});

test('a pivot table takes the dimensions that it lacks, as rows or as columns', () => {
  tell('TD1', { 38: 4, 43: 1, 44: 7, 55: '2' });
  const add = submenu(menuOf(getAddMenu, '155_1'), 'Add');
  expect(add).toEqual([
    { Dimension: ['DIM,1', 'DIM,3'] },
    { 'Pivot dimension': ['DPD,', '-1', 'PDD,', '-1', 'PIV,1', 'PIV,3'] },
    'ADDINDSTD',
    'ADDCALC',
  ]);
  tell('TD1', { 43: 0, 44: 7, 55: '1,2,3' }); // all periods together make no columns
  const none = [{ Dimension: [] }, { 'Pivot dimension': [] }];
  expect(submenu(menuOf(getAddMenu, '155_1'), 'Add')).toEqual([...none, 'ADDINDSTD', 'ADDCALC']);
  tell('TD1', { 38: 4, 43: 1, 44: 7, 55: '1,2,3' }); // what makes columns can still be taken back
  expect(submenu(menuOf(getAddMenu, '155_1'), 'Add')[1]).toEqual({ 'Pivot dimension': ['DPD,', '-1', 'PDD,'] });
  tell('TD1', { 50: [0, ['Dimension', 'A']], 51: [['DIM,1']], 52: [0, ['Half']] });
  expect(submenu(menuOf(getAddMenu, '155_1'), 'Add')).toEqual([{ Dimension: ['DIM,1'] }, 'ADDINDSTD', 'ADDCALC']);
});

test('a chronological table takes rows, attributes and periods', () => {
  tell('TD105', { 33: '1' });
  expect(menuOf(getAddMenu, '82_5')).toEqual([{ Add: ['ADDCALC!', 'ADDCALCROW', 'ADDINDS', 'ADDDATES'] }]);
});

test('of columns that take turns, those are offered that don’t show', () => {
  const columns = { C5: ['', '', 'a', 1], C6: ['', '', 'b', 1], C7: ['', '', 'c', '6'], C8: ['', '', 'd', 4] };
  tell('TD1', { 26: '5_6_7_8', 27: '6', 37: [5, 6, 7, 8], ...columns });
  expect(menuOf(getShowColMenu, '155_1')).toEqual(['SHOWCOL_5', 'SHOWCOL_7']);
  tell('TD1', { 26: '5_6_7', 27: 9, 37: [5, 6, 7], ...columns });
  expect(menuOf(getShowColMenu, '155_1')).toEqual(['SHOWCOL_6', 'SHOWCOL_7']);
  expect(menuOf(getShowColMenu, '82_1')).toEqual([]);

  const nType = codes.NFT_Indicator;
  const table = tableOf({ nType, sName: 'Amount' }, { nType, sName: 'Cost' });
  setTableWithId('TD1', Object.assign(table, { nDataFromGJD: LOADED, sShowHideCols: '1_2', nShowHideCons: 1 }));
  expect(menuOf(getShowColMenu, '155_1')).toEqual(['SHOWCOL_2']);
  expect([26, 27, 37].map((place) => page.aMetaTD.TD1?.[place])).toEqual(['1_2', 1, [1, 2]]);
});

test('the settings of a pivot table are ticked as the server’s page tells, or as the table is by now', () => {
  const columns = { C3: ['', '', 'Cost', 1, 0], C4: ['', '', 'Units', 1, 1] };
  tell('TD1', { 1: '1', 12: 1, 13: 1, 17: 1, 18: 1, 20: 2, 25: 0, 31: 1, 37: [3, 4], 43: 1, ...columns });
  const told = menuOf(getPropsMenu, '155_1', 'WDMenuTableProps');
  const shown = submenu(told, 'Show');
  expect(shown).toEqual(
    expect.arrayContaining(['*ShowZeros', '*SumCols', 'ShowSubPorc', 'ShowRowTotalAbove!', 'bDDSameTable']),
  );
  expect(submenu(shown, 'Show Hidden Columns')).toEqual(['ShowHiddenCols', '-1', 'ShowHiddenCols_3']);
  expect(submenu(shown, 'Group Rows')).toEqual(['*GrpR0', 'GrpR2', 'GrpR1']);
  expect(submenu(told, 'Sort')).toEqual([
    'ColsOrder!',
    'AdvOrder',
    'OrdColPiv!',
    { 'Sort subtotals': ['SrtS0', 'SrtS1', '*SrtS2'] },
  ]);
  expect(submenu(told, 'Template')).toEqual(['TEM,4', '-1', 'TEM,More']);

  const table = tableOf(
    { nType: codes.NFT_Dimension, sName: 'Region' },
    { nType: codes.NFT_Indicator, bVisible: false, sName: 'Cost_XWEnter_of goods' },
    { nType: codes.NFT_Indicator, bVisiblePivot: false, sName: 'Units' }, // stands there once for each member
  );
  Object.assign(table, { nPivots: 2, sPivots: '4,5', bShowColSubtotal: true, bShowZeros: false, sRanges: '1' });
  setTableWithId('TD1', table);
  const now = menuOf(getPropsMenu, '155_1', 'MenuTableProps');
  const parts = submenu(now, 'Show');
  expect(parts).toEqual(expect.arrayContaining(['ShowZeros', 'SumCols', '*ShowColSubtotal', 'ShowSubPorc']));
  expect(parts).not.toContain('bDDSameTable');
  expect(submenu(parts, 'Show Hidden Columns')).toEqual(['ShowHiddenCols', '-1', 'ShowHiddenCols_2']);
  const labels: unknown[] = [];
  getPropsMenu([], labels, 0, 155, '155_1', 'MenuTableProps');
  expect(labels.flat(3)).toContain('Cost of goods'); // its title has two lines
  expect(submenu(now, 'Sort')).toEqual(expect.arrayContaining(['OrdColDPiv', 'OrdColDPivKey']));
  expect(now).toContain('*Ranges');
});

test('what the menu is for decides what it has besides', () => {
  tell('TD1', { 21: 1, 28: '', 87: 1, 88: 0 });
  const menus = ['WDMenuTableProps', 'MenuTableProps', 'MenuTablePropsGrp'].map((option) =>
    menuOf(getPropsMenu, '155_1', option).map((row) => (typeof row === 'string' ? row : Object.keys(row)[0])),
  );
  const submenus = ['Format', 'Show', 'Sort'];
  const whole = ['ShowHideTable', 'FilterTable', '-1'];
  expect(menus).toEqual([
    [...submenus, 'Ranges', 'Template'],
    [...whole, ...submenus, 'Ranges', 'Template'],
    [...whole, ...submenus],
  ]);
});

test('the settings of a chronological table', () => {
  tell('TD105', { 4: 0, 29: '23', 33: 1, 46: 0, 60: 2, 61: 0 });
  expect(menuOf(getPropsMenu, '82_5', 'WDMenuTableProps')).toEqual([
    {
      Format: [
        'ShowAlarms',
        'Colors',
        'ShowSubtotalLine!',
        { Wordwrap: ['WordWrap0', '*WordWrap2', 'WordWrap1'] },
        { Rows: [{ Size: ['RowSize15', '*RowSize23', 'RowSize31'] }] },
      ],
    },
    {
      Show: [
        'ShowZeros',
        '*ShowRowTotalAbove',
        { 'Pivot total to the right': ['*ShowTotalPivotRight0', 'ShowTotalPivotRight2', 'ShowTotalPivotRight1'] },
      ],
    },
    { Sort: ['RowsOrder', 'ColsOrder'] },
    { Priority: ['CalcRowsFirst', '*CalcColsFirst'] },
    'TEM,More',
  ]);
});
