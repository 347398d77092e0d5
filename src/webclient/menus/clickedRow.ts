import { plainText } from '../common/markup';
import { hasOlderRows } from '../stage/replies/paintedByServer';
import type { cBIFLXRow } from '../table/grid/row';
import type { cJovrelTableColumn } from '../table/model/column';
import type { cJovrelTable } from '../table/model/table';
import { columnsOf } from '../table/model/table/columns';

/**
 * The row that a painted click means. A reply may have painted the table anew, with its rows in other places than here:
 * then the one of the same members. None where this page doesn't know it.
 */
export function clickedRow(table: cJovrelTable, index: number, event: Event | null): cBIFLXRow | undefined {
  const { cells } = table.Table;
  const painted = event?.target instanceof Element ? event.target.closest('tr') : null;
  if (!painted || !hasOlderRows(table.EscId)) return cells[index];
  const members = paintedMembers(table, painted);
  const isMeant = (row?: cBIFLXRow) => members.every(({ column, member }) => memberIn(row, column) === member);
  const meant = [cells[index], ...cells.slice(1)].filter(isMeant);
  return meant.find((row) => row && hasPaintedKeys(table, row, painted)) ?? meant[0];
}

/**
 * Of members with the same name, the ids of the values tell which one is meant: "TD1_XWId_3_xws_17_XWD_…_XWC_…". A sum has
 * no keys for the members inside it.
 */
function hasPaintedKeys(table: cJovrelTable, { Col }: cBIFLXRow, painted: Element): boolean {
  const { id = '' } = painted.querySelector(':scope > td[id*="_XWId_"]') ?? {};
  const [, path = ''] = /_XWId_(.*)_XWC_/.exec(id) ?? [];
  const keys = path.split('_XWD_');
  const describing = columnsOf(table).filter((column) => column._IsDimensionDesc());
  return describing.every(({ nKey, nColumn }) => {
    const key = Col[nColumn]?.[table.bPeriodDim ? 'KeyValue' : 'SoloKeyValue'] ?? '';
    return key === '' || keys.includes(`${nKey}_xws_${key}`);
  });
}

/** An indented row shows the member of its own level alone: the outer ones stand above it, and it has no inner ones. */
function paintedMembers(table: cJovrelTable, painted: Element) {
  const columns = columnsOf(table).filter((column) => column._IsDimensionDesc());
  const innermost = table.bIndent ? columns.findLastIndex((column) => cellIn(painted, column)) : columns.length;
  return columns.slice(0, innermost + 1).flatMap((column) => {
    const member = paintedMember(painted, column, table.bIndent);
    return member === undefined ? [] : [{ column, member }];
  });
}

/** Rows of the same member share its cell, in the first of them. */
function paintedMember(painted: Element, column: cJovrelTableColumn, isIndented: boolean): string | undefined {
  let distance = 0;
  for (let row: Element | null = painted; row; row = row.previousElementSibling) {
    const cell = cellIn(row, column);
    if (cell) return isIndented || cell.rowSpan > distance ? cell.textContent.trim() : undefined;
    distance++;
  }
  return undefined;
}

/** The first one: where a column shows the keys of its members, they stand before the names. */
function cellIn(row: Element, { nId }: cJovrelTableColumn): HTMLTableCellElement | null {
  return row.querySelector(`:scope > td[colid="${CSS.escape(String(nId))}"]`);
}

function memberIn(row: cBIFLXRow | undefined, { nColumn, bShowKeys }: cJovrelTableColumn): string {
  const cell = row?.Col[nColumn];
  return (bShowKeys ? String(cell?.SoloKeyValue ?? '') : plainText(cell?.Text ?? '')).trim();
}
