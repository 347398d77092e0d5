/** A click on what describes a table's row, or on a point of a chart that stands for one. */
import { page } from '../../../page';
import '../../cells/declaration/multiFilter';
import { unselectOtherRows } from '../../chart/options/selection';
import '../../data/stageState/charts';
import { isSet } from '../../data/stageState/tableSettings';
import { applyClick } from '../../stage/choices/applyChoice';
import { followersOf } from '../../stage/synchronisation/followers';
import { tableInSight } from '../../stage/tables/rowsInSight';
import '../../table/body/clicks';
import type { ColumnId } from '../../table/model/ids';
import { chosenMembers, takeOverChosenRows } from '../../table/rowActions/chosenRows';
import { clickedRow } from '../clickedRow';
import { clickedTable } from '../clickedTable';
import { filterOthers } from './filteringRows';
import { drillIntoRows } from './rowDrill';

/** Filters the components that follow the table; without any, drills into the row. A chart may have chosen several. */
export function DDRow(event: Event | null, tableId: string, rowIndex: number, columnId?: ColumnId): void {
  const chosen = String(page.chartMultiSelect);
  page.chartMultiSelect = '';
  const current = isSet(page.bSeg_NF ?? true) ? clickedTable(tableId) : undefined;
  if (!current || current.bSyncToCompsWithJS) return;
  const table = tableInSight(current);
  const indexes = new Set(chosen ? chosen.split(',').map(Number) : [rowIndex]);
  const rows = [...indexes].flatMap((index) => clickedRow(table, index, event) ?? []);
  const hasFollowers = !table.bEAS && followersOf(tableId).length > 0;
  if (!hasFollowers && !page.bHaveMultiFilter) {
    drillIntoRows({ event, table, tableId, rows, columnId });
    return;
  }
  const filter = () => {
    filterOthers(table, tableId, rows);
    const latest = clickedTable(tableId); // saved values may have brought a new one
    if (latest && latest !== table) takeOverChosenRows(latest, chosenMembers(table));
    unselectOtherRows(tableId, indexes);
  };
  applyClick(tableId, filter);
}
