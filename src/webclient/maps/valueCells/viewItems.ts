/** Bubbles and words: a view without levels shows the members that have more than 0. */
import { decimalColorToHTMLcolor } from '../../common/colours/conversions';
import { escapeMarkup } from '../../common/markup';
import type { clsMapRegion } from '../model/map';
import type { MapViewItem } from '../views/data/items';
import { plotMapChart } from '../views/drawing/plotMapChart';
import { alarmColour, type MapRows } from './rows';

export function isListView({ effect }: clsMapRegion): boolean {
  return '-BubbleBounce-WordCloud-BubblePack-'.includes(effect);
}

export function showItems(map: clsMapRegion, mapId: string, { members }: MapRows): void {
  const colour = String(decimalColorToHTMLcolor(map.colorSel));
  map.data = members.flatMap((member, i): MapViewItem[] => {
    const { key: sDimKey, name, value: val, lines } = member;
    if (val <= 0) return [];
    const title = `<b>${lines.map(escapeMarkup).join('<br>')}</b>`;
    return [{ i, x: i, y: i, sDimKey, val, desc: name, key: name, title, color: alarmColour(member, map) ?? colour }];
  });
  plotMapChart(map, mapId);
}
