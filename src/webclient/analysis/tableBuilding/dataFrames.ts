/** The table of an analysis that is made as dashboards make theirs: from data in frames, which come one by one. */
import { page, type StagePage } from '../../../page';
import { callOwn } from '../../common/components/ownFunctions';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { logCaught } from '../../common/log';
import { isDesigning } from '../../common/pageKind';
import '../../data/stageState/tables';
import { functionsOf } from '../../stage/tables/creating';
import { fillAndPaint, readGroups, type VisibleColumns } from '../../stage/tables/fillAndPaint';
import { HEIGHTS_SET } from '../../table/frozen/frozenColumns';
import { destroyFixedHeaders } from '../../table/frozen/scrolling';
import { LOADED, LOADING, NOT_REQUESTED } from '../../table/model/arrival';
import { analysisTable } from '../../table/model/tablesOfPage';
import { sentInformation } from '../../table/persistence/sentInformation';
import { initializeEASVars } from '../page/tableVariables';
import { EASScroll, setTableScroll } from '../scrolling/scrolling';
import { drawCellCharts, newAnalysisTable } from './buildTable';

/** The server's functions and values for the table may stand in another frame. */
export function initializeJovrelTable(tableId?: string, frame?: string): void {
  for (const id of tableId ? [tableId] : Object.keys(page.aMetaTD)) generatingJovrelTable(id, frame);
  const table = analysisTable();
  if (!table) return;
  Object.assign(table, { bEAS: true, bCk: true, nDataFromGJD: LOADED });
  initializeEASVars();
}

export function generatingJovrelTable(tableId: string, frame?: string): void {
  const sent = fieldWithId('EASMD')?.value;
  if (sent === undefined) return;
  const designed = isDesigning() ? sent.split('_XWTDMD_')[1] : undefined;
  setJovrelTable(frame, tableId, tableId, '', designed || sent);
}

/** A table with a data frame of its own is filled once that answers. */
export function setJovrelTable(
  frame: string | undefined,
  tableId: string,
  id: string,
  copyId: string,
  definition: string,
): void {
  const table = Object.assign(newAnalysisTable(id), { EscId2: copyId });
  table._restore(definition);
  const owner = functionsOf(frame);
  const sent = sentInformation(tableId, owner);
  if (sent !== undefined) table._restoreMoreInfo(sent);
  for (const name of ['StartSetCells', 'resetFilterID']) callOwn(name + tableId, owner);
  if (!GetElementWithId(`frameAppCache${tableId}`)) setJovrelTable2(tableId);
}

/** Data of the table have come, or a choice changed them. */
export function setJovrelTable2(id: string, _fillsCells?: unknown, visibleColumns?: VisibleColumns): void {
  const { tableId, columnGroup, rowGroup } = readGroups(id);
  const table = analysisTable();
  if (!table) return;
  if (table.nDataFromGJD === NOT_REQUESTED) {
    keepHeadInView(`D${tableId}`);
    drawCellCharts(table);
    return;
  }
  if (table.nDataFromGJD === LOADING) {
    table._setNDataFromGJD(LOADED, columnGroup, rowGroup);
    if (!table._checkAllDataFromGJD()) return;
  }
  const showHead = () => keepHeadInView(`D${tableId}`);
  fillAndPaint({ table, tableId, visibleColumns, keepHeadInView: showHead }, (isPainted) => {
    if (isPainted) refreshTableCharts(tableId);
  });
}

/** The head is made anew, and put where the table is scrolled to. */
function keepHeadInView(boxId: string): void {
  destroyFixedHeaders(boxId);
  setTableScroll();
  EASScroll(true);
  EASScroll(true);
  GetElementWithId(boxId)?.setAttribute(HEIGHTS_SET, '0');
}

/** Draws again what charts show of the table: beside it, in its cells, and in views of several dimensions. */
export function refreshTableCharts(tableId: string): void {
  const table = analysisTable();
  if (!table) return;
  const { easdrop_chart, MakeMultiDimensionCharts } = window as unknown as Partial<StagePage>;
  try {
    if (table.bChart) easdrop_chart?.('CHARTGallery', 'redrawChart', table);
    drawCellCharts(table);
    MakeMultiDimensionCharts?.(tableId);
  } catch (error) {
    logCaught('Error, function:refreshChart,', error);
  }
}
