import type { ChartKind } from '../surface';
import { areas } from './areas';
import { bars } from './bars';
import type { Kind } from './kind';
import { lines } from './lines';

export const kinds: Readonly<Record<ChartKind, Kind>> = {
  area: areas,
  areaspline: areas,
  bar: bars,
  bubble: lines,
  column: bars,
  funnel: bars,
  line: lines,
  pie: bars,
  pyramid: bars,
  scatter: lines,
  spline: lines,
  waterfall: bars,
};
