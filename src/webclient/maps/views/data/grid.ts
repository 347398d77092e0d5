/** The grid of a table, as the data of its chart tell it: a series for each column, with a point for each row. */
import type { ChartPacket } from '../../../chart/data/packet';
import { readSeriesData, type SerieData } from '../../../chart/data/seriesData';
import { decimalColorToHTMLcolor } from '../../../common/colours/conversions';
import type { clsMapRegion } from '../../model/map';
import { takesTextColour } from './map';

/** The chart data of a table. Those that the server sends may say that they are not to be drawn. */
export type ViewPacket = Partial<ChartPacket> & { srcCutRanges?: string };

export interface Grid {
  /** By row, the names of its members from the first level down, joined by "_DSep_", and one by one. */
  paths: string[];
  levels: string[][];
  /** By row, the key of its member in the first column. */
  keys: string[];
  /** By row, the keys of its members from the first level down. */
  members: string[][];
  series: SerieData[];
}

export function gridOf({ srcChartData, srcPoints = '', srcPointsIDKey = '', srcPointsIDRow = '' }: ViewPacket): Grid {
  const paths = srcPoints.split('_XWSSep_');
  return {
    paths,
    levels: paths.map((path) => path.split('_DSep_')),
    keys: srcPointsIDKey.split('_XWSSep_'),
    members: srcPointsIDRow.split('_XWSSep_').map((row) => (row.split('\t')[1] ?? '').split('_XWSep_')),
    series: typeof srcChartData === 'string' ? readSeriesData(srcChartData) : [],
  };
}

/** What a click on a row's cell does. Drill texts are counted from the end, as the first rows may have none. */
export function drillOf({ dataOnClick, dataValues }: SerieData, row: number): string {
  return dataOnClick[row + dataOnClick.length - dataValues.length] ?? '';
}

export function numberOf(text: string | undefined): number | null {
  const number = text?.trim() ? Number(text) : Number.NaN;
  return Number.isNaN(number) ? null : number;
}

export function isSubtotal({ dataTooltip }: SerieData, row: number): boolean {
  return dataTooltip[row]?.includes('subtotal') ?? false;
}

/** What a cell shows. That of a subtotal comes as "subtotal_1*1,234". */
export function shownText(text = ''): string {
  return text.includes('subtotal') ? (text.split('*')[1] ?? '') : text;
}

/** By row, the colour that its alarm gives it on this map; empty without one. */
export function alarmColours({ dataAlarmColor }: SerieData, map: clsMapRegion): string[] {
  const [behind = '', ofText = ''] = dataAlarmColor.split('X');
  return (takesTextColour(map) ? ofText : behind).split(',').map((colour) => {
    if (colour === '#') return '';
    return !colour || colour.startsWith('#') || colour.includes('rgb') ? colour : `#${colour}`;
  });
}

/** Of items without an alarm or a value. */
export function plainColour({ colorSel }: clsMapRegion): string {
  return String(decimalColorToHTMLcolor(colorSel));
}
