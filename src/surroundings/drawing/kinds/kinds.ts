/*
 * Maps each kind of chart to the object that arranges and paints it. Where kinds share an object,
 * its code may still look at the series' own kind, as for splines and pyramids.
 */
import type { ChartKind } from '../surface';
import { areas } from './areas';
import { bars } from './bars';
import { dots } from './dots';
import { funnels } from './funnels';
import type { Kind } from './kind';
import { lines } from './lines';
import { needles } from './needles';
import { pies } from './pies';
import { steps } from './steps';

export const kinds: Readonly<Record<ChartKind, Kind>> = {
  area: areas,
  areaspline: areas,
  bar: bars,
  bubble: dots,
  column: bars,
  funnel: funnels,
  gauge: needles,
  line: lines,
  pie: pies,
  pyramid: funnels,
  scatter: dots,
  spline: lines,
  waterfall: steps,
};
