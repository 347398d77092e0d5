/*
 * Describes the gauges that hold a year's sales against its target and against the year before.
 * Two totals are summed once, as the module loads, and shared by the examples. A single builder
 * makes both target gauges, which differ in angles, margins and the height of the title.
 */
import type { ChartSettings } from '../../src/surroundings/drawing/surface';
import { inShort, months } from './figures';
import type { Example } from './settings';

const amount = months('amount').reduce((sum, value) => sum + value);
const target = months('target').reduce((sum, value) => sum + value);
/**
 * An amount of 900 against a target of 1000 gives 90.
 */
const reached = (amount / target) * 100;

const red = '#f87171';
const amber = '#fbbf24';
const green = '#34a878';

/** How much of the target was reached, on a scale of this shape. */
function reachedOn(
  dial: ChartSettings['dial'],
  margin: ChartSettings['margin'],
  y: number,
): ReturnType<Example['chart']> {
  // The bands meet without gaps, so 90 lies in the amber one. The last ends with the axis at 120.
  const bands = [
    { from: 0, to: 80, color: red },
    { from: 80, to: 95, color: amber },
    { from: 95, to: 120, color: green },
  ];
  return {
    chart: { type: 'gauge', dial, margin },
    title: { text: `${reached.toFixed(1)} %`, y, style: { fontSize: '22px', fontWeight: 'bold', color: '#1f2937' } },
    yAxis: [{ min: 0, max: 120, tickInterval: 20, lineWidth: 0, tickLength: 0, plotBands: bands, labels: { x: -36 } }],
    series: [{ name: 'Target reached', data: [{ name: '2023', y: reached, color: '#1f2937' }] }],
  };
}

export const dials: readonly Example[] = [
  {
    title: 'Target reached',
    about: 'Half a circle with bands',
    chart: () => reachedOn({ startAngle: -90, endAngle: 90 }, [20, 0, -140, 0], 268),
  },
  {
    title: 'Target reached, rounder',
    about: 'Three quarters of a circle',
    chart: () => reachedOn({ startAngle: -135, endAngle: 135 }, [16, 0, 8, 0], 240),
  },
  {
    title: 'This year and the last',
    about: 'Two needles',
    // The amount of 2022 is summed here with year 0, which takes months 0 to 11. The one of 2023
    // is the shared total.
    chart: () => ({
      chart: { type: 'gauge', dial: { startAngle: -135, endAngle: 135 }, margin: [16, 0, 8, 0] },
      yAxis: [
        { min: 0, max: 4_000_000, tickInterval: 1_000_000, labels: { text: ({ value }) => inShort(Number(value)) } },
      ],
      series: [
        {
          name: 'Amount',
          data: [
            { name: '2022', y: months('amount', { year: 0 }).reduce((sum, value) => sum + value), color: '#9db8ee' },
            { name: '2023', y: amount, color: '#2563eb' },
          ],
        },
      ],
    }),
  },
];
