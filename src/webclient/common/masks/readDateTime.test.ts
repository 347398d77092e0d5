/*
 * Checks how typed and stored texts are read into the zero-padded stored form, then how date
 * objects convert from and to masked text.
 */
import { expect, test } from 'vitest';
import { DateAsDateString, DateAsDateTimeString, DateFromDateString, DateFromDateTimeString } from './dateObjects';
import { unformatDateTime } from './readDateTime';

// A day past the month's end is cut to its last day, and day 0 becomes 1. Without a month the
// typed day is dropped too, so `15 1 2023` gives January 1. Hour 24 discards the minutes as well,
// but second 60 loses just the seconds. The expected century is computed because two-digit years
// take the current one.
test.each([
  ['15/01/2023 10:30', 'dd/MM/yyyy hh:mm', '2023-01-15 10:30:00'],
  ['15 january 2023', 'dd MMMM yyyy', '2023-01-15 00:00:00'],
  ['1/5/99', 'M/d/yy', `${Math.trunc(new Date().getFullYear() / 100)}99-01-05 00:00:00`],
  ['20231215', 'yyyyMMdd', '2023-12-15 00:00:00'],
  ['31/04/2023', 'dd/MM/yyyy', '2023-04-30 00:00:00'],
  ['29/02/2024', 'dd/MM/yyyy', '2024-02-29 00:00:00'],
  ['30/02/1900', 'dd/MM/yyyy', '1900-02-28 00:00:00'],
  ['00/01/2023', 'dd/MM/yyyy', '2023-01-01 00:00:00'],
  ['15/01', 'dd/MM/yyyy', '0000-00-00 00:00:00'],
  ['(15) 2023-1', '"("dd") "yyyy\\-M', '2023-01-15 00:00:00'],
  ['15 1 2023', 'dd 1 yyyy', '2023-01-01 00:00:00'],
  ['25 2 2023', 'dd 1 yyyy', '0000-00-00 00:00:00'], // a digit of the mask must be there
  ['2023-01-15 24:10:00', '', '2023-01-15 00:00:00'],
  ['2023-01-15 23:59:60', '', '2023-01-15 23:59:00'],
  ['x2023-01-15', '', '0000-00-00 00:00:00'],
])('%s by %s reads %s', (text, mask, stored) => {
  expect(unformatDateTime(text, mask)).toBe(stored);
});

test('date objects are local days and times', () => {
  const day = DateFromDateString('31/12/2023', 'dd/MM/yyyy');
  expect(day).toEqual(new Date(2023, 11, 31));
  expect(DateAsDateString(day, 'yyyy-mm-dd hh:nn')).toBe('2023-12-31 00:00');
  // Letter case matters when reading: `M` is the month and `m` the minute. Date counts months from
  // 0, so February is 1 below.
  const moment = DateFromDateTimeString('1/2/2023 23:05', 'd/M/yyyy hh:mm');
  expect(moment).toEqual(new Date(2023, 1, 1, 23, 5));
  expect(DateAsDateTimeString(moment, 'dd/mm/yyyy h:nn')).toBe('01/02/2023 23:05');
});
