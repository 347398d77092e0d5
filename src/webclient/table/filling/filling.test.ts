import { expect, test } from 'vitest';
import { page } from '../../../page';
import { declareCell } from '../../cells/testCells';
import { MAX_ROWS } from '../grid/grid';
import {
  NFF_Above,
  NFM_Comparative,
  NFT_Calculated,
  NFT_Dimension,
  NFT_Indicator,
  NFT_Period,
  NFV_Customized,
} from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { columnOf, tableOf } from '../model/testTable';
import { fedTable, shownRows } from './testFilling';

const REGION = { nType: NFT_Dimension, nKey: 1 };
const PRODUCT = { nType: NFT_Dimension, nKey: 2 };
const SALES = { nType: NFT_Indicator, nKey: 11, sFormat: '#,##0' };
const UNITS = { nType: NFT_Indicator, nKey: 12, sFormat: '0.00' };

const ROWS = [
  ['1 North', '1 Tea', 1200, 5],
  ['1 North', '2 Coffee', 300, 1],
  ['2 South', '1 Tea', 700, 8],
  ['1 North', '1 Tea', 100, 2],
];

test('details, subtotals of the first dimension, and the total', () => {
  const table = fedTable([REGION, PRODUCT, SALES, UNITS], ROWS);
  Object.assign(table, { sTotalTitle: 'All' });
  table._setcellsoffline();
  expect(shownRows(table)).toEqual([
    'North | Coffee | 300 | 1.00',
    'North | Tea | 1,300 | 7.00',
    'North | Total | 1,600 | 8.00',
    'South | Tea | 700 | 8.00',
    'South | Total | 700 | 8.00',
    'All |  | 2,300 | 16.00',
  ]);
});

test('what the page leaves out of columns comes with their data: name, format, month, and whether a filter is their own', () => {
  const sales = { nType: NFT_Indicator, nKey: 11 };
  const onlyTea = { sFilter: '[Product].[Key].[1]', sLevels: '2' };
  const rows = ROWS.flatMap((row) => [
    ['2024-02-01 Feb', ...row],
    ['2024-03-01 Mar', ...row],
  ]);
  const settings = { bTendencia: 1, aIndNames: ['Sales', 'Units'] };
  const table = fedTable([REGION, sales, { ...sales, ...onlyTea, sName: 'Tea', sFormat: '0.0' }], rows, settings);
  const saved = table._Save();
  table._setcellsoffline();
  expect(table._Save()).toBe(saved); // the indicator may get another name
  expect([2, 3].map((id) => columnOf(table, id)._getName())).toEqual(['Sales', 'Tea']);
  expect(shownRows(table)).toEqual(['North | 1,600 | 1300.0', 'South | 700 | 700.0', ' | 2,300 | 2000.0']);
  table._refresh();
  expect(shownRows(table).at(0)).toBe('North | 1,600 | 1300.0');
});

test('an indicator that was chosen before its data came gets its name and format with them', () => {
  const table = fedTable([REGION, { nType: NFT_Indicator, nKey: 12 }], ROWS, { aIndNames: ['Sales', 'Units'] });
  const cell = declareCell('TD1Col2');
  cell.compID = ''; // no data yet
  table._ExecIndsChange(11);
  expect(columnOf(table, 2)).toMatchObject({ sName: 'Ind 11', sFormat: '#,##0.00' });
  cell.compID = 'TD1';
  table._restoreFromMD();
  table._setcellsoffline();
  expect(columnOf(table, 2)).toMatchObject({ sName: 'Sales', sFormat: '#,##0' });
});

test('where the data have no value, no total of other data stays', () => {
  const share = { nType: NFT_Calculated, sFormula: '{(2) Sales}/{(3)(+) Total Units}', sFormat: '0.0' };
  const rows = [['1 North', '1 Tea', 1200, null]];
  const table = fedTable([REGION, SALES, { ...UNITS, nTotal: 95 }, share], rows); // as the page came
  Object.assign(table, { bShowZeros: true, bShowTotal: true });
  table._setcellsoffline();
  table._refresh();
  expect(shownRows(table)).toEqual(['North | 1,200 |  | 0.0', ' | 1,200 | 0.00 | 0.0']);
});

