/**
 * Brings the followers of a filter, a period control or a divisor up to date from the data that the page holds, without
 * the server.
 */
import { fillTogether } from '../../cells/filledState';
import { call } from '../../common/attempt';
import { componentOf } from '../../common/components/componentIds';
import { logFailure } from '../../common/log';
import { NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import { followersOf } from '../synchronisation/followers';
import type { Change, Propagation } from './change';
import { type Choice, readChoice } from './choiceInFilters';
import { type ChosenElsewhere, choicesBehind, withChoicesBehind } from './choicesBehind';
import {
  type ClickedChoice,
  choicesToFollow,
  clickedChoiceOf,
  clickedIn,
  endClickedChoice,
  endReplacedChoices,
  isOfSeveralRows,
  keepClickedChoice,
} from './clickedChoices';
import { resetFilter } from './dependentFilters';
import { askAgain, lackingDimensions } from './missingDimensions';
import { ownStepsAt } from './ownSteps';
import { refillTable } from './refillTables';
import { type CellsByComponent, cellsByComponent, refillValues } from './refillValueCells';
import { refreshLink, showChoiceInText } from './textsAndLinks';

/** Filters may follow each other in a ring: while a source tells its followers, it doesn't begin again. */
const telling = new Set<string>();

/**
 * False: not all could follow, so the server has to bring them up to date. A master filter reaches others than those that
 * follow the source.
 */
export function tellFollowers(
  source: string,
  change: Change,
  options: Partial<Propagation> = {},
  followers: readonly string[] = followersOf(source),
): boolean {
  if (change.kind !== 'choice') return refillFollowers(source, change, options, followers);
  const { choice } = change;
  const former = clickedChoiceOf(source);
  const isOfOthers = former && dimensionsOf(former.choice) !== dimensionsOf(choice);
  if (isOfOthers) takeOut(source, former); // its table shows other dimensions now
  for (const [other, made] of endReplacedChoices(source, choice, followers)) takeOut(other, made);
  const areComplete = refillFollowers(source, change, options, followers);
  // Afterwards: a dimension filter that follows has gone back to all members, and told that as a choice.
  keepClickedChoice(source, { choice, options, followers });
  if (clickedChoiceOf(source)) askForMissingDimensions(source, choice, followers);
  else followRowsTogether(choice, followers);
  return areComplete;
}

/** Where earlier clicks count again, each dimension does so by itself: several rows say anew which members belong together. */
function followRowsTogether(changed: Choice, followers: readonly string[]): void {
  if (!clickedIn(changed).some(([, { choice }]) => isOfSeveralRows(choice))) return;
  for (const [source, { choice, options, followers: reached }] of choicesToFollow()) {
    const behind = reached.filter((id) => !/^(?:DIM|TXT)/.test(id) && followers.includes(id));
    refillFollowers(source, { kind: 'choice', choice }, options, behind);
  }
}

/** Where several rows were chosen, a dimension comes once a row. */
function dimensionsOf({ levels }: Choice): string {
  return [...new Set(levels.split(','))].join();
}

/** The new data follow the choice once they are there, unless people have taken it back by then. */
export function askForMissingDimensions(source: string, choice: Choice, followers: readonly string[]): void {
  const cells = cellsByComponent();
  const lacking = lackingDimensions(choice, followers, cells);
  if (lacking.length === 0) return;
  const behind = hasMasterFilter() ? [] : undefined; // new data are told all that it holds, also this choice
  takeOut(source, { choice, options: { isShown: false }, followers: lacking }, behind);
  askAgain(lacking, cells);
}

/** A table was made anew: when it has the chosen member's dimension no more, nobody could see the choice or end it. */
export function endHiddenChoice(tableId: string, dimensions: readonly number[]): void {
  const made = clickedChoiceOf(tableId);
  if (!made || made.choice.levels.split(',').every((level) => dimensions.includes(Number(level)))) return;
  takeOut(tableId, made);
  endClickedChoice(tableId);
}

function takeOut(
  source: string,
  { choice: { names, levels, cube }, options, followers }: ClickedChoice,
  behind?: readonly ChosenElsewhere[],
): void {
  const choice = readChoice(NO_FILTER, names, levels, cube);
  refillFollowers(source, { kind: 'choice', choice }, { ...options, description: '' }, followers, behind);
}

/** The same for a choice that stands already. */
export function refillFollowers(
  source: string,
  change: Change,
  options: Partial<Propagation>,
  followers: readonly string[],
  behind: readonly ChosenElsewhere[] = change.kind === 'choice' ? choicesBehind(source, change.choice) : [],
): boolean {
  const cells = cellsByComponent();
  const ownSteps = change.kind === 'period' ? ownStepsAt(change.step, source, followers, cells) : new Map();
  if (!ownSteps) return false;
  const propagation: Propagation = {
    source,
    change,
    description: '',
    isShown: true,
    isMasterFilter: false,
    ownSteps,
    tables: new Set(),
    ...options,
  };
  telling.add(source);
  const areComplete = fillTogether(() => followers.map((follower) => refill(follower, cells, propagation, behind)));
  telling.delete(source);
  for (const table of propagation.tables) call(window, { setJovrelTable2: [table] });
  call(window, { MakeCellCharts: [] });
  return followers.length > 0 && !areComplete.includes(false);
}

/** One that fails leaves the others alone; the server will refill it. */
function refill(
  follower: string,
  cells: CellsByComponent,
  propagation: Propagation,
  behind: readonly ChosenElsewhere[],
): boolean {
  try {
    return takeOver(follower, cells, withChoicesBehind(follower, propagation, behind));
  } catch (error) {
    logFailure('fillBISyncTo', error);
    return false;
  }
}

function takeOver(follower: string, cells: CellsByComponent, propagation: Propagation): boolean {
  const { source, isShown } = propagation;
  const [kind = ''] = /^(?:TD|CELL|GAU|MAP|PGB|PGI|BAN|DIM|TXT|ENL)/.exec(follower) ?? [];
  const own = cells.get(componentOf(follower)) ?? [];
  switch (kind) {
    case '':
      return false;
    case 'TD':
      return refillTable(follower, own, propagation);
    case 'DIM':
      if (!telling.has(follower)) resetFilter(follower, source);
      return true;
    case 'TXT':
      if (isShown) showChoiceInText(follower, propagation);
      return true;
    case 'ENL':
      if (own.length > 0) return refillValues(follower, own, propagation);
      if (isShown) refreshLink(follower, propagation);
      return true;
    default:
      return refillValues(follower, own, propagation);
  }
}
