/** The steps of a grouping one by one, for pages that prepare cells themselves. */
import { getLevelsFilter } from '../../data/filterText/dimensions';
import type { cCellFill } from '../declaration/cell';
import { type Candidate, dimensionsFor, filterForServer } from './candidate';
import { FilteringComponents } from './filteringComponents';
import { containsDimensions } from './sharing';

/** Takes the dimensions by which the page may filter out of the cell's filter, and keeps that as it was. */
export function removeFilterSync(cell: cCellFill): void {
  cell.sOriginalFilter = cell.sFilter;
  cell.OriginalLevels = cell.Levels;
  if (!cell.sFilter) return;
  cell.sFilter = filterForServer(cell, new FilteringComponents());
  [cell.Levels] = getLevelsFilter(cell.nCube, cell.sFilter);
}

/** The dimensions that the cell's request must carry, and some more, "1,2". */
export function getUniqueCellsDims(cell: cCellFill, more = ''): string {
  return dimensionsFor(cell, `${more},${cell.Levels}`, new FilteringComponents()).join();
}

/** Whether the seed's request has what the candidate needs. One of them may lose a term of its filter by this. */
export function fContainsDims(candidate: cCellFill, seed: cCellFill): boolean {
  return containsDimensions(prepared(candidate), prepared(seed));
}

function prepared(cell: cCellFill): Candidate {
  const filtered = cell.bMayFilter ? Object.keys(cell.aFilter).filter((key) => cell.aFilter[key]) : [];
  const dimensions = new Set(cell.sAllDims.split(',').filter(Boolean));
  return { cell, dimensions, levels: cell.gjdLevels, filtered: new Set(filtered), serverFilter: '' };
}
