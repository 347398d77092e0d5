/*
 * Compares the text that formatDateTime gives for pairs of value and mask, from single tokens and
 * week numbers to irregular values and the empty mask.
 */
import { expect, test } from 'vitest';
import { formatDateTime } from './formatDateTime';

// In `h:n:s mmm` the last run follows a second, so it means minutes: 5 gives `05` and then `5`,
// hence `055`. Hour 25 is out of range, and minutes aren't read without an hour, so `25:30` shows
// as `00:00`.
test.each([
  ['2023-01-15 10:30:45', 'dd/MM/yyyy hh:mm:ss', '15/01/2023 10:30:45'],
  ['2023-01-15 10:30:45', 'dddd, MMMM d, yyyy', 'Sunday, January 15, 2023'],
  ['2023-01-15 10:30:45', 'ddd d MMM yy', 'Sun 15 Jan 23'],
  ['2023-06-15 08:30:00', 'hh:mm dd/mm', '08:30 15/06'],
  ['2023-01-15 09:05:07', 'h:n:s mmm', '9:5:7 055'],
  ['2023-06-15 08:30:00', '[Q]q "of" yyyy\\MM', 'Q2 of 2023M6'],
  ['2023-06-15', 'y Wk ww yyy MMMMM', '166 5k 24 232023 June6'],
  // Weeks run from Sunday
  ['2023-01-07', 'ww', '1'],
  ['2023-01-08', 'ww', '2'],
  ['2024-01-06', 'ww', '1'],
  ['2024-12-31', 'ww', '53'],
  // What a value may look like
  [20231205, 'dd/mm/yyyy', '05/12/2023'],
  ['2023-1-5 9:5:7', 'dd/MM/yyyy hh:nn:ss', '05/01/2023 09:05:07'],
  ['2023-Jun-05', 'dd/MM/yyyy', '05/06/2023'],
  ['2023-02-30', 'dd/MM/yyyy', '28/02/2023'],
  ['2023-01-15 25:30:00', 'hh:nn', '00:00'],
  ['', 'dd/MM/yyyy mmmm dddd q', '00/00/0000 00 00 0'],
  ['2023-1-5', '', '2023-01-05 00:00:00'],
])('%s by %s is %s', (value, mask, text) => {
  expect(formatDateTime(value, mask)).toBe(text);
});
