import { beforeEach, expect, test, vi } from 'vitest';
import type { StagePage } from '../../../page';
import { fedTable, shownRows } from '../filling/testFilling';
import * as codes from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { columnOf } from '../model/testTable';
import { takeRuleBack } from './visibility';

const REGION = { nType: codes.NFT_Dimension, nKey: 1 };
const PRODUCT = { nType: codes.NFT_Dimension, nKey: 2 };
const SALES = { nType: codes.NFT_Indicator, nKey: 11, sName: 'Sales', sFormat: '#,##0' };
const UNITS = { nType: codes.NFT_Indicator, nKey: 12, sName: 'Units', sFormat: '0' };

const PRICE = { nType: codes.NFT_Calculated, sFormula: '{(2) Sales}/{(3) Units}', sFormat: '0.0' };

const ROWS = [
  ['1 North', '1 Tea', 1200, 5],
  ['1 North', '2 Coffee', 300, 1],
  ['2 South', '1 Tea', 700, 8],
];

const sent: unknown[][] = [];
const stage = window as unknown as StagePage;
beforeEach(() => {
  sent.length = 0;
  Object.assign(stage, { nAuxStage: 12, EASParams: (...command: string[]) => sent.push(command) });
});

/** Filled and ready for commands, on a stage. */
function readyTable(columns: Partial<cJovrelTableColumn>[], values: Partial<cJovrelTable> = {}): cJovrelTable {
  const table = Object.assign(fedTable(columns, ROWS), { bShowTotal: true, sTotalTitle: 'All' }, values);
  table._setcellsoffline();
  table._refresh();
  return table;
}

function order(table: cJovrelTable): string {
  return table.aCoslIDs.join();
}

test('what the page has no data for, and value ranges, is left to the server', () => {
  const fresh = fedTable([REGION, SALES], ROWS);
  fresh._easdrop('OPD', '1000');
  fresh._easdrop('ShowFilter', '');
  expect([fresh.nDivisor, fresh.bShowFilter]).toEqual([1, true]);
  const ranges = readyTable([REGION, SALES], { sRanges: 'x' });
  ranges._easdrop('ShowFilter', '');
  const analysis = readyTable([REGION, SALES], { bEAS: true, nPivots: 1 });
  analysis._easdrop('SeeAs', '2,1');
  analysis._easdrop('Visibility', '2,1');
  expect(columnOf(analysis, 2).nVisibility).toBe(codes.NFV_80_20);
  expect(sent).toEqual([
    ['OPD', '1000'],
    ['ShowFilter', ''],
    ['SeeAs', '2,1'],
    ['Visibility', '2,1'],
  ]);
});

test('a changed table is written into the page, and offers to be saved and restored', () => {
  document.body.innerHTML = '<input id="TD1Solo_12"><table><thead id="HTD1"></thead><tbody id="BTTD1"></tbody></table>';
  const table = readyTable([REGION, SALES], {
    OnClick: `onmousemove="ShowTBTable(event,'',['PrintTableTD1','x'],['Print_XWSep_printbook.gif','X'])"`,
  });
  table._easdrop('GrafCol', 2);
  table._easdrop('unknown', '');
  expect(document.querySelector('input')?.value).toBe(table._Save());
  expect(document.getElementById('HTD1')?.dataset.onmousemove).toBe(
    "ShowTBTable(event,'',['PrintTableTD1','1,TD1_12','Save,TD1_12','x']," +
      "['Print_XWSep_printbook.gif','Restore_XWSep_tb_restore.gif','Save_XWSep_toolbar_guardar_chico.gif','X'])",
  );
});

test('a table that is painted again with the same rows shows those that are ticked beside it', () => {
  const table = readyTable([REGION, SALES], { EscId: 'TD1' });
  const SHTF = vi.fn();
  Object.assign(stage, { SHTF });
  for (const word of ['SHOWCOL', 'HIDE']) table._easdrop(word, '2');
  expect(SHTF.mock.calls).toEqual([['TD1', null]]);
});

