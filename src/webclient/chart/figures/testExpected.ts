/**
 * What a table has to show, worked out from the sales themselves, one figure after the other. It has nothing in common
 * with tables but how a number is written.
 */
import { formatNumber } from '../../common/masks/formatNumber';

export interface Sale {
  region: string;
  product: string;
  shop: string;
  sold: number | null;
  price: number | null;
  /** By this much the price counts in an average. */
  quantity: number;
}

export const MEASURES = ['sold', 'price'] as const;
export type Measure = (typeof MEASURES)[number];

/** What totals are made of: all their sales, or the figures of their rows. */
export const TOTALS = ['sales', 'average', 'highest', 'lowest', 'sum'] as const;

/** What people have asked of the table. */
export interface Wishes {
  showsProducts: boolean;
  /** Each shop has columns of its own. */
  showsShops: boolean;
  /** Behind these stand columns for all shops. */
  showsRowSums: boolean;
  showsZeros: boolean;
  showsSubtotals: boolean;
  showsTotal: boolean;
  divisor: number;
  /** How figures are written, shares aside. */
  format: string;
  totals: Record<Measure, (typeof TOTALS)[number]>;
  /** What was sold is shown as a share of all. */
  showsShares: boolean;
  /** Only rows with more than this show. */
  rule: { measure: (typeof COLUMNS)[number]; above: number } | undefined;
  /** A row gathers the others. */
  showsOthers: boolean;
  /** Totals leave out what the rule hides, unless it is gathered. */
  totalsFollowRule: boolean;
}

type Figure = number | undefined;

interface Row {
  name: string;
  sales: readonly Sale[];
  /** Of a total, the rows that it stands for. */
  parts?: readonly Row[];
}

/** Behind what was sold and its price stands what part the price is of that in the total row. */
const COLUMNS = [...MEASURES, 'part'] as const;

interface Column {
  measure: (typeof COLUMNS)[number];
  /** None: all. */
  shop?: string | undefined;
}

/** Row by row its name and its figures. */
export function expectedRows(sales: readonly Sale[], wishes: Wishes): string[][] {
  return new ExpectedTable(sales, wishes).texts();
}

class ExpectedTable {
  private readonly columns: readonly Column[];
  /** The rows that the rule leaves, without totals. */
  private readonly rows: readonly Row[];
  /** Their sales; without a rule also those that no row has. */
  private readonly sales: readonly Sale[];
  /** A row that gathers what the rule hides, or none. */
  private readonly others: readonly Row[];
  private readonly total: Row;

  constructor(
    sales: readonly Sale[],
    private readonly wishes: Wishes,
  ) {
    const { showsProducts, showsShops, showsRowSums, showsZeros, showsOthers, totalsFollowRule, rule } = wishes;
    const ofShops = showsShops ? namesIn(sales, ({ shop }) => shop) : [];
    const shops = showsShops && !showsRowSums ? ofShops : [...ofShops, undefined];
    const columns = shops.flatMap((shop) => COLUMNS.map((measure): Column => ({ measure, shop })));
    const rows = rowsBy(sales, ({ region, product }) => (showsProducts ? `${region} ${product}` : region));
    const filled = rows.filter((row) => columns.some((column) => this.isShown(figureOf(row.sales, column))));
    this.rows = filled.filter((row) => this.passesRule(row, sales));
    this.sales = rule ? this.rows.flatMap((row) => row.sales) : sales;
    const hidden = sales.filter((sale) => !this.sales.includes(sale));
    this.others = showsOthers && hidden.length > 0 ? [{ name: 'Others', sales: hidden }] : [];
    const countsShown = totalsFollowRule && this.others.length === 0;
    this.total = { name: 'All', sales: countsShown ? this.sales : sales, parts: [...this.rows, ...this.others] };
    const hasParts = (column: Column) => column.measure !== 'part' || Boolean(this.figureIn(this.total, column));
    const isFilled = (column: Column) => filled.some((row) => figureOf(row.sales, column)) && hasParts(column);
    this.columns = columns.filter((column) => (showsZeros && !showsShops) || isFilled(column));
  }

  texts(): string[][] {
    const { showsProducts, showsSubtotals, showsTotal } = this.wishes;
    const regions = showsProducts && showsSubtotals ? this.regions() : this.rows;
    const rows = [...regions, ...this.others, ...(showsTotal ? [this.total] : [])];
    return rows.map((row) => [row.name, ...this.columns.map((column) => this.textIn(row, column))]);
  }

