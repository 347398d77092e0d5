import { expect, test } from 'vitest';
import { readAnyNumber, readTypedNumber } from './typedNumber';

test.each([
  ['7.5', 7.5],
  [' -.5 ', -0.5],
  ['1,234,567.8', 1234567.8],
  ['2e3', 2000],
  ['7,5', undefined],
  ['1,23', undefined],
  ['6 boxes', undefined],
  ['', undefined],
])('on an English page "%s" is %s', (text, number) => {
  expect(readTypedNumber(text)).toBe(number);
});

test.each([
  ['1,200.5', 1200.5],
  ['7,5', 7.5],
  [' -12 boxes', -12],
  ['1,290 boxes', 1290],
  ['-$1,290.50', -1290.5],
  ['1,290 €', 1290],
  ['1.290,5 €', 1290.5],
  ['1.290.000', 1290000],
  ['2e3', 2000],
  ['1 290 000,5', 1290000.5],
  ['none', 0],
])('where there must be a number, "%s" is %s', (text, number) => {
  expect(readAnyNumber(text)).toBe(number);
});
