import type { cBIFLXRow } from '../../grid/row';
import { NFM_None, NFM_Porcentage, NFT_Dimension, NFT_None, NFT_Period } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, detailLevel, hasGroups } from '../../model/table/columns';
import { byColumn, byMember, forLevel, type SortItem, sortByRows, withRowBefore } from './comparingRows';
import { placeRows, sortBetween } from './placing';

/** What rows are members of. */
const DESCRIBING: readonly number[] = [NFT_Dimension, NFT_Period, NFT_None];

/** A column that the user sorts by. */
export interface SortColumn {
  column: cJovrelTableColumn;
  /** By the keys of its members instead of their descriptions. */
  byKey: boolean;
  isDescending: boolean;
}

/** Seen as these, a column shows the values that it is sorted by. */
const SHOWS_ITS_VALUES: readonly number[] = [NFM_None, NFM_Porcentage];

/** Where values look the same in one column, the next decides: "10" may stand for 10.1 and for 10.4. */
export function itemsOf(columns: readonly SortColumn[]): SortItem[] {
  return columns.map(({ column, byKey, isDescending }, place) => {
    const item = byColumn(column, byKey, isDescending);
    const isLast = place === columns.length - 1;
    if (isLast || !SHOWS_ITS_VALUES.includes(column.nMask)) return item;
    return { ...item, look: ({ Col }) => Col[column.nColumn]?.Text ?? '' };
  });
}

export const severalColumnsSorting = {
  /** Sorts rows, or all of them, as `sortByColumns`. */
  _orderrows(this: cJovrelTable, columns: readonly SortColumn[], first?: number, last?: number): void {
    sortByColumns(this, columns, false, [], outside(this, first, last));
  },

  /** Brings rows, or all of them, into the order of their members, each subtotal beside its group, totals at the end. */
  _SortDataTable(this: cJovrelTable, first?: number, last?: number): void {
    if (this.bTDRowInd && !(this.bShowRowTotalAbove && this.bShowTotal)) return;
    placeTotals(this, first, last);
    const items = byMembers(this);
    sortBetween(
      this,
      (rows) => sortByRows(rows, (row) => row, items, this.bShowRowTotalAbove),
      outside(this, first, last),
    );
  },
};

/** By the members in all columns, from the first on. */
export function byMembers(table: cJovrelTable): SortItem[] {
  const describing = columnsOf(table).filter((column) => DESCRIBING.includes(column.nType));
  return describing.flatMap((column, place) => {
    const item = byColumn(column, column.bOrderByKey || column.bIsDimTime);
    return [item, byMember(column)].map((one) => forLevel(place + 1, one));
  });
}

/**
 * Sorts the rows by the first column, what is equal there by the next. Details stay within the groups that have subtotals,
 * unless they are to be sorted across these. What is equal in all columns goes by the last items.
 */
export function sortByColumns(
  table: cJovrelTable,
  columns: readonly SortColumn[],
  acrossGroups = false,
  lastItems: readonly SortItem[] = [],
  keepsPlace?: (row: cBIFLXRow) => boolean,
): void {
  const groups = acrossGroups ? [] : groupingDimensions(table);
  const details = detailLevel(table);
  const items = groups.flatMap((column, place) => {
    const chosen = columns.find((one) => one.column === column);
    const item = byColumn(column, chosen?.byKey ?? column.bOrderByKey, chosen?.isDescending);
    return [item, byMember(column)].map((one) => forLevel(place + 1, one));
  });
  const others = columns.filter(({ column }) => !groups.includes(column));
  const isLoose = groups.length === 0 && !table.bShowRowTotalAbove; // no group holds hidden subtotals
  const forDetails = isLoose ? withRowBefore : forLevel;
  items.push(...itemsOf(others).map((item) => forDetails(details, item)));
  if (items.length === 0) return;
  items.push(...lastItems);
  sortBetween(table, (rows) => sortByRows(rows, (row) => row, items, table.bShowRowTotalAbove), keepsPlace);
}

/** The total stands above or below all rows, that of hidden members behind the others. */
function placeTotals(table: cJovrelTable, first = table.nFirstDataRow, last = Number.POSITIVE_INFINITY): void {
  const rows = table.Table.cells.slice(first, last + 1);
  const placeOf = ({ nLevel, bOthers }: cBIFLXRow): number => {
    if (nLevel !== 0) return 0;
    if (bOthers) return 1;
    return table.bShowRowTotalAbove ? -1 : 2;
  };
  const inOrder = rows.toSorted((one, other) => placeOf(one) - placeOf(other));
  placeRows(
    table,
    table.Table.cells.slice(table.nFirstDataRow).toSpliced(first - table.nFirstDataRow, rows.length, ...inOrder),
  );
}

/** Which rows keep their places besides totals: those before the first and behind the last row, if these are given. */
function outside(
  { Table, nFirstDataRow }: cJovrelTable,
  first?: number,
  last?: number,
): ((row: cBIFLXRow) => boolean) | undefined {
  if (first === undefined && last === undefined) return undefined;
  const sorted = new Set(Table.cells.slice(first ?? nFirstDataRow, last === undefined ? undefined : last + 1));
  return (row) => row.nLevel <= 0 || !sorted.has(row);
}

/** All dimensions but the last one, when any of them has subtotals. */
function groupingDimensions(table: cJovrelTable): cJovrelTableColumn[] {
  if (!hasGroups(table)) return [];
  const outer = columnsOf(table)
    .filter(({ nType }) => nType === NFT_Dimension)
    .slice(0, table._countDimensions(true, false) - 1);
  return outer.some((column) => column.bShowRowSubtotal) ? outer : [];
}
