import { bench, describe } from 'vitest';
import { formatNumber, numberFormatter } from './formatNumber';

const numbers = Array.from({ length: 100_000 }, (_, index) => (index - 20_000) * 137.4219);
const browserFormat = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 });

/** Reads a character of every text: the browser puts off joining texts until someone looks at them. */
function formatAll(format: (value: number) => string): void {
  for (const value of numbers) format(value).charCodeAt(1);
}

describe('100,000 numbers with grouping and two decimals', () => {
  bench("the browser's own format", () => formatAll((value) => browserFormat.format(value)));
  bench('a kept mask, at most 3 times', () => formatAll(numberFormatter('#,##0.00')));
  bench('a mask looked up for each number', () => formatAll((value) => formatNumber(value, '#,##0.00')));
});
