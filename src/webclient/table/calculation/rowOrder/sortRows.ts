import { NFT_Dimension } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, detailLevel } from '../../model/table/columns';
import { sortBetween } from './placing';
import { byColumn, byMember, forLevel, type SortItem, sortByRows } from './sortItems';

/** A column that the user sorts by. */
export interface SortColumn {
  column: cJovrelTableColumn;
  /** By the keys of its members instead of their descriptions. */
  byKey: boolean;
  isDescending: boolean;
}

export function itemOf({ column, byKey, isDescending }: SortColumn): SortItem {
  return byColumn(column, byKey, isDescending);
}

export const severalColumnsSorting = {
  /** Sorts by the first column, what is equal there by the next. Details stay within the groups that have subtotals. */
  _orderrows(this: cJovrelTable, columns: readonly SortColumn[]): void {
    const groups = groupingDimensions(this);
    const details = detailLevel(this);
    const items = groups.flatMap((column, place) => {
      const chosen = columns.find((one) => one.column === column);
      const item = itemOf(chosen ?? { column, byKey: column.bOrderByKey, isDescending: false });
      return [item, byMember(column)].map((one) => forLevel(place + 1, one));
    });
    const others = columns.filter(({ column }) => !groups.includes(column));
    items.push(...others.map((column) => forLevel(details, itemOf(column))));
    if (items.length > 0) {
      sortBetween(this, (rows) => sortByRows(rows, (row) => row, items, this.bShowRowTotalAbove));
    }
  },
};

/** All dimensions but the last one, when any of them has subtotals. */
function groupingDimensions(table: cJovrelTable): cJovrelTableColumn[] {
  if (!table.bShowRowSubtotal || table.bTDRowInd) return [];
  const outer = columnsOf(table)
    .filter(({ nType }) => nType === NFT_Dimension)
    .slice(0, table._countDimensions(true, false) - 1);
  return outer.some((column) => column.bShowRowSubtotal) ? outer : [];
}
