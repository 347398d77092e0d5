import { pageWith, type StagePage } from '../../../page';
import type { Propagation } from './change';
import { type Choice, readChoice } from './choiceInFilters';
import { tellFollowers } from './tellFollowers';

/**
 * Tells the followers of a filter of its new choice, "XWSREMOVE" for none. False: not all could follow with the data that
 * the page holds.
 */
export function tellChoice(
  source: string,
  { filter, names, levels, cube }: Choice,
  options: Partial<Propagation>,
  followers?: readonly string[],
): boolean {
  if (names === '') return false;
  // The choice in a filter that depends on others goes with theirs.
  const { getAllFiltersDimsSync } = pageWith<StagePage>(window, 'getAllFiltersDimsSync') ?? {};
  const together = getAllFiltersDimsSync?.(source, filter, names, levels) ?? [filter, names, levels];
  return tellFollowers(source, { kind: 'choice', choice: readChoice(...together, cube) }, options, followers);
}
