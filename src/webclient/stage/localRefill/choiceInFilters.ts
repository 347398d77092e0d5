/** A changed choice of members, and how it enters the filters of components. */
import { escapePattern } from '../../common/masks/maskPieces';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import { dimensionIn } from '../../data/catalogue/equivalentDimensions';
import { getDimFName } from '../../data/filterText/dimensions';
import { UpdateLevels, UpdateMultLevels } from '../../data/filterText/levels';
import { AddDimFilter, AddMultDimsFilter } from '../../data/filterText/merging';
import { NO_FILTER } from '../../data/filterText/terms';

export interface Choice {
  /** The new term of the dimension, empty without one. For several dimensions a term each, joined by "_XWSep_". */
  filter: string;
  /** How filter texts name the dimension; a list for several. */
  names: string | readonly string[];
  /** The key of the dimension, "1", or of several, "1,2". */
  levels: string;
  /** The cube of the dimensions. 0: not known, so they count as each component's own. */
  cube: Key;
}

/** A component's filter text, and the dimensions in it. */
export interface Filtered {
  filter: string;
  levels: string;
}

const SEPARATOR = '_XWSep_';

/** The choice as a source hands it over: "XWSREMOVE", or nothing, takes away what was chosen before. */
export function readChoice(filter: string, names: string | readonly string[], levels: string, cube: Key): Choice {
  const isRemoval = filter === '' || filter === NO_FILTER;
  if (typeof names === 'string') return { filter: isRemoval ? '' : filter, names, levels, cube };
  return { filter: isRemoval ? names.map(() => NO_FILTER).join(SEPARATOR) : filter, names, levels, cube };
}

/** The component's filter with the choice in it. */
export function merge({ filter, levels }: Filtered, choice: Choice): Filtered {
  if (typeof choice.names === 'string') {
    return {
      filter: AddDimFilter(filter, choice.names, choice.filter),
      levels: UpdateLevels(levels, choice.levels, choice.filter),
    };
  }
  return {
    filter: AddMultDimsFilter(filter, choice.names, choice.filter),
    levels: UpdateMultLevels(levels, choice.levels, choice.filter),
  };
}

/** The same choice for a component of another cube; nothing when that cube lacks one of the dimensions. */
export function choiceIn(cube: Key, choice: Choice): Choice | undefined {
  if (isOfCube(cube, choice) || choice.levels === '') return choice;
  const levels = choice.levels.split(',').map((key) => dimensionIn(cube, choice.cube, key));
  const names = levels.map((key) => (key === undefined ? null : getDimFName(cube, key)));
  if (!names.every((name) => name !== null)) return undefined;
  const ownNames = [choice.names].flat();
  const terms = choice.filter.split(SEPARATOR).map((term, index) => renamed(term, ownNames[index], names[index]));
  return {
    filter: terms.join(SEPARATOR),
    names: typeof choice.names === 'string' ? (names[0] ?? '') : names,
    levels: levels.join(),
    cube,
  };
}

export function isOfCube(cube: Key, choice: Choice): boolean {
  return Number(choice.cube) === 0 || sameKey(Number(choice.cube), cube);
}

function renamed(term: string, name = '', equivalent = ''): string {
  return name === '' ? term : term.replace(new RegExp(escapePattern(name), 'gi'), () => equivalent);
}
