import { page, pageWith, type StagePage } from '../../../page';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import type { Change } from './change';
import { readChoice } from './choice';
import { tellFollowers } from './tellFollowers';
import '../../cells/periodControl/periodControl';

/**
 * Tells the followers of `source` of a choice of members, of a period, or of a divisor. False: not all could follow with
 * the data that the page holds.
 *
 * A choice comes as one filter text with the name and the key of its dimension, or for several dimensions as texts joined
 * by "_XWSep_", a list of names, and keys joined by ",". "XWSREMOVE" takes the choice back. Callers also name a window
 * with data; nothing depends on it.
 */
export function fillBISyncTo(
  source: string,
  filter?: string | null,
  names?: string | readonly string[] | null,
  _data?: unknown,
  levels: Key = '',
  description = '',
  isShown = true,
  isMasterFilter = false,
  cube: Key = 0,
  date = '9999-99-99',
  dateDescription: string = page.ML[431],
  divisor?: string,
): boolean {
  const change = changeOf();
  return change ? tellFollowers(source, change, { description, isShown, isMasterFilter }) : false;

  function changeOf(): Change | undefined {
    if (divisor !== undefined && divisor !== null) return { kind: 'divisor', divisor };
    if (filter === undefined || filter === null) {
      return { kind: 'period', step: page.sParamDateActual, date, description: dateDescription };
    }
    if (!names) return undefined;
    // The choice in a filter that depends on others goes with theirs.
    const { getAllFiltersDimsSync } = pageWith<StagePage>(window, 'getAllFiltersDimsSync') ?? {};
    const together = getAllFiltersDimsSync?.(source, filter, names, String(levels)) ?? [filter, names, String(levels)];
    return { kind: 'choice', choice: readChoice(...together, cube) };
  }
}
