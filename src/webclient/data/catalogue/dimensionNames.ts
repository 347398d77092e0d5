import { page } from '../../../page';
import { getMultLanFrase } from '../../common/phrases';
import { array_search } from '../../common/serverFunctions';
import type { Key } from './cubes';
import './cubes';

/** The name of a dimension in the user's language. */
export function getDimensionName(dimension: Key, cube: Key): string {
  const position = array_search(dimension, page.aDimKeys[cube] ?? []);
  return getMultLanFrase(page.aDimNames[cube]?.[position] ?? 'No Name');
}
