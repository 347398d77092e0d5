/** The attributes of concepts, which reports use in place of cubes, and of indicators. */
import { page } from '../../../page';
import { getMultLanFrase } from '../../common/values/translatedNames';
import type { Key } from './cubes';
import { entryOf } from './keyedLists';

declare module '../../../page' {
  /** The server's page fills these lists. Those of one concept run in parallel, and so do those of indicators. */
  interface PageState {
    /** By concept key. */
    aAttributeIds: Record<Key, Key[] | undefined>;
    aAttributeNames: Record<Key, string[] | undefined>;
    /** The attribute is a number to add up. */
    aAttributeMetrics: Record<Key, boolean[] | undefined>;
    /** The attributes of the indicators of an analysis; their groups are like those of dimensions. */
    aAttrIndsK: Key[];
    aAttrIndsN: string[];
    aAttrIndsG: string[];
  }
}
page.aAttributeIds ??= {};
page.aAttributeNames ??= {};
page.aAttributeMetrics ??= {};
page.aAttrIndsK ??= [];
page.aAttrIndsN ??= [];
page.aAttrIndsG ??= [];

/** The name of a concept's attribute. */
export function getAttributeName(attribute: Key, concept: Key): string {
  return getMultLanFrase(entryOf(attribute, page.aAttributeIds[concept], page.aAttributeNames[concept]) ?? 'No Name');
}

/** The name of an indicator attribute. */
export function getAttrName(attribute: Key): string {
  return getMultLanFrase(entryOf(attribute, page.aAttrIndsK, page.aAttrIndsN) ?? 'No Name');
}
