import { expect, test } from 'vitest';
import { declareCell } from '../../cells/testCells';
import { NFT_Calculated, NFT_Dimension, NFT_Indicator, NFT_Row_Indicator } from '../model/codes';
import { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { columnOf } from '../model/testTable';
import { fedTable, shownRows } from './testFilling';

const NAMES = { nType: NFT_Row_Indicator, sName: 'Indicators' };
/** Shows the indicator of each row, for every month. */
const MONTHS = {
  nType: NFT_Indicator,
  bPivoteDate: true,
  sName: 'Spring|',
  TempFI: '2024-03-01',
  TempFF: '2024-04-01',
  TempAllPeriods: '2024-03-01,2024-04-01',
};
const DATA = [
  ['2024-03-01 March', '1 North', '7 Tea', 1200, 5],
  ['2024-03-01 March', '2 South', '7 Tea', 50, 1],
  ['2024-04-01 April', '1 North', '8 Coffee', 700, 2],
  ['2024-04-01 April', '1 North', '7 Tea', 1, 2],
];

/** A chronological table whose rows are numbered from 1. */
function chronologicalTable(
  columns: Parameters<typeof fedTable>[0],
  ...rows: Partial<cJovrelTableRow>[]
): cJovrelTable {
  const table = Object.assign(fedTable(columns, DATA, { bTendencia: 1 }), { bIndRows: 1 });
  declareCell('TD1_GR1xw1').compID = 'TD1';
  for (const [position, values] of rows.entries()) {
    const row = Object.assign(new cJovrelTableRow(), { nId: position + 1, nGroup: 1 }, values);
    table.aRows[row.nId] = row;
    table.aRowsIDs.push(row.nId);
  }
  table._setcellsoffline();
  return table;
}

test('indicators have rows, their members stand below them, and periods have columns', () => {
  const table = chronologicalTable(
    [NAMES, MONTHS],
    { nType: NFT_Indicator, nKey: 11, sName: 'Sales from @DATE_BEGIN(mmm)' },
    { nType: NFT_Dimension, nKey: 1, nParentId: 1, nLevel: 1, nNumDims: 2, sOtherKeys: ',2' },
    { nType: NFT_Calculated, sName: 'Half' },
    { nType: NFT_Indicator, nKey: 12, sName: 'Units', sFilter: '[Region].[Key].[1]' },
  );
  expect(shownRows(table).map((row) => row.replaceAll('&nbsp;', '_'))).toEqual([
    'Sales from Mar | 1,250 | 701',
    '___North | 1,200 | 701',
    '___Coffee |  | 700',
    '___Tea | 1,200 | 1',
    '___South | 50 | ',
    '___Tea | 50 | ',
    'Half |  | ',
    'Units | 5.00 | 4.00',
  ]);
  expect(table.aRowsIDs.map((id) => table.aRows[id]?.nRow)).toEqual([1, -1, 7, 8]);
  expect(table.Table.cells.map(({ nPreLoadedLevel }) => nPreLoadedLevel)).toEqual([-1, -1, 1, 2, 2, 1, 2, -1, -1]);
  expect(table.Table.cells[2]?.Col[0]).toMatchObject({ KeyValue: '[Region].[Key].[1]', SoloKeyValue: '1' });
  expect(table.Table.cells[0]?.Col.map(({ Text }) => Text)).toEqual(['', '', 'Spring', '']);
});

test('members that were drilled stand below theirs; columns may have an indicator, rows a period of their own', () => {
  const march = {
    nType: NFT_Indicator,
    TempFI: '2024-03-01',
    aMovePeriods: { '4;1': '2024-04-01;2024-04-01;' },
  };
  const table = chronologicalTable(
    [NAMES, march, { ...march, nKey: 12 }],
    { nType: NFT_Indicator, nKey: 11, sName: 'Sales' },
    { nType: NFT_Dimension, nKey: 1, nParentId: 1, nLevel: 1 },
    { nType: NFT_Dimension, nKey: 2, nParentId: 2, nLevel: 2, sFilter: '[Region].[Key].[1]' },
    { nType: NFT_Indicator, nKey: 11, sName: 'Sales after @DATE_END', sMovePeriodKey: 4, sMovePeriods: 1 },
  );
  expect(shownRows(table).map((row) => row.replaceAll('&nbsp;', '_'))).toEqual([
    'Sales | 1,250 | 6.00',
    '___North | 1,200 | 5.00',
    '______Tea | 1,200 | 5.00',
    '___South | 50 | 1.00',
    'Sales after @DATE_END | 701 | 4.00',
  ]);
});

test('a filter of the whole table holds in its rows, but for what they filter themselves or ignore', () => {
  const sales = { nType: NFT_Indicator, nKey: 11 };
  const table = chronologicalTable(
    [NAMES, MONTHS],
    { ...sales, sName: 'Tea' },
    { ...sales, sName: 'Tea in the south', sFilter: '[Region].[Key].[2]' },
    { ...sales, sName: 'Coffee', sFilter: '[Product].[Key].[8]' },
    { ...sales, sName: 'All', sIgnoreDims: '2' },
  );
  table.sFilter = '[Product].[Key].[7]';
  table._setcellsoffline();
  expect(shownRows(table)).toEqual([
    'Tea | 1,250 | 1',
    'Tea in the south | 50 | ',
    'Coffee |  | 700',
    'All | 1,250 | 701',
  ]);
});

test('columns for members show the values of these, in the format of their row', () => {
  const column = { nType: NFT_Indicator, TempFI: '2024-03-01', sPivots: '1' };
  const clone = (key: string) => ({ ...column, nId: `2\t${key}`, nOriginalId: 2, sPivotKey: key });
  const table = chronologicalTable(
    [NAMES, { ...column, bVisiblePivot: false }, clone('1'), clone('2'), clone('XylarColTotal')],
    { nType: NFT_Indicator, nKey: 11, sName: 'Sales', sFormat: '0.0 <m>' },
    { nType: NFT_Dimension, nKey: 2, nParentId: 1, nLevel: 1 },
  );
  expect(shownRows(table)).toEqual([
    'Sales | 1200.0 &lt;m&gt; | 50.0 &lt;m&gt; | 1250.0 &lt;m&gt;',
    '&nbsp;&nbsp;&nbsp;Tea | 1200.0 &lt;m&gt; | 50.0 &lt;m&gt; | 1250.0 &lt;m&gt;',
  ]);
});

test('a column with a single month for the moment is still defined as one for every month', () => {
  const april = { ...MONTHS, sName: 'Mar|Apr', sWidths: '60|60', TempFI: MONTHS.TempFF };
  const table = chronologicalTable([NAMES, april], { nType: NFT_Indicator, nKey: 11, sName: 'Sales' });
  expect([shownRows(table), columnOf(table, 2).sName]).toEqual([['Sales | 701'], 'Mar']);
  table._restoreFromMD();
  expect(columnOf(table, 2)).toMatchObject({ bPivoteDate: true, sName: 'Mar|Apr' });
});
