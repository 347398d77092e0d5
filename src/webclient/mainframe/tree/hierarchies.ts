/** The hierarchies of cubes: chains of dimensions, such as country, region and town. */
import { page } from '../../../page';
import type { ByCube, Key } from '../../data/catalogue/cubes';

declare module '../../../page' {
  /** By cube key. The lists of a cube's hierarchies run in parallel. */
  interface PageState {
    /** The first dimension of each hierarchy. */
    aHParentKDims: ByCube<Key[]>;
    aHierarNames: ByCube<string[]>;
    /** By dimension, the next one of its hierarchy; by the name of a hierarchy, all of them. */
    aHChildsKDims: ByCube<Record<Key, Key | readonly Key[] | undefined>>;
  }
}
page.aHParentKDims ??= {};
page.aHierarNames ??= {};
page.aHChildsKDims ??= {};

/** The dimensions of a hierarchy from the given one on, by level. */
export function getHierarDims(cube: Key, first: Key): Key[] {
  const next = page.aHChildsKDims[cube] ?? {};
  if (Number.isNaN(Number(first))) {
    const all = next[first];
    return Array.isArray(all) ? [...all] : [];
  }
  const dimensions = new Map<string, Key>(); // each once, even if the data lead back
  let dimension: Key | readonly Key[] | undefined = first;
  while ((typeof dimension === 'number' || typeof dimension === 'string') && !dimensions.has(String(dimension))) {
    dimensions.set(String(dimension), dimension);
    dimension = next[dimension];
  }
  return [...dimensions.values()];
}

/** A name of two parts, "Geography.Cities", is that of a group and of what stands in it: people read the second. */
export function shownName(name: string): string {
  const parts = name.split('.');
  return parts.length === 2 && parts[0] && parts[1] ? parts[1] : name;
}
