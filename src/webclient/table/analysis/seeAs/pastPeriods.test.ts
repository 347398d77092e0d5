import { expect, test } from 'vitest';
import type { PeriodValue } from '../../grid/periodSeries';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import { columnOf } from '../../model/testTable';
import { seenAs, valueCells, valueTable } from './testColumn';

/** What a cell with the value 15 shows, when January to March had these and April isn't compared. */
function seen(months: readonly (number | '')[], nMask: number, column: Partial<cJovrelTableColumn> = {}): string {
  const table = valueTable([15], { TempCompAllPeriods: '01,02,03', ...column });
  const [cell] = valueCells(table);
  for (const [index, Value] of months.entries()) {
    cell?._addTrendDate(`0${index + 1}`, { Value, DateDesc: `month ${index + 1}` } as PeriodValue);
  }
  return seenAs(table, nMask).join();
}

test('the compared periods have extremes, an average and a first value', () => {
  const { NFM_Mobile_Minimum, NFM_Mobile_Maximum, NFM_Mobile_Average, NFM_Previous_Periods } = codes;
  const whichPeriod = { nEstFuncType: codes.NFS_Period };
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
  const cases: [months: (number | '')[], text: string][] = [
    [[1, 2, 3], '4'],
    [[5, 5, 5], '5'],
    [[6, '', 6], '4'], // an empty month counts 0
    [[7], '7'],
    [[], ''],
  ];
  for (const [months, text] of cases) expect(seen(months, codes.NFM_Linear_Regresion), `${months}`).toBe(text);
});

test('the total shows what its own periods say', () => {
  const table = valueTable([1, [9, { nLevel: 0 }]], { TempCompAllPeriods: '01', nMask: codes.NFM_Mobile_Maximum });
  for (const cell of valueCells(table)) cell._addTrendDate('01', { Value: 6 } as PeriodValue);
  table._SeeAsTrend_PP_MMAMob(columnOf(table, 3), true);
  expect(valueCells(table)).toMatchObject([{ Text: '1' }, { Text: '6', FontBold: true }]);
  expect(columnOf(table, 3).nTotalMask).toBe(6);
});
