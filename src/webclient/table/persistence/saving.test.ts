import { expect, test } from 'vitest';
import { PutHtmlNonChar } from '../../common/requests/escapeCodes';
import { cBIFLXTable } from '../grid/grid';
import * as codes from '../model/codes';
import { cJovrelTableRow } from '../model/row';
import { cJovrelTable } from '../model/table';
import { columnOf, tableOf } from '../model/testTable';

function restored(saved: string): cJovrelTable {
  const table = new cJovrelTable();
  table._restore(saved);
  return table;
}

/** What comes back. From its first save on a restored table gives the same text each time. */
function savedAndRestored(table: cJovrelTable): cJovrelTable {
  table.aColsIdsOriginal = [...table.aCoslIDs];
  const saved = restored(table._Save())._Save();
  expect(saved).not.toMatch(/[ <>"'&\\\t]/);
  expect(restored(saved)._Save()).toBe(saved);
  return restored(saved);
}

test('texts come back with the characters that separate fields', () => {
  const table = tableOf({ nType: codes.NFT_Indicator, sName: 'me@home', sGroup: 'a@b', sFormula: '1 < 2 & "3"' });
  Object.assign(table, { sTotalTitle: 'a|b', sFilter: '[A].[a].[x|y]', GraphMD: '500,10|POS|' });
  table.Table.Header.FontItalic = true;
  table.aVariables = { '[a|b]': '3|4', '@user': 'Ana', plain: 'not saved' };
  table.aCommentary = { R1C2_XWCOMM_ana_XWCOMM_2024_XWCOMM_1: 'up | down' };
  table.sTCDimFilters = { 3: '[A].[a].[1|2]' };
  const again = savedAndRestored(table);
  expect(again).toMatchObject({ sTotalTitle: 'a|b', sFilter: '[A].[a].[x|y]', GraphMD: '500,10|POS|' });
  expect(columnOf(again, 1)).toMatchObject({ sName: 'me@home', sGroup: 'a@b', sFormula: '1 < 2 & "3"' });
  expect(again.Table.Header.FontItalic).toBe(true);
  expect(again.aVariables).toEqual({ '[a|b]': '3|4', '@user': 'Ana' });
  expect(again.aCommentary).toEqual(table.aCommentary);
  expect(again.sTCDimFilters).toEqual(table.sTCDimFilters);
});

test('the sections of a column', () => {
  const table = tableOf({ nType: codes.NFT_Indicator });
  const column = columnOf(table, 1);
  column.TotPColors = new cBIFLXTable();
  Object.assign(column.TotPColors.Total, { BackColor: 'FF0000', FontName: 'a@b', FontSize: 14 });
  column.aVisibilities = { '7': '1_XWSep_me@home_XWSep_>5', '8': '' };
  column.aTCFilters = { 12: '[A].[a].[x@y|z]', 3: '' };
  column.aTCLevels = { 12: '4,5', 3: '6' };
  column.aPivColsVis = { '1\t7': 'hide' };
  column.sDynProp = '1|High|>5||up.gif|1|0|0|FF0000|transparent';
  const again = columnOf(savedAndRestored(table), 1);
  expect([again.Colors, again.SubTotPColors]).toEqual([null, null]);
  expect(again.TotPColors?.Total).toMatchObject({ BackColor: 'FF0000', FontName: 'a@b', FontSize: 14 });
  expect(again.aVisibilities).toEqual({ 7: '1_XWSep_me@home_XWSep_>5' });
  expect([again.aTCFilters, again.aTCLevels]).toEqual([{ 12: '[A].[a].[x@y|z]' }, { 12: '4,5' }]);
  expect(again.aPivColsVis).toEqual(column.aPivColsVis);
  expect(again.aDynamicProps).toMatchObject([{ sName: 'High', sImage: 'up.gif', bBold: true }]);
});

test('the row of hidden members comes back with the rule of one pivot member', () => {
  const othersAfter = (aPivColsVis: Record<string, string>) => {
    const table = tableOf({ nType: codes.NFT_Indicator, bShowOthers: true, aPivColsVis });
    return savedAndRestored(Object.assign(table, { sPivots: '7' })).bShowOthers;
  };
  expect([othersAfter({}), othersAfter({ '1\t7': '1|1_XWSChr9_7,3,2@5000@0@0@0@1@1' })]).toEqual([false, true]);
});

test('defined rows keep their colours and the formulas of single columns', () => {
  const table = tableOf({ nType: codes.NFT_Row_Indicator, sName: 'Indicators' });
  const row = Object.assign(new cJovrelTableRow(), { nId: 5, nType: codes.NFT_Edit, sFormat: '#@', sExtFilter: 'x@y' });
  Object.assign(row.cColor, { BackColor: 'FF0000', FontBold: 1 });
  row.aColFormulas = { 3: '{C1}@2', 1: '5' };
  row.aColFormats = { 3: '0.0' };
  row.aColCalcBD = { 3: false };
  Object.assign(table, { aRows: { 5: row }, aRowsIDs: [5] });
  const again = savedAndRestored(table).aRows[5];
  expect(again).toMatchObject({
    sExtFilter: 'x@y',
    cColor: { bActive: true, BackColor: 'FF0000', FontBold: 1 },
    aColFormulas: { 1: '5', 3: '{C1}@2' },
    aColFormats: { 1: '#@', 3: '0.0' },
    aColCalcBD: { 1: true, 3: false },
  });
});

test('what is made anew each time is not saved; what a filter or indenting shows for the moment neither', () => {
  const table = tableOf(
    { nType: codes.NFT_Dimension, bVisible: true, bOrigVisible: false },
    { nType: codes.NFT_Indicator, nId: '3\t7', nOriginalId: 3 },
    { nType: codes.NFT_Scenario },
    { nType: codes.NFT_Dimension, bPreloadedDim: true },
  );
  table.bIndent = true;
  const again = savedAndRestored(table);
  expect(columnOf(table, 1).bVisible).toBe(true); // it goes on showing what it shows
  expect(again.aCoslIDs).toEqual([1]);
  expect(columnOf(again, 1)).toMatchObject({ bVisible: true, bOrigVisible: false });
});

test('a text that an older server saved', () => {
  const fields = ['1', ...Array.from({ length: 71 }, () => '')];
  Object.assign(fields, { 18: '0,15,12,15', 22: '0', 71: '1@XylarIC@5@XylarIC@@XylarIC@10_a,20_b,TOTAL_c' });
  const table = restored(`${fields.join('|')}#TabMD#`);
  expect(table).toMatchObject({ sLevels: '15,12,15', sLevelsF: '12,15', nDivisor: 1, nVersion: 1, bFreezeDims: true });
  expect(table).toMatchObject({ sRanges: '5_XWSep_10_20_XWSep_1_XWSep__XWSep_', bShowColRanges: false });
  expect(PutHtmlNonChar(table._Save()).split('#TabMD#', 1)[0]?.split('|')).toHaveLength(190);
});

test('a definition that was written and checked by hand', async () => {
  const saved = await (await fetch('/sample/dashboards/components/fixtures/definition.txt')).text();
  const table = restored(saved);
  expect(table).toMatchObject({ nCubeKey: 3, nLeft: 20, nHeight: 240, oFI: '2024-03-01', sTotalTitle: 'Total' });
  expect(table).toMatchObject({ colorSelectedRow: '#D7E8F9', nVersion: 4, bFreezeDims: false, opacity: 1 });
  expect(table.Table.Header).toMatchObject({ BackColor: '0000A0', ForeColor: 'FFFF80', FontName: 'calibri' });
  expect(Object.values(table.aColumns).map((column) => column?.sName)).toEqual([
    'Region',
    'Product',
    'Amount',
    'Units',
  ]);
  expect(columnOf(table, 4)).toMatchObject({ nKey: 12, sFormat: '#,##0', nPreviousPeriods: 5, nPerWiz: -1 });
  const withoutHierarchy = saved.replace('|2|0||0|0|1|', '|2|||0|0|1|'); // a hierarchy without a description isn't kept
  expect(PutHtmlNonChar(table._Save())).toBe(withoutHierarchy);
});

test('a table follows the variables that its chart is bounded by, without waiting for them', () => {
  const aVariablesSync = {};
  Object.assign(window, { aVariables: { '[goal]': 0, '[limit]': 0, '[other]': 0 }, aVariablesSync });
  const table = tableOf({ nType: codes.NFT_Indicator });
  table.GraphMD = '0|[Goal]|255|STRIPES|a.ttf|9|0_F_1|outside|1|Limit|@a.ttf|9|0_F_1|outside|1|||AXIS|Other|GRID|';
  expect(restored(table._Save()).aVariablesCells).toEqual({});
  expect(Object.keys(aVariablesSync)).toEqual(['[goal]', '[limit]']);
});
