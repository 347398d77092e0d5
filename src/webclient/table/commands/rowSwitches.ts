import { columnsById } from '../model/table/columns';
import type { Command } from './commandParts';

/** Switches for what rows show. Each turns over what it finds. */
export const rowSwitches = {
  ShowDetail(table) {
    table.bShowDetail = !table.bShowDetail;
    return 'refill';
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
    return 'refill';
  },

  ShowZeros(table) {
    table.bShowZeros = !table.bShowZeros;
    table._setShowZeros(true, true);
    return 'refill';
  },

  /** The total. */
  SumRows(table) {
    table.bShowTotal = !table.bShowTotal;
    return 'refill';
  },
} satisfies Record<string, Command>;
