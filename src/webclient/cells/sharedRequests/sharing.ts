/** Whether one request can serve two cells. */
import type { cCellFill } from '../declaration/cell';
import { type Candidate, dropTerm } from './candidate';

export const REQUEST = [
  'nCube',
  'PeriodKey',
  'Operand',
  'Divisor',
  'sAttributes',
  'bMustCalcSubs',
  'bLastPeriod',
  'nAttDate',
] as const;
export const DATES = ['InitialDate', 'FinalDate', 'AllPeriods'] as const;
/** A cell that may not be merged shares with copies of itself only. */
const DEFINITION = [...REQUEST, ...DATES, 'nIndicator', 'gjdFilter', 'sSyncComps', 'bAdvanced', 'sCPMd'] as const;

/** Whether the request of the seed can have what the candidate needs beside it. */
export function canShare(seed: Candidate, candidate: Candidate): boolean {
  const one = seed.cell;
  const other = candidate.cell;
  if (formulaOf(one) !== formulaOf(other)) return false;
  if (!one.bMayMerge) return agree(one, other, DEFINITION) && seed.levels === candidate.levels;
  const haveSameFilter = one.sFilter === other.sFilter && seed.serverFilter === candidate.serverFilter;
  return (
    agree(one, other, REQUEST) &&
    ((one.bMayPeriods && other.bMayPeriods) || agree(one, other, DATES)) &&
    (one.bMayFilter ? other.bMayFilter : haveSameFilter)
  );
}

/** In an answer all formulas go by the key -1, so a request has one at most. Tables know theirs by their text. */
function formulaOf({ sId, nIndicator, sFormula }: cCellFill): string {
  return Number(nIndicator) === -1 && !sId.startsWith('TD') ? sFormula : '';
}

/** Keys arrive as numbers and as texts. */
export function agree(one: cCellFill, other: cCellFill, fields: readonly (keyof cCellFill)[]): boolean {
  return fields.every((field) => String(one[field]) === String(other[field]));
}

/**
 * Whether the seed's request carries the candidate's dimensions, and filters by none that the candidate needs whole.
 * Where only one of them filters by a common dimension, the request takes that dimension whole.
 */
export function containsDimensions(candidate: Candidate, seed: Candidate): boolean {
  const { dimensions } = candidate;
  if (dimensions.size === 0) return true;
  if (![...dimensions].every((key) => seed.dimensions.has(key))) return false;
  if ([...seed.filtered].some((key) => !dimensions.has(key))) return false;
  if (!seed.cell.bMayFilter || !candidate.cell.bMayFilter) return true;
  for (const key of dimensions) {
    if (seed.filtered.has(key) === candidate.filtered.has(key)) continue;
    dropTerm(seed.filtered.has(key) ? seed : candidate, key);
  }
  return true;
}
