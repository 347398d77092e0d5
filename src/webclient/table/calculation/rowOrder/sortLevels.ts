import { plainText } from '../../../common/markup';
import type { cBIFLXRow } from '../../grid/row';
import { NFT_Dimension, NFT_Row_Indicator } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { ColumnId } from '../../model/ids';
import type { cJovrelTable } from '../../model/table';
import { columnsById } from '../../model/table/columns';
import { branchesOf, rowsOf } from './branches';
import { byColumn, type SortItem, sortByRows } from './comparingRows';
import { sortBetween } from './placing';

type ColumnOrder = Pick<cJovrelTableColumn, 'bApplyOrder' | 'bOrderByKey' | 'bOrderDesc'>;

/** Tables whose rows stand under others: under the defined rows of a chronological table, or in value ranges. */
export const levelSorting = {
  /** Sorts every level by the sort column, each row among its neighbours. What stands under a row goes with it. */
  _SortTable(this: cJovrelTable): void {
    const column = Number(this.nIdOrder) <= 0 ? undefined : chosenColumn(this);
    if (!column) return;
    if (column.nType === NFT_Dimension) {
      const { bOrderByKey } = column.bApplyOrder ? column : this;
      this._SortTableCol([{ bApplyOrder: true, bOrderByKey, bOrderDesc: this.bOrderDesc }], column.nId);
    } else if (column.nType !== NFT_Row_Indicator) {
      sortUnderHeads(this, [byColumn(column, false, this.bOrderDesc)], 1);
    } else if (this.bIndRows || (this.bOrderDesc && !this.bTDRowInd)) {
      sortUnderHeads(this, [byRowName(this, column)], this.bIndRows ? 0 : 1); // value ranges have the names in order
    }
  },

  /** Sorts by a dimension as the entries for it say, its members within those of the dimensions before it. */
  _SortTableCol(this: cJovrelTable, orders: readonly ColumnOrder[], id: ColumnId): void {
    const column = this.aColumns[id];
    if (!column) return;
    for (const { bApplyOrder, bOrderByKey, bOrderDesc } of orders) {
      if (bApplyOrder) this._orderrows([{ column, byKey: bOrderByKey, isDescending: bOrderDesc }]);
    }
  },
};

/** Notes the column that the table is really sorted by: a pivoted one has clones, and a member may have gone. */
function chosenColumn(table: cJovrelTable): cJovrelTableColumn | undefined {
  const { sOrderPiv, bIndRows } = table;
  let column = table.aColumns[table.nIdOrder];
  if (!column && bIndRows && sOrderPiv) {
    const member = sOrderPiv.includes('].[') ? (sOrderPiv.split('].[').at(-1) ?? '').slice(0, -1) : sOrderPiv;
    column = columnsById(table).find(({ sPivotKey }) => sPivotKey === member);
  } else if (column && bIndRows && column.bPivoteDate) {
    const clones = columnsById(table).filter(({ nOriginalId }) => nOriginalId === column?.nId);
    column = clones[Number(sOrderPiv || 1) - 1] ?? column;
  }
  table.nIdOrder = column?.nId ?? -1;
  return column;
}

/** By the names of defined rows, or those of one level by their ids. */
export function byRowName(
  { bOrderByKey, bOrderDesc, bOrderRowId }: Pick<cJovrelTable, 'bOrderByKey' | 'bOrderDesc' | 'bOrderRowId'>,
  { nColumn }: cJovrelTableColumn,
): SortItem {
  return {
    isDescending: bOrderDesc,
    value: ({ Col, nLevel, nRowId }) => {
      if (bOrderRowId && nLevel === 0) return nRowId;
      const cell = Col[nColumn];
      return (
        (bOrderByKey
          ? cell?.SoloKeyValue
          : plainText(cell?.Text ?? '')
              .trim()
              .toUpperCase()) ?? ''
      );
    },
  };
}

/** Sorts the rows of this level and all deeper ones; those above keep their places. */
export function sortUnderHeads(table: cJovrelTable, items: readonly SortItem[], firstLevel: number): void {
  const headsAbove = Boolean(table.bIndRows) || table.bShowRowTotalAbove;
  const deepest = table.Table.cells.reduce((level, row) => Math.max(level, row.nLevel), 0);
  const sorted = (rows: cBIFLXRow[], level: number): cBIFLXRow[] => {
    if (rows.length < 2 || level > deepest) return rows;
    const { branches, loose } = branchesOf(rows, level, headsAbove);
    const inOrder = { branches: sortByRows(branches, ({ head }) => head, items), loose };
    return rowsOf(inOrder, headsAbove, (inner) => sorted(inner, level + 1));
  };
  sortBetween(
    table,
    (rows) => sorted(rows, firstLevel),
    ({ nLevel }) => nLevel < firstLevel,
  );
}
