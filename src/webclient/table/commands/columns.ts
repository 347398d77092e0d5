import { sameKey } from '../../common/values/sameKey';
import { NFT_Dimension, NFT_None } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';
import { columnsById, columnsOf } from '../model/table/columns';
import { setColumns } from '../model/table/newColumn';
import { type Command, change, clonesOf, namedColumn } from './commandParts';
import { forgetDimensionMenus } from './dimensionsAndPivots';

export const columns = {
  /** Takes a column out, with its pivot clones. The only dimension leaves a column without one, as rows need names. */
  DelCol(table, id) {
    const column = table.aColumns[id];
    if (!column) return 'done';
    const isDimension = column.nType === NFT_Dimension;
    if (isDimension && table.countRealDimensions() === 1 && !table.bTDRowInd) {
      Object.assign(column, { nType: NFT_None, sName: '' });
    } else {
      const others = columnsOf(table).filter((other) => !isFrom(other, column));
      setColumns(table, others);
      table.nDeletedId = Math.max(table.nDeletedId, Number(column.nId));
    }
    if (isDimension) forgetDimensionMenus();
    return 'refill';
  },

  /** "MOVEC,3,5": the first to the place of the second. */
  MOVEC(table, value) {
    const [, moved = '', target = ''] = value.split(',');
    return moveColumn(table, moved, namedColumn(table, target).column?.nId ?? '') ? 'refill' : 'done';
  },

  /** The last one that shows stays: its menu is the way back to the others. */
  HIDE(table, id) {
    const column = table.aColumns[id];
    if (!column || !columnsOf(table).some((other) => other._Visible() && !isFrom(other, column))) return 'refused';
    setVisible(table, column, false);
    return 'refill';
  },

  /** One column, or all without an id. */
  ShowHiddenCols(table, id) {
    const column = table.aColumns[id];
    if (id !== '' && !column) return 'done';
    table.bShowColRanges = true;
    for (const shown of column ? [column] : columnsById(table)) {
      setVisible(table, shown, true);
      if (!table.bShowColTotal) change(table, shown, { bJustTotalPiv: false });
    }
    return 'refill';
  },

  /** Of the columns that the user switches between. */
  SHOWCOL(table, id) {
    if (!table.aColumns[id]) return 'done';
    table.nShowHideCons = Number(id);
    table._ExecShowHideCols();
    const countsShown = columnsOf(table).some(({ sFormula, sDynProp }) => (sFormula + sDynProp).includes('{(R'));
    return countsShown ? 'refill' : 'repaint';
  },

  /** Draws the column in the chart, or no longer. Its pivot clones stand there for it. */
  GrafCol(table, id) {
    const { column } = namedColumn(table, id);
    if (!column) return 'done';
    column.bPlottedOriginal = !column.bPlottedOriginal;
    const clones = clonesOf(table, column);
    for (const drawn of clones.length > 0 ? clones : [column]) drawn.bPlotted = column.bPlottedOriginal;
    return 'done';
  },
} satisfies Record<string, Command>;

/** Whether it is the same column, or a pivot clone of it. */
function isFrom(other: cJovrelTableColumn, column: cJovrelTableColumn): boolean {
  return sameKey(other._getOriginalId(), column.nId);
}

/** For good, also while a column filter shows and hides columns for the moment. Indented dimensions show all the same. */
function setVisible(table: cJovrelTable, column: cJovrelTableColumn, isVisible: boolean): void {
  const isIndented = table.bIndent && column.nType === NFT_Dimension;
  if (!isIndented) change(table, column, { bVisible: isVisible });
  if (isIndented || column.bOrigVisible !== undefined) column.bOrigVisible = isVisible;
}

/** Moves a column to the place of another. Columns that describe the rows stay together where rows are indented. */
export function moveColumn(table: cJovrelTable, movedId: ColumnId, targetId: ColumnId): boolean {
  const { [movedId]: moved, [targetId]: target } = table.aColumns;
  if (!moved || !target || moved === target || (table.bIndent && target.nType === NFT_Dimension)) return false;
  const order = columnsOf(table);
  const place = order.indexOf(target);
  order.splice(order.indexOf(moved), 1);
  order.splice(place, 0, moved);
  const describing = order.filter((column) => column._IsDimensionDesc());
  for (const [index, column] of describing.entries()) column.nLevel = index + 1;
  setColumns(table, clonesLikeSources(table.bIndent ? together(order, describing) : order));
  return true;
}

/** The clones for the same members stand in the order of the columns that they are made from. */
function clonesLikeSources(order: readonly cJovrelTableColumn[]): cJovrelTableColumn[] {
  const places = new Map(order.map(({ nId }, place) => [Number(nId), place]));
  const placeOf = ({ nOriginalId }: cJovrelTableColumn) => places.get(nOriginalId) ?? 0;
  const clones = order.filter(({ nOriginalId }) => nOriginalId !== -1);
  const byMembers = new Map<string, cJovrelTableColumn[]>(clones.map(({ sPivotKey }) => [sPivotKey, []]));
  for (const clone of clones.sort((one, other) => placeOf(one) - placeOf(other))) {
    byMembers.get(clone.sPivotKey)?.push(clone);
  }
  return order.map(
    (column) => (column.nOriginalId === -1 ? column : byMembers.get(column.sPivotKey)?.shift()) ?? column,
  );
}

/** All describing columns in the place of the last of them. */
function together(order: cJovrelTableColumn[], describing: cJovrelTableColumn[]): cJovrelTableColumn[] {
  return order.flatMap((column) => {
    if (!describing.includes(column)) return column;
    return column === describing.at(-1) ? describing : [];
  });
}
