/** Puts choices into the master filter. */
import { page } from '../../../page';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../catalogue/cubes';
import { getDimensionName } from '../catalogue/dimensionNames';
import { anyOf } from '../filterText/merging';
import { NO_FILTER } from '../filterText/terms';
import { setInputsMasterFilter } from './display';
import { fieldsOfEntries } from './entries';
import { setUniqueMasterFilter } from './membersToMark';

interface Choice {
  term: string;
  description: string;
}

/** Takes over the entries that the server has written into the page. */
export function setMasterFilter(text = ''): void {
  page.aMasterFilter = fieldsOfEntries(text).map(
    ([cube = '', dimension = '', term = '', filterId = '', description = '']) => {
      const isComplete = description.includes(`${getDimensionName(dimension, cube)} (`);
      return [cube, dimension, term, filterId, isComplete ? description : described(cube, dimension, description)];
    },
  );
  setUniqueMasterFilter();
}

/**
 * Records what was chosen in a component. Several dimensions are joined by ","; their terms and descriptions, one for
 * each, by "_XWSep_". The choice may also come as a table stores it: cube, dimension, term and filter id in one text.
 */
export function AddMasterFilter(
  cube: Key,
  dimensions: Key,
  filter: string,
  description: string,
  filterId = '',
  componentId?: string,
): void {
  if (filter.includes('_XWSep2_')) {
    const [storedCube = '', dimension = '', term = '', storedId = ''] = filter.split('_XWSep2_');
    record(storedCube, dimension, { term: withoutMark(term), description }, storedId, componentId);
  } else {
    for (const [dimension, choice] of choicesByDimension(String(dimensions).split(','), filter, description)) {
      record(cube, dimension, choice, filterId, componentId);
    }
  }
  setInputsMasterFilter();
  setUniqueMasterFilter();
}

/** The dimension's entry keeps its place and remembers who was first to choose. */
function record(cube: Key, dimension: Key, choice: Choice, filterId: string, componentId?: string): void {
  const { term } = choice;
  if (term === '') return;
  const description = described(cube, dimension, choice.description);
  const entry = page.aMasterFilter.find(([itsCube, itsDimension]) => {
    return sameKey(itsCube, cube) && sameKey(itsDimension, dimension);
  });
  if (entry) {
    entry[2] = term;
    entry[4] = description;
  } else {
    page.aMasterFilter.push([cube, dimension, term, filterId, description, componentId]);
  }
}

/**
 * One term may count for all dimensions, and one that is missing takes the dimension's choice back. Where several rows
 * were chosen, each dimension comes once a row, and its choices are put together.
 */
function choicesByDimension(dimensions: readonly string[], filter: string, description: string): [string, Choice][] {
  const terms = filter.split('_XWSep_').map(withoutMark);
  const descriptions = description.split('_XWSep_');
  const [onlyDimension = ''] = dimensions;
  if (dimensions.length === 1 && terms.length === 1)
    return [[onlyDimension, { term: withoutMark(filter), description }]];
  const chosen = new Map<string, { terms: string[]; descriptions: Set<string> }>();
  for (const [index, dimension] of (dimensions.length > 1 ? dimensions : terms.map(() => onlyDimension)).entries()) {
    const choice = chosen.get(dimension) ?? { terms: [], descriptions: new Set() };
    choice.terms.push((terms.length > 1 ? terms[index] : terms[0]) || NO_FILTER);
    choice.descriptions.add(descriptions[index] ?? description);
    chosen.set(dimension, choice);
  }
  return Array.from(chosen, ([dimension, { terms, descriptions }]) => {
    return [dimension, { term: anyOf(terms), description: [...descriptions].join(', ') }];
  });
}

/** The server marks in a filter that a person chose it in a control. */
function withoutMark(term: string): string {
  return term.replace(/^DIC /, '');
}

/** The separator of entries must not get into one. */
function described(cube: Key, dimension: Key, description: string): string {
  return `${getDimensionName(dimension, cube)} (${description.replaceAll('_XWSep_', ', ')})`;
}
