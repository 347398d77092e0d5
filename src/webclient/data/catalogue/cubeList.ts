/** The cubes that the user can open. */
import { page } from '../../../page';
import { getMultLanFrase } from '../../common/values/translatedNames';
import type { Key } from './cubes';
import { entryOf } from './keyedLists';

declare module '../../../page' {
  /** The server's page fills these lists, which run in parallel. */
  interface PageState {
    aCubeIds: Key[];
    /** As the user sees them. */
    aCubeNamesUser: string[];
    aCubeTypes: number[];
  }
}
page.aCubeIds ??= [];
page.aCubeNamesUser ??= [];
page.aCubeTypes ??= [];

export function getCubeName(cube: Key): string {
  return getMultLanFrase(entryOf(cube, page.aCubeIds, page.aCubeNamesUser) ?? 'No Name');
}

/** -1 for a cube that the page doesn't have. */
export function getCubeType(cube: Key): number {
  return entryOf(cube, page.aCubeIds, page.aCubeTypes) ?? -1;
}
