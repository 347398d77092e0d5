import { NFT_Dimension } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsOf } from '../../model/table/columns';
import { byMembers, itemsOf, type SortColumn, sortByColumns } from './severalColumns';
import { sortUnderHeads } from './sortLevels';

/** Sorting the rows as the user chose. Totals keep their places, and subtotals stay beside their groups. */
export const rowSorting = {
  /** Sorts by the sort column; without one by the first dimension. */
  _order(this: cJovrelTable, acrossGroups = false): void {
    if (this.bIndRows || (this.sRanges && this.filled.applyRanges)) {
      this._SortTable();
      return;
    }
    const column = sortColumnOf(this);
    const first = columnsOf(this).find(({ nType }) => nType === NFT_Dimension);
    const order = column
      ? { column, byKey: this.bOrderByKey, isDescending: this.bOrderDesc }
      : first && { column: first, byKey: first.bOrderByKey, isDescending: false };
    if (!order) return;
    sortByColumns(this, [order], acrossGroups, goesOnByMembers(this, order.column) ? byMembers(this) : []);
  },

  /** Sorts by several columns, if the user chose some. Each is its id and two flags: by key, descending. */
  _AdvSortTableCol(this: cJovrelTable, acrossGroups = false): void {
    if (!this.sAdvancedOrder) return;
    const columns = this.sAdvancedOrder.split('_XWSC_').flatMap((entry): SortColumn[] => {
      const [id = '', byKey, isDescending] = entry.split('_XWS_');
      const column = this.aColumns[id] ?? this.aColumns[id.replace(/\t$/, '')];
      return column ? [{ column, byKey: isOn(byKey), isDescending: isOn(isDescending) }] : [];
    });
    if (columns.length === 0) return;
    if (this.bIndRows) sortUnderHeads(this, itemsOf(columns), 1);
    else {
      if (columns.length > 1) this._SortDataTable(); // what is equal in all of them goes by its members
      sortByColumns(this, columns, acrossGroups);
    }
  },
};

/**
 * Whether rows with the same member in the sort column go by their other members. Tables that begin with their months keep
 * them in the order of the data.
 */
function goesOnByMembers(table: cJovrelTable, column: cJovrelTableColumn): boolean {
  const first = columnsOf(table).find((one) => one._IsDimensionDesc());
  return !table.bTDRowInd && column._IsDimensionDesc() && first?.nType === NFT_Dimension;
}

/** A flag that is missing is on. */
function isOn(flag = '1'): boolean {
  return flag !== '0' && flag !== '';
}

/** The column that the user sorted by; of a pivoted one the clone that he chose, or the first. */
export function sortColumnOf(table: cJovrelTable): cJovrelTableColumn | undefined {
  const id = String(table.nIdOrder);
  const ids = table.nPivots > 0 ? [id, `${id}\t`, id.replace(/\t$/, '')] : [id];
  const columns = columnsOf(table);
  const column = columns.find(({ nId }) => ids.includes(String(nId)));
  if (!column || table.nPivots === 0 || table.filled.nRangesCols > 0) return column;
  const clones = columns.filter(({ nOriginalId }) => nOriginalId === column.nId);
  return clones.find(({ nId }) => nId === table.sOrderPiv) ?? clones[0] ?? column;
}
