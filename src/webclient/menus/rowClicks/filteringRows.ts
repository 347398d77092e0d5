/** The members of clicked rows filter the other components of the dashboard. */
import { plainText } from '../../common/markup';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import { selectInTable } from '../../stage/masterFilter/selecting';
import { hasOlderRows } from '../../stage/replies/paintedByServer';
import { rowsOfRange } from '../../table/calculation/ranges/rowsOfRange';
import { type cBIFLXRow, RANGE_LEVEL } from '../../table/grid/row';
import { NFT_Dimension } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';
import { markChosenRows } from '../../table/rowActions/chosenRows';

/** What a row says about one dimension. */
interface Restriction {
  level: number;
  /** How filter texts name the dimension. */
  name: string;
  term: string;
  /** The member by name; empty where all of them count. */
  description: string;
}

/** The total stands for no member: it takes the filter back. */
export function filterOthers(table: cJovrelTable, tableId: string, rows: readonly cBIFLXRow[]): void {
  const chosen = rows.flatMap((row) => membersIn(table, row));
  const restrictions = chosen.flatMap((row) => restrictionsOf(table, row));
  if (restrictions.length === 0) return;
  const fullNames = restrictions.map(({ name }) => name);
  const names = fullNames.length > 1 ? fullNames : (fullNames[0] ?? '');
  const filter = restrictions.map(({ term }) => term).join('_XWSep_');
  const levels = restrictions.map(({ level }) => level).join();
  const descriptions = restrictions.map(({ description }) => description);

  const isRange = rows.some(({ nLevel }) => nLevel === RANGE_LEVEL);
  const selection = { source: tableId, cube: table.nCubeKey, levels, names, filter, isRange };
  selectInTable(selection, descriptions);
  // The master filter has its own marks; and what a reply has painted has its rows in other places.
  if (!hasMasterFilter() && !hasOlderRows(tableId)) markChosenRows(table, chosen);
}

/** The row that sums up a range of values stands for all rows of the range. */
function membersIn(table: cJovrelTable, row: cBIFLXRow): cBIFLXRow[] {
  if (row.nLevel !== RANGE_LEVEL) return [row];
  if (!table.bSyncComps || table.bShowColSyncComps || table.bEAS) return [];
  return rowsOfRange(table, row);
}

/** One for each dimension of the table that the catalogue knows. */
function restrictionsOf(table: cJovrelTable, row: cBIFLXRow): Restriction[] {
  return columnsOf(table).flatMap(({ nType, nKey, nColumn }) => {
    const name = nType === NFT_Dimension ? getDimFName(table.nCubeKey, nKey) : null;
    const cell = row.Col[nColumn];
    if (!name || !cell) return [];
    if (cell.KeyValue === '') return { level: nKey, name, term: NO_FILTER, description: '' };
    return { level: nKey, name, term: `${name}.[${cell.KeyValue}]`, description: plainText(cell.Text).trim() };
  });
}
