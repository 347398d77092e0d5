/** From the data in the page to the painted table. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { clearFailure, markFailed, markPainted } from '../../common/componentMarks';
import { FT_ANF } from '../../common/componentTypes';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { isForExport } from '../../common/pageKind';
import { isInPhoneApp } from '../../common/session';
import { doInSlices, type Slices } from '../../common/slices';
import '../../common/texts/table';
import { recalculating } from '../../table/calculation/recalculation';
import { hasManyRows } from '../../table/filling/answer';
import { fillingTable } from '../../table/filling/filling';
import { setStageTableScroll } from '../../table/frozen/scrolling';
import { LOADED, LOADING } from '../../table/model/arrival';
import { sSepGR } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { paintingTable } from '../../table/painting/paintTable';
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
  const { tableId, columnGroup, rowGroup } = readGroups(id);
  const table = tableWithId(tableId);
  if (!table) return;
  if (table.nDataFromGJD === LOADING) {
    table._setNDataFromGJD(LOADED, columnGroup, rowGroup);
    table._checkAllDataFromGJD();
  }
  if (table.nDataFromGJD === LOADED) {
    const finish = (isPainted = true) => {
      if (isPainted) refreshTableCharts(tableId);
      if (fillsCells) fillCompsInfo(Object.fromEntries(table.aGJDCompsId));
    };
    if (!visibleColumns && takesLong(table)) void paintInSlices(table, tableId).then(finish);
    else {
      tryToPaint(table, tableId, visibleColumns);
      finish();
    }
  }
  if (isInPhoneApp() && !page.bSkeleton) addFullScreenDiv(FT_ANF, tableId);
}

/** Which data have come, as their id tells. */
export function readGroups(id: string) {
  const [, start = id, groups = '', variant = ''] = GROUPS.exec(id) ?? [];
  const [columnGroup, rowGroup] = groups.split(sSepGR).reverse();
  return { tableId: start + variant, columnGroup: columnGroup || 1, rowGroup };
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
    tellFailure(tableId, error);
  }
}

function tellFailure(tableId: string, error: unknown): void {
  logFailure('setJovrelTable2', error);
  markFailed([tableId], page.ML[706]);
}

/** An exported page has nobody to answer to, and is read as soon as its data are in. */
function takesLong(table: cJovrelTable): boolean {
  return !isForExport() && hasManyRows(table);
}

/** By id, the latest work on each table that is being filled in slices. */
const inWork = new Map<string, symbol>();

/**
 * The same while the page goes on answering. Until then the old rows are only to be read: clicks would mean new ones.
 * False: the table was filled anew meanwhile, and whoever did that paints it.
 */
async function paintInSlices(table: cJovrelTable, tableId: string): Promise<boolean> {
  const work = Symbol(tableId);
  inWork.set(tableId, work);
  letClick(tableId, false);
  let isPainted = false;
  try {
    isPainted = await doInSlices(fillingAndPainting(table, tableId), () => {
      return inWork.get(tableId) === work && tableWithId(tableId) === table;
    });
  } catch (error) {
    tellFailure(tableId, error);
  }
  if (inWork.get(tableId) === work) {
    inWork.delete(tableId);
    letClick(tableId, true);
  }
  return isPainted;
}

function letClick(tableId: string, mayClick: boolean): void {
  for (const copy of ['', '_FreezeDims']) {
    const block = GetElementWithId(`D${tableId}${copy}`);
    if (block) block.inert = !mayClick;
  }
}

function* fillingAndPainting(table: cJovrelTable, tableId: string): Slices {
  yield;
  clearFailure([tableId]);
  table._restoreFromMD();
  table.bEditionMode = false;
  const filling = table.nFillings + 1;
  for (const steps of [fillingTable(table), recalculating(table), paintingTable(table)]) {
    for (const _ of steps) {
      yield;
      if (table.nFillings !== filling) return; // a command has filled and painted it
    }
  }
  finishPainting(table, tableId);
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
  finishPainting(table, tableId);
}

function finishPainting(table: cJovrelTable, tableId: string): void {
  table._setJSMenuLinks();
  table.bExecTDShowColOffline = false;
  markPainted(tableId);
  markPainted(`D${tableId}`);
  setStageTableScroll(tableId);
}