test("a column shows all members of a dimension whose filters don't reach it, and its own ones once it follows a filter", () => {
  const sales = { nType: NFT_Indicator, nKey: 11, TempPK: 4 }; // the page tells their periods
  const table = fedTable([REGION, sales, sales, sales], ROWS);
  Object.assign(columnOf(table, 3), { sNoFilterDims: '2', bMustFillAlone: true });
  columnOf(table, 4).sFilter = '[Product].[Key].[1]';
  Object.assign(table, { sFilter: '[Product].[Key].[2]', sLevelsF: '2' });
  table._setcellsoffline();
  expect(shownRows(table)[0]).toBe('North | 300 | 1,600 | ');
  table.sFilter = '';
  table._setcellsoffline();
  expect(shownRows(table)[0]).toBe('North | 1,600 | 1,600 | 1,300');
});

test('other scripts fill single kinds of rows, and show pivots in the order of their keys', () => {
  const table = Object.assign(fedTable([REGION, PRODUCT, SALES], ROWS), { sTotalTitle: 'All' });
  table._FillData();
  table._FillData(null, 1, 1, true);
  table._FillData(null, 1, 99, false, true);
  expect(shownRows(table).slice(1, 6)).toEqual([
    'North | Tea | 1,300',
    'North | Total | 1,600',
    'South | Tea | 700',
    'South | Total | 700',
    'All |  | 2,300',
  ]);
  Object.assign(table, { sPivots: '7', bPivOrderKey: true }).filled.aPivotsDTK = [true];
  for (const key of ['2', '10', '9']) table._CloneColPivot(columnOf(table, 3), key, [key], 1, true, false);
  expect(table.aCoslIDs).toEqual([1, 2, 3, '3\t2', '3\t9', '3\t10']);
});

test('clones that other scripts make are in order before the table names its pivots', () => {
  const clonesFor = (keys: string[], bPivOrderKey = false) => {
    const table = Object.assign(tableOf(SALES), { bPivOrderKey });
    table.filled.aPivotsDTK = bPivOrderKey ? [true] : null;
    for (const key of keys) table._CloneColPivot(columnOf(table, 1), key, key.split('\t'), 1, true, false);
    return table.aCoslIDs.slice(1).map((id) => String(id).slice(2));
  };
  expect(clonesFor(['b', 'a\t2', 'a\t1'])).toEqual(['a\t1', 'a\t2', 'b']);
  expect(clonesFor(['2', '10', '9'], true)).toEqual(['2', '9', '10']);
});

test('a tooltip, which leaves out the first dimension, names the groups in the next', () => {
  const table = Object.assign(fedTable([REGION, PRODUCT, SALES], ROWS), { bShowAsTooltip: true });
  table._setcellsoffline();
  expect(shownRows(table)).toEqual([
    'Coffee | 300',
    'Tea | 1,300',
    'North | 1,600',
    'Tea | 700',
    'South | 700',
    ' | 2,300',
  ]);
});

test('dimensions that open level by level share a column, which leaves no room for attributes', () => {
  const table = fedTable([{ ...REGION, bAtributes: true, Atribs: ['1'] }, PRODUCT, SALES], ROWS);
  table.sPreloadedDims = '1,2';
  table._setcellsoffline();
  expect([columnOf(table, 1).bAtributes, table.bIndent]).toEqual([false, true]);
});

test('sums stand above what they sum up when asked for', () => {
  const table = fedTable([REGION, PRODUCT, SALES, UNITS], ROWS);
  Object.assign(table, { bShowRowTotalAbove: true, sTotalTitle: 'All' });
  table._setcellsoffline();
  expect(shownRows(table)).toEqual([
    'All |  | 2,300 | 16.00',
    'North | Total | 1,600 | 8.00',
    'North | Coffee | 300 | 1.00',
    'North | Tea | 1,300 | 7.00',
    'South | Total | 700 | 8.00',
    'South | Tea | 700 | 8.00',
  ]);
  expect(table.nTotalRow).toBe(1);
});

