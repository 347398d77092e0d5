/*
 * Checks the answers of _getInfoWindow on small tables built with tableOf. The question's name
 * picks a function from the merged answers; details follow it, and '' counts as none. Columns
 * without an nId are numbered from 1 in the order given, so expected ids refer to places in the
 * tableOf call. Clones of a pivot carry nOriginalId, and several tests turn on whether an answer
 * takes them in.
 */
import { expect, test } from 'vitest';
import { declareCell, forgetCells } from '../../cells/testCells';
import {
  NFM_Comparative,
  NFM_GraphTrend,
  NFT_Calculated,
  NFT_Compound,
  NFT_Dimension,
  NFT_Indicator,
  NFT_Period,
  NFT_Ranges,
} from '../model/codes';
import { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { tableOf } from '../model/testTable';

test('a table names its dimensions: those of its columns, pivots and filters', () => {
  const table = Object.assign(
    tableOf({ nType: NFT_Dimension, nKey: 4 }, { nType: NFT_Dimension, nKey: 7, bIsDimTime: true }),
    {
      sPivots: '12,-3',
      sLevels: '12,5,7',
    },
  );
  expect(table._getInfoWindow('sDims')).toBe(',4,7,12,-3,');
  expect(table._getInfoWindow('sDims', 99, [1])).toBe(',4,7,12,');
  expect(table._getInfoWindow('sDims', 1)).toBe(',4,12,-3,');
  expect(table._getInfoWindow('sDims', 0, [0])).toBe(',');
  // Pivots lead, then levels not yet named, then the column dimensions left over; 12 and 7 each
  // stand in two sources but come once.
  expect(table._getLevels()).toEqual(['12', '-3', '5', '7', '4']);
  expect(table._getInfoWindow('colperioddimtime')).toBe(true);
  expect(table._getInfoWindow('unknown' as 'nDims')).toBeUndefined();
});

test('a formula may refer to columns with numbers, and only to calculations before it', () => {
  // Column 4 is being edited. Share (3) stands before it and is offered, Later (5) is not; Costs
  // (6) is a compound, so its place behind does not matter. The clone is left to its source.
  const table = tableOf(
    { nType: NFT_Dimension },
    { nType: NFT_Indicator, sName: 'Sales' },
    { nType: NFT_Calculated, sName: 'Share' },
    { nType: NFT_Calculated, sName: 'Edited' },
    { nType: NFT_Calculated, sName: 'Later' },
    { nType: NFT_Compound, sName: 'Costs', bCalcPiv: true },
    { nType: NFT_Indicator, nId: '2\tTea', nOriginalId: 2 },
  );
  expect(table._getInfoWindow('calcolumn', '4')).toEqual([
    ['Columns', '{(2) Sales}', '{(3) Share}', '{(6) Costs}'],
    ['Columns(Total)', '{(2)(+) Total Sales}', '{(3)(+) Total Share}', '{(6)(+) Total Costs}'],
    ['Relative columns', '{(R1) Relative column}', '{(R2) Relative column}'],
    null,
    [0, false, false, true],
  ]);
});

test('in a chronological table, a formula may refer to each period that stands in the place of a column', () => {
  const period = { nType: NFT_Indicator, nOriginalId: 2 } as const;
  const table = tableOf(
    { nType: NFT_Dimension },
    { nType: NFT_Indicator, sName: 'Month' },
    { ...period, nId: '2\t1', sName: 'January' },
    { ...period, nId: '2\t2', sName: 'February' },
  );
  // Now the clones replace their source: Month drops out, and 2\t1 is offered as {(2\t@1)
  // January}.
  table.bIndRows = 1;
  const [columns] = table._getInfoWindow('calcolumn', 0);
  expect(columns).toEqual(['Columns', '{(2\t@1) January}', '{(2\t@2) February}']);
});

test('conditional formats are given out in their present form', () => {
  // Of three entries the empty middle one vanishes. In the first, 1, Falso and 0 become true,
  // false and false. String.replace would read $& in a replacement text as the matched part, so
  // the name must come through literally.
  const sDynProp = '1|Low|2Æ indicador 1Æ < 5Æ||i.png|1|Falso|0_XWSep__XWSep_1|High|a_XWMay_b';
  const table = tableOf({ nType: NFT_Indicator, sName: 'Sales $&', sDynProp }, { nType: NFT_Dimension });
  expect(table._getInfoWindow('dynprop')).toEqual([
    [1, 'Sales $&', '', '1|Low|{(1) Sales $&} < 5||i.png|true|false|false_XWSep_1|High|a>b', ''],
  ]);
});

test('columns are listed as defined, or the clones of one', () => {
  const table = tableOf(
    { nType: NFT_Ranges },
    { nType: NFT_Indicator, sName: 'Sales' },
    { nType: NFT_Indicator, sName: 'Costs', bVisible: false },
    { nType: NFT_Indicator, sName: 'Sales', nId: '2\tTea', nOriginalId: 2 },
  );
  // With -1 come the defined columns, with an id the clones of that column, without a detail both.
  // Hidden Costs (3) is among the defined ones.
  expect(table._getInfoWindow('arrColsIdsInd', -1)).toEqual([2, 3]);
  expect(table._getInfoWindow('arrColsIdsInd', '2')).toEqual(['2\tTea']);
  expect(table._getInfoWindow('arrColsIdsInd')).toEqual([2, 3, '2\tTea']);
  expect(table._getInfoWindow('colsidsind')).toEqual([2, '2\tTea']);
  expect(table._getInfoWindow('colsadvord')).toBe(
    '2_XWS_1_XWS_Sales_XWSC_3_XWS_1_XWS_Costs_XWSC_2\tTea_XWS_1_XWS_Sales',
  );
  expect(table._getInfoWindow('nInds')).toBe(2);
});

test('the period of a group spans those of its columns', () => {
  // Months are compared as texts, which works because the year comes first and the month has two
  // digits.
  const month = (start: string, end = start) => ({ nType: NFT_Indicator, TempPK: 4, TempFI: start, TempFF: end });
  const table = Object.assign(
    tableOf(
      { ...month('2024-03'), aMovePeriods: { '5;-1': '2023-03;2023-04;' } },
      { ...month('2024-02'), nMask: NFM_Comparative, TempCompFI: '2023-02', TempCompFF: '2023-02' },
      { ...month('2020-01'), nGroup: 2 },
      { nType: NFT_Period, TempAllPeriods: '2024-05, ,2024-06' },
    ),
    { nPeriodKey: 6, dFechaIni: '2024-03', dFechaFin: '2024-04' },
  );
  // The table opens the span with 2024-03 to 2024-04 under key 6. The second column moves the
  // start to 2024-02, then its compared month moves it to 2023-02. The comparison also empties
  // span.first, so no date is deleted from the list.
  expect(table._getInfoWindow('sPeriodFilter', 1)).toBe(
    '6,2023-02,2024-04,2024-03,2024-04,2024-02,2023-02,2024-05,2024-06',
  );
  // Group 2 does not follow the table: its one column opens the span with its own key 4. Its month
  // is then deleted from the dates, leaving those of the period column, which joins whatever the
  // group.
  expect(table._getInfoWindow('sPeriodFilter', 2)).toBe('4,2020-01,2020-01,2024-05,2024-06');
  // The shift makes the first column 2023-03 to 2023-04 under key 5. The second has no such shift,
  // so its 2024-02 moves the end, and its compared month the start.
  expect(table._getInfoWindow('sPeriodFilterCols', 1, ['5;-1'])).toBe(
    '5,2023-02,2024-02,2023-03,2023-04,2024-02,2023-02,2024-05,2024-06',
  );
});

test('dates of a pivot are listed, or only the first and the last', () => {
  const dates = { nPeriodKey: 4, sPerFormat: 'MM/YYYY', oFF: 'c', oFI: 'a' };
  // The list starts with oFI, drops repeats and empty parts and is not sorted: b;a;;d gives a;b;d.
  // A range keeps the first and last of that.
  const cases: [Partial<cJovrelTable>, string][] = [
    [{}, 'a'],
    [{ sPivotDates: 'b;a;;d' }, 'a;b;d'],
    [{ sPivotDates: 'b;a;;d', bPivDateRange: true }, 'a;d'],
  ];
  for (const [values, text] of cases) {
    const table = Object.assign(tableOf(), dates, values);
    expect(table._getInfoWindow('colpivdate')).toBe(`4;MM/YYYY;c|REI|${text}`);
  }
});

test('rows name the dimensions below the indicators of their group', () => {
  const table = tableOf();
  // The second row says group 9 but hangs below row 1, and the third below the second, so both
  // dimensions count for group 1.
  for (const [index, row] of [
    { nType: NFT_Indicator, nKey: 11, nLevel: 0, sName: 'Sales', nCubeKey: 3, sMovePeriodKey: 4, sMovePeriods: 0 },
    { nType: NFT_Dimension, nKey: 5, nParentId: 1, nGroup: 9 },
    { nType: NFT_Dimension, nKey: 6, nParentId: 2 },
    { nType: NFT_Indicator, nKey: 12, nGroup: 2 },
  ].entries()) {
    table.aRows[index + 1] = Object.assign(new cJovrelTableRow(), { nId: index + 1, nGroup: 1 }, row);
    table.aRowsIDs.push(index + 1);
  }
  expect(table._getInfoWindow('sUniqueRowsInds', 1)).toEqual([3, '11', '4;0']);
  expect(table._getInfoWindow('sUniqueRowsDims', 1)).toBe('5,6');
  expect(table._getInfoWindow('sUniqueRowsDims', 2)).toBe('');
  expect(table._getInfoWindow('calrow')).toEqual([['Columns', '{(1) Sales}']]);
});

test('the columns of a data frame are found by what they show', () => {
  const table = Object.assign(
    tableOf(
      { nType: NFT_Dimension, nKey: 5 },
      { nType: NFT_Indicator, nKey: 11, TempFI: 'March' },
      {
        nType: NFT_Indicator,
        nKey: 11,
        nMask: NFM_GraphTrend,
        TempFI: 'March',
        TempCompFI: 'March',
        TempCompFF: 'May',
        TempCompAllPeriods: 'March,April,May',
      },
      { nType: NFT_Compound, sFormula: 'a/b', bMustFillAlone: true },
      { nType: NFT_Calculated },
    ),
    { EscId: 'TD1', sPivots: '12,-1' },
  );
  expect(table._getInfoWindow('nColumns')).toEqual([
    { Dim_5: 0, Ind_11: [1, 2], Dim_12: -12, 'Per_-1': -1 },
    { Dim_5: 1, Ind_11: [2, 3], Dim_12: -12, 'Per_-1': -1 },
    { Ind_11: ['March', 'March', 'May', 'March', 'April'] },
    {},
    [5],
  ]);
  expect(table._getInfoWindow('nColumns', ',TD1Col3_11,')[1]).toMatchObject({ Ind_11: [3] });
  // The list asks for column 4, missing from the first answer; its place 3 and its formula come
  // under Ind_0.
  expect(table._getInfoWindow('nColumns', '', [4])).toMatchObject([{ Ind_0: [3] }, {}, {}, { Ind_0: ['a/b'] }, {}]);
});

test('value cells bring the data of columns, those of an indicator before those of the column', () => {
  forgetCells();
  // Two ids fit the second column, whose key is 12. The one ending in the key wins, so 12 goes to
  // GC2 and GC1 keeps only 11. An empty compID yields no entry.
  for (const [id, compID] of [
    ['TD1Col1', 'GC1'],
    ['TD1Col2', 'GC1'],
    ['TD1Col2_12', 'GC2'],
    ['TD1Col3', ''],
  ] as const) {
    Object.assign(declareCell(id), { compID, nGroup: 7 });
  }
  const table = tableOf(...[11, 12, 13].map((nKey) => ({ nType: NFT_Indicator, nKey })));
  table.EscId = 'TD1';
  expect(table._getInfoWindow('CellsInds')).toEqual({
    GC1: { sInds: ',11,', nGroup: 7, sCellId: ',TD1Col1,' },
    GC2: { sInds: ',12,', nGroup: 7, sCellId: ',TD1Col2_12,' },
  });
  expect([table._getFrmTableId(), table._getFrmTableId('TD1Col1'), table._getFrmTableId('TD1Col3')]).toEqual([
    'GC2',
    'GC1',
    '',
  ]);
});
