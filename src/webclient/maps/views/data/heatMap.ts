/** The cells of a heat map, and the names around them. */
import { sort } from 'd3-array';
import { decimalColorToHTMLcolor } from '../../../common/colours/conversions';
import type { Key } from '../../../data/catalogue/cubes';
import type { clsMapRegion } from '../../model/map';
import { alarmColours, drillOf, type Grid, numberOf, plainColour, shownText, type ViewPacket } from './grid';
import type { MapViewItem } from './items';

export function heatMapCells(map: clsMapRegion, grid: Grid, packet: ViewPacket): MapViewItem[] {
  const names = (packet.srcChartDataDesc ?? '').split('&XWSSep&');
  const keys = (packet.srcChartDataKey ?? '').split('&XWSSep&');
  const columns = inOrder(grid.series.length, map.sCercasKeyDim, names, keys);
  const rows = inOrder(grid.paths.length, map.sCercasKeyAna, grid.paths, grid.keys);
  const series = columns.flatMap((column) => grid.series[column] ?? []);
  const last = series.at(-1);
  map.colLabels = series.map(({ name }) => name);
  map.rowLabels = rows.map((row) => {
    const text = (grid.levels[row] ?? []).join(' - ');
    return map.bViewAlarms && last ? { text, eas: drillOf(last, row) } : { text };
  });
  const plain = plainColour(map);
  const smallest = String(decimalColorToHTMLcolor(map.colorIni));
  return series.flatMap((serie, column) => {
    const alarms = map.bViewAlarms ? alarmColours(serie, map) : undefined;
    return rows.map((row, place): MapViewItem => {
      const valAlarm = numberOf(serie.dataValues[row]);
      const isNull = !serie.dataValues[row];
      const lines = [serie.name, ...(grid.levels[row] ?? []), shownText(serie.dataTooltip[row]) || '0'];
      return {
        i: column * rows.length + place,
        col: column + 1,
        row: place + 1,
        sDimKey: grid.paths[row],
        isNull,
        valAlarm,
        val: valAlarm ?? 0,
        value: valAlarm ?? 0,
        title: `<b>${lines.join('<br>')}`,
        eas: drillOf(serie, row),
        ...(alarms && { color: isNull ? plain : alarms[row] || smallest }),
      };
    });
  });
}

/** By what rows and columns can be sorted; anything else leaves them as they are in the table. */
const BY_NAME = '1';
const BY_KEY = '2';
const BY_NUMBER = '3';

/** Their places in the table, in the order of the heat map. */
function inOrder(count: number, order: Key, names: readonly string[], keys: readonly string[]): number[] {
  const places = Array.from({ length: count }, (_, place) => place);
  const code = String(order);
  if (code === BY_KEY) return sort(places, (place) => keys[place]);
  const texts = code === BY_NAME ? names : code === BY_NUMBER ? keys : [];
  if (numberOf(texts[0]) === null) return places;
  return sort(places, (place) => Number.parseInt(texts[place] ?? '', 10)); // those without a number come last
}
