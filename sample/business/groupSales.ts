import { customerGroup, product } from './cube';
import { MONTHLY, periodNumber } from './periods';
import { ask } from './query';

/** What a group of customers bought in a month, and the products that it bought most of. */
export interface GroupSales {
  name: string;
  amount: number;
  products: readonly { name: string; amount: number }[];
}

const BEST = 5;

export function groupSales(month: number): GroupSales[] {
  const periods = [periodNumber(MONTHLY, month)];
  const rows = ask({ dimensions: [customerGroup, product], filter: '', periods });
  return customerGroup.members.flatMap(({ key, name }) => {
    const own = rows.filter(({ members }) => members[0]?.key === key);
    if (own.length === 0) return [];
    const products = own.map(({ members, totals }) => ({ name: members[1]?.name ?? '', amount: totals.amount }));
    const amount = products.reduce((sum, product) => sum + product.amount, 0);
    return [{ name, amount, products: products.sort((one, other) => other.amount - one.amount).slice(0, BEST) }];
  });
}
