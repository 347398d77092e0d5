import { bench, describe } from 'vitest';
import { inTurns } from '../../common/testInTurns';
import { NFT_Calculated, NFT_Dimension, NFT_Indicator } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { addRow, tableOf } from '../model/testTable';

const valuesOf = (row: number) => [(row * 7919) % 10_007, row % 13, (row * 31) % 997, row / 4];

/** Products with four indicators and two calculations, sorted by the last indicator, as they were filled. */
function tableWith(rows: number): cJovrelTable {
  const indicator = { nType: NFT_Indicator, sFormat: '#,##0.00' };
  const calculated = { nType: NFT_Calculated, sFormat: '#,##0.00' };
  const table = tableOf(
    { nType: NFT_Dimension },
    indicator,
    indicator,
    indicator,
    indicator,
    { ...calculated, sFormula: '{(2) Sales} / {(3) Units}' },
    { ...calculated, sFormula: '{(2) Sales} - {(4) Costs} * 2' },
  );
  for (let row = 0; row < rows; row++) addRow(table, { nLevel: 1 }, `Product ${row}`, ...valuesOf(row), '', '');
  addRow(table, { nLevel: 0 }, 'Total', 0, 0, 0, 0, '', '');
  table.nIdOrder = 5;
  table.filled.bAppliedTotal = true;
  return table;
}

/** The same figures from bare numbers: calculations, sums, texts with two decimals, and the rows in order. */
function plainLoop(rows: number[][]): string[] {
  const sums = [0, 0, 0, 0, 0, 0];
  const lines = rows.map(([sales = 0, units = 0, costs = 0, stock = 0]) => {
    const values = [sales, units, costs, stock, units === 0 ? 0 : sales / units, sales - costs * 2];
    values.forEach((value, column) => {
      sums[column] = (sums[column] ?? 0) + value;
    });
    return { stock, texts: values.map((value) => value.toFixed(2)) };
  });
  lines.sort((one, other) => one.stock - other.stock);
  return [...lines.flatMap(({ texts }) => texts), ...sums.map((sum) => sum.toFixed(2))];
}

const small = tableWith(10_000);
const large = tableWith(20_000);
for (const table of [small, large]) table._refresh(); // the first time writes all texts
const numbers = Array.from({ length: 10_000 }, (_, row) => valuesOf(row));

describe('10,000 rows of six value columns calculated anew, two of them by formulas', () => {
  bench('a plain loop', () => void plainLoop(numbers));
  bench('the table, at most 20 times', () => small._refresh());
});

describe('twice the rows calculated anew', () => {
  const [once, twice] = inTurns(
    () => small._refresh(),
    () => large._refresh(),
  );
  bench('10,000 rows', ...once);
  bench('20,000 rows, at most 3 times', ...twice);
});
