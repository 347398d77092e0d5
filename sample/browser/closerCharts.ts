/*
 * Describes charts that are explored rather than just read: zooming into a scatter, choosing
 * months through a small overview, selecting points, and small lines within a table. Where a plain
 * specification isn't enough, a second step named also runs on the drawn chart and adds elements
 * or further charts. The handlers find charts again by the id of their element, so ids and titles
 * have to agree. Figures used in several places are computed once when the module loads.
 */
import { drawing } from '../../src/surroundings/drawing/drawing';
import type { Range } from '../../src/surroundings/drawing/surface';
import { product, region } from '../business/cube';
import { allMonths, inFull, MONTHS, members, months, of } from './figures';
import { amounts, type Example, tooltipWith } from './settings';

/**
 * One dot for a product in a region, named like "Cocoa, Madrid"; pairs without units are dropped
 * so that they don't pile up at the origin.
 */
const dots = region.members.flatMap(({ name }) =>
  members(product, { only: of(region, name) })
    .filter(({ units }) => units > 0)
    .map(({ name: what, units, amount }) => ({ name: `${what}, ${name}`, x: units, y: amount })),
);
const history = allMonths('amount');

/**
 * Both ends are excluded: between 10 and 20, the value 11 is within and 10 is not.
 */
function isWithin(value: number, { min, max }: Range): boolean {
  return value > min && value < max;
}

/** A small chart for each of the greatest regions. */
function drawSparklines(home: HTMLElement): void {
  home.innerHTML = members(region)
    .slice(0, 7)
    .map(
      ({ name, amount }, at) => `<tr><td>${name}<td>${inFull(amount)}<td><div id="line${at}" class="sparkline"></div>`,
    )
    .join('');
  // The lines are drawn after the rows exist, since each looks for its element by id. The same
  // first seven regions are taken in the same order, so line0 belongs to the first row.
  for (const [at, { name }] of members(region).slice(0, 7).entries())
    drawing.draw({
      chart: { renderTo: `line${at}`, type: 'spline', margin: [4, 4, 4, 4] },
      xAxis: { visible: false, categories: MONTHS },
      yAxis: [{ visible: false }],
      tooltip: tooltipWith(),
      series: [{ name, data: months('amount', { only: of(region, name) }) }],
    });
}

export const closerCharts: readonly Example[] = [
  {
    title: 'Every product everywhere',
    about: 'Drag a rectangle to look closer; with Shift, move along',
    chart: () => ({
      chart: { type: 'scatter', margin: [12, 16, 26, 46], zoom: 'xy', panning: true },
      xAxis: { ...amounts, min: 0 },
      yAxis: [{ ...amounts, min: 0 }],
      plot: { scatter: { marker: { radius: 4 } } },
      series: [{ name: 'Sold', color: 'rgb(124 58 237 / 0.5)', data: dots }],
    }),
  },
  {
    title: 'Month after month',
    about: 'Drag over the small chart to choose the months of the large one',
    // The lower margin of 90 leaves room for the overview, which is 56 high and pulled up by as
    // much over this chart. Left and right margins are equal in both, so the months line up.
    chart: () => ({
      chart: { type: 'column', margin: [12, 12, 90, 46] },
      xAxis: { categories: history.names },
      yAxis: [amounts],
      series: [{ name: 'Amount', data: history.values }],
    }),
    also(chart) {
      const overview = document.createElement('div');
      overview.id = 'overview';
      overview.style.cssText = 'height:56px;margin-top:-56px';
      chart.container.after(overview);
      drawing.draw({
        chart: { renderTo: 'overview', type: 'area', margin: [2, 12, 14, 46], zoom: 'x' },
        xAxis: { categories: history.names, labels: { style: { fontSize: '10px' }, y: -4 } },
        yAxis: [{ visible: false, min: 0 }],
        plot: { all: { enableMouseTracking: false, lineWidth: 1 } },
        series: [{ name: 'Amount', data: history.values, color: '#9db8ee' }],
        on: {
          select({ x: { min, max } }) {
            // Positions are indexes of months, and only months wholly inside count: a drag from
            // 2.3 to 6.8 gives 3 to 6. The band then runs from 2.5 to 6.5 to cover the full width
            // of both outer months.
            const first = Math.ceil(min);
            const last = Math.floor(max);
            drawing
              .chartIn('overview')
              ?.xAxis.update({ plotBands: [{ from: first - 0.5, to: last + 0.5, color: '#dbe6fb' }] });
            chart.xAxis.update({ min: first, max: last });
            return false;
          },
        },
      });
    },
  },
  {
    title: 'Some of them',
    about: 'Drag a rectangle to select products',
    chart: () => ({
      chart: { type: 'scatter', margin: [12, 16, 26, 46], zoom: 'xy' },
      xAxis: { ...amounts, min: 0 },
      yAxis: [{ ...amounts, min: 0 }],
      plot: { scatter: { marker: { radius: 5 } } },
      series: [
        {
          name: 'Sold',
          color: '#94a3b8',
          data: members(product).map(({ name, units, amount }) => ({ name, x: units, y: amount })),
        },
      ],
      on: {
        select({ x, y }) {
          // The chart is looked up by its title, so renaming the example means changing this too.
          // Every point is set to true or false, which makes a new rectangle replace the former
          // selection.
          for (const point of drawing.chartIn('Some of them')?.series[0]?.points ?? [])
            point.selected = isWithin(point.x, x) && isWithin(point.y ?? 0, y);
          return false;
        },
      },
    }),
  },
  {
    title: 'In a table',
    about: 'A line for each region',
    isWide: true,
    // An empty chart is enough, because its container merely marks the place for the table.
    chart: () => ({}),
    also({ container }) {
      const table = document.createElement('table');
      // The table must be in the page before the lines are drawn, or their elements wouldn't be
      // found by id.
      container.replaceWith(table);
      drawSparklines(table);
    },
  },
];
