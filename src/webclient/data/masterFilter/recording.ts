/** Puts choices into the master filter. */
import { page } from '../../../page';
import { sameKey } from '../../common/serverFunctions';
import type { Key } from '../catalogue/cubes';
import { getDimensionName } from '../catalogue/dimensionNames';
import { NO_FILTER } from '../filterText/terms';
import { setInputsMasterFilter } from './display';
import { fieldsOfEntries } from './entries';
import { setUniqueMasterFilter } from './valueIndex';

interface Choice {
  term: string;
  description: string;
}

/** Takes over the entries that the server has written into the page. */
export function setMasterFilter(text: string): void {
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
  if (entry) [entry[2], entry[4]] = [term, description];
  else page.aMasterFilter.push([cube, dimension, term, filterId, description, componentId]);
}

/**
 * One term may count for all dimensions. Where several rows were chosen, each dimension comes once a row, and its
 * choices are put together.
 */
function choicesByDimension(dimensions: readonly string[], filter: string, description: string): Map<string, Choice> {
  const terms = filter.split('_XWSep_').map(withoutMark);
  const descriptions = description.split('_XWSep_');
  const choices = new Map<string, Choice>();
  const count = dimensions.length > 1 ? dimensions.length : terms.length;
  for (let index = 0; filter !== '' && index < count; index++) {
    const dimension = dimensions[index] ?? dimensions[0] ?? '';
    const itsDescription = count > 1 ? descriptions[index] : undefined;
    const choice = {
      term: (terms.length > 1 ? terms[index] : terms[0]) || NO_FILTER,
      description: itsDescription ?? descriptions.join(', '),
    };
    const earlier = choices.get(dimension);
    choices.set(dimension, earlier ? together(earlier, choice) : choice);
  }
  return choices;
}

function together(one: Choice, other: Choice): Choice {
  if (one.term === other.term) return one;
  const isAll = one.term === NO_FILTER || other.term === NO_FILTER;
  return {
    term: isAll ? NO_FILTER : `${one.term} OR ${other.term}`,
    description: `${one.description}, ${other.description}`,
  };
}

/** The server marks in a filter that a person chose it in a control. */
function withoutMark(term: string): string {
  return term.replace(/^DIC /, '');
}

function described(cube: Key, dimension: Key, description: string): string {
  return `${getDimensionName(dimension, cube)} (${description})`;
}
