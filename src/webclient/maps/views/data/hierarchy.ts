/** The members of a table as a tree: its rows are the leaves, and its subtotals what they hang from. */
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
import type { MapViewItem, MapViewLink } from './items';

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
export function hierarchyItems(map: clsMapRegion, table: Grid, packet: ViewPacket): MapViewItem[] {
  const grid = withOwnGroups(table);
  const [sizes] = grid.series;
  if (!sizes) return [{ ...ROOT }];
  const alarms = alarmSeries(map, grid, packet) ?? sizes;
  const rows = grid.paths.map((_, row) => row);
  const leaves = rows.filter((row) => !isSubtotal(sizes, row));
  const subtotals = rows.filter((row) => isSubtotal(sizes, row));
  return [
    { ...ROOT },
    ...leafItems(map, withoutEmptyLevels(grid, subtotals), leaves, alarms),
    ...parentItems(map, grid, { subtotals, leaves, hidesRows: Number(packet.bVisibility) === 1 }, alarms),
  ];
}

/** Nobody sees it. */
const MARK = '\u2060';

/** Paths tell groups apart by their names. Of several with one name, such as two customers, each further one gets a mark. */
function withOwnGroups(grid: Grid): Grid {
  const keysOf = new Map<string, string[]>();
  const levels = grid.levels.map((names, row) => {
    const path: string[] = [];
    for (const [level, name] of names.entries()) {
      const key = grid.keys[level * grid.levels.length + row] ?? '';
      const group = [...path, name].join('_DSep_');
      const isGroup = level < names.length - 1 && key !== '' && !key.startsWith('KeyEmpty');
      const keys = keysOf.get(group) ?? [];
      if (isGroup && !keys.includes(key)) keysOf.set(group, [...keys, key]);
      path.push(isGroup ? name + MARK.repeat(keysOf.get(group)?.indexOf(key) ?? 0) : name);
    }
    return path;
  });
  return withLevels(grid, levels);
}

function withLevels(grid: Grid, levels: string[][]): Grid {
  return { ...grid, levels, paths: levels.map((names) => names.join('_DSep_')) };
}

/** The row that gathers the others has a name on the first level only. It stands in no group, and so beside them. */
function withoutEmptyLevels(grid: Grid, subtotals: readonly number[]): Grid {
  const groups = new Set(subtotals.map((row) => grid.levels[row]?.[0]));
  const levels = grid.levels.map((names) => {
    const [first = '', ...below] = names;
    return groups.has(first) || below.some((name) => name.trim()) ? names : [first];
  });
  return withLevels(grid, levels);
}

function leafItems(map: clsMapRegion, grid: Grid, leaves: readonly number[], alarms: SerieData): MapViewItem[] {
  const [sizes] = grid.series as [SerieData];
  const alarmValues = alarms.dataValues.some(Boolean) ? alarms.dataValues : sizes.dataValues;
  const colourOf = colours(map, alarms);
  const isTreeMap = map.effect === 'TreeMap';
  const items = leaves.map((row, i): MapViewItem => {
    const path = grid.paths[row] ?? '';
    const value = numberOf(sizes.dataValues[row]);
    const isNull = !sizes.dataValues[row];
    return {
      i,
      x: i,
      y: i,
      sDimKey: path,
      desc: path,
      key: path,
      isNull,
      val: value,
      value,
      valAlarm: numberOf(alarmValues[row]),
      title: titleOf(sizes, grid.levels[row] ?? [], sizes.dataTooltip[row] ?? ''),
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

/** Level by level an item for each group of members that has a subtotal. */
function parentItems(
  map: clsMapRegion,
  { series, paths, levels }: Grid,
  { subtotals, leaves, hidesRows }: Rows,
  alarms: SerieData,
): MapViewItem[] {
  const [sizes] = series as [SerieData];
  const leafPaths = leaves.map((row) => paths[row] ?? '');
  const rowsOf = new Map<string, number>();
  for (const row of subtotals) {
    const [, level = ''] = /subtotal_(\d+)\*/.exec(sizes.dataTooltip[row] ?? '') ?? [];
    const group = (levels[row] ?? []).slice(0, Number(level)).join('_DSep_');
    const key = `${level}*${group}`;
    if (!rowsOf.has(key) && (!hidesRows || hasLeaves(paths[row] ?? '', leafPaths))) rowsOf.set(key, row);
  }
  const colourOf = colours(map, alarms);
  const drills = map.effect === 'Wheel' && !page.bMasterFilterSyncAut;
  const depth = levels[0]?.length ?? 0;
  const groups = Array.from({ length: Math.max(0, depth - 1) }, (_, above) =>
    getDataLevel(levels, above).flatMap((path) => {
      const row = rowsOf.get(`${above + 1}*${path}`);
      return row === undefined ? [] : { path, row };
    }),
  ).flat();
  return groups.map(({ path, row }, place): MapViewItem => {
    const i = leaves.length + place;
    const value = shownText(sizes.dataTooltip[row]);
    return {
      i,
      x: i,
      y: i,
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

/** Each item hangs from the one whose path is its own without the last step; those of the first level from the root. */
export function linksBetween(items: readonly MapViewItem[]): MapViewLink[] {
  const places = new Map<string, number>();
  items.forEach(({ sDimKey }, place) => {
    if (typeof sDimKey === 'string' && !places.has(sDimKey)) places.set(sDimKey, place);
  });
  return items.flatMap(({ sDimKey }, target) => {
    if (typeof sDimKey !== 'string') return [];
    const end = sDimKey.lastIndexOf('_DSep_');
    const source = end === -1 ? 0 : places.get(sDimKey.slice(0, end));
    return source === undefined ? [] : { source, target };
  });
}
