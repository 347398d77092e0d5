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
import { tableWithId } from '../../table/model/tablesOfPage';
import { markChosenRows } from '../../table/rowActions/chosenRows';
import { dimensionsOfField, ownLevels } from '../synchronisation/dimensionFilter';
import type { Propagation } from './change';
import type { Choice } from './choiceInFilters';
import { showChoiceInText } from './textsAndLinks';

export interface ClickedChoice {
  choice: Choice;
  options: Partial<Propagation>;
  followers: readonly string[];
}

type Dimensions = Pick<Choice, 'cube' | 'levels'>;

const clicked = new Map<string, ClickedChoice>();

/** A clicked choice counts before earlier ones in its dimension, until it is taken back. */
export function keepClickedChoice(source: string, made: ClickedChoice): void {
  clicked.delete(source);
  const isRestricting = made.choice.filter.split('_XWSep_').some((term) => term !== '' && term !== NO_FILTER);
  if (isRestricting && isClicked(source)) clicked.set(source, made);
}

/**
 * A choice in a filter ends the clicked ones in its dimension, and so does each one in a master filter. Gives those that have
 * chosen in other dimensions, too, with what they still filter by these, unseen. A master filter shows each dimension by
 * itself, so there they go on.
 */
export function endReplacedChoices(
  source: string,
  { cube, levels }: Dimensions,
  followers: readonly string[],
): [source: string, made: ClickedChoice][] {
  if (isClicked(source) && !hasMasterFilter() && !page.bHaveMultiFilter) return [];
  const dimensions = { cube, levels: ownLevels(source, levels.split(',')).join() };
  const replaced = clickedIn(dimensions);
  for (const [other, made] of replaced) {
    endClickedChoice(other, followers);
    if (hasMasterFilter() && !clicked.has(other)) keepClickedChoice(other, inOtherDimensions(made, dimensions));
  }
  return replaced.flatMap(([other, made]) => {
    const isSeen = hasMasterFilter() || new Set(made.choice.levels.split(',')).size === 1;
    const reached = made.followers.filter((id) => !id.startsWith('DIM') && isAmong(followers, id));
    // A choice that reaches a table leaves the filter that a column of it has of its own.
    const stillFiltered = isSeen ? reached.filter((id) => !followers.includes(id)) : reached;
    return stillFiltered.length === 0 ? [] : [[other, { ...made, followers: stillFiltered }]];
  });
}

/** What is left of a clicked choice. Texts say the later one. */
function inOtherDimensions({ choice, options, followers }: ClickedChoice, dimensions: Dimensions): ClickedChoice {
  const levels = choice.levels.split(',');
  const isLeft = (_: unknown, place: number) => {
    return !isSameDimension({ cube: choice.cube, levels: levels[place] ?? '' }, dimensions);
  };
  const left = {
    filter: choice.filter.split('_XWSep_').filter(isLeft).join('_XWSep_'),
    names: [choice.names].flat().filter(isLeft),
    levels: levels.filter(isLeft).join(),
    cube: choice.cube,
  };
  return { choice: left, options, followers: followers.filter((id) => !isText(id)) };
}

/** People choose on maps and in the rows of tables. */
export function isClicked(source: string): boolean {
  return /^(?:MAP|TD)\d+$/.test(source);
}

/** The same for a choice in this field whose values are still to come: to be called then. What is clicked until then stands. */
export function clicksReplacedBy(field: string, components: readonly string[]): () => void {
  const replaced = clickedInField(field);
  return () => {
    for (const [source, { choice }] of replaced)
      if (clicked.get(source)?.choice === choice) endClickedChoice(source, components);
  };
}

export function clickedInField(field: string): [source: string, made: ClickedChoice][] {
  const { cube, dimensions } = dimensionsOfField(field) ?? {};
  return cube && dimensions ? clickedIn({ cube, levels: dimensions.join() }) : [];
}

export function clickedIn(dimensions: Dimensions): [source: string, made: ClickedChoice][] {
  return [...clicked].filter(([, { choice }]) => isSameDimension(choice, dimensions));
}

const shownElsewhere: ((source: string) => void)[] = [];

/** To be called with the table or map whose clicked choice has ended, as a choice elsewhere has taken its place. */
export function whenClickedChoiceEnds(show: (source: string) => void): void {
  shownElsewhere.push(show);
}

/** For these components, or for all. */
export function endClickedChoice(source: string, components?: readonly string[]): void {
  const made = clicked.get(source);
  if (made && components) {
    const followers = made.followers.filter((id) => !isAmong(components, id));
    if (!followers.every(isText)) {
      clicked.set(source, { ...made, followers });
      return;
    }
    sayInTexts({ ...made, options: {}, followers });
  }
  clicked.delete(source);
  const table = tableWithId(source);
  if (table) markChosenRows(table, []);
  for (const show of shownElsewhere) show(source);
}

/** Also a part of one: "TD1Col3" of "TD1". */
function isAmong(components: readonly string[], id: string): boolean {
  return [id, componentOf(id)].some((each) => components.includes(each));
}

/** Texts show no data: they say what is chosen, and are told when that changes. */
export function sayInTexts({ choice, options: { description = '' }, followers }: ClickedChoice): void {
  for (const id of followers.filter(isText)) showChoiceInText(id, { change: { kind: 'choice', choice }, description });
}

function isText(follower: string): boolean {
  return follower.startsWith('TXT');
}

export function clickedChoiceOf(source: string): ClickedChoice | undefined {
  return hasMasterFilter() ? undefined : clicked.get(source);
}

/** All that stand, to take them over into the next page of the dashboard. */
export function clickedChoices(): [source: string, made: ClickedChoice][] {
  return [...clicked];
}

/** Those that new data have to follow, by their source, the earliest first. A master filter sees to that itself. */
export function choicesToFollow(): [source: string, made: ClickedChoice][] {
  return hasMasterFilter() ? [] : [...clicked];
}

/** They have chosen in several dimensions together, so each comes once a row. */
export function isOfSeveralRows({ levels }: Choice): boolean {
  const ofRows = levels.split(',');
  const dimensions = new Set(ofRows).size;
  return dimensions > 1 && ofRows.length > dimensions;
}

/** Whether this component filters others by this member, "[Region].[Key].[7]", or by any. */
export function isClickedChoice(source: string, term?: string): boolean {
  const terms = clicked.get(source)?.choice.filter.split('_XWSep_');
  return terms !== undefined && (term === undefined || terms.includes(term));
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
