/** Copies of a map, each for another indicator or dimension of its table: "MAP4_XWSep_TD5_3_2_0_11". */
import { page } from '../../../../page';
import { logFailure } from '../../../common/log';
import { clone } from '../../../common/values/deepCopy';
import type { clsMapRegion } from '../../model/map';

/** The server sends a copy with its data alone. Gives it the map's settings, and lets only one of them show. */
export function check_Map_Clones(): void {
  try {
    const maps = Object.entries(page.oXylarMaps);
    for (const [id, map] of maps) {
      if (id.includes('_') || !map.data || 'nodes' in (map.data as object)) continue;
      map.visible ??= true;
      for (const [key, copy] of maps) {
        if (!key.startsWith(`${id}_XWSep_`)) continue;
        if (!copy.effect) takeSettings(copy, map);
        else if (copy.visible && map.visible) map.visible = false; // the map was made again while the copy showed
      }
    }
  } catch (error) {
    logFailure('check_Map_Clones', error);
  }
}

function takeSettings(copy: clsMapRegion, map: clsMapRegion): void {
  const { data } = copy;
  Object.assign(copy, clone({ ...map, data: undefined }), { visible: false, data });
}
