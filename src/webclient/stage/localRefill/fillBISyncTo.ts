import { page } from '../../../page';
import '../../cells/periodControl/periodControl';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { tellChoice } from './tellChoice';
import { tellFollowers } from './tellFollowers';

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
  const options = { description, isShown, isMasterFilter };
  if (divisor !== undefined && divisor !== null) return tellFollowers(source, { kind: 'divisor', divisor }, options);
  if (filter === undefined || filter === null) {
    const change = { kind: 'period', step: page.sParamDateActual, date, description: dateDescription } as const;
    return tellFollowers(source, change, options);
  }
  return tellChoice(source, { filter, names: names ?? '', levels: String(levels), cube }, options);
}
