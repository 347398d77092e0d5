/** Names of cubes, periods and indicators by key, in the user's language. */
import { page } from '../../page';
import { getMultLanFrase } from './phrases';
import { array_search } from './serverFunctions';

type Key = string | number;

declare module '../../page' {
  /** Lists that the server's page fills; each group runs in parallel. */
  interface PageState {
    /** The attributes of indicators: keys and names. */
    aAttrIndsK: Key[];
    aAttrIndsN: string[];
    /** The cubes: keys, names as the user sees them, types. */
    aCubeIds: Key[];
    aCubeNamesUser: string[];
    aCubeTypes: number[];
    /** The periods: keys and descriptions. */
    gaPeriodKeys: Key[];
    gaPeriodDescs: string[];
  }
}
page.aAttrIndsK ??= [];
page.aAttrIndsN ??= [];
page.aCubeIds ??= [];
page.aCubeNamesUser ??= [];
page.aCubeTypes ??= [];
page.gaPeriodKeys ??= [];
page.gaPeriodDescs ??= [];

export function getAttrName(key: Key): string {
  return getMultLanFrase(entryOf(key, page.aAttrIndsK, page.aAttrIndsN) ?? 'No Name');
}

export function getCubeName(key: Key): string {
  return getMultLanFrase(entryOf(key, page.aCubeIds, page.aCubeNamesUser) ?? 'No Name');
}

/** -1 for a cube that the page doesn't have. */
export function getCubeType(key: Key): number {
  return entryOf(key, page.aCubeIds, page.aCubeTypes) ?? -1;
}

/** Empty for a period that the page doesn't have. */
export function getPeriodName(key: Key): string {
  return getMultLanFrase(entryOf(key, page.gaPeriodKeys, page.gaPeriodDescs) ?? '');
}

function entryOf<Entry>(key: Key, keys: readonly Key[], entries: readonly Entry[]): Entry | undefined {
  return entries[array_search(key, keys)];
}