test('a calculation from the first column that shows follows those that people switch between', () => {
  const twice = { nType: codes.NFT_Calculated, sFormula: '{(R1) Relative column} * 2', sFormat: '0' };
  const table = readyTable([REGION, SALES, UNITS, twice], { sShowHideCols: '2_3', nShowHideCons: 3 });
  expect(shownRows(table)).toEqual(['North | 6 | 12', 'South | 8 | 16', 'All | 14 | 28']);
  table._easdrop('SHOWCOL', '2');
  expect(shownRows(table)).toEqual(['North | 1,500 | 3000', 'South | 700 | 1400', 'All | 2,200 | 4400']);
});

test('columns are added, moved, hidden, shown and taken out', () => {
  const table = readyTable([REGION, SALES]);
  table._easdrop('AddDim', '3,2_XWSep_9,3_XWS_more');
  table._easdrop('AddInd', '12');
  expect(order(table)).toBe('1,3,2,4');
  expect(columnOf(table, 4)).toMatchObject({ sName: 'Ind 12', sFormat: '#,##0.00' });
  table._easdrop('MOVEC', 'MOVEC,1,3');
  expect([order(table), columnOf(table, 1).nLevel]).toEqual(['3,1,2,4', 2]);
  table._easdrop('MOVEC', 'MOVEC,4,2');
  expect(order(table)).toBe('3,1,4,2');
  for (const id of ['2', '3', '1', '4']) table._easdrop('HIDE', id);
  expect(columnOf(table, 2).bVisible).toBe(false);
  expect(columnOf(table, 4).bVisible, 'people need its menu').toBe(true);
  table._easdrop('ShowHiddenCols', '');
  expect(columnOf(table, 2).bVisible).toBe(true);
  table._easdrop('DelCol', '3');
  table._easdrop('DelCol', '1');
  expect(order(table)).toBe('1,4,2');
  expect(columnOf(table, 1)).toMatchObject({ nType: codes.NFT_None, sName: '' });
  table._easdrop('DelCol', '4');
  table._easdrop('AddInd', '12');
  expect(order(table)).toBe('1,2,5'); // the page still knows things of the fourth
});

test('pivots come and go with their columns', () => {
  const table = readyTable([REGION, SALES, UNITS], { bShowTotalVis: true });
  table._easdrop('AddPiv', '3,2');
  expect(table.aCoslIDs.map(String).sort()).toEqual(['1', '2', '2\t1', '2\t2', '3', '3\t1', '3\t2']);
  table._easdrop('ColTotal', `2,${codes.NFA_Maximum}`);
  const teaSales = columnOf(table, '2\t1').nColumn;
  expect(table.Table.cells.map(({ Col }) => Col[teaSales]?.Text).slice(1)).toEqual(['1,200', '700', '1,200']);
  table._easdrop('GrafCol', '2');
  expect([2, '2\t1', '3\t1'].map((id) => columnOf(table, id).bPlotted)).toEqual([false, false, true]);
  table._easdrop('DelPiv', '');
  expect([order(table), table.nPivots]).toEqual(['1,2,3', 0]);
  expect(shownRows(table)).toEqual(['North | 1,500 | 6', 'South | 700 | 8', 'All | 1,500 | 14']);
  Object.assign(table, { sPivots: '4,-1', nPivots: 2 })._easdrop('AddPiv', '3,9_XWSep_5,8');
  expect(table.sPivots).toBe('4,9,-1');
});

