import { expect, test } from 'vitest';
import { oChart } from '../model/chart';
import { oLegend } from '../model/legend';
import { FontWidthPixel } from '../model/textSizes';
import { fitLegends, setLegendHeight, setSerieLegend, setSeriesHeight } from './legends';

const font = 'monospace-b.ttf|7|0|255|0_F_';

function chartWith(categories: string[], ...series: string[]): oChart {
  const chart = Object.assign(new oChart(), { width: 700, height: 300, type: 'barSide#barSide' });
  chart.AxisX.categories = categories;
  chart.Series.oData = series.map((name) => ({ name }));
  return chart;
}

test('a legend stands where its definition says', () => {
  const legend = new oLegend('seriesBox');
  const chart = chartWith([], 'Sales', 'Costs');
  chart.Series.oData.push({ name: 'One of many bubbles', showInLegend: false });
  setSerieLegend(legend, `${font}left|1|1`, chart, true);
  expect(legend).toMatchObject({ enabled: true, layout: 'vertical', borderWidth: 1, backgroundColor: '#ff0000' });
  expect(legend.common).toMatchObject({ align: 'left', verticalAlign: 'top', bCenter: true, x: -10 });
  expect(legend.itemWidth).toBe(FontWidthPixel('00000:Sales', legend.itemStyle));
  setSerieLegend(legend, `${font}none|0|0`, chart, true);
  expect(legend.enabled).toBe(false);
});

test('categories spread over the width below a chart, and take more rows when there are many', () => {
  const chart = chartWith([...'abcdefghij']);
  const legend = new oLegend('legendBox');
  chart.legendPoint = legend;
  setSerieLegend(legend, `${font}bottom|0|0`, chart, true);
  expect([legend.itemWidth, legend.width]).toEqual([66, 696]); // a tenth of 698, less 5 %
  setLegendHeight(chart);
  expect(legend.common).toMatchObject({ nColsCalculated: 10, nRowsCalculated: 1 });

  chart.AxisX.categories = Array.from({ length: 45 }, (_, at) => `${at}`);
  setLegendHeight(chart);
  expect(legend.common).toMatchObject({ nColsCalculated: 10, nRowsCalculated: 5 });
});

test('beside a chart they take one column more only when that is full', () => {
  const chart = chartWith([...'abcdefghij'], 'Sales');
  const legend = new oLegend('legendBox');
  chart.legendPoint = legend;
  setSerieLegend(legend, `${font}right|0|0`, chart, true);
  const columnsFor = (count: number) => {
    chart.AxisX.categories = Array.from({ length: count }, (_, at) => `${at}`);
    setLegendHeight(chart);
    return legend.common.nColsCalculated ?? 0;
  };
  expect([10, 30].map(columnsFor)).toEqual([1, 2]);
  expect(columnsFor(1000) * legend.itemWidth).toBeLessThanOrEqual(350); // the plot keeps half of the width
});

test('the legend of a pie lists its slices', () => {
  const chart = Object.assign(chartWith([...'abcdefghijklmnopqrstuvwxyz'], 'Sales'), { bLegendFromLegendPoint: true });
  chart.type = 'pie';
  chart.Legend = new oLegend('seriesBox');
  setSerieLegend(chart.Legend, `${font}top|0|0`, chart, true);
  setSeriesHeight(chart);
  const all = chart.Legend.common.heightCalculated;
  chart.AxisX.categories.length = 1;
  setSeriesHeight(chart);
  expect(all).toBeGreaterThan(chart.Legend.common.heightCalculated);
});

test('two legends below a chart share half of its height, of which each may use what the other one leaves', () => {
  const many = Array.from({ length: 300 }, (_, at) => `Customers ${at}`);
  const heights = (categories: string[], series: string[]) => {
    const chart = chartWith(categories, ...series);
    chart.Legend = new oLegend('seriesBox');
    chart.legendPoint = new oLegend('legendBox');
    for (const legend of [chart.Legend, chart.legendPoint]) setSerieLegend(legend, `${font}bottom|0|0`, chart, true);
    fitLegends(chart, 300);
    return [chart.Legend.common.heightCalculated, chart.legendPoint.common.heightCalculated] as const;
  };
  const [ofSeries, ofCategories] = heights(many, many);
  expect([ofSeries > 50, ofCategories > 50, ofSeries + ofCategories <= 150]).toEqual([true, true, true]);
  expect(heights(['a'], many)[0]).toBeGreaterThan(100);
  expect(heights(many, ['a'])[1]).toBeGreaterThan(100);
});
