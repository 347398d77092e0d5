/** A value cell feeds a map: it brings a row for each member of the map's dimension. */

import { page } from '../../../page';
import type { Painting } from '../../cells/painting/painting';
import { addPainter } from '../../cells/painting/setCellFill';
import { markPainted } from '../../common/components/componentMarks';
import { myLogD } from '../../common/log';
import { isSet } from '../../common/values/flags';
import { showWhetherItFilters } from '../clicks/filterAndDrill';
import type { clsMapRegion } from '../model/map';
import type { RegionMapData } from '../regions/regionData';
import { showMarkers } from './markers';
import { showRegions } from './regions';
import { readRows } from './rows';
import { isListView, showItems } from './viewItems';

addPainter(/^MAP/, paintMap);

/** False when the map shows another indicator than the cell's, or the cell stands for another period than the page's. */
function paintMap(painting: Painting): boolean {
  const { elementId } = painting;
  const [mapId = '', indicator] = elementId.split('_');
  const map = page.oXylarMaps[mapId];
  if (!map || elementId.includes('paramDate')) return false;
  if (map.current_CI !== (indicator === undefined ? '' : `_${indicator}`)) return false;
  show(map, mapId, painting);
  showWhetherItFilters(mapId);
  markPainted(mapId);
  return true;
}

function show(map: clsMapRegion, mapId: string, painting: Painting): void {
  const rows = readRows(painting);
  if (!isSet(map.bMapReader)) {
    showMarkers(map, mapId, rows, painting);
    return;
  }
  const regions: RegionMapData | undefined = Reflect.get(window, `o${mapId}`);
  if (regions) showRegions(map, regions, rows, painting);
  else if (isListView(map)) showItems(map, mapId, rows);
  else myLogD(`setCellFill: ${mapId} has neither regions nor a view that lists members.`);
}
