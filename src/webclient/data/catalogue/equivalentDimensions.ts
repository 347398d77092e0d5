import { page } from '../../../page';
import type { Key } from './cubes';

declare module '../../../page' {
  interface PageState {
    /**
     * Dimensions that cubes have in common: by "cube_dimension_other cube" the key that the dimension has in the other
     * cube. The server's page fills it.
     */
    aOtherCubeDimensions: Record<string, Key | undefined>;
  }
}
page.aOtherCubeDimensions ??= {};

/** The key of a cube's dimension in another cube; nothing where that cube has no such dimension. */
export function dimensionIn(otherCube: Key, cube: Key, dimension: Key): Key | undefined {
  return page.aOtherCubeDimensions[`${cube}_${dimension}_${otherCube}`];
}
