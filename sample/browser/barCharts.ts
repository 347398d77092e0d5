/*
 * Describes the gallery's bar, line and area charts as data, from plain columns to stacked shares
 * and a comparison with a target. Nothing is drawn here: an entry's chart function gathers its
 * figures from the business cube when it is called and returns a specification. Some functions
 * take the width of their place and leave out labels where it is narrow. Customer groups and their
 * colours are shared, so that the order of both matters in more than one chart.
 */
import { customerGroup, product, region } from '../business/cube';
import { inFull, inShort, MONTHS, members, months, of } from './figures';
import { amounts, type Example, legendAbove, shares } from './settings';

const groups = customerGroup.members.map(({ name }) => name);
/**
 * Colours belong to customer groups by position, so a change in the order of the groups also
 * changes who has which colour.
 */
const palette = ['#1d4ed8', '#3b82f6', '#93c5fd', '#0f766e', '#2dd4bf', '#fbbf24'];

export const barCharts: readonly Example[] = [
  {
    title: 'Sales by month',
    about: 'The last year beside the one before',
    chart: () => ({
      legend: legendAbove,
      xAxis: { categories: MONTHS },
      yAxis: [amounts],
      series: [
        { name: '2022', data: months('amount', { year: 0 }), color: '#bfd0f0' },
        { name: '2023', data: months('amount') },
      ],
    }),
  },
  {
    title: 'Who buys',
    about: 'Stacked, with totals',
    chart: (width) => ({
      legend: legendAbove,
      colors: palette,
      xAxis: { categories: MONTHS },
      yAxis: [
        {
          ...amounts,
          totals: {
            enabled: width > 360,
            style: { fontSize: '11px' },
            // Cuts the point and one digit after it to save room above the narrow columns: a text
            // such as "12.3k" would become "12k".
            text: ({ total }) => inShort(total).replace(/\.\d/, ''),
          },
        },
      ],
      plot: { all: { stacking: 'normal', groupPadding: 0.14 } },
      series: groups.map((name) => ({ name, data: months('amount', { only: of(customerGroup, name) }) })),
    }),
  },
  {
    title: 'Regions',
    about: 'The ten greatest of the last year',
    chart: () => {
      // Taking the first ten gives the greatest only because the members are expected to come
      // sorted by amount, largest first.
      const regions = members(region).slice(0, 10);
      return {
        chart: { type: 'bar', margin: [4, 56, 24, 118] },
        xAxis: { categories: regions.map(({ name }) => name) },
        yAxis: [amounts],
        plot: { all: { groupPadding: 0.14, dataLabels: { enabled: true, text: ({ y }) => inFull(y ?? 0) } } },
        series: [{ name: 'Amount', data: regions.map(({ amount }) => amount) }],
      };
    },
  },
  {
    title: 'Sales and margin',
    about: 'A line with an axis of its own',
    // The margin is a percentage and would vanish beside the amounts, so it has a second axis on
    // the opposite side. Its series points to that axis by position, yAxis: 1, so the order of the
    // two axes matters. The range is fixed at 30 to 50.
    chart: () => {
      const amount = months('amount');
      const cost = months('cost');
      // Sold for 200 at a cost of 120 gives (1 - 0.6) * 100 = 40 percent. A month without a cost
      // counts as cost 0 and gives 100; the amount must not be 0, as it is the divisor.
      const margin = amount.map((sold, month) => (1 - (cost[month] ?? 0) / sold) * 100);
      return {
        chart: { margin: [34, 44, 26, 46] },
        legend: legendAbove,
        xAxis: { categories: MONTHS },
        yAxis: [
          amounts,
          { min: 30, max: 50, tickInterval: 5, opposite: true, labels: { text: ({ value }) => `${value} %` } },
        ],
        series: [
          { name: 'Amount', data: amount, color: '#9db8ee' },
          { name: 'Margin', type: 'spline', data: margin, yAxis: 1, color: '#ea580c', marker: { enabled: true } },
        ],
      };
    },
  },
  {
    title: 'Through the year',
    about: 'Lines with markers',
    // The axis starts at 0, so the heights of the lines can be compared as amounts. The names
    // below must match products of the cube, because the figures are picked by them.
    chart: () => ({
      chart: { type: 'line' },
      legend: legendAbove,
      xAxis: { categories: MONTHS },
      yAxis: [{ ...amounts, min: 0 }],
      plot: { all: { marker: { enabled: true } } },
      series: ['Colombia', 'Ethiopia', 'Travel mug', 'House coffee'].map((name) => ({
        name,
        data: months('amount', { only: of(product, name) }),
      })),
    }),
  },
  {
    title: 'Where it is sold',
    about: 'Areas on one another',
    // Five regions are stacked, so the upper edge is the sum of these five and not the total of
    // the business.
    chart: () => ({
      chart: { type: 'area', margin: [34, 12, 26, 46] },
      legend: legendAbove,
      colors: palette,
      xAxis: { categories: MONTHS },
      yAxis: [amounts],
      plot: { all: { stacking: 'normal', lineWidth: 1 } },
      series: members(region)
        .slice(0, 5)
        .map(({ name }) => ({ name, data: months('amount', { only: of(region, name) }) })),
    }),
  },
  {
    title: 'Against the target',
    about: 'A line at a value, and bands behind',
    chart: () => {
      // The mean of the twelve monthly targets: a sum of 1,200 gives a line at 100, and the band
      // behind covers 0 to 80. The reduction has no starting value and therefore needs at least
      // one month.
      const target = months('target').reduce((sum, value) => sum + value) / 12;
      return {
        chart: { type: 'areaspline' },
        xAxis: { categories: MONTHS, crosshair: { color: '#94a3b8', width: 1 } },
        yAxis: [
          {
            ...amounts,
            plotBands: [{ from: 0, to: target * 0.8, color: '#fef2f2' }],
            plotLines: [{ value: target, color: '#dc2626', width: 1, dashStyle: 'Dash', zIndex: 5 }],
          },
        ],
        series: [
          {
            name: 'Amount',
            data: months('amount'),
            color: {
              line: [0, 0, 0, 1],
              stops: [
                [0, 'rgb(37 99 235 / 0.5)'],
                [1, 'rgb(37 99 235 / 0.03)'],
              ],
            },
            lineColor: '#2563eb',
            fillOpacity: 1,
          },
        ],
      };
    },
  },
  {
    title: 'Who buys where',
    about: 'Shares of each region',
    chart: () => {
      // The order of the regions is settled once from their totals. All series must follow it,
      // since their values are matched to the categories by position.
      const regions = members(region)
        .slice(0, 8)
        .map(({ name }) => name);
      return {
        chart: { type: 'bar', margin: [34, 16, 24, 92] },
        legend: legendAbove,
        colors: palette,
        xAxis: { categories: regions },
        yAxis: [shares],
        plot: { all: { stacking: 'percent', groupPadding: 0.12 } },
        series: groups.toReversed().map((name, at) => {
          // The series are built in reverse, while legendIndex falls with the position: groups A,
          // B, C become C, B, A with 0, -1, -2, which in ascending order reads A, B, C again. The
          // colour is looked up by the original position, so reversing doesn't change it.
          const bought = members(region, { only: of(customerGroup, name) });
          // One group's regions may come in another order than the totals, or lack some, so
          // amounts are looked up by name. A region where the group bought nothing gets 0, which
          // keeps the later values in their places.
          const amountIn = new Map(bought.map((each) => [each.name, each.amount]));
          return {
            name,
            legendIndex: -at,
            color: palette[groups.indexOf(name)],
            data: regions.map((where) => amountIn.get(where) ?? 0),
          };
        }),
      };
    },
  },
  {
    title: 'Towards the target',
    about: 'Bars before one another',
    // Without grouping, both series stand in the same place instead of side by side. The target
    // comes first and lies behind; the extra padding makes the amount narrower, so the target
    // stays visible around it.
    chart: () => ({
      chart: { margin: [34, 12, 26, 46] },
      legend: legendAbove,
      xAxis: { categories: MONTHS },
      yAxis: [amounts],
      plot: { all: { grouping: false, groupPadding: 0.1 } },
      series: [
        { name: 'Target', data: months('target'), color: '#dbe4f3' },
        { name: 'Amount', data: months('amount'), color: '#0d9488', pointPadding: 0.25 },
      ],
    }),
  },
  {
    title: 'More or less than the year before',
    about: 'Every product, its name turned',
    isWide: true,
    chart: (width) => {
      // Year 0 is the earlier of the two years, kept by name because the products may be sorted
      // differently in each.
      const before = new Map(members(product, { year: 0 }).map(({ name, amount }) => [name, amount]));
      // 120 now after 150 before gives -30 and a red bar; no change counts as green. A product
      // absent from the year before starts from 0, so its whole amount is the change.
      const products = members(product).map(({ name, amount }) => ({ name, change: amount - (before.get(name) ?? 0) }));
      return {
        chart: { margin: [12, 12, 120, 46] },
        xAxis: { categories: products.map(({ name }) => name), labels: { rotation: 315 } },
        yAxis: [amounts],
        series: [
          {
            name: 'Change',
            data: products.map(({ change }) => ({ y: change, color: change < 0 ? '#f87171' : '#34a878' })),
            dataLabels: { enabled: width > 700, text: ({ y }) => inShort(y ?? 0), style: { fontSize: '11px' } },
          },
        ],
      };
    },
  },
];
