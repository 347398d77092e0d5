/** The sales of every month, made up but always the same: each number follows from its region, product and month. */
import { customerGroup, type Measure, product, region } from './cube';
import { MONTH_COUNT } from './periods';

export interface SalesRow extends Readonly<Record<Exclude<Measure, 'target'>, number>> {
  /** People may set another one. */
  target: number;
  month: number;
  /** Keys of region, product and customer group: the dimensions in their order. */
  members: readonly [region: number, product: number, customerGroup: number];
}

const PRICES = [4, 5, 4, 3, 3, 4, 2, 24, 12, 9, 10, 14, 15, 3, 4, 16, 6, 7, 8, 1, 2, 5, 3, 18];
/** Size of the market by region, and the part that each customer group has in it. */
const MARKETS = [85, 13, 10, 12, 22, 6, 21, 24, 78, 11, 27, 3, 68, 15, 7, 22, 51];
const SMALL_MARKET = 7;
const EXPENSIVE = 14;
const GROUP_SHARES = [0.3, 0.12, 0.2, 0.08, 0.22, 0.08];
/** People drink more tea and coffee when it is cold. */
const SEASONS = [1.2, 1.15, 1.05, 0.95, 0.9, 0.8, 0.75, 0.7, 0.9, 1.05, 1.2, 1.35];

export const salesRows: readonly SalesRow[] = [...sell()];

function* sell(): Generator<SalesRow> {
  for (let month = 0; month < MONTH_COUNT; month++)
    for (const { key: where } of region.members)
      for (const { key: what } of product.members)
        for (const { key: who } of customerGroup.members) {
          if (chance(where, what, who) < 0.2) continue; // not everybody buys everything
          const price = PRICES[what - 1] ?? 1;
          if (price >= EXPENSIVE && (MARKETS[where - 1] ?? 0) <= SMALL_MARKET) continue; // nor sells it everywhere
          const expected = demand(where, what, who, month) / Math.sqrt(price);
          const luck = swing(where, month) * swing(what, month) * swing(where, what, who, month);
          const units = Math.round(expected * luck);
          if (units === 0) continue;
          const amount = units * price;
          const cost = Math.round(amount * (0.5 + 0.25 * chance(what)));
          yield { month, members: [where, what, who], amount, units, cost, target: Math.round(expected * price) };
        }
}

function demand(where: number, what: number, who: number, month: number): number {
  const market = (MARKETS[where - 1] ?? 0) * (GROUP_SHARES[who - 1] ?? 0) * (SEASONS[month % 12] ?? 1);
  const growth = 1 + month * 0.005;
  return 12 * market * growth * (0.3 + chance(what, 7));
}

/** Up to a fifth more or less than expected. */
function swing(...numbers: number[]): number {
  return 0.8 + 0.4 * chance(...numbers);
}

/** A number from 0 to 1 that looks like chance and is always the same for the same numbers. */
function chance(...numbers: number[]): number {
  let hash = 2166136261;
  for (const number of numbers) hash = Math.imul(hash ^ number, 16777619) ^ (hash >>> 13);
  hash = Math.imul(hash ^ (hash >>> 16), 2246822507);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}
