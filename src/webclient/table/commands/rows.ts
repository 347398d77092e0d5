import { colour, orderRows } from '../analysis/recalculation';
import { hasRowRule } from '../analysis/rowRule';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';
import type { Command } from './command';

/** Switches for what rows show. Each turns over what it finds. */
export const rows = {
  ShowDetail(table) {
    table.bShowDetail = !table.bShowDetail;
    showAgain(table);
    return 'repaint';
  },

  /** The filter in words, above an analysis. */
  ShowFilter(table) {
    table.bShowFilter = !table.bShowFilter;
    table._showFilterDesc();
    return 'done';
  },

  ShowRowSubtotal(table) {
    const isShown = !table.bShowRowSubtotal;
    table.bShowRowSubtotal = isShown;
    for (const column of columnsById(table)) {
      if (column._IsDimensionDesc()) Object.assign(column, { bShowRowSubtotal: isShown, bShowSubtotal: isShown });
    }
    showAgain(table);
    if (!table._ShowSubtotalsRows()) return 'done';
    if (isShown) orderRows(table); // the rows had left their groups
    table._HideSubtotalWithoutDetail();
    if (isShown) table._refresh();
    else colour(table);
    return 'repaint';
  },

  ShowZeros(table) {
    table.bShowZeros = !table.bShowZeros;
    return table._setShowZeros(false, true) ? 'repaint' : 'done';
  },

  /** The total. */
  SumRows(table) {
    table.bShowTotal = !table.bShowTotal;
    table._ShowTotal();
    table._setColsWidth();
    colour(table);
    return 'repaint';
  },
} satisfies Record<string, Command>;

/** Shows all rows that may show, less those that a visibility rule hides and those that are folded away. */
function showAgain(table: cJovrelTable): void {
  table._ShowDetail(true);
  const ruled = columnsById(table).find((column) => !column._IsDimensionDesc(true) && hasRowRule(column));
  if (ruled && !table.bIndRows) {
    table._ApplyVisibility(ruled);
    table.bApplyVisibility = true;
  }
  table._ShowDetail(false);
}
