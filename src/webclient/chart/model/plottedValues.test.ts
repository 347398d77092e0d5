import { expect, test } from 'vitest';
import { castNumVal, getSymbol, HasMoreDec } from './plottedValues';

test('cells become plotted values', () => {
  const values = ['', '0.00', 'null', 'Infinity', '12.5', '1,234', undefined];
  expect(values.map((value) => castNumVal(value))).toEqual([0, 0, null, null, 12.5, 1, null]);
  const chart = { bHideAllZeros: true, bHideAllNulls: true };
  expect(['', '0.00', '5'].map((value) => castNumVal(value, chart))).toEqual([null, null, 5]);
});

test('the mask with more decimals is found', () => {
  expect(HasMoreDec('#,##0', '#,##0.00')).toBe(true);
  expect(HasMoreDec('#,##0.00', '#,##0.0')).toBe(false);
  expect(HasMoreDec(undefined, '0.0')).toBe(false);
});

test('codes of markers name symbols', () => {
  const codes = ['32/soft;3', '0', '3', '7', '31', '1', '-1', undefined, 'a url(b.png)'];
  expect(codes.map(getSymbol).join()).toBe('circle,square,triangle,diamond,diamond,,,,a url(b.png)');
});
