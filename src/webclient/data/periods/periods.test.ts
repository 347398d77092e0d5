import { expect, test } from 'vitest';
import { page } from '../../../page';
import { getWeek, IsValidDate, sDate } from './calendarDates';
import { getPeriodDescription } from './description';
import { formatDate } from './periodValue';

test.each([
  ['20240305', 'dddd d "de" MMM yyyy', 'Tuesday 5 de Mar 2024'],
  ['20240305', 'ddmmyyyy', '05032024'],
  ['20240305 07', 'dd/mm hh (h)', '05/03 07 (7)'],
  ['20240305', 'dd/mm hh', '05/03 '],
  ['Actual, -1', 'yyyy', 'Current -1'],
  ['ActRel,2', 'yyyy', 'Current relative 2'],
])('%s in the format %s shows %s', (value, mask, text) => {
  page.theFormat = mask;
  expect(formatDate(value)).toBe(text);
});

test('the first week begins on the first Sunday, the days before are in the last of the year before', () => {
  const weeks: [year: number, month: number, day: number, week: number][] = [
    [2024, 0, 1, 53],
    [2024, 0, 7, 1],
    [2022, 0, 1, 52],
    [2023, 0, 1, 1],
    [2023, 11, 31, 53],
  ];
  for (const [year, month, day, week] of weeks)
    expect(getWeek(year, month, day), sDate(year, month + 1, day)).toBe(week);
});

test('only days of the calendar are dates', () => {
  expect([IsValidDate(2000, 2, 29), IsValidDate(1900, 2, 29), IsValidDate(2024, 4, 0)]).toEqual([true, false, false]);
  expect(sDate(2024, 3, 5)).toBe('2024-03-05');
});

test.each([
  [-99, '2024-01-01', '2024-12-01', false, 'Period(All Periods)'],
  [-1, '2024-01-01', '2024-12-01', true, ''],
  [4, '2024-01-01', '2024-12-01', false, 'Jan 2024, Dec 2024'],
  ['4', '20240301', '20240301', true, 'Period(Monthly: Mar 2024)'],
  [9, '2024-01-01', '2024-01-01', false, '2024-01-01, 2024-01-01'],
  [9, '2024-01-01', '2024-12-31', true, 'Period(: 2024-01-01, 2024-12-31)'],
])('period %s from %s to %s in words', (period, start, end, isNamed, text) => {
  Object.assign(page, {
    aPeriodKeys: { 3: [4] },
    aPeriodDescs: { 3: ['Monthly'] },
    aPeriodFormats: { 3: ['mmm yyyy'] },
  });
  expect(getPeriodDescription(3, period, start, end, isNamed)).toBe(text);
});
