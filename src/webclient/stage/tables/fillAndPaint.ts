/** Fills a table with the data that its page holds, and paints it. */
import { markPainted } from '../../common/components/componentMarks';
import { doAtOnce, type Slices } from '../../common/doInSlices';
import { recalculating } from '../../table/calculation/recalculation';
import { fillingTable } from '../../table/filling/filling';
import { sSepGR } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { paintingTable } from '../../table/painting/paintTable';
import { clearWordOfPainting, takesLong, tellFailure, workInSlices } from '../../table/painting/slicedWork';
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
  if (!filling.visibleColumns && takesLong(filling.table)) {
    void workInSlices(filling.table, filling.tableId, painting(filling)).then(finish);
  } else {
    tryToPaint(filling);
    finish(true);
  }
}

/** Whoever looks at the table learns when it could not be painted. */
function tryToPaint(filling: Filling): void {
  try {
    clearWordOfPainting(filling.tableId);
    doAtOnce(painting(filling));
  } catch (error) {
    tellFailure(filling.tableId, error);
  }
}

function* painting(filling: Filling): Slices {
  const { table, visibleColumns } = filling;
  table._restoreFromMD();
  table.bEditionMode = false;
  yield* fillingTable(table);
  yield* recalculating(table);
  if (visibleColumns) {
    table.bExecTDShowColOffline = true;
    ExecTDShowColOffline(table, visibleColumns);
  }
  yield* paintingTable(table);
  finishPainting(filling);
}

function finishPainting({ table, tableId, keepHeadInView }: Filling): void {
  table._setJSMenuLinks();
  table.bExecTDShowColOffline = false;
  markPainted(tableId);
  markPainted(`D${tableId}`);
  keepHeadInView();
}
