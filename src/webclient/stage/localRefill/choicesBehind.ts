/**
 * A clicked row or region takes the place of what else is chosen in its dimension: in the dashboard's filters, or by an
 * earlier click. When it is taken back, that counts again.
 */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { escapePattern } from '../../common/masks/maskPieces';
import type { Key } from '../../data/catalogue/cubes';
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import { getDimsFNames } from '../../data/filterText/dimensions';
import { anyOf } from '../../data/filterText/merging';
import { NO_FILTER } from '../../data/filterText/terms';
import { effectiveEntries, hasMasterFilter } from '../../data/masterFilter/entries';
import '../../data/stageState/components';
import { shownChoice } from '../choices/openChoices';
import { dimensionsOfField, filterWithField, ownLevels } from '../synchronisation/dimensionFilter';
import { followersOf } from '../synchronisation/followers';
import type { Propagation } from './change';
import { type Choice, choiceIn } from './choiceInFilters';
import { choicesToFollow, isClicked, isClickedChoice } from './clickedChoices';
import { hasOwnFilter } from './refillTables';

export interface ChosenElsewhere {
  choice: Choice;
  /** The chosen members in words. */
  description: string;
  /** Not known where the server sees to it: then everything follows. */
  followers: readonly string[] | undefined;
}

const SEPARATOR = '_XWSep_';

/**
 * What is chosen elsewhere in the dimensions in which `source` takes back its choice, or only hands on those of other
 * filters. What counts most comes last.
 */
export function choicesBehind(source: string, choice: Choice): ChosenElsewhere[] {
  const names = [choice.names].flat();
  const levels = choice.levels.split(',');
  const own = ownLevels(source, levels);
  const chosen = new Set(byDimension(choice).map(({ names }) => names));
  const handedOn = names.filter((_, place) => !own.includes(levels[place] ?? ''));
  const open = [...names.filter((name) => !chosen.has(name)), ...handedOn];
  if (open.length === 0) return [];
  const inFilters = hasMasterFilter() ? [...choicesInFields(), ...choicesInMasterFilter()] : choicesInFields();
  return [
    ...inFilters.flatMap((elsewhere) => inDimensions(open, choice.cube, elsewhere)),
    ...earlierClicks(source).flatMap((click) => inDimensions(isClicked(source) ? open : handedOn, choice.cube, click)),
  ];
}

/** As choices of one dimension each. */
function inDimensions(names: readonly string[], cube: Key, elsewhere: ChosenElsewhere): ChosenElsewhere[] {
  const inCube = choiceIn(Number(cube) || elsewhere.choice.cube, elsewhere.choice);
  const found = inCube ? byDimension(inCube).filter((choice) => names.includes(String(choice.names))) : [];
  return found.map((choice) => ({ ...elsewhere, choice }));
}

/** The change as this component takes it over. */
export function withChoicesBehind(
  component: string,
  propagation: Propagation,
  behind: readonly ChosenElsewhere[],
): Propagation {
  const { change } = propagation;
  const isBesideTable = hasOwnFilter(component, propagation); // what filters its table filters it already
  const reaching = behind.filter(({ followers }) => {
    return isBesideTable ? followers?.includes(component) : reaches(followers, component);
  });
  if (reaching.length === 0 || change.kind !== 'choice') return propagation;
  const { choice } = change;
  const terms = choice.filter.split(SEPARATOR);
  const counting = new Map(reaching.map((elsewhere) => [elsewhere.choice.names, elsewhere]));
  const filter = [choice.names].flat().map((name, place) => counting.get(name)?.choice.filter ?? terms[place]);
  const isTakenBack = byDimension(choice).length === 0;
  const words = Array.from(counting.values(), ({ description }) => description).join(', ');
  const description = isTakenBack ? words : propagation.description;
  return { ...propagation, change: { ...change, choice: { ...choice, filter: filter.join(SEPARATOR) } }, description };
}

function reaches(followers: readonly string[] | undefined, component: string): boolean {
  return followers === undefined || [component, componentOf(component)].some((id) => followers.includes(id));
}

/** One for each dimension; also what a link has passed on to a dashboard that has no filter for it. */
export function choicesInFields(): (ChosenElsewhere & { field: string })[] {
  return Array.from(document.querySelectorAll('input[id^="paramDim_"]'), ({ id }) => id).flatMap((field) => {
    const { cube, dimensions } = dimensionsOfField(field) ?? {};
    if (!cube || !dimensions) return [];
    const { terms, description } = shownChoice(field);
    const names = dimensions.map((dimension) => getDimensionName(dimension, cube));
    // A list over several says "Region: Madrid, Murcia, Product: Cocoa".
    const parts = description.split(new RegExp(`, (?=(?:${names.map(escapePattern).join('|')}): )`));
    const filter = filterWithField(field);
    const listed = [filter, field].flatMap((source) => (source ? followersOf(source) : []));
    const isKnown = listed.length > 0 || (page.bOffline && filter !== undefined);
    return dimensions.map((dimension, place) => ({
      field,
      choice: choiceOf(cube, dimension, terms[place] ?? ''),
      description: parts.find((part) => part.startsWith(`${names[place]}: `)) ?? description,
      followers: isKnown ? listed : undefined,
    }));
  });
}

/** It reaches others than those that follow the component in which somebody chose. */
function choicesInMasterFilter(): ChosenElsewhere[] {
  const reached = Object.keys(page.aSyncFilterComp).filter((id) => Number(page.aSyncFilterComp[id]) === 1);
  return effectiveEntries().map(([cube, dimension, term, , named]) => {
    const followers = reached.filter((id) => page.bMasterFilter || !isClickedChoice(id, term));
    const description = named.slice(`${getDimensionName(dimension, cube)} (`.length, -1);
    return { choice: choiceOf(cube, String(dimension), term), description, followers };
  });
}

function choiceOf(cube: Key, levels: string, filter: string): Choice {
  return { filter, names: getDimsFNames(cube, levels).map((name) => name ?? ''), levels, cube };
}

function earlierClicks(source: string): ChosenElsewhere[] {
  const others = choicesToFollow().filter(([clicked]) => clicked !== source);
  return others.map(([, { choice, options, followers }]) => {
    return { choice, description: options.description ?? '', followers };
  });
}

/** A choice for each dimension that it restricts. Where several rows were chosen, a dimension comes once a row. */
export function byDimension({ filter, names, levels, cube }: Choice): Choice[] {
  const all = [names].flat();
  const terms = filter.split(SEPARATOR);
  return [...new Set(all)].flatMap((name) => {
    const term = anyOf(all.flatMap((each, place) => (each === name ? terms[place] || NO_FILTER : [])));
    const level = levels.split(',')[all.indexOf(name)] ?? '';
    return name === '' || term === NO_FILTER ? [] : { filter: term, names: name, levels: level, cube };
  });
}
