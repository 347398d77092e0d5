/**
 * The server declares a table anew when its data change. Until these have come, the rows of the former table show, and
 * people click on them.
 */
import { LOADED, LOADING } from '../../table/model/arrival';
import type { cJovrelTable } from '../../table/model/table';

const formerTables = new WeakMap<cJovrelTable, cJovrelTable>();

/** The table takes the place of this one. Where it lacks a dimension, nobody would see what is chosen in the former rows. */
export function keepInSight(former: cJovrelTable, table: cJovrelTable): void {
  const shown = tableInSight(former);
  const dimensions = table._getInfoWindow('aDims');
  const hasAll = shown._getInfoWindow('aDims').every((dimension) => dimensions.includes(dimension));
  if (shown.nDataFromGJD === LOADED && hasAll) formerTables.set(table, shown);
}

export function forgetFormerTable(table: cJovrelTable): void {
  formerTables.delete(table);
}

/** The one that the rows in sight belong to. */
export function tableInSight(table: cJovrelTable): cJovrelTable {
  return (table.nDataFromGJD === LOADING && formerTables.get(table)) || table;
}
