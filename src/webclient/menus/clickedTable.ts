import type { cJovrelTable } from '../table/model/table';
import { analysisTable, tableWithId } from '../table/model/tablesOfPage';

/** The table that a painted click names. On an analysis page it is the only one, whatever its id. */
export function clickedTable(id: string): cJovrelTable | undefined {
  return analysisTable() ?? tableWithId(id);
}
