/**
 * What was chosen on a map or in the rows of a table, until it is taken back or the dimension is chosen elsewhere. The
 * server knows the filters alone: what it brings for another period has to follow these choices again.
 */
import { page } from '../../../page';
import '../../cells/declaration/multiFilter';
import { componentOf } from '../../common/components/componentIds';
import type { Key } from '../../data/catalogue/cubes';
import { dimensionIn } from '../../data/catalogue/equivalentDimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import type { Propagation } from './change';
import type { Choice } from './choiceInFilters';

export interface StandingChoice {
  choice: Choice;
  options: Partial<Propagation>;
  followers: readonly string[];
}

type Dimensions = Pick<Choice, 'cube' | 'levels'>;

const standing = new Map<string, StandingChoice>();

/** A choice goes from `source` to its followers. */
export function noteChoice(source: string, made: StandingChoice): void {
  standing.delete(source);
  endChoicesFor(made.followers, made.choice);
  const isRestricting = made.choice.filter.split('_XWSep_').some((term) => term !== '' && term !== NO_FILTER);
  if (isRestricting && /^(?:MAP|TD)\d+$/.test(source)) standing.set(source, made);
}

/** These follow another choice in the same dimension from now on. For others the earlier ones stand. */
export function endChoicesFor(components: readonly string[], later: Dimensions): void {
  for (const [source, { choice }] of standing) if (isSameDimension(choice, later)) endChoiceFor(components, source);
}

export function endChoiceFor(components: readonly string[], source: string): void {
  const made = standing.get(source);
  const followers = made?.followers.filter((id) => !components.includes(id) && !components.includes(componentOf(id)));
  if (made && followers?.length) standing.set(source, { ...made, followers });
  else standing.delete(source);
}

export function endChoice(source: string): void {
  standing.delete(source);
}

export function choiceOf(source: string): StandingChoice | undefined {
  return hasMasterFilter() || page.bHaveMultiFilter ? undefined : standing.get(source);
}

/** All that stand, to take them over into the next page of the dashboard. */
export function standingChoices(): [source: string, made: StandingChoice][] {
  return [...standing];
}

/** Those that new data have to follow, by their source, the earliest first. A master filter sees to that itself. */
export function choicesToFollow(): [source: string, made: StandingChoice][] {
  return hasMasterFilter() || page.bHaveMultiFilter ? [] : [...standing];
}

/** Whether this component filters others by this member, "[Region].[Key].[7]", or by any. */
export function isStandingChoice(source: string, term?: string): boolean {
  const filter = standing.get(source)?.choice.filter;
  return filter !== undefined && (term === undefined || filter === term);
}

/** Cubes may have the dimension in common. */
function isSameDimension(one: Dimensions, other: Dimensions): boolean {
  const cubes: Key[] = [one.cube, other.cube].map(Number);
  const isSameCube = cubes.includes(0) || cubes[0] === cubes[1];
  const levels = other.levels.split(',');
  return one.levels.split(',').some((level) => {
    return levels.includes(String(isSameCube ? level : dimensionIn(other.cube, one.cube, level)));
  });
}
