/**
 * Decides which cells share a data request. It may be wider than each of them needs, with more indicators, dates,
 * dimensions and members: a cell reads its own value out of it.
 */
import { page } from '../../../page';
import '../declaration/declaring';
import { type Candidate, candidateOf } from './candidate';
import { FilteringComponents } from './filteringComponents';
import { canShare, fContainsDims } from './sharing';

/** Gives each cell that has none the number of its request. */
export function GroupFillCells(): void {
  const filtering = new FilteringComponents();
  const candidates = page.aCells.filter(({ nGroup }) => nGroup === 0).map((cell) => candidateOf(cell, filtering));
  const widest = Math.max(...candidates.map(({ dimensions }) => dimensions.size));
  const seeds = new Set<Candidate>();
  let group = Math.max(0, ...page.aCells.map(({ nGroup }) => nGroup));
  let seed = candidates.find(({ dimensions }) => dimensions.size === widest);
  for (; seed; seed = candidates.find(({ cell }) => cell.nGroup === 0)) {
    seeds.add(seed);
    seed.cell.nGroup = ++group;
    for (const candidate of candidates) {
      if (seeds.has(candidate) || candidate.cell.bMayMerge !== seed.cell.bMayMerge) continue;
      // A candidate that stays out has widened the seed's filter all the same: the next ones may need it.
      const isContained = fContainsDims(candidate, seed);
      if (isContained && canShare(seed, candidate)) candidate.cell.nGroup = group;
    }
  }
}