  private isShown(figure: Figure): boolean {
    return figure !== undefined && (this.wishes.showsZeros || figure !== 0);
  }

  private passesRule({ sales }: Row, all: readonly Sale[]): boolean {
    const { rule } = this.wishes;
    if (!rule) return true;
    const figure =
      rule.measure === 'part' ? shareOf(figureOf(sales, rule), figureOf(all, rule)) : figureOf(sales, rule);
    return this.isShown(figure) && Number(figure) > rule.above;
  }

  /** The rows of each region, and behind them what they add up to. */
  private regions(): Row[] {
    return namesIn(this.sales, ({ region }) => region).flatMap((region) => {
      const parts = this.rows.filter(({ name }) => name.startsWith(`${region} `));
      const sales = this.sales.filter((sale) => sale.region === region);
      return parts.length > 0 ? [...parts, { name: `${region} Total`, sales, parts }] : [];
    });
  }

  private textIn(row: Row, column: Column): string {
    const { showsShares, divisor, format } = this.wishes;
    const isPart = column.measure === 'part';
    const figure = isPart
      ? shareOf(this.figureIn(row, column), this.figureIn(this.total, column))
      : this.figureIn(row, column);
    if (!this.isShown(row.parts || isPart ? (figure ?? 0) : figure)) return '';
    if (isPart) return formatNumber(figure, '0.00');
    if (!showsShares || column.measure !== 'sold') return formatNumber((figure ?? 0) / divisor, format);
    return formatNumber(shareOf(figure, figureOf(this.total.sales, column)), '0.00%');
  }

  private figureIn(row: Row, column: Column): Figure {
    const { totals, totalsFollowRule, showsShares } = this.wishes;
    const { sales, parts } = row;
    const measure = measureOf(column);
    if (!parts) return figureOf(sales, column);
    if (showsShares && measure === 'sold') return sumOf(parts.map((part) => figureOf(part.sales, column) ?? 0));
    const isOfSales = totals[measure] === 'sales' || (row === this.total && !totalsFollowRule);
    return isOfSales ? figureOf(sales, column) : this.totalOf(parts, column);
  }

  /** Made of the figures of rows. A missing one counts as 0, but is no lowest one. */
  private totalOf(rows: readonly Row[], column: Column): number {
    const kind = this.wishes.totals[measureOf(column)];
    const figures = rows.map(({ sales }) => figureOf(sales, column));
    const counted = kind === 'lowest' ? figures.filter((figure) => this.isShown(figure)) : figures;
    const numbers = counted.map((figure) => figure ?? 0);
    if (numbers.length === 0) return 0;
    if (kind === 'lowest') return Math.min(...numbers);
    if (kind === 'highest') return Math.max(...numbers);
    return kind === 'average' ? sumOf(numbers) / numbers.length : sumOf(numbers);
  }
}

function namesIn(sales: readonly Sale[], nameOf: (sale: Sale) => string): string[] {
  return [...new Set(sales.map(nameOf))].sort();
}

function rowsBy(sales: readonly Sale[], nameOf: (sale: Sale) => string): Row[] {
  return namesIn(sales, nameOf).map((name) => ({ name, sales: sales.filter((sale) => nameOf(sale) === name) }));
}

function measureOf({ measure }: Column): Measure {
  return measure === 'part' ? 'price' : measure;
}

/** What was sold, or its average price; nothing where nobody knows. */
function figureOf(sales: readonly Sale[], column: Column): Figure {
  const measure = measureOf(column);
  const known = sales.filter((sale) => sale[measure] !== null && (!column.shop || sale.shop === column.shop));
  if (known.length === 0) return undefined;
  if (measure === 'sold') return sumOf(known.map(({ sold }) => sold ?? 0));
  const paid = sumOf(known.map(({ price, quantity }) => (price ?? 0) * quantity));
  return paid / sumOf(known.map(({ quantity }) => quantity));
}

function sumOf(numbers: readonly number[]): number {
  return numbers.reduce((sum, number) => sum + number, 0);
}

function shareOf(figure: Figure, whole: Figure): number {
  return whole ? (figure ?? 0) / whole : 0;
}
