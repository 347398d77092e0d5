import type { Key } from '../../data/catalogue/cubes';
import { getFDimKey, getLevelsFilter, removeFilterDims } from '../../data/filterText/dimensions';
import { FiltertoArray } from '../../data/filterText/terms';
import type { cCellFill } from '../declaration/cell';
import type { FilteringComponents } from './filteringComponents';

/** What a cell asks of the request that it will share. */
export interface Candidate {
  cell: cCellFill;
  /** The dimensions that the request must carry. */
  dimensions: ReadonlySet<string>;
  /** The dimensions that the request's filter restricts, "1,2". */
  levels: string;
  /** The dimensions with a term in the request's filter, where it can be joined with others. */
  filtered: Set<string>;
  /** The value of a filter that only the server can apply. */
  serverFilter: string;
}

/** Alternatives, an exception or a group: such a filter holds as a whole or not at all. */
const INDIVISIBLE = /\(\(|\] OR \[|\[EXCEPT(?:ALL)?\]/;

/** Finds out what the cell needs, and notes it in the cell. */
export function candidateOf(cell: cCellFill, filtering: FilteringComponents): Candidate {
  const filter = removeFilterSync(cell, filtering);
  const isDivisible = cell.bMayMerge && filter !== '' && !INDIVISIBLE.test(filter);
  const filtered = isDivisible ? filteredDimensions(cell.nCube, filter) : [];
  const levels = isDivisible ? filtered.join() : levelsOf(cell, filter);
  const dimensions = getUniqueCellsDims(cell, levels, filtering);
  const serverFilter = filter === '' ? filtering.serverFilterOf(cell) : '';

  cell.bMayPeriods = cell.bMayMerge && hasOneDate(cell);
  cell.bMayFilter = filtered.length > 0;
  cell.sAllDims = dimensions.join();
  cell.gjdFilter = filter || serverFilter;
  return { cell, dimensions: new Set(dimensions), levels, filtered: new Set(filtered), serverFilter };
}

/** The request no longer filters by this dimension. The cell still does, when it reads its value. */
export function dropTerm({ cell, filtered }: Candidate, dimension: string): void {
  filtered.delete(dimension);
  cell.gjdFilter = removeFilterDims(dimension, cell.nCube, cell.gjdFilter);
}

/** Dimensions by which the page may filter are asked for whole, so that a new choice there needs no server. */
function removeFilterSync(cell: cCellFill, filtering: FilteringComponents): string {
  if (cell.sFilter === '') return '';
  return removeFilterDims(inOrder(filtering.dimensionsOf(cell)).join(), cell.nCube, cell.sFilter);
}

/** All that the cell shows or may be filtered by. */
function getUniqueCellsDims(cell: cCellFill, levels: string, filtering: FilteringComponents): string[] {
  return inOrder([...cell.sDims.split(','), ...levels.split(','), ...filtering.allDimensionsOf(cell)]);
}

function levelsOf(cell: cCellFill, filter: string): string {
  return cell.sFilter === '' ? cell.Levels : getLevelsFilter(cell.nCube, filter)[0];
}

/** One for each term, or none when a term names no dimension of the cube. */
function filteredDimensions(cube: Key, filter: string): string[] {
  const keys = FiltertoArray(filter).map(({ text }) => String(getFDimKey(cube, text)));
  return keys.includes('-1') ? [] : keys;
}

function hasOneDate({ InitialDate, FinalDate, PeriodKey, AllPeriods }: cCellFill): boolean {
  return InitialDate === FinalDate && Number(PeriodKey) !== -99 && ['', InitialDate].includes(AllPeriods);
}

/** Each key once, ascending. */
function inOrder(keys: readonly string[]): string[] {
  return Object.values(insertUniqueDims(keys.join(), {})).sort((one, other) => Number(one) - Number(other));
}

/** Adds the keys of a list, "1,2", to others, and gives these back. */
export function insertUniqueDims(keys: string, others: Record<string, string>): Record<string, string> {
  for (const key of keys.split(',')) if (key) others[key] = key;
  return others;
}
