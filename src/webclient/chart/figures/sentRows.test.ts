import { expect, test } from 'vitest';
import { comparedIn, expectedRows, type Sale, SEEN_AS, sentTable, TOTALS, type Wishes } from './testSentRows';
import { randomNumbers } from './testSeries';
import { inTable } from './testShown';

const TABLES = 300;

test('a rule that hides rows from the server leaves totals that the sales confirm', () => {
  for (let seed = Date.now(), last = seed + TABLES; seed < last; seed++) {
    const [sales, wishes] = randomTable(seed);
    expect(inTable(sentTable(sales, wishes)), `seed ${seed}: ${JSON.stringify(wishes)}`).toEqual(
      expectedRows(sales, wishes),
    );
  }
});

function randomTable(seed: number): [Sale[], Wishes] {
  const random = randomNumbers(seed);
  const pick = <Value>(values: readonly Value[]): Value => values[Math.floor(random() * values.length)] as Value;
  const amount = () => random() * 100; // no half cents, which may be rounded either way
  const members = ['A', 'B', 'C'].flatMap((region) => ['x', 'y', 'z'].map((product) => ({ region, product })));
  const sales = members
    .filter((_, place) => place === 0 || random() < 0.8)
    .map((one): Sale => ({ ...one, months: [amount(), amount(), amount()] }));
  const wishes: Wishes = {
    seenAs: pick(Object.keys(SEEN_AS) as Wishes['seenAs'][]),
    totals: pick(Object.keys(TOTALS) as Wishes['totals'][]),
    showsSubtotals: pick([true, false]),
    totalsAbove: pick([true, false]),
    totalsFollowRule: pick([true, false]),
    rule: { column: pick(['sold', 'double']), above: 0 },
  };
  wishes.rule.above = comparedIn(pick(sales), sales, wishes) - 0.000001; // so that at least one row shows
  return [sales, wishes];
}
