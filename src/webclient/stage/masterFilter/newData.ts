/** An answer has the master filter as it was when it was asked for. New data follow what people have chosen since. */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter, type MasterFilterEntry } from '../../data/masterFilter/entries';
import { isOfStep } from '../localRefill/change';
import { type Choice, readChoice } from '../localRefill/choiceInFilters';
import { byDimension } from '../localRefill/choicesBehind';
import { clickedChoices, isOfSeveralRows } from '../localRefill/clickedChoices';
import { cellsByComponent } from '../localRefill/refillValueCells';
import { refillFollowers } from '../localRefill/tellFollowers';
import { followersOf } from '../synchronisation/followers';
import { replacedSelections } from './latestSelection';
import { reachedByMasterFilter } from './selection';

/** These components have just been filled anew. */
export function tellMasterFilter(renewed: ReadonlySet<string>): void {
  if (!hasMasterFilter()) return;
  const chosen = new Set(page.aMasterFilter.map(([cube, dimension]) => `${cube}_${dimension}`));
  for (const [dimension, entry] of replacedSelections) if (!chosen.has(dimension)) tellEntry(entry, renewed);
  for (const entry of page.aMasterFilter) tellEntry(entry, renewed);
  // It has each dimension by itself, and not which members of several chosen rows belong together.
  const terms = new Set(page.aMasterFilter.map(([, , term]) => term));
  for (const [source, { choice }] of clickedChoices()) {
    const stands = byDimension(choice).every(({ filter }) => terms.has(filter));
    if (stands && isOfSeveralRows(choice)) tell(source, choice, reachedBy(source, renewed));
  }
}

function reachedBy(source: string, renewed: ReadonlySet<string>): string[] {
  const reached = new Set([...reachedByMasterFilter(source), ...followersOf(source)]);
  return [...reached].filter((id) => renewed.has(componentOf(id)));
}

function tellEntry([cube, level, filter, filterId]: MasterFilterEntry, renewed: ReadonlySet<string>): void {
  const names = getDimFName(cube, level);
  if (!names || filter === '') return;
  const source = filterId.startsWith('TD') ? componentOf(filterId) : filterId;
  const cells = cellsByComponent();
  const behind = reachedBy(source, renewed).filter((id) => {
    const held = cells.get(componentOf(id))?.find(({ sId }) => isOfStep(sId, ''))?.sFilter;
    if (held === undefined) return false;
    return filter === NO_FILTER ? held.includes(`${names}.`) : !held.includes(filter);
  });
  tell(source, readChoice(filter, names, String(level), cube), behind);
}

function tell(source: string, choice: Choice, followers: readonly string[]): void {
  if (followers.length > 0) refillFollowers(source, { kind: 'choice', choice }, { isMasterFilter: true }, followers);
}
