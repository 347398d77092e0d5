import '../texts/ES'; // before the masks: they read the page's language while they load
import { expect, test } from 'vitest';
import { page } from '../../../page';
import { formatNumber } from './formatNumber';
import { ReplaceInterFormat } from './language';
import { GetFormatDate } from './periodDates';
import { unformatDateTime } from './readDateTime';
import { readAnyNumber, readTypedNumber } from './typedNumber';
import { NumberFromNumberString } from './unformatNumber';

test('a Spanish page writes and reads its own symbols and names', () => {
  const shown = [
    [-1234567.891, '#,##0.00'],
    [1234567, '#,##0,,.0'],
    [0.05, '0.0E+0%'],
    [1234.5, ''],
    [-5, 'Notation'],
    [1250, 'Notation'],
    ['2023-01-18', 'dddd d "de" mmmm'],
  ] as const;
  expect(shown.map(([value, mask]) => formatNumber(value, mask))).toEqual([
    '-1.234.567,89',
    '1,2',
    '5,0E+0%',
    '1234,5',
    '-5,0',
    '1.3k',
    'Miércoles 18 de Enero',
  ]);
  expect(GetFormatDate('2023-08-05', 'dd/mmm/yyyy')).toBe('05/Ago/2023');
  expect(unformatDateTime('5 ago 2023', 'd MMM yyyy')).toBe('2023-08-05 00:00:00');
  expect(['1.534,50', '1,534.50'].map((text) => NumberFromNumberString(text, '#,##0.00'))).toEqual([1534.5, 1.534]);
  expect(NumberFromNumberString('1.234,5', '')).toBe(1234.5);
  const typed = ['7,5', '7.5', '1.234,5', '1.234']; // the last may mean two numbers
  expect(typed.map(readTypedNumber)).toEqual([7.5, 7.5, 1234.5, undefined]);
  expect(readAnyNumber('100.000')).toBe(100_000);
});

test('a mask is rewritten for a spreadsheet of the language', () => {
  const { DECIMAL_SYMBOL, DIGIT_GROUPING_SYMBOL } = page;
  expect(ReplaceInterFormat('.', ',', DECIMAL_SYMBOL, DIGIT_GROUPING_SYMBOL, '#,##0.00" a.b,"')).toBe(
    '#.##0,00" a.b,"',
  );
});
