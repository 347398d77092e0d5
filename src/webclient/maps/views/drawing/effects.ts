/** Which view a map is drawn as. Each view gets first where it is drawn, then its data and how it looks. */
import type { Colour } from '../../../common/colours/conversions';
import type { clsMapRegion } from '../../model/map';
import type { MapViewData, MapViewItem } from '../data/items';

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
export const listViews: Record<string, (place: ViewPlace, items: MapViewItem[]) => void> = {};

/** Of members with others below them: gets those of the first level, or all under a root. */
export const treeViews: Record<string, (place: ViewPlace, items: MapViewItem[]) => void> = {};

/** Of a table's data as they are; null when there are none to be drawn. */
export const tableViews: Record<string, (place: ViewPlace, data: MapViewData | null) => void> = {};

/** All members under one root, as tree maps and trees want them. */
export function underRoot(children: MapViewItem[]): MapViewItem {
  const root = { i: -1, sDimKey: '', desc: 'root', title: 'root', eas: '', color: '#FFFFFF', val: 0, valAlarm: 0 };
  return { ...root, children };
}
