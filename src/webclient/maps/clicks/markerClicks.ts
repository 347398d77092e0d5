/** Clicks on markers, and on the items of views. */

import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { logCaught } from '../../common/log';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import type { clsMapRegion } from '../model/map';
import { type ChosenMember, drillIntoChoice, filterByChoice, openDashboard, REMOVE } from './filterAndDrill';

/** A marker as its frame knows it. */
export interface ClickedMarker {
  /** Its name, and below it what the data say. */
  desc?: string;
  dimKey?: Key;
}

export const markerClicks = {
  /** A marker, the key of an item's member, or "XWSREMOVE" to take the map's filter back. */
  ExecuteClickOnGoogleMap(this: clsMapRegion, marker: ClickedMarker | Key | null, description?: string): void {
    if (marker === null || marker === undefined || marker === '') return;
    try {
      choose(this, choiceOf(this, marker, description));
    } catch (error) {
      logCaught('Error, function:ExecuteClickOnGoogleMap,  ', error);
    }
  },
};

function choiceOf({ cube, dimension }: clsMapRegion, marker: ClickedMarker | Key, description = ''): ChosenMember {
  if (marker === REMOVE) return { cube, dimension, key: REMOVE, name: '' };
  const { desc = '', dimKey } = typeof marker === 'object' ? marker : { dimKey: marker };
  const [name = ''] = desc.split('\n');
  return { cube, dimension, key: dimKey ?? '', name: name || description || String(dimKey ?? '') };
}

function choose(map: clsMapRegion, choice: ChosenMember): void {
  const mapId = `MAP${map.index}`;
  const cellId = mapId + map.current_CI;
  if (isSet(map.sync) || page.bHaveMultiFilter) {
    filterByChoice(choice, { mapId, cellId, tellsFollowers: true });
    return;
  }
  if (choice.key === REMOVE) return;
  const [, dashboard] = String(map.sScsKey || '').split('|');
  if (dashboard) openDashboard(dashboard, choice);
  else drillIntoChoice(besideCorner(map), page.aCellsIdsIndex[cellId] ?? -1, choice);
}

/** Where the menu opens, as a frame's clicks have their places in the frame only. */
function besideCorner({ index }: clsMapRegion): string {
  const element = GetElementWithId(`MAP${index}`) ?? GetElementWithId(`MapReg${index}`);
  const { left, top } = element?.getBoundingClientRect() ?? { left: 0, top: 0 };
  return `googleMaps|${Math.round(left + window.scrollX) + 100}px|${Math.round(top + window.scrollY) + 50}px`;
}
