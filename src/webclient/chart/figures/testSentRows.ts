/** A table whose rows the server sends with all totals, and what it has to show once a rule hides some of the rows. */
import { formatNumber } from '../../common/masks/formatNumber';
import type { ServerCell, ServerRow } from '../../table/grid/serverCells';
import * as codes from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { columnOf, tableOf } from '../../table/model/testTable';

/** What a region has sold of a product, in two earlier months and in this one. */
export interface Sale {
  region: string;
  product: string;
  months: readonly [number, number, number];
}

export const SEEN_AS = {
  share: codes.NFM_Porcentage,
  average: codes.NFM_Average,
  change: codes.NFM_Comparative, // since the first month
  earlier: codes.NFM_Mobile_Average,
} as const;

export const TOTALS = {
  data: codes.NFA_Sum, // as the server says
  average: codes.NFA_Average,
  highest: codes.NFA_Maximum,
  lowest: codes.NFA_Minimum,
  sum: codes.NFA_Add,
} as const;

export interface Wishes {
  /** Beside what was sold stands what it is seen as, and beside that its double. */
  seenAs: keyof typeof SEEN_AS;
  totals: keyof typeof TOTALS;
  showsSubtotals: boolean;
  totalsAbove: boolean;
  totalsFollowRule: boolean;
  /** Only rows with more than this show. */
  rule: { column: 'sold' | 'double'; above: number };
}

const MONTHS = ['2024-01-01', '2024-02-01'];
const SOLD = 3;
const SEEN = 4;
const DOUBLE = 5;

export function sentTable(sales: readonly Sale[], wishes: Wishes): cJovrelTable {
  const { seenAs, totals, showsSubtotals, totalsAbove, totalsFollowRule, rule } = wishes;
  const dimension = { nType: codes.NFT_Dimension };
  const sold = { nType: codes.NFT_Indicator, sFormat: '0.00' }; // the total row alone tells its total
  const looksBack = { nPreviousPeriods: 2, TempCompAllPeriods: MONTHS.join(), nTypeVar: 3 };
  const table = tableOf(
    dimension,
    dimension,
    { ...sold, nTotalType: TOTALS[totals] },
    { ...sold, ...looksBack, nMask: SEEN_AS[seenAs] },
    { nType: codes.NFT_Calculated, sFormat: '0.00', sFormula: `{(${SEEN}) Seen} * 2` },
  );
  Object.assign(columnOf(table, rule.column === 'sold' ? SOLD : DOUBLE), {
    nVisibility: codes.NFV_Customized,
    PersonalizedFilterType: codes.NFF_Above,
    PersonalizedFilterValue: String(rule.above),
  });
  const switches = {
    bShowTotal: true,
    bShowZeros: true,
    bShowRowSubtotal: showsSubtotals,
    bShowTotalVis: totalsFollowRule,
  };
  Object.assign(table, { ...switches, bShowRowTotalAbove: totalsAbove, PorcFormat: '0.00%' });
  const groups = rowsOf(sales, wishes);
  table._setcells([serverRow(-1, [], []), ...groups.map(({ names, sales }) => serverRow(names.length, names, sales))]);
  const series = groups.map(({ sales }) => ({
    aDates: MONTHS,
    aValues: [0, 1].map((month) => `${soldIn(sales, month)}`),
  }));
  table._SetTrendData(Object.assign(columnOf(table, SEEN), { aTrendData: { ...[undefined, ...series] } }));
  table._refresh();
  return table;
}

interface Row {
  /** Of a subtotal the region, of the total none. */
  names: readonly string[];
  sales: readonly Sale[];
}

/** Details, subtotals and the total, where they stand. */
function rowsOf(sales: readonly Sale[], { showsSubtotals, totalsAbove }: Wishes): Row[] {
  const withTotal = (rows: Row[], total: Row) => (totalsAbove ? [total, ...rows] : [...rows, total]);
  const regions = [...new Set(sales.map(({ region }) => region))];
  const rows = regions.flatMap((region) => {
    const ofRegion = sales.filter((sale) => sale.region === region);
    const details = ofRegion.map((sale): Row => ({ names: [region, sale.product], sales: [sale] }));
    return showsSubtotals ? withTotal(details, { names: [region], sales: ofRegion }) : details;
  });
  return withTotal(rows, { names: [], sales });
}

