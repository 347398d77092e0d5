/** Neighbours with the same name, member or group share a header cell. */
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import type { PaintedColumn } from '../painting';
import { isOfSameGroup } from './groups';
import { memberName } from './names';
import type { Header, HeaderRow } from './prepareHeader';

/** The columns below one cell; it belongs to the first. */
export type Run = [PaintedColumn, ...PaintedColumn[]];

/** The columns with cells in a row, those together that share one. */
export function runsOf(header: Header, row: HeaderRow): Run[] {
  // Names come again below each member of a pivot: a hidden one in between keeps those of two members apart.
  const hiddenSeparate = row.kind === 'names' && header.table.nPivots > 0;
  const runs: Run[] = [];
  let run: Run | undefined;
  for (const painted of header.painting.columns) {
    if (painted.column.nColumn === -1) continue;
    const joins = run !== undefined && sharesCell(header, row, run[0], painted);
    if (!painted.isShown) {
      if (hiddenSeparate && !joins) run = undefined;
    } else if (run && joins) run.push(painted);
    else {
      run = [painted];
      runs.push(run);
    }
  }
  return runs;
}

function sharesCell(header: Header, row: HeaderRow, head: PaintedColumn, next: PaintedColumn): boolean {
  const one = head.column;
  const other = next.column;
  if (row.kind === 'line') {
    const lineOf = (column: cJovrelTableColumn) => header.lines.get(column)?.[row.line];
    return head.isFrozen === next.isFrozen && lineOf(one) === lineOf(other);
  }
  if (head.describesRows || next.describesRows) return false;
  if (row.kind === 'groups') {
    return header.columnsStay && !head.isStageLink && !next.isStageLink && isOfSameGroup(header, one, other);
  }
  if (!header.mayMerge) return false;
  if (row.kind === 'names') return haveOneName(header.table, one, other);
  if (one.bCalcPiv || other.bCalcPiv || memberName(one, row.level) === undefined) return false;
  const levels = Array.from({ length: row.level + 1 }, (_, level) => level);
  return levels.every((level) => memberName(one, level) === memberName(other, level));
}

/** Whoever edits the table needs to see each of its columns. */
function haveOneName(table: cJovrelTable, one: cJovrelTableColumn, other: cJovrelTableColumn): boolean {
  const isEdited = table.bEAS || table.bEditionMode || table.bWDEdition;
  const hasSameName = one._getName(table.bWordWrap) === other._getName(table.bWordWrap);
  if (table.nPivots > 0) return hasSameName || one._getOriginalId() === other._getOriginalId();
  return hasSameName && !isEdited && !table.bIndRows && !table.bPivoteTable;
}
