/** Clicks on the regions of a map. */

import { page } from '../../../page';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import { whenClickedChoiceEnds } from '../../stage/localRefill/clickedChoices';
import type { clsMapRegion } from '../model/map';
import { markChosenRegion } from '../regions/chosenRegion';
import type { RegionItem, RegionMapData } from '../regions/regionData';
import {
  type ChosenMember,
  drillIntoChoice,
  filterByChoice,
  openDashboard,
  REMOVE,
  showWhetherItFilters,
} from './filterAndDrill';
import { animateOutline } from './outlineAnimation';

whenClickedChoiceEnds((source) => {
  const map = page.oXylarMaps?.[source];
  if (!map) return;
  markChosenRegion(map);
  showWhetherItFilters(source);
});

/** What the filter of a map is taken from: its regions, or the map itself. */
type Clicked = RegionMapData | { index: number; cube: Key; dimension: Key };

export const regionClicks = {
  /** A click on the path of a region. Without an event and a path it takes the map's filter back. */
  ExecuteClickOnXylarMap(this: clsMapRegion, event: Event | null, path: Element | null, record: Clicked): void {
    const regions = 'Rgns' in record ? record : undefined;
    const region = path ? regions?.Rgns[Number(path.id)] : undefined;
    if (path && region && regions?.effect) animateOutline(this, region, path);
    const choice = choiceOf(record, region);
    const mapId = `MAP${record.index}`;
    const filters = isSet(this.sync);
    if (filters || page.bHaveMultiFilter) {
      filterByChoice(choice, { mapId, cellId: mapId, tellsFollowers: filters }, () => markChosenRegion(this));
    } else if (region) {
      const [, dashboard, inWindow] = region.keyGpoScs?.split('|') ?? [];
      if (dashboard) openDashboard(dashboard, choice, Number(inWindow) === 1 ? region.scsRes : '');
      else drillIntoChoice(event, regions?.indexCell ?? -1, choice);
    }
  },

  RemoveFilterOnMap(this: clsMapRegion, record?: Clicked): void {
    this.ExecuteClickOnXylarMap(null, null, record ?? this);
  },
};

function choiceOf(record: Clicked, region: RegionItem | undefined): ChosenMember {
  const [cube, dimension] = 'Rgns' in record ? [record.cubeKey, record.dimKey] : [record.cube, record.dimension];
  return { cube, dimension, key: region?.id ?? REMOVE, name: region ? nameOf(region) : '' };
}

/** The data may name a member otherwise than the page that outlined it. */
function nameOf({ name, tooltip = '' }: RegionItem): string {
  const [, member = name, ...more] = tooltip.split('\n');
  return more.length > 0 ? member : name;
}
