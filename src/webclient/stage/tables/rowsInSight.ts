/**
 * The server declares a table anew when its data change. Until these have come, the rows of the former table show, and
 * people click on them.
 */
import { LOADED, LOADING } from '../../table/model/arrival';
import { NFT_Dimension } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';

const formerTables = new WeakMap<cJovrelTable, cJovrelTable>();

/** The table takes the place of this one. If its rows are others, nobody could see there what was chosen in the former. */
export function keepInSight(former: cJovrelTable, table: cJovrelTable): void {
  const shown = tableInSight(former);
  if (shown.nDataFromGJD === LOADED && dimensionsOf(shown) === dimensionsOf(table)) formerTables.set(table, shown);
  formerTables.delete(former);
}

function dimensionsOf(table: cJovrelTable): string {
  const dimensions = columnsOf(table).filter(({ nType }) => nType === NFT_Dimension);
  return dimensions
    .map(({ nKey }) => nKey)
    .sort()
    .join();
}

export function forgetFormerTable(table: cJovrelTable): void {
  formerTables.delete(table);
}

/** The one that the rows in sight belong to. */
export function tableInSight(table: cJovrelTable): cJovrelTable {
  return (table.nDataFromGJD === LOADING && formerTables.get(table)) || table;
}
