/** Fills a table with the data that its page holds, and paints it. */
import { page } from '../../../page';
import { clearFailure, endWaiting, markFailed, markPainted, markWaiting } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { isForExport } from '../../common/pageKind';
import { doInSlices, type Slices } from '../../common/slices';
import '../../common/texts/table';
import { recalculating } from '../../table/calculation/recalculation';
import { hasManyRows } from '../../table/filling/answer';
import { fillingTable } from '../../table/filling/filling';
import { sSepGR } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { analysisTable, tableWithId } from '../../table/model/tablesOfPage';
import { paintingTable } from '../../table/painting/paintTable';
import { ExecTDShowColOffline } from '../columnChoice/choiceInData';

/** By the ids of the columns. */
export type VisibleColumns = Readonly<Record<string, unknown>>;

export interface Filling {
  readonly table: cJovrelTable;
  readonly tableId: string;
  readonly visibleColumns?: VisibleColumns;
  /** Each kind of page has its own way to keep the head of the painted table in view. */
  readonly keepHeadInView: () => void;
}

/** "TD1_GR3xw2": these rows and columns of the table came together. Behind it may stand which variant of it is meant. */
const GROUPS = /^(.+?)_G[IR]([^_]*)((?:_[^_]*){0,2})$/;

/** Which data have come, as their id tells. */
export function readGroups(id: string) {
  const [, start = id, groups = '', variant = ''] = GROUPS.exec(id) ?? [];
  const [columnGroup, rowGroup] = groups.split(sSepGR).reverse();
  return { tableId: start + variant, columnGroup: columnGroup || 1, rowGroup };
}

/**
 * A table with many rows is ready later, while the page goes on answering; all others at once. What comes after it learns
 * whether the table is painted now: not when it was filled anew meanwhile.
 */
export function fillAndPaint(filling: Filling, finish: (isPainted: boolean) => void): void {
  if (!filling.visibleColumns && takesLong(filling.table)) void paintInSlices(filling).then(finish);
  else {
    tryToPaint(filling);
    finish(true);
  }
}

/** An exported page has nobody to answer to, and is read as soon as its data are in. */
function takesLong(table: cJovrelTable): boolean {
  return !isForExport() && hasManyRows(table);
}

/** Whoever looks at the table learns when it could not be painted. */
function tryToPaint(filling: Filling): void {
  try {
    clearFailure([filling.tableId]); // painting may leave a word of its own
    paintAtOnce(filling);
  } catch (error) {
    tellFailure(filling.tableId, error);
  }
}

function tellFailure(tableId: string, error: unknown): void {
  logFailure('setJovrelTable2', error);
  markFailed([tableId], page.ML[706]);
}

/** By id, the latest work on each table that is being filled in slices. */
const inWork = new Map<string, Filling>();

/** Until then the old rows are marked, and only to be read: clicks would mean new ones. */
async function paintInSlices(filling: Filling): Promise<boolean> {
  const { tableId } = filling;
  const newRows = `rows of ${tableId}`;
  inWork.set(tableId, filling);
  letClick(tableId, false);
  markWaiting(newRows, [tableId]);
  let isPainted = false;
  try {
    isPainted = await doInSlices(painting(filling), () => inWork.get(tableId) === filling && isOnPage(filling));
  } catch (error) {
    tellFailure(tableId, error);
  }
  if (inWork.get(tableId) === filling) {
    inWork.delete(tableId);
    letClick(tableId, true);
    endWaiting(newRows);
  }
  return isPainted;
}

function isOnPage({ table, tableId }: Filling): boolean {
  return table === (tableWithId(tableId) ?? analysisTable());
}

function letClick(tableId: string, mayClick: boolean): void {
  for (const copy of ['', '_FreezeDims']) {
    const block = GetElementWithId(`D${tableId}${copy}`);
    if (block) block.inert = !mayClick;
  }
}

function* painting(filling: Filling): Slices {
  const { table, tableId } = filling;
  yield;
  clearFailure([tableId]);
  table._restoreFromMD();
  table.bEditionMode = false;
  const number = table.nFillings + 1;
  for (const steps of [fillingTable(table), recalculating(table), paintingTable(table)]) {
    for (const _ of steps) {
      yield;
      if (table.nFillings !== number) return; // a command has filled and painted it
    }
  }
  finishPainting(filling);
}

function paintAtOnce(filling: Filling): void {
  const { table, visibleColumns } = filling;
  table._restoreFromMD();
  table.bEditionMode = false;
  table._setcellsoffline();
  table._refresh();
  if (visibleColumns) {
    table.bExecTDShowColOffline = true;
    ExecTDShowColOffline(table, visibleColumns);
  }
  table._paintTable();
  finishPainting(filling);
}

function finishPainting({ table, tableId, keepHeadInView }: Filling): void {
  table._setJSMenuLinks();
  table.bExecTDShowColOffline = false;
  markPainted(tableId);
  markPainted(`D${tableId}`);
  keepHeadInView();
}
