import type { Key } from '../catalogue/cubes';

/** The period that holds where a link to another dashboard stands: from, until, and its kind. */
export type LinkPeriod = readonly [from: string, until: string, periodKey: Key];

export function periodEntry(period: LinkPeriod): string {
  return ['Date', ...period].join('_XWDim_');
}

/** What the phone app's links pass on behind the clicked members. Elsewhere the posted form has it. */
export function choicesForLink(cube: Key, period: LinkPeriod, filter: string): string {
  const isRelative = period[0].includes('Act'); // to today: the other dashboard begins there by itself
  return (isRelative ? '' : `_XWSep_${periodEntry(period)}`) + (filter && `_XWSep_${cube}_0_XWDim_${filter}_XWDim_`);
}
