/** Regions take over the values of their members. */
import type { Painting } from '../../cells/painting/painting';
import { EASParamsJS } from '../../chart/requests/requests';
import '../../common/texts/table';
import { page } from '../../../page';
import { getDashInfo } from '../../data/catalogue/dashboards';
import type { clsMapRegion } from '../model/map';
import type { RegionItem, RegionMapData } from '../regions/regionData';
import { alarmColour, type MapMember, type MapRows } from './rows';

/** These have their own colour in `colorBack`. */
const filled = new WeakSet<RegionItem>();

export function showRegions(
  map: clsMapRegion,
  record: RegionMapData,
  { format, members }: MapRows,
  { place }: Painting,
): void {
  Object.assign(record, { format, indexCell: place });
  const byKey = new Map(members.map((member) => [member.key, member]));
  for (const region of record.Rgns) {
    if (!filled.has(region)) region.colorBack = region.color; // pages may send something else there
    filled.add(region);
    Object.assign(region, { color: region.colorBack, val: null, action: '', tooltip: '' });
    const member = byKey.get(String(region.id));
    if (member) fill(region, member, map);
  }
  const values = record.Rgns.length > 0 ? members.map(({ value }) => value) : [];
  [map.dMinVal, map.dMaxVal] = rangeOf(values);
  EASParamsJS('XMF', map, record);
}

function fill(region: RegionItem, member: MapMember, map: clsMapRegion): void {
  const [, dashboard] = region.keyGpoScs?.split('|') ?? [];
  const [, leadsTo] = dashboard ? getDashInfo(Number.parseInt(dashboard, 10)) : [];
  region.val = member.value;
  region.color = alarmColour(member, map) ?? region.color;
  region.tooltip = [...member.lines, ...(leadsTo ? [`${page.ML[784]} ${leadsTo}`] : [])].join('\n');
}

/** Zeros at the beginning don't count: they stand for no value yet. */
function rangeOf(values: readonly number[]): [smallest: number, largest: number] {
  const first = values.findIndex((value) => value !== 0);
  if (first < 0) return [0, 0];
  return values
    .slice(first)
    .reduce<[number, number]>(
      ([low, high], value) => [Math.min(low, value), Math.max(high, value)],
      [Infinity, -Infinity],
    );
}
