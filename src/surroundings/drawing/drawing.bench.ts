/** Our charts are to be drawn in less time than a full library takes for the same data. */
import { type ECharts, type EChartsOption, init } from 'echarts';
import { bench, describe } from 'vitest';
import { drawing } from './drawing';
import type { ChartSpec } from './surface';

const MONTHS = Array.from({ length: 24 }, (_, month) => `Month ${month + 1}`);
const DAYS = Array.from({ length: 500 }, (_, day) => `Day ${day + 1}`);
const sales = (count: number, seed: number) =>
  Array.from({ length: count }, (_, at) =>
    Math.round(1000 + 400 * Math.sin(at / 20 + seed) + ((at * 7919 + seed) % 300)),
  );

describe('a chart of 500 points', () => {
  const data = sales(500, 1);
  compare([800, 400, 1], {
    ours: () => ({
      chart: { type: 'line', margin: [40, 20, 30, 50] },
      title: { text: 'Sales by day' },
      legend: { align: 'right', verticalAlign: 'top' },
      xAxis: { categories: DAYS },
      yAxis: [{}],
      series: [{ name: 'Sales', data }],
    }),
    theirs: () => ({
      title: { text: 'Sales by day' },
      legend: { right: 0 },
      xAxis: { type: 'category', data: DAYS },
      yAxis: { type: 'value' },
      series: [{ name: 'Sales', type: 'line', data }],
    }),
  });
});

describe('200 sparklines', () => {
  const rows = Array.from({ length: 200 }, (_, row) => sales(24, row));
  compare([116, 40, 200], {
    ours: (row) => ({
      chart: { type: 'line', margin: [2, 2, 2, 2] },
      xAxis: { categories: MONTHS, visible: false },
      yAxis: [{ visible: false }],
      series: [{ name: 'Sales', data: rows[row] }],
    }),
    theirs: (row) => ({
      grid: { left: 2, right: 2, top: 2, bottom: 2 },
      xAxis: { type: 'category', data: MONTHS, show: false },
      yAxis: { type: 'value', show: false },
      series: [{ name: 'Sales', type: 'line', data: rows[row], showSymbol: false }],
    }),
  });
});

interface Drawings {
  ours(index: number): Omit<ChartSpec, 'chart'> & { chart: Omit<ChartSpec['chart'], 'renderTo'> };
  theirs(index: number): EChartsOption;
}

/** Draws so many charts of this size with both. */
function compare([width, height, count]: [number, number, number], { ours, theirs }: Drawings): void {
  const places = () => {
    const markup = Array.from(
      { length: count },
      (_, at) => `<div id="chart${at}" style="width:${width}px;height:${height}px"></div>`,
    );
    document.body.innerHTML = markup.join('');
    return [...document.body.children] as HTMLElement[];
  };
  bench('a full library', () => {
    const charts: ECharts[] = places().map((place) => init(place));
    charts.forEach((chart, at) => {
      chart.setOption({ animation: false, ...theirs(at) });
      chart.getZr().flush(); // paints now, not with the next frame
    });
    for (const chart of charts) chart.dispose();
  });
  bench('ours, at most 1 times', () => {
    places().forEach(({ id: renderTo }, at) => {
      const { chart, ...spec } = ours(at);
      drawing.draw({ ...spec, chart: { ...chart, renderTo } });
    });
    document.body.getBoundingClientRect(); // the browser lays everything out
  });
}
