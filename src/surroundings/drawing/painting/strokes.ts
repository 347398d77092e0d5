/** How the named kinds of lines are broken, in multiples of their width. */
const DASHES: Readonly<Record<string, readonly number[]>> = {
  Dash: [4, 3],
  Dot: [1, 3],
  DashDot: [4, 3, 1, 3],
};

export function dashes(style: string | undefined, width = 1): string | undefined {
  return DASHES[style ?? '']?.map((length) => length * Math.max(width, 1)).join(' ');
}
