/** Asks for the data of the cells, each group in one request, answered into a hidden frame of its own. */
import { page, pageWith, type StagePage } from '../../../page';
import { markFailed } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import '../../common/texts/table';
import { LOADING, NOT_REQUESTED } from '../../table/model/arrival';
import type { cCellFill } from '../declaration/cell';
import { calculateWhenFilled } from '../filledState';
import { requestFor } from './groupRequest';
import { markTableRequested } from './tables';

/** Sends the requests of all cells that still need one. Values that stand in the page already are calculated with first. */
export function initializeCellFill(): void {
  calculateWhenFilled();
  const groups = new Map<number, [cCellFill, ...cCellFill[]]>();
  for (const cell of page.aCells) {
    if (cell.nDataFromGJD !== NOT_REQUESTED || cell.compID !== '') continue;
    const group = groups.get(cell.nGroup);
    if (group) group.push(cell);
    else groups.set(cell.nGroup, [cell]);
  }
  for (const [group, cells] of [...groups].sort(([one], [other]) => one - other)) {
    try {
      submitCellGJD(group, cells);
    } catch (error) {
      logFailure('submitCellGJD', error);
    }
  }
}

function submitCellGJD(group: number, cells: readonly [cCellFill, ...cCellFill[]]): void {
  const frameId = `GC${group}`;
  const ids = cells.map(({ sId }) => sId);
  const request = requestFor(cells);
  if (!request) {
    logFailure('submitCellGJD', 'The values need all combinations of too many dimensions.');
    markFailed(ids, page.ML[706]);
    return;
  }
  const [{ nCube, Operand, nAttDate, sCPMd }] = cells;
  // A frame that still loads the answer to an earlier request would hand that over as the new one.
  GetElementWithId(`frameAppCache${frameId}`)?.remove();
  hiddenFrame(`frameAppCache${frameId}`);
  const isSent = pageWith<StagePage>(window, 'submitGJD')?.submitGJD(
    frameId,
    nCube,
    request.dimensions,
    request.indicators,
    request.period,
    request.filter,
    request.attributes,
    request.combinations,
    request.formulas,
    request.bMayPeriods,
    Operand,
    ids.join(', '),
    nAttDate,
    sCPMd,
  );
  if (!isSent) return;
  for (const cell of cells) {
    cell.nDataFromGJD = LOADING;
    cell.compID = frameId;
    if (cell.sId.startsWith('TD')) markTableRequested(cell);
  }
}
