import { page } from '../../../page';
import { getMultLanFrase } from '../../common/values/translatedNames';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/cubes';

/** All dimensions of a cube, each with its group and hierarchy before its name. */
export function dimensionsOf(cube: Key): { key: string; label: string }[] {
  const names = page.aDimNames[cube];
  const groups = page.aDimGroups[cube];
  return (page.aDimKeys[cube] ?? []).map((key, place) => {
    // Only the first point stands between the two: names may have others.
    const [, group = '', hierarchy = ''] = /^([^.]*)\.?(.*)$/s.exec(groups?.[place] ?? '') ?? [];
    const path = [group, hierarchy, names?.[place] ?? ''].filter(Boolean);
    return { key: String(key), label: path.map(getMultLanFrase).join(' ') };
  });
}