test('subtotals sum up the rows that a rule leaves, the row of others those that it hides', () => {
  const ruled = {
    ...SALES,
    nVisibility: NFV_Customized,
    PersonalizedFilterType: NFF_Above,
    PersonalizedFilterValue: '500',
  };
  const table = fedTable([REGION, PRODUCT, ruled, UNITS], ROWS);
  Object.assign(table, { bShowOthers: true, bShowTotal: true, sTotalTitle: 'All' });
  table._setcellsoffline();
  table._refresh();
  expect(shownRows(table)).toEqual([
    'North | Tea | 1,300 | 7.00',
    'North | Total | 1,300 | 7.00',
    'South | Tea | 700 | 8.00',
    'South | Total | 700 | 8.00',
    'Others |  | 300 | 1.00',
    'All |  | 2,300 | 16.00',
  ]);
});

test('the row of others leaves out visible rows however many there are', () => {
  const above = { nVisibility: NFV_Customized, PersonalizedFilterType: NFF_Above, PersonalizedFilterValue: '1' };
  const data = Array.from({ length: 3200 }, (_, member) => [`${member + 1} Member`, member < 3 ? 1 : 5]);
  const table = fedTable([REGION, { ...SALES, ...above }], data, { aDims: ['1'], aIndKeys: ['11'] });
  table.bShowOthers = true;
  table._setcellsoffline();
  expect([shownRows(table).at(-2), table.filled.sWhereWithVisibility]).toEqual(['Others | 3', '']);
});

const SHOPS = [
  ['1 North', '2 Coffee', '9 Shop', 1200],
  ['1 North', '2 Coffee', '10 Web', 300],
  ['1 North', '10 Tea', '10 Web', 40],
  ['2 South', '10 Tea', '10 Web', 700],
  ['2 South', '9 Milk', '9 Shop', 50],
];

test('members of pivots make columns, and so do their sums', () => {
  const table = fedTable([REGION, SALES], SHOPS, { aDims: ['1', '2', '3'], aIndKeys: ['11'] });
  Object.assign(table, {
    sPivots: '2,3',
    aPivots: ['2', '3'],
    nPivots: 2,
    bShowColTotal: true,
    bShowColSubtotal: true,
  });
  table._setcellsoffline();
  table._setcellsoffline();
  expect(membersOf(table)).toEqual([
    'Coffee Shop',
    'Coffee Web',
    'Coffee ÿ',
    'Milk Shop',
    'Milk ÿ',
    'Tea Web',
    'Tea ÿ',
    'ÿ',
  ]);
  expect(shownRows(table)).toEqual([
    'North | 1,200 | 300 | 1,500 |  |  | 40 | 40 | 1,540',
    'South |  |  |  | 50 | 50 | 700 | 700 | 750',
    ' | 1,200 | 300 | 1,500 | 50 | 50 | 740 | 740 | 2,290',
  ]);
});

test('subtotals and the row of others have sums of pivots too', () => {
  const above = { nVisibility: NFV_Customized, PersonalizedFilterType: NFF_Above, PersonalizedFilterValue: '50' };
  const table = fedTable([REGION, PRODUCT, { ...SALES, ...above }], SHOPS, {
    aDims: ['1', '2', '3'],
    aIndKeys: ['11'],
  });
  Object.assign(table, { sPivots: '3', aPivots: ['3'], nPivots: 1, bShowColTotal: true, bShowOthers: true });
  table._setcellsoffline();
  expect(shownRows(table)).toEqual([
    'North | Coffee | 1,200 | 300 | 1,500',
    'North | Total | 1,200 | 300 | 1,500',
    'South | Tea |  | 700 | 700',
    'South | Total |  | 700 | 700',
    'Others |  | 50 | 40 | 90',
    ' |  | 1,250 | 1,040 | 2,290',
  ]);
});

