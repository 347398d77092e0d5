/**
 * Decides which cells share a data request. It may be wider than each of them needs, with more indicators, dates,
 * dimensions and members: a cell reads its own value out of it.
 */
import { page } from '../../../page';
import '../declaration/declaring';
import { type Candidate, candidateOf } from './candidate';
import { FilteringComponents } from './filteringComponents';
import { canShare, containsDimensions } from './sharing';

/** Gives each cell that has none the number of its request. */
export function GroupFillCells(): void {
  const filtering = new FilteringComponents();
  const candidates = page.aCells.filter(({ nGroup }) => nGroup === 0).map((cell) => candidateOf(cell, filtering));
  const widest = Math.max(...candidates.map(({ dimensions }) => dimensions.size));
  const seeds = new Set<Candidate>();
  const taken = new Set(page.aCells.map(({ nGroup }) => nGroup));
  let seed = candidates.find(({ dimensions }) => dimensions.size === widest);
  for (; seed; seed = candidates.find(({ cell }) => cell.nGroup === 0)) {
    seeds.add(seed);
    const group = firstFree(taken);
    taken.add(group);
    seed.cell.nGroup = group;
    seed.cell.bGrouped = true;
    for (const candidate of candidates) {
      if (seeds.has(candidate) || candidate.cell.bMayMerge !== seed.cell.bMayMerge) continue;
      // This test may widen what the seed asks for, also when the candidate stays out after all.
      const isContained = containsDimensions(candidate, seed);
      if (isContained && canShare(seed, candidate)) candidate.cell.nGroup = group;
    }
  }
}

/** Numbers are used again, and so are the frames that go by them. */
function firstFree(taken: ReadonlySet<number>): number {
  let group = 1;
  while (taken.has(group)) group++;
  return group;
}
