/*
 * Checks how a date is matched to the ranges of the chosen period, first with no ranges listed,
 * then with two that leave February uncovered.
 */
import { expect, test } from 'vitest';
import { page } from '../../../page';
import { getCatPeriodDesc } from './periods';

test('a date is described by its range, or the nearest at the ends', () => {
  page.sTBPeriod_Key = 12;
  expect(getCatPeriodDesc('2024-01-15', '-')).toBe('2024-01-15');
  page.aPeriodData[12] = {
    Rang: [
      ['20240101', '20240131'],
      ['2024-03-01', '2024-03-31'],
    ],
    Desc: ['January', 'March'],
  };
  const cases = {
    '2024-01-31': 'January',
    '20231231': 'January',
    '2024-02-10': '2024-02-10',
    '2024-04-01': 'March',
  };
  // A regular expression needs its g flag here, as `replaceAll` throws without it.
  for (const [date, description] of Object.entries(cases)) expect(getCatPeriodDesc(date, /-/g)).toBe(description);
});
