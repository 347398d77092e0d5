import { expect, test } from 'vitest';
import { NumberFromNumberString, unformatNumber } from './unformatNumber';

test.each([
  ['-1,234.5', '#,##0.00', -1234.5],
  ['(1,234)', '#,##0;(#,##0)', -1234],
  ['-1,234', '#,##0;(#,##0)', -1234],
  ['(5)', '#,##0;-#,##0;(0)', 0],
  ['26.5%', '#0.0#%', 0.265],
  ['1,235', '#,##0,', 1235000],
  ['-$5.00', '$#,##0.00', -5],
  ['12-34', '00-00', 1234],
  ['1234', '00-00', 0], // the "-" must be there
  ['1,2,3,4.5,6', '#,##0.0', 1234.5],
  ['12 px', '#,##0" px"', 12],
  ['abc', '#,##0', 0],
  [' 12', '#,##0', 0],
  ['-1,234.5', '', -1234.5],
  ['abc', '', 0],
])('%s by %s reads %s', (text, mask, value) => {
  expect(NumberFromNumberString(text, mask)).toBe(value);
});

test('a number comes back as text, and a mask can be one section', () => {
  expect(unformatNumber(1234.5, '#,##0')).toBe('1234.5');
  expect(unformatNumber('5;6', '0;0', true)).toBe(56);
});
