/** Which of the numbers in a formula are amounts: those that are compared with some, added to them or taken from them. */

/** A column, or a defined row. */
const REFERENCE = String.raw`(?:\{\(\d+\)[^}]*\}|\(ID\d+[^)]*\))`;
const NUMBER = String.raw`[\d.]+(?:e[+-]?\d+)?`;
const TERM = `(?:${REFERENCE}|-?${NUMBER})`;
const SUM = String.raw`${TERM}(?:\s*[+-]\s*${TERM})*`;
/** By itself, or compared with another one. Conditions may stand between "|" and "_", as they are saved. */
const SUMS = new RegExp(
  String.raw`(?<=^|[(&|_]|\band|\bor)\s*${SUM}(?:\s*(?:<>|[<>!=]=|[<>=])\s*${SUM})?(?=\s*(?:$|[)&|_]|and\b|or\b))`,
  'gi',
);
const REFERENCES = new RegExp(REFERENCE, 'gi');
const PARTS = new RegExp(`${REFERENCE}|${NUMBER}`, 'gi');

/**
 * Changes the 20000 in "{(3) Amount} > 20000". Where something else than an amount takes part, the number may be a rate or a
 * share, and stays. `isAmount` gets the ids of the columns or rows.
 */
export function changeTypedAmounts(
  formula: string,
  isAmount: (id: string) => boolean,
  change: (typed: string) => string,
): string {
  return formula.replaceAll(SUMS, (sums) => {
    const ids = Array.from(sums.matchAll(REFERENCES), ([reference]) => /\d+/.exec(reference)?.[0] ?? '');
    if (ids.length === 0 || !ids.every(isAmount)) return sums;
    return sums.replaceAll(PARTS, (part) => (/^[\d.]/.test(part) ? change(part) : part));
  });
}
