/** Tables that are fed by a data frame, for tests. */
import { declareCell, forgetCells } from '../../cells/testCells';
import { answerRequest } from '../../data/dataPage/testFrame';
import type { fillDataPage } from '../../data/dataPage/testPage';
import { getDimFName } from '../../data/filterText/dimensions';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { tableOf } from '../model/testTable';

/** Columns as in `tableOf`, of cube 3; the rows and the settings are those of `fillDataPage`. */
export function fedTable(
  columns: readonly Partial<cJovrelTableColumn>[],
  ...data: Parameters<typeof fillDataPage>
): cJovrelTable {
  forgetCells();
  Object.assign(parent, { getDimFName }); // the stage around the data
  const table = Object.assign(tableOf(...columns), { EscId: 'TD1', nCubeKey: 3 });
  table.aColsIdsOriginal = [...table.aCoslIDs];
  for (const id of table.aCoslIDs) declareCell(`TD1Col${id}`).compID = 'TD1';
  answerRequest('TD1', ...data);
  return table;
}

/** What the visible rows and columns show. */
export function shownRows(table: cJovrelTable): string[] {
  const columns = columnsOf(table).filter((column) => column._Visible());
  return table.Table.cells
    .slice(table.nFirstDataRow)
    .flatMap((row) => (row.bVisible ? columns.map(({ nColumn }) => row.Col[nColumn]?.Text).join(' | ') : []));
}