test('rows are sorted, picked and summed up', () => {
  const table = readyTable([REGION, PRODUCT, SALES], { bShowRowSubtotal: false });
  table._easdrop('ORDER', 'ORDER,0,1,3');
  expect(shownRows(table)).toEqual([
    'North | Tea | 1,200',
    'South | Tea | 700',
    'North | Coffee | 300',
    'All |  | 2,200',
  ]);
  expect(columnOf(table, 3)).toMatchObject({ bApplyOrder: true, bOrderDesc: true });
  table._easdrop('Visibility', `3,${codes.NFV_Customized},${codes.NFF_Above}@500@0@0@0@0@0`);
  expect(shownRows(table)).toEqual(['North | Tea | 1,200', 'South | Tea | 700', 'All |  | 2,200']);
  table._easdrop('SumRows', '');
  expect(shownRows(table)).toEqual(['North | Tea | 1,200', 'South | Tea | 700']);
  table._easdrop('OPD', '100');
  expect([table.nDivisor, sent]).toEqual([100, []]);
});

test('a rule that the server could not carry out picks no rows later', () => {
  const table = readyTable([REGION, SALES]);
  table._easdrop('Visibility', `2,${codes.NFV_Customized},${codes.NFF_Above}@1000@0@0@1@0@0`);
  expect(sent).toHaveLength(1); // as the total counts only the visible rows from now on
  takeRuleBack(table);
  table._easdrop('ORDER', 'ORDER,0,0,2');
  expect(shownRows(table)).toEqual(['South | 700', 'North | 1,500', 'All | 2,200']);
});

test('the last rule counts, also among those for single members', () => {
  const table = readyTable([REGION, SALES, UNITS]);
  const above = (column: number, value: number) => {
    return `${column}|${column}_XWSChr9_1,${codes.NFV_Customized},${codes.NFF_Above}@${value}@0@0@0@1@0`;
  };
  const regions = () => shownRows(table).map((row) => row.split(' ')[0]);
  table._easdrop('AddPiv', '3,2');
  table._easdrop('Visibility', above(2, 1000));
  expect(regions()).toEqual(['North', 'All']);
  table._easdrop('Visibility', above(3, 6));
  expect(regions()).toEqual(['South', 'All']);
  table._easdrop('Visibility', `3,${codes.NFV_All}`);
  expect(regions()).toEqual(['North', 'South', 'All']);
  table._easdrop('Visibility', above(2, 0).replace('@0@0@0', '@0@0@1')); // the average
  expect(regions()).toEqual(['North', 'All']);
  table._easdrop('Visibility', above(2, 100));
  expect(regions()).toEqual(['North', 'South', 'All']);
});

test('in other units, a rule picks the same rows', () => {
  const above = {
    nVisibility: codes.NFV_Customized,
    PersonalizedFilterType: codes.NFF_Above,
    PersonalizedFilterValue: '500',
  };
  const sales = { ...SALES, ...above, is_divisor: true, sFormat: '0.0' };
  const table = readyTable([REGION, PRODUCT, sales], { bShowOthers: true, bShowRowSubtotal: false });
  for (const divisor of ['1000', '100']) table._easdrop('OPD', divisor);
  table._paintTable();
  expect(shownRows(table)).toEqual(['North | Tea | 12.0', 'South | Tea | 7.0', 'Others |  | 3.0', 'All |  | 22.0']);
});

test('subtotals that show again stand beside their groups', () => {
  const table = readyTable([REGION, PRODUCT, SALES]);
  const grouped = shownRows(table);
  expect(grouped).toHaveLength(6);
  table._easdrop('ShowRowSubtotal', '');
  table._easdrop('ORDER', 'ORDER,0,0,3');
  expect(shownRows(table).map((row) => row.split(' ')[0])).toEqual(['North', 'South', 'North', 'All']);
  table._easdrop('ShowRowSubtotal', '');
  expect(shownRows(table)).toEqual(grouped);
});

