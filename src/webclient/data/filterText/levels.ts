/** A component's level list: the keys of the dimensions that its filter restricts, "3,5,7". */
import type { Key } from '../catalogue/cubes';
import { NO_FILTER } from './terms';

/** The list after a dimension got a new term: the dimension moves to the end, or leaves with an empty term. */
export function UpdateLevels(levels: string, dimension: Key, term: string): string {
  return [...without(levels, [dimension]), ...(restricts(term) ? [dimension] : [])].join(',');
}

/** The same for a choice for several dimensions, whose terms are joined by "_XWSep_". A blank one empties the list. */
export function UpdateMultLevels(levels: string, dimensions: string, terms: string): string {
  if (terms.trim() === '') return '';
  const parts = terms.split('_XWSep_');
  const changed = dimensions.split(',').slice(0, parts.length);
  const free = new Set(changed.filter((_, index) => !restricts(parts[index] ?? '')));
  const restricted = new Set(changed.filter((dimension) => !free.has(dimension)));
  return [...without(levels, changed), ...restricted].join(',');
}

function without(levels: string, dimensions: readonly Key[]): number[] {
  const removed = dimensions.map(Number);
  return levels
    .split(',')
    .map((level) => Number.parseInt(level, 10))
    .filter((level) => level > 0 && !removed.includes(level));
}

function restricts(term: string): boolean {
  return !['', NO_FILTER].includes(term.trim());
}
