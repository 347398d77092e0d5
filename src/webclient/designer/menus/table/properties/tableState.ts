/** How a table is set: it knows best itself; until it is on the page, the server's page tells. */
import { isSettingAt, type TableSetting, tableSetting } from '../../../../data/stageState/tableSettings';
import type { cJovrelTable } from '../../../../table/model/table';
import { hasRanges, tableWithId } from '../../../../table/model/tablesOfPage';

/** Both have it under the same name. */
type SharedSetting = TableSetting & keyof cJovrelTable;

export interface TableState {
  tableId: string;
  table: cJovrelTable | undefined;
  pivots: number;
  hasRanges: boolean;
  /** A click on a row can open it in the table itself, where nothing else groups the rows. */
  mayDrillInPlace: boolean;
  /** Whether a setting is on, or has this value. */
  is(name: SharedSetting, value?: number): boolean;
}

export function stateOf(tableId: string): TableState {
  const table = tableWithId(tableId);
  const tells = (name: TableSetting) => isSettingAt(tableId, name, 1);
  return {
    tableId,
    table,
    pivots: table?.nPivots ?? Number(tableSetting(tableId, 'nPivots') ?? 0),
    hasRanges: table ? hasRanges(table) : tells('hasRanges'),
    mayDrillInPlace: table ? mayDrillInPlace(table) : tells('mayDrillInPlace'),
    is: (name, value = 1) => (table ? Number(table[name]) === value : isSettingAt(tableId, name, value)),
  };
}

function mayDrillInPlace(table: cJovrelTable): boolean {
  const hasOneLevel = table._getInfoWindow('nDims') === 1 || table.bIndent;
  return !table.bTDRowInd && hasOneLevel && table.nPivots === 0 && !(table.bIndent && hasRanges(table));
}
