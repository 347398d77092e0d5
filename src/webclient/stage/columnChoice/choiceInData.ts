import type { cJovrelTable } from '../../table/model/table';
import { isMeasure } from './measureColumns';
import { JOINT } from './paintedColumns';

/** Takes the choice over into a table that is about to be painted from its data. */
export function ExecTDShowColOffline(table: cJovrelTable, visible: Readonly<Record<string, unknown>>): void {
  const hasPivots = table.nPivots > 0;
  for (const id of table._getInfoWindow('arrColsIdsInd')) {
    const column = table.aColumns[id];
    if (!column || !isMeasure(column.nType)) continue;
    const isChosen = [id, `${id}${JOINT}`, `${id}\t`, `${id}\t\t`].some((form) => form in visible);
    const isClone = column.nOriginalId !== -1;
    if (!isChosen && isClone === hasPivots) column.bVisibleByData = false;
    else column.bVisible = true;
  }
}
