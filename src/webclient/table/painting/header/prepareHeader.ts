/** Which rows a table's header has, and what their cells share. */

import { NFT_Calculated, NFT_Compound } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { countIndicators } from '../../model/table/columns';
import { formatStyle } from '../formatStyle';
import type { PaintedColumn, Painting } from '../painting';
import { nameLines } from './names';

export type HeaderRow =
  | { readonly kind: 'line'; readonly line: number } // of names in several lines, all but the last
  | { readonly kind: 'groups' } // of indicators
  | { readonly kind: 'names' }
  | { readonly kind: 'members'; readonly level: number }; // of a pivot

export interface Header {
  readonly painting: Painting;
  readonly table: cJovrelTable;
  readonly rows: readonly HeaderRow[];
  readonly mainRow: number; // the first below the lines of names
  readonly lines: ReadonlyMap<cJovrelTableColumn, readonly string[]>; // names in lines; empty when all have just one
  readonly hasOneIndicator: boolean;
  readonly columnsStay: boolean; // nothing hides a single one later, so a cell can span several
  readonly mayMerge: boolean; // neighbours of one name share a cell
  readonly style: string; // of cells whose column has no colours of its own, not escaped
  readonly named: Set<PaintedColumn>; // columns whose topmost cell has been written: it has their id
}

export function prepareHeader(painting: Painting): Header {
  const { table, columns } = painting;
  const hasOneIndicator = showsOneIndicator(painting);
  const columnsStay = table.sTableColFilterMD === '' && !table.bHaveShowTab;
  const mayMerge = columnsStay && !table._haveVisibilities();
  const lines = table.bIndRows && table.nPivots === 0 && mayMerge ? nameLines(table, columns) : new Map();
  const lineRows = Math.max(0, ...[...lines.values()].map(({ length }) => length - 1));
  const hasValues = columns.some(({ isShown, describesRows }) => isShown && !describesRows);
  return {
    painting,
    table,
    rows: [
      ...Array.from({ length: lineRows }, (_, line) => ({ kind: 'line', line }) as const),
      ...mainRows(table, hasOneIndicator, hasValues),
    ],
    mainRow: lineRows,
    lines,
    hasOneIndicator,
    columnsStay,
    mayMerge,
    style: formatStyle(table, table.Table.Header, { isHeader: true }),
    named: new Set(),
  };
}

/** The only indicator stands above the members of its pivots, or is left to the title of the table. */
function mainRows(table: cJovrelTable, hasOneIndicator: boolean, hasValues: boolean): HeaderRow[] {
  const { nPivots, bShowIndGroups, bShowIndPiv } = table;
  const members = Array.from({ length: nPivots }, (_, level) => ({ kind: 'members', level }) as const);
  const isAbove = hasOneIndicator && nPivots > 0;
  const names: HeaderRow[] = bShowIndGroups && hasValues ? [{ kind: 'groups' }] : [];
  if (!isAbove || bShowIndPiv) names.push({ kind: 'names' });
  return isAbove ? [...names, ...members] : [...members, ...names];
}

/** Calculations over the members of pivots stand beside the others. */
function showsOneIndicator({ table, columns }: Painting): boolean {
  const indicators = countIndicators(table);
  if (indicators > 1 || table.nPivots === 0) return indicators <= 1;
  const calculated = columns.filter(
    ({ isShown, column: { nType, bCalcPiv, bCalcRelative } }) =>
      isShown && (nType === NFT_Calculated || nType === NFT_Compound) && !bCalcPiv && !bCalcRelative,
  );
  return indicators + calculated.length < 2;
}
