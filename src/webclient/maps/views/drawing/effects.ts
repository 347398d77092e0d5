/** Which view a map is drawn as. Each view gets first where it is drawn, then its data and how it looks. */
import { type Colour, decimalColorToHTMLcolor } from '../../../common/colours/conversions';
import { isForFinger } from '../../../common/device/fingerSize';
import type { clsMapRegion } from '../../model/map';
import { BubbleBounce } from '../bouncingBubbles/bouncingBubbles';
import { BubblePack } from '../bubblePack/bubblePack';
import { plainColour } from '../data/grid';
import type { MapViewData, MapViewItem } from '../data/items';
import { makeGrafo } from '../graph/graph';
import { HeatMap } from '../heatMap/heatMap';
import { makeTree } from '../tree/tree';
import { makeTreeMapNLevels } from '../treeMap/allLevels';
import { makeTreeMap1Level } from '../treeMap/oneLevel';
import { makeTreeMap2Levels } from '../treeMap/twoLevels';
import { Venn } from '../venn/venn';
import { Wheel } from '../wheel/wheel';
import { WordCloud } from '../wordCloud/wordCloud';

/** Where a view is drawn, and on what. */
export interface ViewPlace {
  containerId: string;
  width: number;
  height: number;
  background: Colour; // -1: none
  clearFilter: string; // for `showClearFilter`
  map: clsMapRegion; // whose settings some views read
}

/** Of the members that a value cell has found. */
export const listViews: Record<string, (place: ViewPlace, items: MapViewItem[]) => void> = {
  BubbleBounce: ({ containerId, width, height, background, clearFilter }, items) =>
    BubbleBounce(containerId, width, height, items, background, 0, 25, clearFilter),
  BubblePack: ({ containerId, width, height, background, clearFilter }, items) =>
    BubblePack(containerId, width, height, items, background, clearFilter),
  WordCloud: ({ containerId, width, height, background, clearFilter }, items) =>
    WordCloud(
      ...([containerId, width, height, items, background] as const),
      ...([-60, 60, 5, 'arial black', 250, 5, 25, clearFilter, 0] as const),
    ),
};

/** Of members with others below them: gets those of the first level, or all under a root. */
export const treeViews: Record<string, (place: ViewPlace, items: MapViewItem[]) => void> = {
  Tree: ({ containerId, width, height, background }, items) =>
    makeTree(containerId, width, height, underRoot(items), background),
  TreeMap: drawTreeMap,
  Wheel: ({ containerId, width, height, background }, items) =>
    Wheel(containerId, width, height, items, background, 3, 1000),
};

/** Of a table's data as they are; null when there are none to be drawn. */
export const tableViews: Record<string, (place: ViewPlace, data: MapViewData | null) => void> = {
  Grafo: ({ containerId, width, height, background }, data) =>
    makeGrafo(containerId, width, height, data, background, -40, 20, 4),
  Venn: ({ containerId, width, height, background, clearFilter }, data) =>
    Venn(containerId, width, height, data, background, clearFilter),
  HeatMap: ({ containerId, width, height, background, map }, data) =>
    HeatMap(
      containerId,
      width,
      height,
      data?.nodes ?? [],
      background,
      map.colLabels ?? [],
      map.rowLabels ?? [],
      Number(map.iMarkerHeight) ? Math.max(10, Number(map.iMarkerHeight)) : 18,
      200,
      map.colorIni,
      map.colorFin,
      plainColour(map),
      map.bViewAlarms,
      Number(map.TreeMap || 0) === 0 ? 'left' : 'right',
    ),
};

function drawTreeMap({ containerId, width, height, background, map }: ViewPlace, items: MapViewItem[]): void {
  const place = [containerId, width, height, underRoot(items), background] as const;
  const { valMin = null, valMax = null, colorIni, colorFin, colorSel, colorMedio } = map;
  const colours = [valMin, valMax, colorIni, colorFin, String(decimalColorToHTMLcolor(colorSel)), colorMedio] as const;
  const levels = Number(map.TreeMap || 0);
  if (levels === 0) {
    makeTreeMap1Level(...place, ...colours);
    return;
  }
  if (levels === 1) makeTreeMap2Levels(...place, 800, isForFinger ? 28 : 14, '#555555', ...colours);
  else makeTreeMapNLevels(...place, 800, 14, '#555555', ...colours); // a header for each member: higher ones fill the boxes
}

/** All members under one root, as tree maps and trees want them. */
export function underRoot(children: MapViewItem[]): MapViewItem {
  const root = { i: -1, sDimKey: '', desc: 'root', title: 'root', eas: '', color: '#FFFFFF', val: 0, valAlarm: 0 };
  return { ...root, children };
}