test('a rule for a single member may be about its share of the total', () => {
  const share = { nType: NFT_Calculated, sFormula: '{(2) Sales}/{(2)(+) Total Sales}', sFormat: '0.00' };
  const aPivColsVis = { '3\t10': '3|3_XWSChr9_10,3,2@0.5' };
  const table = fedTable([REGION, SALES, { ...share, aPivColsVis }], SHOPS, {
    aDims: ['1', '2', '3'],
    aIndKeys: ['11'],
  });
  Object.assign(table, { sPivots: '3', aPivots: ['3'], nPivots: 1 });
  table._setcellsoffline();
  table._refresh();
  expect(shownRows(table)).toEqual(['South | 50 | 0.04 | 700 | 0.67']);
});

test('the columns of a member stand together, in the order of numeric keys when asked for', () => {
  const rows = SHOPS.map((row) => [...row, 1]);
  const table = fedTable([REGION, SALES, UNITS], rows, { aDims: ['1', '2', '3'], aDimsDTK: [1, 1, 1] });
  Object.assign(table, { sPivots: '2', aPivots: ['2'], nPivots: 1, bShowColTotal: true, bPivOrderKey: true });
  table._setcellsoffline();
  expect(membersOf(table)).toEqual(['Coffee', 'Coffee', 'Milk', 'Milk', 'Tea', 'Tea', 'ÿ', 'ÿ']);
  expect(shownRows(table)[0]).toBe('North | 1,500 | 2.00 |  |  | 40 | 1.00 | 1,540 | 3.00');
});

const MONTHS = [
  ['2024-03-01 March', '1 North', 1200],
  ['2024-04-01 April', '1 North', 700],
  ['2024-04-01 April', '2 South', 50],
];
const BY_MONTH = { aDims: ['1'], aIndKeys: ['11'], bTendencia: 1 };

test('values of a period are set against those of others', () => {
  const compared = { nMask: NFM_Comparative, nTypeVar: 3, TempCompFI: '2024-03-01', TempCompAllPeriods: '2024-03-01' };
  const april = { ...SALES, TempFI: '2024-04-01' };
  const table = fedTable(
    [REGION, { ...april, ...compared }, april, { ...SALES, TempFI: '2024-03-01' }],
    MONTHS,
    BY_MONTH,
  );
  table._setcellsoffline();
  expect(shownRows(table)).toEqual(['North | -500 | 700 | 1,200', 'South | 50 | 50 | ', ' | 750 | 750 | 1,200']);
  const series = table.Table.cells.map(({ Col }) =>
    [...(Col[1]?.aTrendDates ?? [])].map(([date, { Value }]) => [date, Value]),
  );
  expect(series).toEqual([[], [['2024-03-01', 1200]], [['2024-03-01', '']], [['2024-03-01', 1200]]]);
});

test('periods make columns or rows', () => {
  const months = '2024-04-01,2024-03-01';
  const pivoted = fedTable([REGION, SALES], MONTHS, BY_MONTH);
  Object.assign(pivoted, { sPivots: '-1', aPivots: ['-1'], nPivots: 1, PivAllPeriods: months, bShowColTotal: true });
  pivoted._setcellsoffline();
  expect(membersOf(pivoted)).toEqual(['March', 'April', 'ÿ']);
  expect(shownRows(pivoted)).toEqual(['North | 1,200 | 700 | 1,900', 'South |  | 50 | 50', ' | 1,200 | 750 | 1,950']);

  const period = { nType: NFT_Period, nKey: 4, TempAllPeriods: months };
  const listed = fedTable([REGION, period, SALES], MONTHS, BY_MONTH);
  listed._setcellsoffline();
  expect(shownRows(listed)).toEqual([
    'North | March | 1,200',
    'North | April | 700',
    'South | April | 50',
    ' |  | 1,950',
  ]);

  const shops = MONTHS.map(([month = '', region = '', sales = 0]) => [month, region, '7 Shop', sales]);
  const both = fedTable([REGION, period, SALES], shops, { ...BY_MONTH, aDims: ['1', '3'] });
  Object.assign(both, { sPivots: '3', aPivots: ['3'], nPivots: 1, bShowColTotal: true });
  both._setcellsoffline();
  expect(shownRows(both)).toEqual([
    'North | March | 1,200 | 1,200',
    'North | April | 700 | 700',
    'South | April | 50 | 50',
    ' |  | 1,950 | 1,950',
  ]);
});

