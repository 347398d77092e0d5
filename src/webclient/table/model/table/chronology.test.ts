import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { NFT_Calculated, NFT_Dimension, NFT_Indicator, NFT_Period, NFT_Row_Indicator } from '../codes';
import { cJovrelTableRow } from '../row';
import type { cJovrelTable } from '../table';
import { addRow, columnOf, tableOf } from '../testTable';

test.each([
  [0, [1, 2, 3, 4]],
  [2, [2, 3, 1, 4]],
  [5, [2, 3, 4, 1]],
])('the names of the rows move behind %i columns, and stay there', (nPosColRowIndicatorTC, order) => {
  const table = tableOf({ nType: NFT_Row_Indicator }, {}, {}, {});
  Object.assign(table, { nPosColRowIndicatorTC });
  table._moveColumnTC();
  table._moveColumnTC();
  expect(table.aCoslIDs).toEqual(order);
});

test('clones that the server sent follow their columns', () => {
  const clone = (nId: string) => ({ nId, nOriginalId: Number.parseInt(nId, 10), nType: NFT_Indicator });
  const table = tableOf({ nPivotKey: 5, sPivots: '5' }, {}, clone('1\tTea'), { ...clone('2\tTea') }, clone('1\tMilk'));
  table.aColsIdsOriginal = [1, 2];
  table._orderTCPivotsCols();
  expect(table.aCoslIDs).toEqual([1, '1\tTea', '1\tMilk', 2, '2\tTea']);
});

test('pivots have the members of their columns, totals aside', () => {
  const clone = (sPivotKey: string, ...aPivotDesc: string[]) => ({
    nId: `1\t${sPivotKey}`,
    nOriginalId: 1,
    nType: NFT_Indicator,
    sPivotKey,
    aPivotDesc,
  });
  const clones = [clone('7\t1', 'Tea', 'Shop'), clone('7\t2', 'Tea', 'Web'), clone('XylarColTotal', '\u00ff')];
  expect(tableOf({ nType: NFT_Indicator }, ...clones)._getDimsPivsNames()).toEqual([
    [['7'], ['1', '2']],
    [['Tea'], ['Shop', 'Web']],
  ]);
});

test('rows without data show zeros, or nothing at all at the end of the table', () => {
  const table = tableOf(
    { nType: NFT_Row_Indicator },
    { nType: NFT_Indicator, nKey: 12, indicatorFormat: '0.0' },
    { nType: NFT_Indicator, sFormat: '0.00' },
  );
  const rows = [
    { nType: NFT_Indicator, nKey: 11, sFormat: '0' },
    { nType: NFT_Calculated, sFormat: '0% <b>' },
    { nType: NFT_Indicator, bHiddenAtLast: true },
  ];
  for (const [at, values] of rows.entries()) {
    table.aRows[at + 1] = Object.assign(new cJovrelTableRow(), { nId: at + 1, nLevel: 0, nRow: at + 1 }, values);
    table.aRowsIDs.push(at + 1);
    addRow(table, {}, `Row ${at + 1}`, '', at);
  }
  Object.assign(table, { bIndRows: 1, bShowNulls: true });
  table._setStrForUnavailableData();
  expect(table.Table.cells.slice(1).map(({ Col }) => Col.map(({ Text }) => Text))).toEqual([
    ['Row 1', '0.0', '0'],
    ['Row 2', '0% &lt;b&gt;', '1'],
    ['', '', ''],
  ]);
});

test('cells get the values that their charts show', () => {
  const table = tableOf(
    { nType: NFT_Dimension },
    { aTrendData: { 1: { aDates: ['2024-04-01', '2024-03-01'], aValues: ['5'] } } },
  );
  Object.assign(table, { sPerFormat: 'mmm' });
  addRow(table, {}, 'Tea', 5);
  table._SetTrendData(columnOf(table, 2));
  const values = [...(table.Table.cells[1]?.Col[1]?.aTrendDates ?? [])];
  expect(values.map(([date, { Value, DateDesc }]) => [date, Value, DateDesc])).toEqual([
    ['2024-03-01', '', 'Mar'],
    ['2024-04-01', '5', 'Apr'],
  ]);
});

const MARCH = '2024-03-01 00:00:00';
const JUNE = '2024-06-01 00:00:00';

test.each([
  [
    'periods, those of the table first',
    { bTimeScrollChart: true, oFI: 'Actual, 0', dFechaIni: '2024-06-01', oFF: '2024-03-01' },
    [true, true, false],
    { [MARCH]: MARCH, [JUNE]: JUNE, '2024-09-01 00:00:00': '2024-09-01 00:00:00' },
    ['server', 'server'],
  ],
  [
    'periods of its own range, where a script has put that into the table',
    { bTimeScrollChart: true, oFI: '2020-01-01', oFIOriginal: '2024-06-01', oFF: '2024-09-01' },
    [false, true, true],
    { [MARCH]: MARCH, [JUNE]: JUNE, '2024-09-01 00:00:00': '2024-09-01 00:00:00' },
    ['server', 'server'],
  ],
  [
    'rows',
    { bZoomScrollChart: true },
    [true, true, true],
    {},
    [
      [1, 2, 3],
      ['2024-03-01', '2024-06-01', '2024-09-01'],
    ],
  ],
] as const)('a slider moves over %s', (_, settings, shown, dates, stops) => {
  const table: cJovrelTable = Object.assign(
    tableOf({ nType: NFT_Period }, { nType: NFT_Indicator }),
    { EscId: 'TD1' },
    settings,
  );
  table.filled.bSaveDataTable = true;
  for (const date of ['2024-03-01', '2024-06-01', '2024-09-01']) addRow(table, { nLevel: 1 }, date, 5);
  const updateSliders = vi.fn();
  Object.assign(page, {
    updateSliders,
    oSliderDatesSaved: {},
    aMetaTD: { TD1: Object.assign([], { 72: 'server', 73: 'server' }) },
  });
  table._processTimeScrollChartDefault();
  expect(table.Table.cells.slice(1).map(({ bVisible }) => bVisible)).toEqual(shown);
  expect(page.oSliderDatesSaved.TD1 ?? {}).toEqual(dates);
  expect(page.aMetaTD.TD1?.slice(72)).toEqual(stops);
  expect(updateSliders).toHaveBeenCalledOnce();
});

test('tooltips on a map find the rows of its members', () => {
  const table = Object.assign(tableOf({ nType: NFT_Dimension }), { EscId: 'TD1', bShowAsTooltipForMap: true });
  addRow(table, { nLevel: 1, bVisible: false }, 'North');
  addRow(table, { nLevel: 1 }, 'South');
  addRow(table, { nLevel: 2 }, 'Tea');
  addRow(table, { nLevel: 1 }, 'West');
  table._processTimeScrollChartDefault();
  expect(page.oSliderDatesSaved.TD1).toEqual({ South: 1, West: 3 });
});
