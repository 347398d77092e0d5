/** The members of a table as a tree: its rows are the leaves, and its subtotals what they hang from. */
import { group } from 'd3-array';
import { page } from '../../../../page';
import { getDataLevel } from '../../../cells/multiDimensionViews';
import type { SerieData } from '../../../chart/data/seriesData';
import { logFailure } from '../../../common/log';
import '../../../data/masterFilter/entries';
import type { clsMapRegion } from '../../model/map';
import {
  alarmColours,
  drillOf,
  type Grid,
  isSubtotal,
  numberOf,
  plainColour,
  shownText,
  type ViewPacket,
} from './grid';
import type { MapViewData, MapViewItem, MapViewLink } from './items';

const ROOT: MapViewItem = {
  i: -1,
  x: -1,
  y: -1,
  sDimKey: -1,
  desc: 'root',
  title: 'root',
  val: 0,
  eas: '',
  color: '#FF0000',
};

/** The root comes first, then the leaves, then what they hang from. */
export function hierarchyData(map: clsMapRegion, grid: Grid, packet: ViewPacket): Pick<MapViewData, 'nodes' | 'links'> {
  const [sizes] = grid.series;
  if (!sizes) return { nodes: [{ ...ROOT }], links: [] };
  const alarms = alarmSeries(map, grid, packet) ?? sizes;
  const rows = grid.paths.map((_, row) => row);
  const leaves = rows.filter((row) => !isSubtotal(sizes, row));
  const subtotals = rows.filter((row) => isSubtotal(sizes, row));
  const kinds = { subtotals, leaves, hidesRows: Number(packet.bVisibility) === 1 };
  const nodes = [{ ...ROOT }, ...leafItems(map, grid, kinds, alarms), ...parentItems(map, grid, kinds, alarms)];
  return { nodes, links: linksBetween(nodes, grid) };
}

function leafItems(
  map: clsMapRegion,
  grid: Grid,
  { subtotals, leaves, hidesRows }: Rows,
  alarms: SerieData,
): MapViewItem[] {
  const [sizes] = grid.series as [SerieData];
  const groups = new Set(subtotals.map((row) => grid.levels[row]?.[0]));
  /** The row that gathers what a rule hides is named on the first level only, and stands beside the groups. */
  const namesOf = (row: number): string[] => {
    const [first = '', ...below] = grid.levels[row] ?? [];
    return !hidesRows || groups.has(first) || below.some((name) => name.trim()) ? [first, ...below] : [first];
  };
  const alarmValues = alarms.dataValues.some(Boolean) ? alarms.dataValues : sizes.dataValues;
  const colourOf = colours(map, alarms);
  const isTreeMap = map.effect === 'TreeMap';
  const items = leaves.map((row, i): MapViewItem => {
    const names = namesOf(row);
    const path = names.join('_DSep_');
    const value = numberOf(sizes.dataValues[row]);
    const isNull = !sizes.dataValues[row];
    return {
      i,
      x: i,
      y: i,
      row: row + 1,
      sDimKey: path,
      desc: path,
      key: path,
      isNull,
      val: value,
      value,
      valAlarm: numberOf(alarmValues[row]),
      title: titleOf(sizes, names, sizes.dataTooltip[row] ?? ''),
      eas: drillOf(sizes, row),
      color: isTreeMap && !isNull && !map.bViewAlarms ? null : colourOf(row),
    };
  });
  if (isTreeMap) noteRange(map, items);
  return items.filter(({ val }) => val !== 0);
}

/** Tree maps may be coloured by another column than the one that gives the sizes. */
function alarmSeries({ effect, iColAlarm }: clsMapRegion, { series }: Grid, { srcColID = '' }: ViewPacket) {
  const place = effect === 'TreeMap' ? srcColID.split('@').indexOf(String(iColAlarm)) : -1;
  return series[place];
}

/** From which value to which the colours of a tree map go. */
function noteRange(map: clsMapRegion, items: readonly MapViewItem[]): void {
  for (const { isNull, valAlarm = null } of items) {
    if (isNull || valAlarm === null) continue;
    map.valMin = Math.min(map.valMin ?? valAlarm, valAlarm);
    map.valMax = Math.max(map.valMax ?? valAlarm, valAlarm);
  }
}

