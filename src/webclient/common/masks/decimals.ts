/** Counting and rounding decimals. */

/** The decimals that a mask shows of the value itself: a percentage has two more. */
export function getDecimals(mask: string): number {
  const decimals = mask.split('.')[1];
  if (decimals === undefined) return 0;
  return decimals.length + (mask.includes('%') ? 2 : 0);
}

export function getNumDecimals(text: string | number, decimalSymbol: string): number {
  return String(text).split(decimalSymbol)[1]?.length ?? 0;
}

/** The mask with so many decimals instead of its own. */
export function withDecimals(mask: string, count: number): string {
  return mask.replace(/([0#])(\.[0#]*)?(?=[^0#;]*(;|$))/g, `$1${count > 0 ? `.${'0'.repeat(count)}` : ''}`);
}

/** Halves go up: -2.5 gives -2. */
export function precisionRound(value: number, precision: number): number {
  const factor = 10 ** precision;
  return Math.round(value * factor) / factor;
}

/** Halves go away from 0. */
export function roundPHP(value: number, decimals: number): number {
  return Math.sign(value) * precisionRound(Math.abs(value), decimals);
}
