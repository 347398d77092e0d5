import { type Command, namedColumn } from './commandParts';

export const order = {
  /** "ORDER,0,1,5": by keys, descending, and the column, or one of its clones for members of pivots or periods. */
  ORDER(table, value) {
    const [, byKey, descending, name] = value.split(',');
    const { column, clone } = namedColumn(table, name);
    if (!column) return 'done';
    const direction = { bOrderByKey: byKey === '1', bOrderDesc: descending === '1' };
    const isClone = (table.sPivots !== '' || table.bIndRows) && clone !== '' && !column._IsDimensionDesc();
    Object.assign(table, direction, { nIdOrder: isClone ? clone : column.nId, sOrderPiv: '', sAdvancedOrder: '' });
    if (!table.sPivots && !table.bIndRows) Object.assign(column, direction, { bApplyOrder: true });
    return 'refill';
  },
} satisfies Record<string, Command>;
