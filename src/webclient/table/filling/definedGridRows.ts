/** The grid rows of a chronological table: one for each defined row, but for a dimension one for each member. */
import type { cBIFLXRow } from '../grid/row';
import type { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';

const SEPARATOR = '_XWSep_';

/** The row of a defined row, or of the member to which these keys lead. */
export function definedGridRow(
  table: cJovrelTable,
  id: number,
  members: readonly string[] = [],
): cBIFLXRow | undefined {
  return table.Table.cells[table.filled.RowPos[[id, ...members].join(SEPARATOR)] ?? -1];
}

/** Adds it at the end of the grid. */
export function addDefinedGridRow(
  table: cJovrelTable,
  { nId, nLevel, nPreLoadedLevel }: cJovrelTableRow,
  members: readonly string[] = [],
): cBIFLXRow | undefined {
  const grid = table.Table;
  const position = grid.nrows;
  const path = [nId, ...members].join(SEPARATOR);
  grid._set_rows(position + 1);
  table.filled.RowPos[path] = position;
  const row = grid.cells[position];
  if (!row) return undefined;
  row.nRowId = nId;
  row.nLevel = 0;
  row.nDDId = -1;
  if (members.length > 0) {
    row.nLevel = nLevel + members.length - 1;
    row.nDDId = path;
    row.sDesc = path.replaceAll(SEPARATOR, ' ');
    row.nPreLoadedLevel = nPreLoadedLevel;
  }
  const key = members.length > 0 ? path : '';
  row.sMD = `${row.nLevel}${SEPARATOR}${key}`;
  row.sDimData = `_${key}`;
  return row;
}

/** Notes where the rows stand. */
export function indexDefinedRows(table: cJovrelTable): void {
  table.filled.RowPos = {};
  for (const [position, { nRowId, nDDId }] of table.Table.cells.entries()) {
    if (position < table.nFirstDataRow) continue;
    table.filled.RowPos[String(nDDId === -1 ? nRowId : nDDId)] = position;
    const defined = table.aRows[nRowId];
    if (defined && nDDId === -1) defined.nRow = position;
  }
}
