/*
 * Describes three charts with a view in depth: stacked columns, a pie and a donut. As in the other
 * lists, an entry computes its specification from the cube's figures when its chart function is
 * called, and drawing is left to the caller. The palette is shared and given out by position.
 */
import { customerGroup, region } from '../business/cube';
import { MONTHS, members, months, of } from './figures';
import { amounts, type Example, legendAbove } from './settings';

const palette = ['#3b82f6', '#0d9488', '#fbbf24', '#7c3aed', '#e11d48', '#94a3b8'];

export const deepCharts: readonly Example[] = [
  {
    title: 'Columns with depth',
    about: 'Stacked',
    // The top margin is larger than in the flat charts, leaving room for the depth and the legend.
    // The three names must match customer groups of the cube.
    chart: () => ({
      chart: { margin: [40, 20, 26, 46], view3D: { alpha: 15, beta: 15, depth: 30 } },
      legend: legendAbove,
      colors: palette,
      xAxis: { categories: MONTHS },
      yAxis: [amounts],
      plot: { all: { stacking: 'normal' } },
      series: ['Cafés', 'Shops', 'Hotels'].map((name) => ({
        name,
        data: months('amount', { only: of(customerGroup, name) }),
      })),
    }),
  },
  {
    title: 'A pie with depth',
    about: 'One slice pulled out',
    // The slices are shares of the first six regions, not of all. Position 1 is the second region,
    // and that slice is moved out by 16.
    chart: () => ({
      chart: { type: 'pie', margin: [8, 8, 8, 8], view3D: { alpha: 50, depth: 35 } },
      colors: palette,
      series: [
        {
          name: 'Amount',
          slicedOffset: 16,
          data: members(region)
            .slice(0, 6)
            .map(({ name, amount }, at) => ({ name, y: amount, sliced: at === 1 })),
          dataLabels: { enabled: true, text: ({ name }) => name },
        },
      ],
    }),
  },
  {
    title: 'A donut with depth',
    about: 'Seen from aside',
    chart: () => ({
      chart: { type: 'pie', margin: [8, 8, 8, 8], view3D: { alpha: 50, depth: 35 } },
      colors: palette,
      series: [
        {
          name: 'Amount',
          innerSize: '50%',
          data: members(customerGroup).map(({ name, amount }) => ({ name, y: amount })),
          dataLabels: { enabled: true, text: ({ name }) => name },
        },
      ],
    }),
  },
];
