/** Asks for the data of the cells, each group in one request, answered into a hidden frame of its own. */
import { page, pageWith, type StagePage } from '../../../page';
import { markFailed } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import '../../common/texts/table';
import { LOADED, LOADING, NOT_REQUESTED } from '../../table/model/arrival';
import '../declaration/declaring';
import { calculateWhenFilled } from '../filledState';
import { combinations } from './combinations';
import { formulasOf, type GroupRequest, indicatorsOf, requestFor, settleDates } from './groupRequest';
import { markTableRequested } from './tablesFedByCells';

declare module '../../../page' {
  interface PageState {
    /** By the number of a group: the places of its cells among `aCells`, their ids, and what is asked for them. */
    aGCells: Record<number, number[]>;
    aGCellsIds: Record<number, string[]>;
    aInfoGJD: Record<number, GroupRequest>;
  }
}
page.aGCells ??= {};
page.aGCellsIds ??= {};
page.aInfoGJD ??= {};

/** All combinations of so many dimensions are asked for at most: each further one would double them. */
const MOST_DIMENSIONS = 16;

/** Sends the requests of all cells that still need one. Values that stand in the page already are calculated with first. */
export function initializeCellFill(): void {
  calculateWhenFilled();
  Object.assign(page, { aGCells: {}, aGCellsIds: {}, aInfoGJD: {} });
  for (const [place, cell] of page.aCells.entries()) {
    if (cell.nDataFromGJD !== NOT_REQUESTED || cell.compID !== '') continue;
    page.aGCells[cell.nGroup] = [...(page.aGCells[cell.nGroup] ?? []), place];
    cell.aFiltersRef[cell.gjdFilter] = cell.nGroup;
  }
  for (const group of Object.keys(page.aGCells).map(Number)) {
    try {
      requestGroup(group);
    } catch (error) {
      logFailure('submitCellGJD', error);
    }
  }
}

function requestGroup(group: number): void {
  const [first, ...others] = cellsOf(group);
  if (!first) return;
  const cells = [first, ...others] as const;
  const request = requestFor(cells);
  page.aGCellsIds[group] = cells.map(({ sId }) => sId);
  page.aInfoGJD[group] = request;
  const frameId = `GC${group}`;
  submitCellGJD(group, frameId, request, { [group]: indicatorsOf(cells) }, true, frameId, formulasOf(cells));
}

function cellsOf(group: number) {
  return (page.aGCells[group] ?? []).flatMap((place) => page.aCells[place] ?? []);
}

/**
 * Sends the request of a group.
 *
 * @param indicators by group
 * @param attaches whether its cells are to read from the frame `attachedTo` from now on
 */
export function submitCellGJD(
  group: number,
  frameId: string,
  request: GroupRequest,
  indicators: Readonly<Record<number, readonly number[]>>,
  attaches: boolean,
  attachedTo = frameId,
  formulas: readonly string[] = [],
): void {
  const ids = page.aGCellsIds[group] ?? [];
  const dimensions = request.bMaySubquerys ? request.pDims.split(',').filter(Boolean) : [];
  if (dimensions.length > MOST_DIMENSIONS) {
    logFailure('submitCellGJD', 'The values need all combinations of too many dimensions.');
    markFailed(ids, page.ML[706]);
    return;
  }
  settleDates(request);
  // A frame that still loads the answer to an earlier request would hand that over as the new one.
  GetElementWithId(`frameAppCache${frameId}`)?.remove();
  hiddenFrame(`frameAppCache${frameId}`);
  const isSent = pageWith<StagePage>(window, 'submitGJD')?.submitGJD(
    frameId,
    request.pCubeKey,
    request.pDims,
    (indicators[group] ?? []).join(),
    request.pPeriod,
    request.pFilters,
    request.pAtribs,
    combinations(dimensions).map(String).join('_'),
    [...formulas],
    request.bMayPeriods,
    request.pOperand,
    ids.join(', '),
    request.pAttDate,
    request.sCPMd,
  );
  if (!isSent || !attaches) return;
  for (const cell of cellsOf(group)) {
    if (cell.nDataFromGJD === LOADED || cell.compID !== '') continue;
    cell.nDataFromGJD = LOADING;
    cell.compID = attachedTo;
    if (cell.sId.startsWith('TD')) markTableRequested(cell);
  }
}
