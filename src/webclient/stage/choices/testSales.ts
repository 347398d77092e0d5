/** What was sold, for random series, and how filter texts name its members. */
import type { MonthlySale } from '../periods/testValue';
import type { Field } from './testExpected';

export type Chosen = Readonly<Record<Field, string>>;
type Dimension = 'region' | 'product';

export const MEMBERS: Readonly<Record<Dimension, readonly string[]>> = {
  region: ['A', 'B', 'C'],
  product: ['x', 'y', 'z'],
};
export const MONTHS = ['2024-01-01', '2024-02-01', '2024-03-01', '2024-04-01', '2024-05-01'];
export const ALL_MONTHS = 'ALL';
const NAMES: Readonly<Record<Dimension, string>> = { region: '[Region].[Key]', product: '[Product].[Key]' };

/** Without a member, all of them count. */
export function termOf(dimension: Dimension, member: string): string {
  return member ? `${NAMES[dimension]}.[${member}]` : 'XWSREMOVE';
}

export function memberIn(filter: string, dimension: Dimension): string {
  const [, term = ''] = filter.split(`${NAMES[dimension]}.[`);
  return term.split(']')[0] ?? '';
}

/** Of several rows that were chosen together, each has a region and a product: "A|B" and "x|y". */
export const BETWEEN_ROWS = '|';

/** As it is written; empty where nothing was sold. The operand is simply a factor. */
export function soldIn(sales: readonly MonthlySale[], { region, product, month, operand, divisor }: Chosen): string {
  const regions = region.split(BETWEEN_ROWS);
  const products = product.split(BETWEEN_ROWS);
  const areTogether = regions.length > 1 && products.length > 1;
  const combinations = regions.flatMap((region, row) => {
    return (areTogether ? products.slice(row, row + 1) : products).map((product) => ({ region, product }));
  });
  const isCounted = (sale: MonthlySale) =>
    combinations.some(
      ({ region, product }) => ['', sale.region].includes(region) && ['', sale.product].includes(product),
    ) && [ALL_MONTHS, sale.month].includes(month);
  const counted = sales.flatMap((sale) => (isCounted(sale) && sale.sold !== null ? [sale.sold] : []));
  const sum = counted.reduce((one, other) => one + other, 0);
  return counted.length === 0 ? '' : ((sum * Number(operand)) / Number(divisor)).toFixed(2);
}
