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
  const filter = filterForServer(cell, filtering);
  const isDivisible = cell.bMayMerge && filter !== '' && !INDIVISIBLE.test(filter);
  const terms = isDivisible ? termsByDimension(cell.nCube, filter) : {};
  const filtered = Object.keys(terms);
  const levels = isDivisible ? filtered.join() : levelsOf(cell, filter);
  const dimensions = dimensionsFor(cell, levels, filtering);
  const serverFilter = filter === '' ? filtering.serverFilterOf(cell) : '';

  cell.bMayPeriods = cell.bMayMerge && hasOneDate(cell);
  cell.bMayFilter = filtered.length > 0;
  cell.sAllDims = dimensions.join();
  cell.nAllDims = dimensions.length;
  cell.gjdFilter = filter || serverFilter;
  cell.gjdLevels = levels;
  cell.aFilter = terms;
  cell.nDims = filtered.length;
  cell.sOriginalFilter = cell.sFilter;
  cell.OriginalLevels = cell.Levels;
  return { cell, dimensions: new Set(dimensions), levels, filtered: new Set(filtered), serverFilter };
}

/** The request no longer filters by this dimension. The cell still does, when it reads its value. */
export function dropTerm({ cell, filtered }: Candidate, dimension: string): void {
  filtered.delete(dimension);
  delete cell.aFilter[dimension];
  cell.gjdFilter = removeFilterDims(dimension, cell.nCube, cell.gjdFilter);
}

/** Dimensions by which the page may filter are asked for whole, so that a new choice there needs no server. */
export function filterForServer(cell: cCellFill, filtering: FilteringComponents): string {
  if (cell.sFilter === '') return '';
  return removeFilterDims(inOrder(filtering.dimensionsOf(cell)).join(), cell.nCube, cell.sFilter);
}

/** All that the cell shows or may be filtered by. */
export function dimensionsFor(cell: cCellFill, levels: string, filtering: FilteringComponents): string[] {
  return inOrder([...cell.sDims.split(','), ...levels.split(','), ...filtering.allDimensionsOf(cell)]);
}

function levelsOf(cell: cCellFill, filter: string): string {
  return cell.sFilter === '' ? cell.Levels : getLevelsFilter(cell.nCube, filter)[0];
}

/** None when one of them names no dimension of the cube. */
function termsByDimension(cube: Key, filter: string): Record<string, string> {
  const terms = Object.fromEntries(FiltertoArray(filter).map(({ text }) => [getFDimKey(cube, text), text]));
  return '-1' in terms ? {} : terms;
}

function hasOneDate({ InitialDate, FinalDate, PeriodKey, AllPeriods }: cCellFill): boolean {
  return InitialDate === FinalDate && Number(PeriodKey) !== -99 && ['', InitialDate].includes(AllPeriods);
}

/** Each key once, ascending. */
function inOrder(keys: readonly string[]): string[] {
  return Object.values(insertUniqueDims(keys.join(), {})).sort((one, other) => Number(one) - Number(other));
}

/** Adds the keys of a list, "1,2", to others, and gives these back. */
export function insertUniqueDims(keys: Key, others: Record<string, string>): Record<string, string> {
  for (const key of String(keys).split(',')) if (key) others[key] = key;
  return others;
}
