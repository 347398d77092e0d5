import { plainText } from '../common/markup';
import { hasOlderRows } from '../stage/replies/paintedByServer';
import type { cBIFLXRow } from '../table/grid/row';
import type { cJovrelTable } from '../table/model/table';
import { columnsOf } from '../table/model/table/columns';

/**
 * The row that a painted click means. A reply may have painted the table anew, with its rows in other places than here:
 * then the one of the same name. None where this page doesn't know it.
 */
export function clickedRow(table: cJovrelTable, index: number, event: Event | null): cBIFLXRow | undefined {
  const { cells } = table.Table;
  const painted = event?.target instanceof Element ? event.target.closest('tr') : null;
  if (!painted || !hasOlderRows(table.EscId)) return cells[index];
  const names = columnsOf(table).flatMap((column) => {
    const name = column._IsDimensionDesc() ? nameIn(painted, String(column.nId)) : undefined;
    return name === undefined ? [] : [{ column: column.nColumn, name }];
  });
  const isMeant = (row?: cBIFLXRow) => names.every(({ column, name }) => textIn(row, column) === name);
  return isMeant(cells[index]) ? cells[index] : cells.slice(1).find(isMeant);
}

/** Rows of the same member share its cell, in the first of them. */
function nameIn(painted: Element, column: string): string | undefined {
  const cell = painted.querySelector(`td[colid="${CSS.escape(column)}"]`);
  if (cell) return cell.textContent.trim();
  return painted.previousElementSibling ? nameIn(painted.previousElementSibling, column) : undefined;
}

function textIn(row: cBIFLXRow | undefined, column: number): string {
  return plainText(row?.Col[column]?.Text ?? '').trim();
}
