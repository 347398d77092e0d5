import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { type CellsByComponent, cellsByComponent, isCalculated } from '../../stage/localRefill/refillValueCells';
import { followersOf } from '../../stage/synchronisation/followers';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';

/** Whether the page holds the data of all that follows the source, and of what follows that in turn. */
export function isAllFillBISyncTo(source: string): boolean {
  return areLoaded(source, cellsByComponent(), new Set());
}

function areLoaded(source: string, cells: CellsByComponent, visited: Set<string>): boolean {
  visited.add(source); // filters may follow each other in a ring
  if (page.aBISyncTo[source] === undefined) return false;
  return followersOf(source).every((follower) => {
    if (follower.startsWith('TD')) return tableWithId(componentOf(follower))?.nDataFromGJD === LOADED;
    if (follower.startsWith('DIM')) return visited.has(follower) || areLoaded(follower, cells, visited);
    if (!/^(?:CELL|GAU|MAP|PGB|PGI|BAN)/.test(follower)) return false;
    const own = cells.get(componentOf(follower)) ?? [];
    return own.length > 0 ? own.every(({ nDataFromGJD }) => nDataFromGJD === LOADED) : isCalculated(follower);
  });
}
