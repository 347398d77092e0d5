/** Draws a map as the view that its effect names. */

import { page } from '../../../../page';
import { decimalColorToHTMLcolor } from '../../../common/colours/conversions';
import { markPainted } from '../../../common/components/componentMarks';
import { logFailure } from '../../../common/log';
import { isDesigning } from '../../../common/pageKind';
import { isSet } from '../../../common/values/flags';
import type { clsMapRegion } from '../../model/map';
import type { MapViewData, MapViewItem } from '../data/items';
import { showsAlarms, takesTextColour } from '../data/map';
import { getNodeSourceLevel_X } from '../data/tree';
import '../everyView/settings';
import { listViews, tableViews, treeViews, type ViewPlace } from './effects';
import { addFullScreenCopy, containerOf, fitElements, type Size } from './elements';
import { completeSettings } from './settings';
import { wheelReset } from './wheelReset';

/** `sID` may be that of a copy for another indicator, which is drawn in the map's place. */
export function plotMapChart(oMap: clsMapRegion, sID: string, renderTo = ''): void {
  try {
    const [id = ''] = sID.split('_XWSep_');
    const place = prepare(oMap, id, renderTo.startsWith('graphCont_') ? renderTo : '');
    if (!draw(oMap, place)) return;
    page.aSVGs[place.containerId] = '';
    markMapPainted(oMap, id);
  } catch (error) {
    logFailure('plotMapChart', error);
  }
}

/** The dashboard knows the map as "MAP4", also where it is drawn by its other name, "MapReg4". */
export function markMapPainted({ index }: clsMapRegion, id: string): void {
  markPainted(id);
  markPainted(`MAP${index}`);
}

function prepare(map: clsMapRegion, id: string, fullScreen: string): ViewPlace {
  page.bWD_Mode = isDesigning() ? 1 : 0;
  page.resetFilterD3 = map.effect === 'Wheel' ? wheelReset(map) : '';
  const size = sizeOf(map, fullScreen !== '');
  const background = isSet(map.bTransparent) || map.backimage ? -1 : (map.bgcolor ?? -1);
  fitElements(map, id, size, Number(background) === -1);
  const own = containerOf(map);
  const containerId = fullScreen ? addFullScreenCopy(own, fullScreen, size) : own;
  page.fontD3[containerId] = completeSettings(map, page.resetFilterD3);
  return { containerId, ...size, background, clearFilter: clearFilterOf(map), map };
}

function sizeOf(map: clsMapRegion, fillsWindow: boolean): Size {
  // Pages may write them as texts.
  const width = Number(map.width);
  const height = Number(map.height);
  const hundredths = (share: number) => Math.round(share * 100) / 100;
  const factor = fillsWindow ? Math.min(hundredths(innerWidth / width), hundredths(innerHeight / height)) : 1;
  const size = fillsWindow
    ? { width: Math.round(width * factor), height: Math.round(height * factor) }
    : { width, height };
  const longer = Math.max(size.width, size.height);
  return map.effect === 'Wheel' ? { width: longer, height: longer } : size;
}

/** What takes the map's filter back; empty where a click doesn't filter. */
function clearFilterOf({ sync, index, cube, dimension }: clsMapRegion): string {
  if (!isSet(sync)) return '';
  if (page.bOffline) return `oXylarMaps['MAP${index}'].RemoveFilterOnMap()`;
  return `setDimFilter('paramDim_${cube}_${dimension}', 'XWSREMOVE', 'Todos', '')`;
}

/** Draws a copy of the data, as views add to them. False: there is nothing to draw yet. */
function draw(map: clsMapRegion, place: ViewPlace): boolean {
  if (!(place.width > 0 && place.height > 0)) return true; // on a page that nobody sees
  const data: MapViewItem[] | MapViewData = JSON.parse(JSON.stringify(map.data ?? []));
  const isWithheld = !Array.isArray(data) && Number(data.bNoPlot) === 1;
  const { effect } = map;
  if (listViews[effect]) {
    listViews[effect](place, Array.isArray(data) ? coloured(data.map(notNegative), map) : []);
  } else if (treeViews[effect]) {
    if (!isWithheld && (Array.isArray(data) || !data.links)) return false;
    treeViews[effect](place, (isWithheld ? undefined : getNodeSourceLevel_X(data as MapViewData, 0)) ?? []);
  } else {
    tableViews[effect]?.(place, isWithheld || Array.isArray(data) ? null : data);
  }
  return true;
}

function notNegative(item: MapViewItem): MapViewItem {
  return Number(item.val) < 0 ? { ...item, val: 0 } : item;
}

/** Lists that the server has made bring the colours of their alarms, which the map may show or not. */
function coloured(items: MapViewItem[], map: clsMapRegion): MapViewItem[] {
  map.bViewAlarms = showsAlarms(map);
  const [first] = items;
  if (!first?.colorBC || !first.colorFC) return items;
  const plain = String(decimalColorToHTMLcolor(map.colorSel));
  return items.map((item) => {
    const alarm = takesTextColour(map) ? item.colorFC : item.colorBC;
    return { ...item, color: map.bViewAlarms && item.color !== plain ? alarm : plain };
  });
}
