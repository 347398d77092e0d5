import { sameKey } from '../../common/values/sameKey';
import { NFT_Ranges } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';
import { columnsOf, showsHiddenColumns } from '../model/table/columns';

/** Columns for menus and dialogs, in the order they are shown. Those that describe value ranges are never among them. */
export const columnLists = {
  /** Id, type and name of what rows can be sorted by. */
  colsadvord(table: cJovrelTable): string {
    const hasPivots = table.nPivots > 0;
    return listedColumns(table)
      .filter((column) => !hasPivots || column._Visible(showsHiddenColumns(table)))
      .map((column) => [column.nId, column.nType, column._getName(false, hasPivots, 'allElements')].join('_XWS_'))
      .join('_XWSC_');
  },

  /** Id and name of each as it is defined. */
  colsorderidname(table: cJovrelTable): string[] {
    return listedColumns(table)
      .filter((column) => sameKey(column._getOriginalId(), column.nId))
      .map((column) => `${column.nId}_XWName_${column._getName(false)}`);
  },

  /** Ids of the visible ones that hold values. */
  colsidsind(table: cJovrelTable): ColumnId[] {
    return visibleValues(table).map(({ nId }) => nId);
  },

  /** Their names by id. */
  colsnamind(table: cJovrelTable): Partial<Record<ColumnId, string>> {
    return Object.fromEntries(visibleValues(table).map((column) => [column.nId, column._getName(false)]));
  },

  /** Ids: with -1 of the columns as they are defined, with a column's id of its pivot clones, else of all. */
  arrColsIdsInd(table: cJovrelTable, source?: ColumnId): ColumnId[] {
    return listedColumns(table)
      .filter(({ nOriginalId }) => source === undefined || sameKey(nOriginalId, source))
      .map(({ nId }) => nId);
  },
};

function listedColumns(table: cJovrelTable): cJovrelTableColumn[] {
  return columnsOf(table).filter(({ nType }) => nType !== NFT_Ranges);
}

function visibleValues(table: cJovrelTable): cJovrelTableColumn[] {
  return columnsOf(table).filter(
    (column) => !column._IsDimensionDesc(true) && column._Visible(showsHiddenColumns(table)),
  );
}
