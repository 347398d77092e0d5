/*
 * Describes charts that place figures of the sales cube as points, steps, lines or columns, some
 * of them around a centre. The data is read when a chart function is called, not as the module
 * loads. Figures come by member, sorted by amount, or as twelve sums by month, and each example
 * maps them to the points its kind of chart expects.
 */
import { customerGroup, product, region } from '../business/cube';
import { inShort, MONTHS, members, months, of } from './figures';
import { amounts, type Example, legendAbove } from './settings';

export const pointCharts: readonly Example[] = [
  {
    title: 'Price and success',
    about: 'Each dot a product: units, and what they brought',
    chart: () => ({
      chart: { type: 'scatter', margin: [12, 16, 26, 46] },
      xAxis: { min: 0, ...amounts },
      yAxis: [{ ...amounts, min: 0 }],
      plot: { scatter: { marker: { radius: 5 } } },
      series: [
        {
          name: 'Products',
          color: 'rgb(37 99 235 / 0.65)',
          data: members(product).map(({ name, units, amount }) => ({ name, x: units, y: amount })),
        },
      ],
    }),
  },
  {
    title: 'Regions at a glance',
    about: 'Margin over amount, as large as the units sold',
    // The members come with the greatest amount first, so the slice keeps the twelve largest
    // regions. Each becomes a series of one point: amount, margin in percent, units. An amount of
    // 200 with a cost of 150 gives a margin of 25.
    chart: () => ({
      chart: { type: 'bubble', margin: [16, 24, 26, 46] },
      legend: { enabled: false },
      xAxis: amounts,
      yAxis: [{ labels: { text: ({ value }) => `${value} %` } }],
      plot: { bubble: { minSize: 10, maxSize: 60 } },
      series: members(region)
        .slice(0, 12)
        .map(({ name, amount, cost, units }) => ({
          name,
          color: 'rgb(13 148 136 / 0.45)',
          data: [[amount, (1 - cost / amount) * 100, units]],
          dataLabels: { enabled: amount > 250_000, text: () => name, y: 4 },
        })),
    }),
  },
  {
    title: 'From one year to the next',
    about: 'Steps that rise and fall',
    chart: () => {
      // Kept by name, because each year is sorted by its own amounts and a group may stand at
      // another place in the other one.
      const before = new Map(members(customerGroup, { year: 0 }).map(({ name, amount }) => [name, amount]));
      const start = [...before.values()].reduce((sum, amount) => sum + amount);
      // A group that went from 300 to 360 gives a step of 60, and one that fell to 250 gives -50.
      const steps = members(customerGroup).map(({ name, amount }) => ({ name, y: amount - (before.get(name) ?? 0) }));
      // The axis starts a little below the first column, or the steps would look tiny beside it: a
      // start of 3,400,000 gives 3,230,000, rounded down to 3,200,000.
      return {
        chart: { type: 'waterfall', margin: [16, 12, 64, 46] },
        xAxis: { labels: { rotation: 315 } },
        yAxis: [{ ...amounts, min: Math.floor((start * 0.95) / 100_000) * 100_000 }],
        series: [
          {
            name: 'Amount',
            color: '#f87171',
            upColor: '#34a878',
            data: [
              { name: '2022', y: start, color: '#94a3b8' },
              ...steps,
              { name: '2023', y: 0, isSum: true, color: '#2563eb' },
            ],
            dataLabels: { enabled: true, text: ({ y }) => (y ? inShort(y) : '') },
          },
        ],
      };
    },
  },
  {
    title: 'The cheapest month',
    about: 'A line in steps, and one that is broken',
    chart: () => {
      const sold = months('units');
      // A month with a cost of 500 for 200 units gives 2.5. The average below is the plain mean of
      // these twelve prices, not weighted by units, and is repeated for each month to make a level
      // line.
      const price = months('cost').map((cost, month) => cost / (sold[month] ?? 1));
      return {
        chart: { type: 'line', margin: [34, 12, 26, 46] },
        legend: legendAbove,
        xAxis: { categories: MONTHS },
        yAxis: [{ labels: { text: ({ value }) => Number(value).toFixed(2) } }],
        series: [
          { name: 'Cost of a unit', data: price, step: true },
          {
            name: 'Its average',
            data: price.map(() => price.reduce((sum, one) => sum + one) / 12),
            dashStyle: 'Dash',
            color: '#94a3b8',
          },
        ],
      };
    },
  },
  {
    title: 'Around the clock',
    about: 'Columns around a centre',
    chart: () => ({
      chart: { polar: true, margin: [12, 12, 8, 12] },
      xAxis: { categories: MONTHS },
      yAxis: [{ labels: { enabled: false } }],
      plot: { all: { groupPadding: 0.05 } },
      series: [{ name: 'Units', data: months('units'), color: '#38bdf8', borderColor: '#fff', borderWidth: 1 }],
    }),
  },
  {
    title: 'The shape of a year',
    about: 'Around a centre',
    chart: () => ({
      chart: { type: 'area', polar: true, margin: [34, 12, 8, 12] },
      legend: legendAbove,
      xAxis: { categories: MONTHS },
      yAxis: [{ ...amounts, min: 0 }],
      plot: { all: { fillOpacity: 0.25 } },
      series: ['Hot chocolate', 'Iced tea, lemon'].map((name) => ({
        name,
        data: months('amount', { only: of(product, name) }),
      })),
    }),
  },
];
