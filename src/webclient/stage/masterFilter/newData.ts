/** An answer has the master filter as it was when it was asked for. New data follow what people have chosen since. */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter, type MasterFilterEntry } from '../../data/masterFilter/entries';
import { cellsByComponent } from '../localRefill/refillValueCells';
import { followersOf } from '../synchronisation/followers';
import { reachedByMasterFilter, refill } from './refillFollowers';

/** These components have just been filled anew. */
export function tellMasterFilter(renewed: ReadonlySet<string>): void {
  if (hasMasterFilter()) for (const entry of page.aMasterFilter) tellEntry(entry, renewed);
}

function tellEntry([cube, level, filter, filterId]: MasterFilterEntry, renewed: ReadonlySet<string>): void {
  const names = getDimFName(cube, level);
  if (!names || filter === '') return;
  const source = filterId.startsWith('TD') ? componentOf(filterId) : filterId;
  const cells = cellsByComponent();
  const behind = [...new Set([...reachedByMasterFilter(source), ...followersOf(source)])].filter((id) => {
    const held = cells.get(componentOf(id))?.[0]?.sFilter;
    if (held === undefined || !renewed.has(componentOf(id))) return false;
    return filter === NO_FILTER ? held.includes(`${names}.`) : !held.includes(filter);
  });
  refill(behind, { source, cube, levels: String(level), names, filter }, { isMasterFilter: true });
}
