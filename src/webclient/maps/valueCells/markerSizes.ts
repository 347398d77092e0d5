/** How large the markers of a map are, and which pictures they have. */
import { isSet } from '../../common/values/flags';
import type { clsMapRegion } from '../model/map';

/** Pictures exist in steps of five pixels; the first effect that the map's name contains counts. */
const PICTURES: readonly (readonly [effect: string, path: string])[] = [
  ['Markers_BarCil', 'images/pin_cil_green_'],
  ['Markers_Bar', 'images/pin_bar_red_'],
  ['Markers_Arrow', 'images/pin_bar_blue_'],
  ['Markers_BallBlue', 'images/pin_blue_'],
  ['Markers_BallYellow', 'images/pin_red_'],
  ['Markers_TermoBar', 'images/Markers_TermoBar'],
  ['Markers_Termo', 'images/Markers_Termo'],
];
const SMALLEST = 5;
/** Of a bar that stands for the largest value. */
const BAR_HEIGHT = 50;

export interface MarkerLook {
  /** In pixels. */
  size: number;
  /** Bubbles have none: the server draws them. */
  picture: string;
}

export function hasBubbles({ sMarkerEffect }: clsMapRegion): boolean {
  return sMarkerEffect === 'Bubbles';
}

/** Says of each value how its marker looks beside the others. */
export function lookOfMarkers(map: clsMapRegion, values: readonly number[]): (value: number) => MarkerLook {
  const { sMarkerEffect, bMaxAbsolute = false } = map;
  const width = Number(map.iMarkerWidth);
  const height = Number(map.iMarkerHeight); // pages may write them as texts
  const largest = width && height ? width : 50;
  const range = values.reduce<Range>(
    ([low, high], value) => [Math.min(low, value), Math.max(high, value)],
    [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY],
  );
  const path = PICTURES.find(([effect]) => sMarkerEffect.includes(effect))?.[1] ?? '';
  return (value) => {
    const { height, span, end } = measure(value, range, isSet(bMaxAbsolute));
    const share = Math.min(Math.max(Math.abs(Math.ceil((height * largest) / span) + 5), SMALLEST), largest);
    if (hasBubbles(map)) return { size: lowered(share), picture: '' };
    const bar = end === 0 ? SMALLEST : Math.min(Math.trunc((height * BAR_HEIGHT) / end), BAR_HEIGHT);
    const picture = path && `${path}${Math.floor((share + 2) / 5) * 5}.png`; // others have the pin of their map
    return { size: lowered(bar), picture };
  };
}

type Range = readonly [low: number, high: number];

/** Values above and below 0 are measured apart, each against the furthest from 0, unless one scale serves all. */
function measure(
  value: number,
  [low, high]: Range,
  isOneScale: boolean,
): { height: number; span: number; end: number } {
  if (!isOneScale) {
    if (value < 0) return { height: -value, span: -low, end: -low };
    return { height: value, span: high || 1, end: high };
  }
  if (low < 0 && high > 0) return { height: value - low, span: high - low, end: high };
  const span = high < 0 && low !== high ? high - low : Math.abs(high);
  return { height: value, span: span || 1, end: high };
}

function lowered(size: number): number {
  return size > 0.98 * BAR_HEIGHT ? size - 2 : size;
}