test('where a rule hides single months of a member, totals and the row of others count months, too', () => {
  const months = [
    ['2024-03-01 March', '1 North', 200, 10, 1],
    ['2024-04-01 April', '1 North', 40, 4, 3],
    ['2024-04-01 April', '2 South', 10, 20, 1],
  ];
  const above = { nVisibility: NFV_Customized, PersonalizedFilterType: NFF_Above, PersonalizedFilterValue: '100' };
  const period = { nType: NFT_Period, nKey: 4, TempAllPeriods: '2024-03-01,2024-04-01' };
  const rowsWith = (settings: Partial<cJovrelTable>) => {
    const weighted = { ...BY_MONTH, aIndKeys: ['11', '12'], aIndTypes: [0, 1] };
    const table = fedTable([REGION, period, { ...SALES, ...above }, UNITS], months, weighted);
    Object.assign(table, settings)._setcellsoffline();
    table._refresh();
    return shownRows(table);
  };
  expect(rowsWith({ bShowTotal: true, bShowTotalVis: true })).toEqual([
    'North | March | 200 | 10.00',
    ' |  | 200 | 10.00',
  ]);
  expect(rowsWith({ bShowOthers: true })).toEqual(['North | March | 200 | 10.00', 'Others |  | 50 | 8.00']);
});

test('the rows of a single month do not name it: it has its column all the same', () => {
  const march = [
    ['1 North', '1 Shop', 1200],
    ['2 South', '1 Shop', 50],
  ];
  const table = fedTable([REGION, SALES], march, { aDims: ['1', '2'], aIndKeys: ['11'] });
  Object.assign(table, { sPivots: '2,-1', aPivots: ['2', '-1'], nPivots: 2 });
  Object.assign(table, { PivAllPeriods: '2024-03-01', sPerFormat: 'mmm yyyy' });
  table._setcellsoffline();
  expect(membersOf(table)).toEqual(['Shop Mar 2024']);
  expect(shownRows(table)).toEqual(['North | 1,200', 'South | 50', ' | 1,250']);
});

test('details are painted as the data and their alarms say, and never as markup', () => {
  const data = [["1 O'Hara & <b>Co<br>", 5, 0]];
  const table = fedTable([REGION, SALES, UNITS], data, {
    aDims: ['1'],
    aIndAlarms: [[[7, '<', '10', '', '', true, 0]]],
  });
  Object.assign(page, { aProperties: { 7: ['', 'Low', 'FF0000', 'FFEEEE', '', '', true, false, false, 'low.gif'] } });
  table.bShowColTotal = true; // of pivots, which the table doesn't have
  table._setcellsoffline();
  const [member, low, zero] = table.Table.cells[1]?.Col ?? [];
  expect(member).toMatchObject({
    Text: 'O&#39;Hara &amp; &lt;b&gt;Co<br>',
    KeyValue: '1',
    SoloKeyValue: '1',
    Alignment: 0,
  });
  expect(low).toMatchObject({ Text: '5', ForeColor: 'FF0000', BackColor: 'FFEEEE', FontBold: true, Picture: '' });
  expect(zero).toMatchObject({ Text: '', KeyValue: 0, Alarms: '', FontBold: false });
});

test('a table that is cut says so, and its total counts all', () => {
  const data = Array.from({ length: MAX_ROWS + 1 }, (_, member) => [`${member + 1} Member`, 1]);
  const table = fedTable([REGION, SALES], data, { aDims: ['1'], aIndKeys: ['11'] });
  table._setcellsoffline();
  expect([table.filled.nCountNormalRows, table.filled.hasMoreRows, shownRows(table).at(-1)]).toEqual([
    50_000,
    true,
    ' | 50,001',
  ]);
});

/** What the shown columns stand for. */
function membersOf(table: cJovrelTable): string[] {
  return columnsOf(table).flatMap((column) => (column.nOriginalId === -1 ? [] : [column.aPivotDesc].flat().join(' ')));
}
