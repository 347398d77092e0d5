/*
 * Runs fitScale over a table of axes and data, and compares the ticks alone, not the bounds or the
 * interval. Each row holds a name, the axis, the data's smallest and greatest value, and the ticks
 * expected.
 */
import { expect, test } from 'vitest';
import { fitScale } from './scale';
import type { AxisSpec } from './surface';

const onTicks = { startOnTick: true, endOnTick: true };

test.each<[string, AxisSpec, [min: number, max: number], number[]]>([
  ['finds bounds and interval', onTicks, [0, 1234], [0, 500, 1000, 1500]],
  [
    'keeps the interval, and the room above',
    { ...onTicks, tickInterval: 300, maxPadding: 0.1 },
    [0, 1234],
    [0, 300, 600, 900, 1200, 1500],
  ],
  [
    'begins at the tick below a given bound',
    { ...onTicks, min: 50, tickInterval: 300 },
    [57, 1100],
    [0, 300, 600, 900, 1200],
  ],
  ['keeps given bounds', { min: -100, max: 0, tickInterval: 40 }, [-90, -5], [-80, -40, 0]],
  ['has room for equal values', onTicks, [7, 7], [6, 6.5, 7, 7.5, 8]],
  ['grows upwards from nothing but zeros', onTicks, [0, 0], [0, 0.2, 0.4, 0.6, 0.8, 1]],
  [
    'adds fractions up exactly',
    { min: 0, max: 0.7, tickInterval: 0.1 },
    [0, 1],
    [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7],
  ],
  [
    'leaves out an interval that would cover the plot',
    { min: 0, max: 9000, tickInterval: 1 },
    [0, 1],
    [0, 2000, 4000, 6000, 8000],
  ],
])('an axis %s', (_, spec, [min, max], ticks) => {
  // Four ticks are wanted, not promised: 0 to 1234 is padded to 1295.7, gets steps of 500 and is
  // lengthened to 1500.
  expect(fitScale(spec, { min, max }, 4).ticks).toEqual(ticks);
});
