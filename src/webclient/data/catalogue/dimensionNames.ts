import { page } from '../../../page';
import { getMultLanFrase } from '../../common/values/translatedNames';
import type { Key } from './cubes';
import './cubes';
import { entryOf } from './keyedLists';

/** The name of a dimension in the user's language. */
export function getDimensionName(dimension: Key, cube: Key): string {
  return getMultLanFrase(entryOf(dimension, page.aDimKeys[cube], page.aDimNames[cube]) ?? 'No Name');
}
