import { colour, orderRows } from '../analysis/recalculation';
import { NFT_Row_Indicator } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { type Command, namedColumn } from './command';

export const order = {
  /** "ORDER,0,1,5": by keys, descending, and the column. */
  ORDER(table, value) {
    const [, byKey, descending, name] = value.split(',');
    const { column, clone } = namedColumn(table, name);
    if (!column) return 'done';
    if (table.bIndRows) restoreRowOrder(table, column.nId);
    const direction = { bOrderByKey: byKey === '1', bOrderDesc: descending === '1' };
    const isClone = table.sPivots !== '' && clone !== '' && !column._IsDimensionDesc();
    Object.assign(table, direction, { nIdOrder: isClone ? clone : column.nId, sOrderPiv: '', sAdvancedOrder: '' });
    if (!table.sPivots && !table.bIndRows) Object.assign(column, direction, { bApplyOrder: true });
    orderRows(table);
    colour(table);
    return 'repaint';
  },
} satisfies Record<string, Command>;

/** Defined rows stand in their own order first, so that equal ones keep it. */
function restoreRowOrder(table: cJovrelTable, orderedBy: number | string): void {
  const names = columnsOf(table).find(({ nType }) => nType === NFT_Row_Indicator);
  Object.assign(table, { nIdOrder: names?.nId ?? 0, bOrderDesc: false });
  if (orderedBy === names?.nId) return;
  table.bOrderRowId = true;
  table._SortTable();
  table.bOrderRowId = false;
}
