/*
 * Checks what a cell tells of its values in earlier periods: an extreme, an average, the first
 * value or a forecast. Each case gives the months to a cell under the keys 01, 02 and so on, and
 * the column names those that are compared in TempCompAllPeriods. The mask then decides which
 * finding replaces the value of the cell. The last test fills several rows to show that subtotals
 * and the total work from periods of their own.
 */
import { expect, test } from 'vitest';
import type { PeriodValue } from '../../grid/periodSeries';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import { columnOf } from '../../model/testTable';
import { seenAs, type TestRow, valueCells, valueTable } from './testColumn';

/** What a cell with the value 15 shows, when January to March had these and April isn't compared. */
function seen(months: readonly (number | '')[], nMask: number, column: Partial<cJovrelTableColumn> = {}): string {
  const table = valueTable([15], { TempCompAllPeriods: '01,02,03', ...column });
  const [cell] = valueCells(table);
  for (const [index, Value] of months.entries()) {
    // A fourth month gets the key 04, which is not among the compared ones, so its value must not
    // change the result.
    cell?._addTrendDate(`0${index + 1}`, { Value, DateDesc: `month ${index + 1}` } as PeriodValue);
  }
  return seenAs(table, nMask).join();
}

test('the compared periods have extremes, an average and a first value', () => {
  const { NFM_Mobile_Minimum, NFM_Mobile_Maximum, NFM_Mobile_Average, NFM_Previous_Periods } = codes;
  const whichPeriod = { nEstFuncType: codes.NFS_Period };
  // Empty months are passed over for extremes and averages, and of equal maxima the earlier month
  // is named. The average divides by nPreviousPeriods, not by the months found: 60 / 5 = 12, and
  // with the current 15 it is 75 / 5 = 15. The first period is not replaced by a later one when it
  // is empty.
  const cases: [months: (number | '')[], mask: number, text: string, column?: Partial<cJovrelTableColumn>][] = [
    [[4, '', 7, 1], NFM_Mobile_Minimum, '4'],
    [[4, 0, 7], NFM_Mobile_Minimum, ''], // zeros are hidden
    [[4, 9, 9], NFM_Mobile_Maximum, '9'],
    [[4, 9, 9], NFM_Mobile_Maximum, 'month 2', whichPeriod],
    [[10, 20, 30, 99], NFM_Mobile_Average, '12'], // of five periods
    [[10, 20, 30], NFM_Mobile_Average, '15', { bUseTrendCurrentPeriod: true }],
    [[10, 20, 30], NFM_Mobile_Average, '20', { nPreviousPeriods: 3 }],
    [[10, 20, 30], NFM_Mobile_Average, '', { nPreviousPeriods: 0 }],
    [[3, 5, 8], NFM_Previous_Periods, '3'],
    [['', 5, 8], NFM_Previous_Periods, ''],
    [[], NFM_Mobile_Maximum, ''],
  ];
  for (const [months, mask, text, column] of cases) expect(seen(months, mask, column), `${months}`).toBe(text);
});

test('the forecast goes on along the line of the periods', () => {
  // The months lie at -3, -2 and -1, so the forecast is the height of the line at 0. For 6, 0, 6
  // the line is level at the mean, 4.
  const cases: [months: (number | '')[], text: string][] = [
    [[1, 2, 3], '4'],
    [[5, 5, 5], '5'],
    [[6, '', 6], '4'], // an empty month counts 0
    [[7], '7'],
    [[], ''],
  ];
  for (const [months, text] of cases) expect(seen(months, codes.NFM_Linear_Regresion), `${months}`).toBe(text);
});

test('subtotals and the total show what their own periods say', () => {
  const rows: TestRow[] = [1, 1, [2, { nLevel: 1 }], [2, { nLevel: 0 }], [7, { bVisible: false }]];
  const table = valueTable(rows, { TempCompAllPeriods: '01,02', nMask: codes.NFM_Mobile_Maximum });
  // One entry for each row, with January and February. The subtotal shows the greater of its own
  // 11 and 10, not 10 + 9 from its members.
  const months = [
    [10, 1],
    [1, 9],
    [11, 10],
    [11, 10],
    [12, 12],
  ];
  for (const [row, cell] of valueCells(table).entries()) {
    for (const [month, Value] of (months[row] ?? []).entries()) {
      cell._addTrendDate(`0${month + 1}`, { Value } as PeriodValue);
    }
  }
  table._refresh();
  expect(valueCells(table).map(({ Text }) => Text)).toEqual(['10', '9', '11', '11', '7']); // what is hidden stays
  expect(columnOf(table, 3).nTotalMask).toBe(11);
});
