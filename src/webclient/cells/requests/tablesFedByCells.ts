/** Tables whose columns or rows are fed by value cells: such a table is painted once all of them are in. */
import { page, pageWith, type StagePage } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { LOADED, LOADING } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import type { cCellFill } from '../declaration/cell';
import '../declaration/declaring';

/** The data for the cell have been asked for. */
export function markTableRequested({ sId }: cCellFill): void {
  const { table, groupRow, group, column } = fedPart(sId);
  if (!table || table.nDataFromGJD === LOADED) return;
  table.nDataFromGJD = LOADING;
  table._setNDataFromGJD(LOADING, group, groupRow, column);
  if (table.bIndRows) table.aCellsIdsTC[sId] = LOADING;
}

/** The data for the cell are in. Gives the id of its table once nothing is missing there. */
export function markTableLoaded({ sId }: cCellFill, isOfOtherStep = sId.includes('_paramDate_')): string | undefined {
  const { tableId, table, groupRow, group, column } = fedPart(sId);
  if (!table && !isOfOtherStep) return tableThatShows(tableId);
  if (!table?.nDataFromGJD) return undefined;
  if (table.bIndRows) table.aCellsIdsTC[sId] = LOADED;
  if (isOfOtherStep) return undefined; // the table doesn't show it
  table._setNDataFromGJD(LOADED, group, groupRow, column);
  table._checkAllDataFromGJD();
  return table.nDataFromGJD === LOADED ? tableId : undefined;
}

/** People may have chosen other dimensions, "TD1_3_2_0", before the data for these came: the table is painted without. */
function tableThatShows(dimensionsId: string): string | undefined {
  const tableId = componentOf(dimensionsId);
  const table = tableWithId(tableId);
  return table?.nDataFromGJD === LOADED && table._getindexTableID() === dimensionsId ? tableId : undefined;
}

/** Both of these for pages that ask for data themselves; with `bOnlyMarks`, a complete table isn't painted. */
export function Table_setNDataFromGJD(cell: cCellFill, isRequested: boolean, bOnlyMarks = false): void {
  if (isRequested) {
    markTableRequested(cell);
    return;
  }
  const table = markTableLoaded(cell, bOnlyMarks);
  if (table) pageWith<StagePage>(window, 'setJovrelTable2')?.setJovrelTable2(table);
}

/** Some of its values were declared, and have not come yet. */
export function awaitsValues(tableId: string): boolean {
  return page.aCells.some(({ sId, nDataFromGJD }) => nDataFromGJD !== LOADED && fedPart(sId).tableId === tableId);
}

/** "TD1Col3" feeds a column; "TD1_GR2xw1" the second group of rows in the first group of columns. */
function fedPart(cellId: string) {
  const [, ofColumn, column] = /^(.*?)Col(.*?)(?:Col|$)/.exec(cellId) ?? [];
  const [, ofRows, groups = ''] = /^([^_]*)_G[IR]([^_]*)/.exec(cellId) ?? [];
  const [group, groupRow] = groups.split('xw').reverse();
  const tableId = ofColumn ?? ofRows ?? '';
  const table = tableWithId(tableId);
  return ofColumn === undefined ? { tableId, table, group, groupRow } : { tableId, table, column };
}
