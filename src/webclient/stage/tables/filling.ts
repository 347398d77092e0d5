/** From the data in the page to the painted table. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { clearFailure, markFailed, markPainted } from '../../common/componentMarks';
import { FT_ANF } from '../../common/componentTypes';
import { logFailure } from '../../common/log';
import { isInPhoneApp } from '../../common/session';
import '../../common/texts/table';
import { setStageTableScroll } from '../../table/frozen/scrolling';
import { LOADED, LOADING } from '../../table/model/arrival';
import { sSepGR } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { updateLoadingComponent } from '../dataFrames/loading';
import { addFullScreenDiv } from '../fullScreen/waysIn';
import '../lifeCycle/thisStage';
import { fillCompsInfo } from '../updates/valueComponents';
import { refreshTableCharts } from './charts';

/** By the ids of the columns. */
type VisibleColumns = Readonly<Record<string, unknown>>;

/** "TD1_GR3xw2": these rows and columns of the table came together. Behind it may stand which variant of it is meant. */
const GROUPS = /^(.+?)_G[IR]([^_]*)((?:_[^_]*){0,2})$/;

/**
 * Data of a table have come, or a choice changed them. Once all are there, the table is filled and painted. One that has
 * asked for no data is left alone: the server has painted it.
 */
export function setJovrelTable2(id: string, fillsCells = false, visibleColumns?: VisibleColumns): void {
  updateLoadingComponent(false, id);
  const [, start = id, groups = '', variant = ''] = GROUPS.exec(id) ?? [];
  const tableId = start + variant;
  const table = tableWithId(tableId);
  if (!table) return;
  if (table.nDataFromGJD === LOADING) {
    const [columnGroup, rowGroup] = groups.split(sSepGR).reverse();
    table._setNDataFromGJD(LOADED, columnGroup || 1, rowGroup);
    table._checkAllDataFromGJD();
  }
  if (table.nDataFromGJD === LOADED) {
    tryToPaint(table, tableId, visibleColumns);
    refreshTableCharts(tableId);
    if (fillsCells) fillCompsInfo(Object.fromEntries(table.aGJDCompsId));
  }
  if (isInPhoneApp() && !page.bSkeleton) addFullScreenDiv(FT_ANF, tableId);
}

export function isTableFillWithGJD(tableId: string): boolean {
  return tableWithId(tableId)?.nDataFromGJD === LOADED;
}

/** Whoever looks at the table learns when it could not be painted. */
function tryToPaint(table: cJovrelTable, tableId: string, visibleColumns?: VisibleColumns): void {
  try {
    clearFailure([tableId]); // painting may leave a word of its own
    fillAndPaint(table, tableId, visibleColumns);
  } catch (error) {
    logFailure('setJovrelTable2', error);
    markFailed([tableId], page.ML[706]);
  }
}

function fillAndPaint(table: cJovrelTable, tableId: string, visibleColumns?: VisibleColumns): void {
  table._restoreFromMD();
  table.bEditionMode = false;
  table._setcellsoffline();
  table._refresh();
  if (visibleColumns) {
    table.bExecTDShowColOffline = true;
    call(window, { ExecTDShowColOffline: [table, visibleColumns] });
  }
  table._paintTable();
  table._setJSMenuLinks();
  table.bExecTDShowColOffline = false;
  markPainted(tableId);
  markPainted(`D${tableId}`);
  setStageTableScroll(tableId);
}
