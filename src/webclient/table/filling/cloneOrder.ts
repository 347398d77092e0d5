/** Where clones stand among the columns. */
import { compareValues, type Sortable } from '../../common/comparators/comparators';
import { TOTAL_MARK } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { ColumnId } from '../model/ids';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { columnsOf, countIndicators } from '../model/table/columns';

/** Among the keys of pivots, and among their kinds. */
const PERIODS = '-1';
const PERIOD_KIND = 2;

type Compare = (one: cJovrelTableColumn, other: cJovrelTableColumn) => number;

/**
 * Puts new clones in the order of their members. With one indicator they follow the column that they are made from;
 * with several, the clones for the same members stand together.
 */
export function placeClones(table: cJovrelTable, clones: readonly cJovrelTableColumn[]): void {
  const compare = memberOrder(table);
  const sorted = clones.toSorted(compare);
  if (countIndicators(table) === 1) {
    for (const source of new Set(clones.map(({ nOriginalId }) => nOriginalId))) {
      const own = sorted.filter(({ nOriginalId }) => nOriginalId === source);
      placeBehind(table, source, own, compare);
    }
  } else {
    show(table, merged(columnsOf(table), sorted, compare));
  }
}

/** Puts clones among those of the same column, right behind it; without an order behind them. */
export function placeBehind(
  table: cJovrelTable,
  source: ColumnId,
  clones: readonly cJovrelTableColumn[],
  compare: Compare = () => 0,
): void {
  const columns = columnsOf(table);
  const start = columns.findIndex(({ nId }) => nId === source) + 1 || columns.length;
  const length = columns.slice(start).findIndex(({ nOriginalId }) => nOriginalId !== source);
  const end = length < 0 ? columns.length : start + length;
  const run = merged(columns.slice(start, end), clones, compare);
  show(table, [...columns.slice(0, start), ...run, ...columns.slice(end)]);
}

function show(table: cJovrelTable, columns: readonly cJovrelTableColumn[]): void {
  table.aCoslIDs = columns.map(({ nId }) => nId);
}

/** Each clone goes before the first one that it comes before. */
function merged(
  columns: readonly cJovrelTableColumn[],
  clones: readonly cJovrelTableColumn[],
  compare: Compare,
): cJovrelTableColumn[] {
  const placed: cJovrelTableColumn[] = [];
  let next = 0;
  for (const column of columns) {
    for (let clone = clones[next]; clone && isBefore(clone, column); clone = clones[++next]) placed.push(clone);
    placed.push(column);
  }
  return [...placed, ...clones.slice(next)];

  function isBefore(clone: cJovrelTableColumn, column: cJovrelTableColumn): boolean {
    return column.nOriginalId !== -1 && compare(clone, column) < 0;
  }
}

/** Pivot after pivot, by description or by key. Other scripts may make clones before the table names its pivots. */
function memberOrder(table: cJovrelTable): Compare {
  const pivots = keysIn(table.sPivots);
  return (one, other) => {
    const levels = Math.max(pivots.length, [one.aPivotDesc].flat().length);
    for (let level = 0; level < levels; level++) {
      const isPeriod = pivots[level] === PERIODS || table.filled.aPivotsDTK?.[level] === PERIOD_KIND;
      const order = compareValues(sortValue(table, one, level, isPeriod), sortValue(table, other, level, isPeriod));
      if (order !== 0) return order;
    }
    return 0;
  };
}

/** Periods always go by their dates. Totals come behind all members of their pivot. */
function sortValue(
  { filled, bPivOrderKey }: cJovrelTable,
  { sPivotKey, aPivotDesc }: cJovrelTableColumn,
  level: number,
  isPeriod: boolean,
): Sortable {
  const isNumber = bPivOrderKey && filled.aPivotsDTK?.[level] === true;
  if (aPivotDesc[level] === TOTAL_MARK) return isNumber ? Number.POSITIVE_INFINITY : '\uffff';
  if (!bPivOrderKey && !isPeriod) return aPivotDesc[level] ?? '';
  const key = sPivotKey.split('\t')[level] ?? '';
  return isNumber ? Number.parseInt(key, 10) : key;
}
