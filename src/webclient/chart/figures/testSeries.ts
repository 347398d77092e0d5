/** Random series of commands: after each, a table has to show what the sales say, and its chart and file the same. */
import { expect } from 'vitest';
import * as codes from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';
import { expectedRows, MEASURES, type Sale, TOTALS, type Wishes } from './testExpected';
import { inChart, inFile, inTable, openTable, reopen } from './testShown';

const COMMANDS = 6;
const COLUMNS = { sold: 2, price: 3, part: 4 };

/** The same numbers from 0 to 1 for the same seed. */
export function randomNumbers(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** The sales of a series, how the table shows them at first, and what comes next. */
interface Series {
  sales: readonly Sale[];
  wishes: Wishes;
  pick: <Value>(values: readonly Value[]) => Value;
  /** A figure as the sales have them. */
  number: () => number;
}

export function newSeries(seed: number, count = 12): Series {
  const random = randomNumbers(seed);
  const pick = <Value>(values: readonly Value[]): Value => values[Math.floor(random() * values.length)] as Value;
  const size = pick([0.01, 1, 100]);
  const figure = () => pick([null, 0, random() * size, random() * size, random() * size, random() * size]);
  const sales = Array.from(
    { length: count },
    (): Sale => ({
      region: pick(['A', 'B', 'C']),
      product: pick(['x', 'y', 'z']),
      shop: pick(['Shop', 'Web']),
      sold: figure(),
      price: figure(),
      quantity: 1 + random() * 4, // with simple ones, shares may lie in the middle and be rounded either way
    }),
  );
  const wishes: Wishes = {
    showsProducts: false,
    showsShops: false,
    showsRowSums: pick([true, false]),
    showsZeros: false,
    showsSubtotals: true,
    showsTotal: true,
    divisor: 1,
    format: pick(['0', '0.00', '0.0%']),
    totals: { sold: 'sales', price: 'sales' },
    showsShares: false,
    rule: undefined,
    showsOthers: false,
    totalsFollowRule: pick([true, false]),
  };
  return { sales, wishes, pick, number: () => random() * size };
}

/** Fails with the seed and the commands that led to a wrong figure. */
export async function checkSeries(seed: number): Promise<void> {
  const series = newSeries(seed);
  const { sales, wishes } = series;
  const table = openSales(sales, wishes);
  const done: string[] = [];
  await compare(table, sales, wishes, `seed ${seed}`);
  for (let step = 0; step < COMMANDS; step++) {
    done.push(command(table, series));
    await compare(table, sales, wishes, `seed ${seed}: ${done.join(', ')}`);
  }
}

/** Carries out the next command, and tells which it was. */
export function command(table: cJovrelTable, { wishes, pick, number }: Series): string {
  const [word, value] = nextCommand(table, wishes, pick, number);
  if (word === 'reopen') reopen(table);
  else table._easdrop(word, value);
  return `${word} ${value}`;
}

export async function compare(
  table: cJovrelTable,
  sales: readonly Sale[],
  wishes: Wishes,
  message: string,
): Promise<void> {
  const rows = inTable(table);
  expect(rows, message).toEqual(expectedRows(sales, wishes));
  const figures = rows.map(([, ...texts]) => texts);
  expect(inChart(table), `${message}, in the chart`).toEqual(figures);
  expect(await inFile(table), `${message}, in the file`).toEqual(figures);
}

export function openSales(sales: readonly Sale[], wishes: Wishes): cJovrelTable {
  const value = { nType: codes.NFT_Indicator, sFormat: wishes.format, sent: { is_divisor: true } };
  const part = { nType: codes.NFT_Calculated, sFormat: '0.00', sFormula: '{(3) Price}/{(3)(+) Total Price}' };
  const columns = [{ nType: codes.NFT_Dimension, nKey: 1 }, { ...value, nKey: 11 }, { ...value, nKey: 12 }, part];
  const look = { bShowTotalVis: wishes.totalsFollowRule, bShowColTotal: wishes.showsRowSums };
  const rows = sales.map((sale) => {
    const members = [sale.region, sale.product, sale.shop].map((name) => `${name} ${name}`);
    return [...members, sale.sold, sale.price, sale.quantity];
  });
  return openTable(columns, look, rows, { aDims: ['1', '2', '3'], aIndTypes: [0, 1] });
}

/** Changes a wish, and gives the command for it. */
function nextCommand(
  table: cJovrelTable,
  wishes: Wishes,
  pick: <Value>(values: readonly Value[]) => Value,
  number: () => number,
): [word: string, value: string] {
  const measure = pick(MEASURES);
  const commands: (() => [string, string] | undefined)[] = [
    () => ['reopen', ''],
    () => {
      wishes.showsZeros = !wishes.showsZeros;
      return ['ShowZeros', ''];
    },
    () => {
      wishes.showsSubtotals = !wishes.showsSubtotals;
      return ['ShowRowSubtotal', ''];
    },
    () => {
      wishes.showsTotal = !wishes.showsTotal;
      return ['SumRows', ''];
    },
    () => {
      wishes.divisor = pick([1, 10, 1000]);
      return ['OPD', String(wishes.divisor)];
    },
    () => {
      if (measure === 'sold' ? wishes.showsShares : wishes.rule?.measure === 'part') return undefined;
      wishes.totals[measure] = pick(measure === 'price' ? TOTALS.filter((kind) => kind !== 'sum') : TOTALS);
      return ['ColTotal', `${COLUMNS[measure]},${TOTALS.indexOf(wishes.totals[measure])}`];
    },
    () => {
      if (wishes.totals.sold !== 'sales' || wishes.rule?.measure === 'sold') return undefined;
      wishes.showsShares = !wishes.showsShares;
      return ['SeeAs', `2,${wishes.showsShares ? codes.NFM_Porcentage : codes.NFM_None}`];
    },
    () => {
      wishes.showsProducts = !wishes.showsProducts;
      const column = columnsOf(table).find(({ nType, nKey }) => nType === codes.NFT_Dimension && nKey === 2);
      return column ? ['DelCol', String(column.nId)] : ['AddDim', '3,2'];
    },
    () => {
      wishes.showsShops = !wishes.showsShops;
      return wishes.showsShops ? ['AddPiv', '3,3'] : ['DelPiv', ''];
    },
    () => {
      const ruled = pick([measure, measure, 'part'] as const);
      const isPart = ruled === 'part';
      if (ruled === 'sold' && wishes.showsShares) return undefined;
      if (isPart && wishes.totals.price !== 'sales') return undefined;
      wishes.rule = pick([undefined, { measure: ruled, above: isPart ? pick([0.5, 1, 1.5]) : number() }]);
      if (!wishes.rule) return ['Visibility', `${COLUMNS[ruled]},${codes.NFV_All}`];
      wishes.showsOthers = pick([true, false]);
      const above = wishes.rule.above / (isPart ? 1 : wishes.divisor);
      const details = [above, 0, 0, Number(wishes.totalsFollowRule), 1, Number(wishes.showsOthers)];
      return ['Visibility', [`${COLUMNS[ruled]},${codes.NFV_Customized},${codes.NFF_Above}`, ...details].join('@')];
    },
  ];
  return pick(commands)() ?? nextCommand(table, wishes, pick, number);
}
