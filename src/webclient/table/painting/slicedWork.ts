/** A table with many rows is filled and painted in slices: the page goes on answering, and shows what it has. */
import { page } from '../../../page';
import { clearMessages, endWaiting, markFailed, markWaiting } from '../../common/components/componentMarks';
import { doInSlices, type Slices } from '../../common/doInSlices';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { isForExport } from '../../common/pageKind';
import '../../common/texts/table';
import { hasManyRows } from '../filling/answer';
import type { cJovrelTable } from '../model/table';
import { analysisTable, tableWithId } from '../model/tablesOfPage';

/** An exported page has nobody to answer to, and is read as soon as its data are in. */
export function takesLong(table: cJovrelTable): boolean {
  return !isForExport() && hasManyRows(table);
}

/** By the id of the painted table, the latest work on each. */
const inWork = new Map<string, Slices>();

/**
 * Until it is done the old rows are marked, and only to be read: clicks would mean new ones. False: it failed, or other
 * work on this table has taken its place.
 */
export async function workInSlices(table: cJovrelTable, paintedId: string, work: Slices): Promise<boolean> {
  const newRows = `rows of ${paintedId}`;
  inWork.set(paintedId, work);
  letClick(paintedId, false);
  markWaiting(newRows, [paintedId]);
  const isWanted = () => inWork.get(paintedId) === work && isOnPage(table, paintedId);
  let isDone = false;
  try {
    isDone = await doInSlices(untilFilledByOthers(table, paintedId, work), isWanted);
  } catch (error) {
    tellFailure(paintedId, error);
  }
  if (inWork.get(paintedId) === work) {
    inWork.delete(paintedId);
    letClick(paintedId, true);
    endWaiting(newRows);
  }
  return isDone;
}

/** Whoever looks at the table learns that it could not be painted. */
export function tellFailure(paintedId: string, error: unknown): void {
  logFailure('setJovrelTable2', error);
  markFailed([paintedId], page.ML.tableNotUpdated);
}

/** What the last painting said of its work. Other messages are about the data, such as a choice that they don't follow yet. */
export function clearWordOfPainting(paintedId: string): void {
  clearMessages([page.ML.tableNotUpdated, page.ML.rowsCut], [paintedId]);
}

/** What is done at once in between fills and paints the table, too. */
function* untilFilledByOthers(table: cJovrelTable, paintedId: string, work: Slices): Slices {
  yield; // people first see that their choice has been taken
  clearWordOfPainting(paintedId);
  for (const _ of work) {
    const { nFillings } = table;
    yield;
    if (table.nFillings !== nFillings) return;
  }
}

export function isOnPage(table: cJovrelTable, paintedId: string): boolean {
  return table === (tableWithId(paintedId) ?? analysisTable());
}

function letClick(paintedId: string, mayClick: boolean): void {
  for (const copy of ['', '_FreezeDims']) {
    const block = GetElementWithId(`D${paintedId}${copy}`);
    if (block) block.inert = !mayClick;
  }
}
