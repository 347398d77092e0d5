/** The scale of a dial: its line, the ticks inside it, and bands of colour. */
import type { Axis } from '../axis';
import { element } from './markup';
import { corner } from './outlines';
import type { Paints } from './paints';

const COLOUR = '#94a3b8';
const TICK = 8;
/** Parts of the distance between two ticks. */
export const MINOR_TICKS = 5;
/** Of the radius. */
const BAND = 0.12;

export function paintDial(axis: Axis, paints: Paints): string {
  const { frame } = axis.chart;
  const { min, max, interval, ticks } = axis.fitted;
  // The shorter ticks follow the length that is in force: a `tickLength` of 10 makes them 5 unless
  // they have their own.
  const { lineColor = COLOUR, lineWidth = 1, tickLength = TICK, minorTickLength = tickLength / 2 } = axis.spec;
  const bands = (axis.spec.plotBands ?? []).map(({ from, to, color }) => {
    // Both ends are held within the scale. A band wholly outside it collapses to one angle, and
    // `low < high` then leaves its path empty.
    const [low = 0, high = 0] = [from, to].map((end) => axis.toPixels(Math.min(Math.max(Number(end), min), max)));
    const d = low < high ? frame.block(0, frame.length * BAND, low, high) : '';
    return element('path', { d, fill: paints.fill(color) });
  });
  const tick = (value: number, length: number) => {
    const angle = axis.toPixels(value);
    return `M${corner(frame.spot(0, angle))}L${corner(frame.spot(length, angle))}`;
  };
  // Counts back from each tick but the first, which has nothing before it. With ticks 0 and 20 and
  // an interval of 20 this gives 16, 12, 8 and 4. The listed parts must run up to `MINOR_TICKS -
  // 1`.
  const between = ticks
    .slice(1)
    .flatMap((value) => [1, 2, 3, 4].map((part) => value - (interval * part) / MINOR_TICKS));
  const stroke = paints.fill(lineColor);
  return [
    ...bands,
    element('path', { d: frame.block(0, 0, 0, frame.height), fill: 'none', stroke, 'stroke-width': lineWidth }),
    element('path', { d: ticks.map((value) => tick(value, tickLength)).join(''), stroke, 'stroke-width': 2 }),
    element('path', { d: between.map((value) => tick(value, minorTickLength)).join(''), stroke }),
  ].join('');
}