test('a changed table shows what its definition says', () => {
  const half = '0_XWSep_0_XWSep_Half_XWSep_{(2) Sales}/2_XWSep_0_XWSep_0';
  const cases: [columns: Partial<cJovrelTableColumn>[], commands: Record<string, string>][] = [
    [[REGION, PRODUCT, SALES], { SeeAs: '3,1', Visibility: '3,1' }],
    [[REGION, SALES], { SeeAs: '2,8', CalcCol: half }],
    [[REGION, PRODUCT, SALES], { ORDER: 'ORDER,0,1,3', ShowRowSubtotal: '' }],
    [[REGION, PRODUCT, SALES], { HIDE: '1', ShowDetail: '' }],
    [[REGION, SALES, UNITS], { AddPiv: '3,2', MOVEC: 'MOVEC,3,2' }],
    [[REGION, { ...SALES, nTotalType: codes.NFA_Add }, UNITS, PRICE], { AddPiv: '3,2', ColTotal: '4,0' }],
    [[REGION, SALES], { AddPiv: '3,2', Visibility: '2|2_XWSChr9_1,3,2@1000@0@0@0@1@0' }],
  ];
  for (const [columns, commands] of cases) {
    const table = readyTable(columns);
    for (const command of Object.entries(commands)) table._easdrop(...command);
    const shown = shownRows(table);
    table._restoreFromMD();
    table._setcellsoffline();
    table._refresh();
    expect(shownRows(table), JSON.stringify(commands)).toEqual(shown);
  }
});

test('people calculate columns, which others may build on', () => {
  const table = readyTable([REGION, SALES, UNITS]);
  table._easdrop('CalcCol', '0_XWSep_0_XWSep_Men_XWCS_s_XWSep_{(2) Sales}/2_XWSep_#,##0_XWSep_0');
  table._easdrop('CalcCol', '0_XWSep_0_XWSep_More_XWSep_{(4) x}+1_XWSep_#,##0_XWSep_0');
  table._easdrop('CalcCol', '4_XWSep_0_XWSep_Men_XWSep_{(2) Sales}/10_XWSep_#,##0_XWSep_0');
  table._easdrop('CalcCol', '2_XWSep_0_XWSep_Men_XWSep_1_XWSep__XWSep_0');
  expect(shownRows(table)[0]).toBe('North | 1,500 | 6 | 150 | 151');
  expect(table.aCoslIDs.map((id) => columnOf(table, id).sName)).toEqual(['', 'Sales', 'Units', 'Men', 'More']);
});

test('values are seen as something else, or refuse to be', () => {
  const refusals = vi.spyOn(window, 'alert').mockImplementation(() => {});
  const cases: [value: string, expected: Partial<cJovrelTableColumn>][] = [
    ['2,20,7', { nMask: codes.NFM_Alarm, nAlarm: 7 }],
    ['2,21', { nMask: codes.NFM_Mobile_Minimum, nPreviousPeriods: 5 }],
    ['2,25', { nMask: codes.NFM_Linear_Regresion, nPreviousPeriods: 9 }],
    ['2,11,999,3', { nMask: codes.NFM_Comparative, nVariationType: 999, nTypeVar: 3 }],
    ['2,36', { nMask: codes.NFM_Advance, sMDAdvancedPos: 'mine' }],
    ['2,29', { nMask: codes.NFM_None }],
  ];
  for (const [value, expected] of cases) {
    const table = readyTable([REGION, { ...SALES, nPreviousPeriods: 9, sMDAdvancedPos: 'mine' }]);
    table._easdrop('SeeAs', value);
    expect(columnOf(table, 2)).toMatchObject(expected);
  }
  const table = readyTable([REGION, { ...SALES, nVisibility: codes.NFV_Higher_Avg }, UNITS]);
  table._easdrop('DuplicateAs', '2,1');
  expect([order(table), columnOf(table, 4).nVisibility]).toEqual(['1,2,4,3', codes.NFV_All]);
  table._restoreFromMD();
  table._setcellsoffline();
  table._refresh();
  expect(shownRows(table)[0]).toBe('North | 1,500 | 68.18% | 6');
  table.bPivoteTable = true;
  table._easdrop('DuplicateAs', '2,26');
  expect(refusals.mock.calls).toEqual([['Error:553'], ['Error:1001']]);
  refusals.mockRestore();
});

