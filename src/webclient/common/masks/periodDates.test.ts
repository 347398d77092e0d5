/*
 * Compares the text that GetFormatDate gives for stored dates and metadata formats.
 */
import { expect, test } from 'vitest';
import { GetFormatDate } from './periodDates';

// `ddmm` is no token and too short to be cut, so it stays text; `yyyymmddmm` is cut, but each
// letter counts once.
test.each([
  ['2023-01-15 10:20:30', 'dd/mm/yyyy', '15/01/2023'],
  ['2023-06-05', 'D/M/YY "de" MMM', '5/6/23 de Jun'],
  ['2023-06-15', 'dddd d "Day" mmmm', 'Thursday 15 Day June'],
  ['2023-01-15', 'Day d', '15ay 15'],
  ['2023-01-15', 'yyyymmddmm', '20230115mm'],
  ['2023-01-15', 'ddmm', 'ddmm'],
  ['2024-01-07', 'ww', '2'],
  ['2023-11-15', '"Q"q yyyy', 'Q4 2023'],
  ['2023-06-15', 'dd/mm/yyyy hh', '15/06/2023 '],
  ['2023-01-15', '', ''],
])('%s by %s is %s', (date, mask, text) => {
  expect(GetFormatDate(date, mask)).toBe(text);
});
