/**
 * What a table has to show, worked out from the sales themselves, one figure after the other. It has nothing in common
 * with tables but how a number is written.
 */
import { formatNumber } from '../../common/masks/formatNumber';

export const MEASURES = ['sold', 'price'] as const;
export type Measure = (typeof MEASURES)[number];

export interface Sale {
  region: string;
  product: string;
  shop: string;
  sold: number | null;
  price: number | null;
  /** By this much the price counts in an average. */
  quantity: number;
}

/** What totals are made of: all their sales, or the figures of their rows. */
export const TOTALS = ['sales', 'average', 'highest', 'lowest', 'sum'] as const;

/** What people have asked of the table. */
export interface Wishes {
  showsProducts: boolean;
  /** Each shop has columns of its own, in front of those for all. */
  showsShops: boolean;
  showsZeros: boolean;
  showsSubtotals: boolean;
  showsTotal: boolean;
  divisor: number;
  /** How figures are written, shares aside. */
  format: string;
  totals: Record<Measure, (typeof TOTALS)[number]>;
  showsShares: boolean; // of what was sold
  /** Only rows with more than this show. */
  rule: { measure: Measure; above: number } | undefined;
  /** A row gathers the others. */
  showsOthers: boolean;
  /** Totals leave out what the rule hides, unless it is gathered. */
  totalsFollowRule: boolean;
}

interface Row {
  name: string;
  sales: Sale[];
}

interface Column {
  measure: Measure;
  shop: string | undefined;
}

/** Row by row its name and its figures. */
export function expectedRows(sales: Sale[], wishes: Wishes): string[][] {
  const { showsProducts, showsSubtotals, showsShops, showsZeros, rule } = wishes;
  const shops = showsShops ? [...new Set(sales.map(({ shop }) => shop))].sort() : [];
  const all = [...shops, undefined].flatMap((shop) => MEASURES.map((measure): Column => ({ measure, shop })));
  const isShown = (figure: number | undefined) => figure !== undefined && (showsZeros || figure !== 0);

  const names = (sale: Sale) => (showsProducts ? `${sale.region} ${sale.product}` : sale.region);
  const rows = rowsBy(sales, names).filter((row) => all.some((column) => isShown(figureOf(row.sales, column))));
  const columns = all.filter(
    (column) => (showsZeros && !showsShops) || rows.some((row) => figureOf(row.sales, column)),
  );
  const passes = (row: Row) => {
    const figure = rule && figureOf(row.sales, { measure: rule.measure, shop: undefined });
    return !rule || (figure !== undefined && isShown(figure) && figure > rule.above);
  };
  const shown = rows.filter(passes);
  const shownSales = rule ? shown.flatMap((row) => row.sales) : sales;
  const hidden = sales.filter((sale) => !shownSales.includes(sale));
  const others = rule && wishes.showsOthers && hidden.length > 0 ? [{ name: 'Others', sales: hidden }] : [];
  const counted = rule && wishes.totalsFollowRule && others.length === 0 ? shownSales : sales;

  const write = (column: Column, figure: number | undefined, isTotal = false) => {
    if (!isShown(isTotal ? (figure ?? 0) : figure)) return '';
    if (!showsShareIn(column)) return formatNumber((figure ?? 0) / wishes.divisor, wishes.format);
    return formatNumber((figure ?? 0) / (figureOf(counted, column) || 1), '0.00%');
  };
  const showsShareIn = ({ measure }: Column) => wishes.showsShares && measure === 'sold';
  const line = ({ name, sales: own }: Row) => [name, ...columns.map((column) => write(column, figureOf(own, column)))];
  const totalLine = (name: string, own: Sale[], parts: Row[], isGrand = false) => [
    name,
    ...columns.map((column) => {
      const kind = wishes.totals[column.measure];
      const isOfSales = kind === 'sales' || (isGrand && !wishes.totalsFollowRule);
      const counted = showsShareIn(column) ? parts.flatMap((row) => row.sales) : own;
      return write(column, isOfSales ? figureOf(counted, column) : total(kind, parts, column), true);
    }),
  ];
  const regions = rowsBy(shownSales, ({ region }) => region);
  const body = regions.flatMap((region) => {
    const parts = shown.filter((row) => region.sales.includes(row.sales[0] as Sale));
    const hasSubtotal = showsProducts && showsSubtotals && parts.length > 0;
    return [...parts.map(line), ...(hasSubtotal ? [totalLine(`${region.name} Total`, region.sales, parts)] : [])];
  });
  const grand = totalLine('All', counted, [...shown, ...others], true);
  return [...body, ...others.map(line), ...(wishes.showsTotal ? [grand] : [])];

  function total(kind: string, parts: Row[], column: Column): number {
    const figures = parts.map((row) => figureOf(row.sales, column));
    const known = figures.filter((figure) => isShown(figure)) as number[];
    if (kind === 'lowest') return known.length > 0 ? Math.min(...known) : 0;
    const numbers = figures.map((figure) => figure ?? 0);
    if (kind === 'highest') return numbers.length > 0 ? Math.max(...numbers) : 0;
    const sum = sumOf(numbers);
    return kind === 'average' && numbers.length > 0 ? sum / numbers.length : sum;
  }
}

function rowsBy(sales: readonly Sale[], nameOf: (sale: Sale) => string): Row[] {
  const names = [...new Set(sales.map(nameOf))].sort();
  return names.map((name) => ({ name, sales: sales.filter((sale) => nameOf(sale) === name) }));
}

/** What was sold, or its average price; nothing where nobody knows. */
function figureOf(sales: readonly Sale[], { measure, shop }: Column): number | undefined {
  const known = sales.filter((sale) => sale[measure] !== null && (shop === undefined || sale.shop === shop));
  if (known.length === 0) return undefined;
  if (measure === 'sold') return sumOf(known.map(({ sold }) => sold ?? 0));
  return (
    sumOf(known.map(({ price, quantity }) => (price ?? 0) * quantity)) / sumOf(known.map(({ quantity }) => quantity))
  );
}

function sumOf(numbers: readonly number[]): number {
  return numbers.reduce((sum, number) => sum + number, 0);
}
