/** A table may drill in a fixed order: then a click asks nobody. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import type { Key } from '../../data/catalogue/cubes';
import '../clickState';

/** Makes a choice for a value without the menu. */
export function EASSoloNav(cube: Key, choice: Key, value: string): void {
  Object.assign(page, { EASCube: cube, EASComp: '', EASMD: value }); // the component is that of an earlier click
  call(window, { EASNav: [choice] });
}
