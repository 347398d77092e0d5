/** Which column a reference in a formula means. */
import { NFColPivoteTotal, NFColTotal, NFT_Indicator } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { ColumnId } from '../../model/ids';
import type { cJovrelTable } from '../../model/table';
import { columnsById, columnsOf, showsHiddenColumns } from '../../model/table/columns';
import type { Reference } from './references';

/** Where a formula is used, which decides what its references mean. */
export interface FormulaUse {
  /** Member keys of the pivot clone that it belongs to: it refers to the other columns' clones for these members. */
  pivotKey?: string;
  /** Its references name the members themselves. */
  acrossPivots?: boolean;
  /** It works out a total, from the totals of the columns. */
  ofTotals?: boolean;
  /** It works out a subtotal row. */
  ofSubtotals?: boolean;
  /** It is the condition of a format. */
  isCondition?: boolean;
}

/** There may be no such column. Hidden ones count, but not for references by place. */
export type ColumnFinder = (reference: Reference) => cJovrelTableColumn | undefined;

export function columnFinder(table: cJovrelTable, use: FormulaUse): ColumnFinder {
  let numbered: cJovrelTableColumn[] | undefined;
  const { aColumns, nPivots } = table;
  return ({ id, members }) => {
    const place = /^R(\d+)$/.exec(id)?.[1];
    if (place) {
      numbered ??= columnsByPlace(table);
      return numbered[Number(place) - 1];
    }
    if (id.includes('\t@')) return chronologicalColumnFinder(table)({ id, isTotal: false });
    if (id.includes('\t')) return aColumns[id];
    if (use.acrossPivots) {
      if (members === undefined) return undefined;
      return use.ofTotals && nPivots === 0 ? aColumns[id] : cloneFor(table, id, members);
    }
    const column = aColumns[use.pivotKey ? `${id}\t${use.pivotKey}` : id] ?? aColumns[`${id}\t`];
    return column ?? (table.bIndRows ? aColumns[id] : undefined); // the names of its rows have no clones
  };
}

/**
 * The shown columns with an indicator's numbers; where there are pivots, their clones for single members. Which of these
 * have data may not be known yet. To look that up here changes nothing: the painted table hides them by itself.
 */
function columnsByPlace(table: cJovrelTable): cJovrelTableColumn[] {
  const hasPivots = table.nPivots > 0;
  const known = columnsById(table).map((column) => [column, column.bVisibleByData] as const);
  if (table.filled.nCountNormalRows > 0 && hasPivots) table._setShowZeros(true);
  const shown = columnsOf(table).filter((column) => {
    if (!column._IsIndicator(false) || (column.nType === NFT_Indicator && column.bNotNumeric)) return false;
    if (!column._Visible(showsHiddenColumns(table)) || isPivotTotal(column)) return false;
    return !hasPivots || column.nOriginalId !== -1;
  });
  for (const [column, bVisibleByData] of known) column.bVisibleByData = bVisibleByData;
  return shown;
}

/** Whether the column is a pivot clone with the total or a subtotal of the members. */
export function isPivotTotal({ sPivotKey }: cJovrelTableColumn): boolean {
  return sPivotKey.includes(NFColPivoteTotal) || sPivotKey.includes(NFColTotal);
}

/** Periods may be named by their text or by their date. */
function cloneFor(table: cJovrelTable, source: string, members: string): cJovrelTableColumn | undefined {
  const clones = columnsOf(table).filter(({ nOriginalId }) => String(nOriginalId) === source);
  const named = (periodsAsText: boolean) =>
    clones.find((clone) => clone._getCalcPivoteDesc(table.sPivots, periodsAsText).trim() === members);
  return named(true) ?? named(false);
}

/**
 * In a chronological table a reference may name one of the periods that a column stands for: "{(3\t@2) Sales}". A column
 * with a single period has no clones and stands for it itself.
 */
export function chronologicalColumnFinder(table: cJovrelTable): ColumnFinder {
  return ({ id }) => {
    const [source = '', period] = id.split('\t@');
    if (period === undefined) return table.aColumns[id];
    const clones = periodsOf(table, source);
    return clones.length > 0 ? clones[Number(period) - 1] : period === '1' ? table.aColumns[source] : undefined;
  };
}

/** The columns that a chronological table has made of this one, one for each period. */
export function periodsOf(table: cJovrelTable, id: ColumnId): cJovrelTableColumn[] {
  return columnsOf(table).filter(({ nOriginalId }) => String(nOriginalId) === String(id));
}