test('dialogs know of a copied column what they know of the first', () => {
  const TD1 = Object.assign([], { 37: [1, 2], C2: [0, 120] });
  Object.assign(stage, { aMetaTD: { TD1 } });
  readyTable([REGION, SALES])._easdrop('DuplicateAs', '2,0');
  expect(stage.aMetaTD?.TD1).toMatchObject({ C3: [0, 120] });
  Object.assign(stage, { aMetaTD: {} });
});

test('an indicator has its own name and format, or those that people give it', () => {
  const table = readyTable([REGION, { ...SALES, indicatorName: 'Turnover', indicatorFormat: '0.0' }]);
  table._easdrop('editInd', '2_XWSep_Men_XWCS_s_XWSep_#,##0.00_XWSep_1_XWSep_0_XWSep_Money');
  expect(columnOf(table, 2)).toMatchObject({ sName: "Men's", sGroup: 'Money', bUseOriginalFormat: false });
  expect([shownRows(table)[0], table.bShowIndGroups]).toEqual(['North | 1,500.00', true]);
  table._easdrop('editInd', '2_XWSep_Mine_XWSep_#_XWSep_1_XWSep_1_XWSep_');
  expect(columnOf(table, 2)).toMatchObject({ sName: 'Turnover', sFormat: '0.0', sGroup: '' });
});

test('rules and formats are kept with the column', () => {
  const table = readyTable([REGION, SALES], { bShowAlarms: false });
  const column = columnOf(table, 2);
  table._easdrop('addVisibility', '2_XWSep_mine_XWSep_3_XWSep_Big');
  expect(column.aVisibilities).toEqual({ mine: '3_XWSep_Big' });
  table._easdrop('addVisibility', '2_XWSep_mine_XWSep_Remove');
  expect(column.aVisibilities).toEqual({});
  table._easdrop('UpdDynProp', '2_XWCId_none.gif_ImgDef_1|Low|1_XWSep_1|High|0');
  expect([column.aDynamicProps.length, column.sPathImgDPDef, table.bShowAlarms]).toEqual([2, 'none.gif', true]);
  table._easdrop('UpdDynProp', '2_XWCId__ImgDef_');
  expect(column).toMatchObject({ sDynProp: '', aDynamicProps: [] });
});

test('only the server moves a dimension among subtotals', () => {
  const table = readyTable([REGION, PRODUCT, SALES, UNITS]);
  expect([table._isdrop('MOVEC,1', '2'), table._isdrop('MOVEC,3', '4'), table._isdrop('ORDER,1', '2')]).toEqual([
    false,
    true,
    true,
  ]);
  table.bShowRowSubtotal = false;
  expect(table._isdrop('MOVEC,1', '2')).toBe(true);
});

test('formulas that rows have for single columns stay with these', () => {
  const table = readyTable([{ nType: codes.NFT_Row_Indicator }, SALES, UNITS, SALES], { bIndRows: 1, aRowsIDs: [1] });
  const plan = {
    nId: 1,
    nType: codes.NFT_Edit,
    nLevel: 0,
    aColFormulas: { 1: '10', 2: '20', 3: '30', 9: '90' },
    bCalcBD: false,
  };
  const row = Object.assign(new cJovrelTableRow(), plan);
  table.aRows[1] = row;
  table._easdrop('DelCol', '2');
  expect(row.aColFormulas).toEqual({ 1: '20', 2: '30', 8: '90' });
  table._easdrop('MOVEC', 'MOVEC,4,3');
  expect(row.aColFormulas).toEqual({ 1: '30', 2: '20', 8: '90' });
  expect(shownRows(table)).toEqual([' | 30 | 20']);
});
