import { sameKey } from '../../common/serverFunctions';
import { NFT_Dimension, NFT_None } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';
import { columnsById, columnsOf } from '../model/table/columns';
import { setColumns } from '../model/table/newColumn';
import { type Command, clonesOf, namedColumn, shownFor } from './command';
import { forgetDimensionMenus } from './dimensionsAndPivots';
import { refill } from './refill';

export const columns = {
  /** Takes a column out, with its pivot clones. The only dimension leaves a column without one, as rows need names. */
  DelCol(table, id) {
    const column = table.aColumns[id];
    if (!column) return 'done';
    const isDimension = column.nType === NFT_Dimension;
    if (isDimension && table.countRealDimensions() === 1 && !table.bTDRowInd) {
      Object.assign(column, { nType: NFT_None, sName: '' });
    } else {
      const others = columnsOf(table).filter((other) => !sameKey(other._getOriginalId(), column.nId));
      setColumns(table, others);
    }
    if (isDimension) forgetDimensionMenus();
    return refill(table);
  },

  /** "MOVEC,3,5": the first to the place of the second. */
  MOVEC(table, value) {
    const [, moved = '', target = ''] = value.split(',');
    return moveColumn(table, moved, target) ? 'repaint' : 'done';
  },

  HIDE(table, id) {
    const column = table.aColumns[id];
    if (!column) return 'done';
    setVisible(column, false);
    table._ExecShowHideCols();
    if (column.bVisible) return table.bEAS ? 'repaint' : 'done';
    for (const hidden of shownFor(table, column)) {
      hidden.bVisible = false;
      table._hideColumn(hidden);
    }
    table._setColsWidth();
    return table.bEAS ? 'repaint' : 'done';
  },

  /** One column, or all without an id. */
  ShowHiddenCols(table, id) {
    table.bShowColRanges = true;
    const column = table.aColumns[id];
    if (id !== '' && !column) return 'done';
    for (const shown of column ? [column, ...clonesOf(table, column)] : columnsById(table)) {
      setVisible(shown, true);
      if (!table.bShowColTotal) shown.bJustTotalPiv = false;
    }
    return column || table._showColumns() ? 'repaint' : 'done';
  },

  /** Of the columns that the user switches between. */
  SHOWCOL(table, id) {
    if (!table.aColumns[id]) return 'done';
    table.nShowHideCons = Number(id);
    table._ExecShowHideCols();
    return 'repaint';
  },

  /** Draws the column in the chart, or no longer. */
  GrafCol(table, id) {
    const { column } = namedColumn(table, id);
    if (column) {
      column.bPlottedOriginal = !column.bPlottedOriginal;
      for (const drawn of shownFor(table, column)) drawn.bPlotted = column.bPlottedOriginal;
    }
    return 'done';
  },
} satisfies Record<string, Command>;

/** For good, also while a column filter or indented dimensions show and hide columns for the moment. */
function setVisible(column: cJovrelTableColumn, isVisible: boolean): void {
  column.bVisible = isVisible;
  if (column.bOrigVisible !== undefined) column.bOrigVisible = isVisible;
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
  setColumns(table, table.bIndent ? together(order, describing) : order);
  return true;
}

/** All describing columns in the place of the last of them. */
function together(order: cJovrelTableColumn[], describing: cJovrelTableColumn[]): cJovrelTableColumn[] {
  return order.flatMap((column) => {
    if (!describing.includes(column)) return column;
    return column === describing.at(-1) ? describing : [];
  });
}