function serverRow(level: number, names: readonly string[], sales: readonly Sale[]): ServerRow {
  const cell = (text: string, value: number | string): ServerCell =>
    Object.assign([text] as ServerCell, { 5: value, 6: text });
  const members = [0, 1].map((place) => cell(names[place] ?? '', names[place] ?? ''));
  const values = [soldIn(sales), soldIn(sales), ''].map((value) => cell(`${value}`, value));
  const row: ServerRow = [level, 1, -1, '', [level, ...names].join('_XWSep_')];
  return Object.assign(row, { 12: [...members, ...values] });
}

/** Row by row its members and its figures. */
export function expectedRows(sales: readonly Sale[], wishes: Wishes): string[][] {
  const shown = sales.filter((sale) => comparedIn(sale, sales, wishes) > wishes.rule.above);
  return rowsOf(shown, wishes).map((row) => {
    const [sold, seen] = row.names.length === 2 ? detail(row.sales) : total(row);
    const texts = [formatNumber(sold, '0.00'), formatNumber(seen, wishes.seenAs === 'share' ? '0.00%' : '0.00')];
    return [row.names.join(' '), ...texts, formatNumber(2 * seen, '0.00')];
  });

  function detail([sale]: readonly Sale[]): [sold: number, seen: number] {
    return sale ? [soldIn([sale]), seenIn(sale, shown, sales, wishes)] : [0, 0];
  }

  function total({ names: [region], sales: rows }: Row): [sold: number, seen: number] {
    const { totals, seenAs, totalsFollowRule } = wishes;
    const all = sales.filter((sale) => region === undefined || sale.region === region);
    const counted = totalsFollowRule ? rows : all;
    const isOfData = totals === 'data' || (region === undefined && !totalsFollowRule);
    const seen = {
      share: () => soldIn(rows) / soldIn(totalsFollowRule ? shown : sales),
      average: () => soldIn(counted), // a sum of averages would say nothing
      change: () => soldIn(counted) - soldIn(counted, 0),
      earlier: () => meanOf([0, 1].map((month) => soldIn(region === undefined ? counted : rows, month))),
    };
    return [isOfData ? soldIn(counted) : totalOf(totals, rows), seen[seenAs]()];
  }
}

/** What the rule goes by, while all rows show. */
export function comparedIn(sale: Sale, sales: readonly Sale[], wishes: Wishes): number {
  return wishes.rule.column === 'sold' ? soldIn([sale]) : 2 * seenIn(sale, sales, sales, wishes);
}

function seenIn(sale: Sale, shown: readonly Sale[], all: readonly Sale[], wishes: Wishes): number {
  const { seenAs, showsSubtotals, totalsFollowRule } = wishes;
  const group = showsSubtotals ? shown.filter(({ region }) => region === sale.region) : all;
  const [first, second, now] = sale.months;
  const seen = {
    share: () => now / soldIn(totalsFollowRule ? shown : all),
    average: () => soldIn(group) / group.length,
    change: () => now - first,
    earlier: () => meanOf([first, second]),
  };
  return seen[seenAs]();
}

function totalOf(kind: Wishes['totals'], sales: readonly Sale[]): number {
  const sold = sales.map((sale) => soldIn([sale]));
  if (kind === 'highest') return Math.max(...sold);
  if (kind === 'lowest') return Math.min(...sold);
  return kind === 'average' ? meanOf(sold) : soldIn(sales);
}

function soldIn(sales: readonly Sale[], month = 2): number {
  return sales.reduce((sum, { months }) => sum + (months[month] ?? 0), 0);
}

function meanOf(numbers: readonly number[]): number {
  return numbers.reduce((sum, number) => sum + number, 0) / numbers.length;
}
