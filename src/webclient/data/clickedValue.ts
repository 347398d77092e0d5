/**
 * What somebody clicked, as a text that travels to the drill menu, to the analysis and to the server:
 * `11;0|1,2|4|2024-03-01|2024-03-01|-1|1|1_1||-1_XWSDSS_[Region].[Key].[7]_XWSDSS__XWSDSS_`
 */
import type { Key } from './catalogue/cubes';

export interface ClickedValue {
  indicator: Key;
  /** What the value is seen as: a mask, perhaps with settings. */
  seenAs: Key;
  /** The keys of the dimensions that the value is fixed in, "1,2". */
  levels: string;
  /** The kind of period, with its first and last date. */
  period: readonly [key: Key, start: string, end: string];
  operand: Key;
  divisor: Key;
  showsAlarms: boolean;
  /** The dimensions through which the table drills, "5-7-9". */
  drillOrder?: string;
  dateAttribute: Key;
  filter: string;
  advancedFilter?: string;
  /** How the clicked series of a chart is drawn. */
  chart?: string;
}

/** The kind of period of a value that counts all of them. */
export const ALL_PERIODS = '-99';

const SECTION = '_XWSDSS_';

export function clickedValueText(value: ClickedValue): string {
  const { indicator, seenAs, levels, period, operand, divisor, showsAlarms, drillOrder = '', dateAttribute } = value;
  const alarms = `${showsAlarms ? 1 : 0}_1`;
  const head = [`${indicator};${seenAs}`, levels, ...period, operand, divisor, alarms, drillOrder, dateAttribute];
  return [head.join('|'), value.filter, value.advancedFilter ?? '', value.chart ?? ''].join(SECTION);
}

export interface ReadValue {
  /** As it was written, "11", or with its cubes, "Cx3x5x11". */
  indicator: string;
  levels: string;
  period: string;
  start: string;
  end: string;
  filter: string;
}

export function readClickedValue(text: string): ReadValue {
  const [head = '', filter = ''] = text.split(SECTION);
  const [indicator = '', levels = '', period = '', start = '', end = ''] = head.split('|');
  return { indicator: indicator.split(';', 1)[0] ?? '', levels, period, start, end, filter };
}

/** What reports that open from a value are filtered by; nothing where the value isn't. */
export function getFilterToARS(cube: Key, value: string): string {
  const { period, start, end, filter } = readClickedValue(value);
  return filter && ['', period, start, end, filter, cube].join('_ARSF_');
}
