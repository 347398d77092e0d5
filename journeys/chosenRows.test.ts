/*
 * Checks how dashboards choose, group and order their rows, by working out the same arrangement
 * from the raw March 2024 figures. `amounts` and `sumOf` prepare the expected values, then
 * `paintedRows` opens the dashboard and returns the text of its cells. Each test calls
 * `paintedRows` once, as it replaces the shared `journey` that the hook closes afterwards.
 */
import { afterEach, expect, test } from 'vitest';
import { product, region } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { type Journey, startJourney } from './browser';

const march = periodAt(MONTHLY, '2024-03-01');

let journey: Journey;
afterEach(() => journey.close());

async function paintedRows(dashboard: number, name: string): Promise<(string | null)[][]> {
  journey = await startJourney(`/projects/demo/JOVREL_STAGE_${dashboard}.php`);
  await journey.page.locator('#TableTD1').waitFor();
  await journey.screenshot(name);
  const rows = journey.page.locator('#BTTD1 tr');
  // The rows are read in one go with their hidden cells, so tests cut out the columns they
  // compare.
  return rows.evaluateAll((painted) => painted.map((row) => [...row.children].map((cell) => cell.textContent)));
}

/** Names and amounts of March, from the lowest. */
function amounts(dimension: typeof product): [name: string, amount: number][] {
  return ask({ dimensions: [dimension], filter: '', periods: [march] })
    .map(({ members, totals }): [string, number] => [members[0]?.name ?? '', totals.amount])
    .sort(([, one], [, other]) => one - other);
}

const sumOf = (values: readonly [string, number][]) => values.reduce((sum, [, amount]) => sum + amount, 0);

test('the products that make 80 % of the sales stand above one row for all others', async () => {
  const products = amounts(product).reverse();
  // Finds the first product at which the running sum reaches 80 %, and adds 1 to turn its index
  // into a count. With 50, 30, 15 and 5 the sums are 50 and 80 of 100, so the index is 1 and two
  // products stand alone; the one that reaches the limit is included.
  const count = products.findIndex((_, index) => sumOf(products.slice(0, index + 1)) >= sumOf(products) * 0.8) + 1;
  const expected = [
    ...products.slice(0, count),
    ['Others', sumOf(products.slice(count))] as const,
    ['Total', sumOf(products)] as const,
  ];
  const rows = await paintedRows(30, 'products-that-make-80');
  expect(rows.map((cells) => cells.slice(0, 2))).toEqual(
    expected.map(([name, amount]) => [name, amount.toLocaleString('en-US')]),
  );
});

test('regions stand in ranges of sales, each with its total', async () => {
  const regions = amounts(region);
  const bounds = [0, 20_000, 40_000, Number.POSITIVE_INFINITY];
  // `slice(1)` makes `bound` the upper end and `bounds[range]` the lower end of the same range. An
  // amount of exactly 20,000 falls in the first range, not the second.
  const expected = bounds.slice(1).map((bound, range) => {
    return sumOf(regions.filter(([, amount]) => amount <= bound && amount > (bounds[range] ?? 0)));
  });
  const rows = await paintedRows(31, 'regions-by-sales');
  const totals = rows.filter(([name]) => name === 'Total').map(([, amount]) => amount);
  // Only the first three totals belong to the ranges; a further row called Total is not compared.
  expect(totals.slice(0, 3)).toEqual(expected.map((amount) => amount.toLocaleString('en-US')));
});

test('regions and their products stand in the order of their sales, with prices and margins', async () => {
  const sold = (dimensions: (typeof product)[]) =>
    ask({ dimensions, filter: '', periods: [march] }).sort((one, other) => other.totals.amount - one.totals.amount);
  const products = sold([region, product]);
  // Counting from the end gives the five figures, however many cells with names stand before them.
  const rows = (await paintedRows(33, 'best-regions-first')).map((cells) => cells.slice(-5));
  // Walks down the table: each region takes as many rows as it has products, then one more for its
  // total.
  let row = 0;
  for (const { members, totals } of sold([region])) {
    const inRegion = products.filter((one) => one.members[0]?.name === members[0]?.name);
    const amounts = inRegion.map((one) => one.totals.amount.toLocaleString('en-US'));
    expect(rows.slice(row, row + amounts.length).map(([amount]) => amount)).toEqual(amounts);
    row += amounts.length;
    const { amount, units, cost } = totals;
    // Price is amount per unit, margin the part of the amount left after cost. An amount of 200
    // with 8 units and a cost of 150 gives "25.00" and "25.0%".
    const calculated = [(amount / units).toFixed(2), `${(((amount - cost) / amount) * 100).toFixed(1)}%`];
    expect(rows[row++]).toEqual([...[amount, units, cost].map((sum) => sum.toLocaleString('en-US')), ...calculated]);
  }
});
