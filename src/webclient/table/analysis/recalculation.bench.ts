import { bench, describe } from 'vitest';
import { formatNumber } from '../../common/masks/formatNumber';
import { NFT_Calculated, NFT_Dimension, NFT_Indicator } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { addRow, tableOf } from '../model/testTable';

const VALUES = [7, 3, 11, 5];

/** Groups of ten rows with four measures; a margin and a price are calculated from these. */
function sales(rows: number): cJovrelTable {
  const measure = { nType: NFT_Indicator, sFormat: '#,##0' };
  const table = tableOf(
    { nType: NFT_Dimension },
    { nType: NFT_Dimension },
    ...VALUES.map(() => measure),
    { nType: NFT_Calculated, sFormat: '#,##0', sFormula: '{(3) a} - {(4) b}' },
    { nType: NFT_Calculated, sFormat: '#,##0.00', sFormula: '{(3) a} / {(5) c}' },
  );
  for (let row = 0; row < rows; row++) {
    const group = `group ${Math.floor(row / 10)}`;
    const values = VALUES.map((factor) => (row * factor) % 1009);
    addRow(table, { nLevel: 2 }, group, `member ${row}`, ...values, '', '');
    if (row % 10 === 9) addRow(table, { nLevel: 1 }, group, 'Total', ...values, '', '');
  }
  addRow(table, { nLevel: 0 }, 'Total', '', ...VALUES, '', '');
  return Object.assign(table, { bAppliedTotal: true, bPautado: true, bShowTotalVis: true });
}

/** The same figures and texts with nothing around them. */
function plainLoop(rows: number): string[] {
  const texts: string[] = [];
  const totals = [0, 0, 0, 0, 0, 0];
  let subtotals = [0, 0, 0, 0, 0, 0];
  const write = (values: readonly number[]) => {
    texts.push(...values.map((value, column) => formatNumber(value, column === 5 ? '#,##0.00' : '#,##0')));
  };
  for (let row = 0; row < rows; row++) {
    const values = VALUES.map((factor) => (row * factor) % 1009);
    const [a = 0, b = 0, c = 0] = values;
    values.push(a - b, c === 0 ? 0 : a / c);
    write(values);
    values.forEach((value, column) => {
      totals[column] = (totals[column] ?? 0) + value;
      subtotals[column] = (subtotals[column] ?? 0) + value;
    });
    if (row % 10 !== 9) continue;
    write(subtotals);
    subtotals = [0, 0, 0, 0, 0, 0];
  }
  write(totals);
  return texts;
}

// The summary prints the ratios: at most 20 times the plain loop, and 2.3 times for twice the rows.
describe('recalculate a table with six columns of values', () => {
  const [once, twice] = [sales(10_000), sales(20_000)];
  bench('plain loop, 10,000 rows', () => void plainLoop(10_000));
  bench('10,000 rows', () => once._refresh());
  bench('20,000 rows', () => twice._refresh());
});
