/**
 * A page asks for its data with the dimensions that people can choose in. When they give a table another dimension, and
 * choose in that, what follows the table has to be asked for again.
 */
import { page } from '../../../page';
import type { cCellFill } from '../../cells/declaration/cell';
import { call } from '../../common/attempt';
import { componentOf } from '../../common/components/componentIds';
import { isInPhoneApp } from '../../common/pageContext';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { getLevelsFilter } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { LOADED, LOADING, NOT_REQUESTED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { hasFailed } from '../dataFrames/awaitedData';
import { isPaintedTable } from '../replies/paintedByServer';
import { getKeysWhoSync } from '../synchronisation/filteringDimensions';
import { type Choice, choiceIn } from './choiceInFilters';
import type { CellsByComponent } from './refillValueCells';

/**
 * The followers whose data have to be asked for again, or to whose last request no answer came. The phone app keeps their
 * data as they are.
 */
export function lackingDimensions(choice: Choice, followers: readonly string[], cells: CellsByComponent): string[] {
  if (isInPhoneApp()) return [];
  return followers.filter((follower) => {
    const own = cells.get(componentOf(follower)) ?? [];
    const loaded = own.filter(({ nDataFromGJD }) => nDataFromGJD === LOADED);
    const isLacking = loaded.some((cell) =>
      missingDimensions(cell, choice).some((key) => isAskedFor(key, follower, cell)),
    );
    return isLacking || own.some(({ compID }) => hasFailed(compID));
  });
}

/** A master filter also reaches components whose requests never carry the dimension. They keep the data that they have. */
function isAskedFor(dimension: string, follower: string, { nCube }: cCellFill): boolean {
  return getKeysWhoSync(follower, '', 'Dims', undefined, nCube).split(',').includes(dimension);
}

export function askAgain(followers: readonly string[], cells: CellsByComponent): void {
  for (const id of new Set(followers.map(componentOf))) {
    for (const cell of cells.get(id) ?? []) Object.assign(cell, { nGroup: 0, compID: '', nDataFromGJD: NOT_REQUESTED });
    tableWithId(id)?._resetDataFromGJD(LOADING);
  }
  call(window, { GroupFillCells: [] });
  call(window, { initializeCellFill: [] });
}

/** Whether only the server can apply the choice, as the page lacks data for it: of its dimension, or of some members. */
export function needsServer(choice: Choice, followers: readonly string[], cells: CellsByComponent): boolean {
  return followers.some((id) => {
    if (!page.bOffline && isPaintedTable(id)) return true;
    const own = cells.get(componentOf(id)) ?? [];
    return own.some((cell) => missingDimensions(cell, choice).length > 0 || lacksMembers(cell, choice));
  });
}

/** The request for the cell's data named members of a chosen dimension. */
function lacksMembers({ nCube, gjdFilter }: cCellFill, choice: Choice): boolean {
  const restricted = getLevelsFilter(nCube, gjdFilter)[0].split(',');
  const chosen = choiceIn(nCube, choice)?.levels.split(',') ?? [];
  return chosen.some((level) => restricted.includes(level));
}

/** Those that the choice restricts, and by which the cell's data are not split. */
function missingDimensions({ compID, nCube }: cCellFill, choice: Choice): string[] {
  const own = choiceIn(nCube, choice);
  const dimensions = dataFrame(compID)?.aDims?.map(String);
  if (!own || !dimensions) return [];
  const terms = own.filter.split('_XWSep_');
  const isRestricted = (place: number) => !['', NO_FILTER, undefined].includes(terms[place]);
  return own.levels.split(',').filter((level, place) => isRestricted(place) && !dimensions.includes(level));
}
