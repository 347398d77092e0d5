import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/cubes';

/** All dimensions of a cube, each with its group before its name. */
export function dimensionsOf(cube: Key): { key: string; label: string }[] {
  const [names, groups] = [page.aDimNames[cube], page.aDimGroups[cube]];
  return (page.aDimKeys[cube] ?? []).map((key, place) => {
    const [group = '', name = ''] = [groups?.[place], names?.[place]];
    return { key: String(key), label: group ? `${group.replace('.', ' ')} ${name}` : name };
  });
}