/** By their places in the grid. */
interface Rows {
  subtotals: readonly number[];
  leaves: readonly number[];
  /** A rule of the table does. */
  hidesRows: boolean;
}

/** Level by level an item for each group of members that has a subtotal. Several may have one name, as two customers do. */
function parentItems(
  map: clsMapRegion,
  { series, paths, levels }: Grid,
  { subtotals, leaves, hidesRows }: Rows,
  alarms: SerieData,
): MapViewItem[] {
  const [sizes] = series as [SerieData];
  const leafPaths = leaves.map((row) => paths[row] ?? '');
  const isRepeated = (row: number) =>
    paths[row - 1] === paths[row] && sizes.dataTooltip[row - 1] === sizes.dataTooltip[row];
  const shown = subtotals.filter((row) => !isRepeated(row) && (!hidesRows || hasLeaves(paths[row] ?? '', leafPaths)));
  const rowsOf = group(shown, (row) => {
    const [, level = ''] = /subtotal_(\d+)\*/.exec(sizes.dataTooltip[row] ?? '') ?? [];
    return `${level}*${(levels[row] ?? []).slice(0, Number(level)).join('_DSep_')}`;
  });
  const colourOf = colours(map, alarms);
  const drills = map.effect === 'Wheel' && !page.bMasterFilterSyncAut;
  const depth = levels[0]?.length ?? 0;
  const groups = Array.from({ length: Math.max(0, depth - 1) }, (_, above) =>
    getDataLevel(levels, above).flatMap((path) =>
      (rowsOf.get(`${above + 1}*${path}`) ?? []).map((row) => ({ path, row })),
    ),
  ).flat();
  return groups.map(({ path, row }, place): MapViewItem => {
    const i = leaves.length + place;
    const value = shownText(sizes.dataTooltip[row]);
    return {
      i,
      x: i,
      y: i,
      row: row + 1,
      sDimKey: path,
      desc: path,
      valAlarm: 0,
      val: map.effect === 'Tree' ? value : 0,
      title: titleOf(sizes, path.split('_DSep_'), value),
      ...(drills && { eas: drillOf(sizes, row) }),
      color: colourOf(row),
    };
  });
}

/** Where a rule hides rows, a subtotal may have nothing left below it. */
function hasLeaves(path: string, leafPaths: readonly string[]): boolean {
  return leafPaths.includes(path) || isValidNodeX(leafPaths, path.split('_Total')[0] ?? '') === true;
}

/** Whether one of the paths contains the text. */
export function isValidNodeX(paths: readonly string[], text: string): boolean | undefined {
  try {
    return paths.some((path) => path.includes(text));
  } catch (error) {
    logFailure('isValidNodeX', error);
    return undefined;
  }
}

function colours(map: clsMapRegion, serie: SerieData): (row: number) => string {
  const plain = plainColour(map);
  const alarms = map.bViewAlarms ? alarmColours(serie, map) : [];
  return (row) => alarms[row] || plain;
}

function titleOf({ name }: SerieData, names: readonly string[], value: string): string {
  return `<b>${[name, ...names, value].join('<br>')}</b>`;
}

/**
 * Each item hangs from the one whose path is its own without the last step; those of the first level from the root. Of
 * several groups with one name it is the one with the same members.
 */
function linksBetween(items: readonly MapViewItem[], { members }: Grid): MapViewLink[] {
  const places = group(items.keys(), (place) => items[place]?.sDimKey);
  const keysOf = (row = 0, levels: number) => members[row - 1]?.slice(0, levels).join('_XWSep_');
  return items.flatMap(({ sDimKey, row }, target) => {
    if (typeof sDimKey !== 'string') return [];
    const above = sDimKey.split('_DSep_').slice(0, -1);
    if (above.length === 0) return { source: 0, target };
    const groups = places.get(above.join('_DSep_')) ?? [];
    const keys = keysOf(row, above.length);
    const source = groups.find((place) => keysOf(items[place]?.row, above.length) === keys) ?? groups[0];
    return source === undefined ? [] : { source, target };
  });
}
