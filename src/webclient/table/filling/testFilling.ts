/** Tables that are fed by a data frame, for tests. */
import { declareCell, forgetCells } from '../../cells/testCells';
import { answerRequest } from '../../data/dataPage/testFrame';
import type { fillDataPage } from '../../data/dataPage/testPage';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { tableOf } from '../model/testTable';

/** Columns as in `tableOf`, of cube 3; the rows and the settings are those of `fillDataPage`. */
export function fedTable(
  columns: readonly Partial<cJovrelTableColumn>[],
  ...data: Parameters<typeof fillDataPage>
): cJovrelTable {
  forgetCells();
  const table = Object.assign(tableOf(...columns), { EscId: 'TD1', nCubeKey: 3 });
  table.aColsIdsOriginal = [...table.aCoslIDs];
  for (const id of table.aCoslIDs) declareCell(`TD1Col${id}`).compID = 'TD1';
  answerRequest('TD1', ...data);
  return table;
}

/** What the visible rows show, the header aside, in the order of the columns. */
export function shownRows(table: cJovrelTable): string[] {
  const columns = table.aCoslIDs.flatMap((id) => table.aColumns[id]?.nColumn ?? []);
  return table.Table.cells
    .slice(table.nFirstDataRow)
    .flatMap((row) => (row.bVisible ? columns.map((column) => row.Col[column]?.Text).join(' | ') : []));
}
