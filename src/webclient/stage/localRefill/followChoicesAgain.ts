import { componentOf } from '../../common/components/componentIds';
import { FiltertoArray, isExcept, membersIn } from '../../data/filterText/terms';
import { tellMasterFilter } from '../masterFilter/newData';
import { type ClickedChoice, choicesToFollow, endClickedChoice } from './clickedChoices';
import { cellsByComponent } from './refillValueCells';
import { refillFollowers } from './tellFollowers';

/** These components have just been filled anew, and follow again what the server doesn't know of. */
export function followChoicesAgain(renewed: ReadonlySet<string>): void {
  tellMasterFilter(renewed);
  endHiddenChoices(renewed);
  for (const [source, made] of choicesToFollow()) {
    const behind = followersBehind(made, renewed);
    if (behind.length > 0) refillFollowers(source, { kind: 'choice', choice: made.choice }, made.options, behind);
  }
}

/** Those of these components that will follow clicked choices again. */
export function behindClicks(renewed: ReadonlySet<string>): string[] {
  return choicesToFollow().flatMap(([, made]) => followersBehind(made, renewed));
}

/** The choice itself took back those of dimension filters. What was chosen there since then stays. */
function followersBehind({ followers }: ClickedChoice, renewed: ReadonlySet<string>): string[] {
  return followers.filter((follower) => !follower.startsWith('DIM') && renewed.has(componentOf(follower)));
}

/**
 * While a filter waited for its answer, people may have clicked a row that the filter takes away now. The new data are
 * those of the filter.
 */
function endHiddenChoices(renewed: ReadonlySet<string>): void {
  const cells = cellsByComponent();
  for (const [source, { choice }] of choicesToFollow()) {
    const filter = renewed.has(source) ? (cells.get(source)?.[0]?.sFilter ?? '') : '';
    if (isHiddenBy(filter, choice)) endClickedChoice(source, [...renewed]);
  }
}

function isHiddenBy(filter: string, { filter: chosen }: ClickedChoice['choice']): boolean {
  const members = FiltertoArray(chosen).flatMap(({ text }) => membersIn(text));
  return FiltertoArray(filter).some(({ text }) => {
    const named = membersIn(text);
    const keys = new Set(named.map(({ key }) => key));
    const inDimension = members.filter(({ dimension }) => dimension === named[0]?.dimension);
    return inDimension.some(({ key }) => keys.has(key) === isExcept(text));
  });
}
