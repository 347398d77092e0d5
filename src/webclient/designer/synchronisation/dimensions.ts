import { page } from '../../../page';
import { getMultLanFrase } from '../../common/values/phrases';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/cubes';

/** All dimensions of a cube, each with its group and hierarchy before its name. */
export function dimensionsOf(cube: Key): { key: string; label: string }[] {
  const [names, groups] = [page.aDimNames[cube], page.aDimGroups[cube]];
  return (page.aDimKeys[cube] ?? []).map((key, place) => {
    const [group = '', name = ''] = [groups?.[place], names?.[place]];
    const path = group ? group.split('.') : [];
    return { key: String(key), label: [...path, name].map(getMultLanFrase).join(' ') };
  });
}
