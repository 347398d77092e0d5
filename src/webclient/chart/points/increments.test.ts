import { expect, test } from 'vitest';
import type { SerieData } from '../data/seriesData';
import type { oChart } from '../model/chart';
import type { ChartPoint } from '../model/series';
import { built, chartOf, serieOf } from './testData';

/** A chart of steps whose bars have no shape of their own. */
function chartWith(settings: string, points: string, ...series: SerieData[]): oChart {
  const gallery = `barSide#barSide|barIncSettings|1|${settings}|barIncSettings|`;
  const construction = chartOf(gallery, points, series);
  construction.sSerProps = construction.sSerProps.replaceAll(',32;', ',3;');
  construction.sAxisFrmt = construction.sAxisFrmt.replaceAll('Notation', '');
  return built(construction);
}

/** The heights of the visible bars, and of those below them. */
function heights(chart: oChart): unknown[][] {
  return chart.Series.oData.map(({ data }) =>
    (data as (ChartPoint | number | null)[]).map((point) => (typeof point === 'object' ? (point?.y ?? null) : point)),
  );
}

test('steps hang between the levels that they join', () => {
  const chartFor = (values: string) => chartWith('255|65280|0|Total|0', 'a@b@c', serieOf('Stock', values));
  const chart = chartFor('10@15@12');
  expect(chart).toMatchObject({ bBarInc: true, AxisX: { categories: ['a', 'b', 'c', 'Total'] } });
  expect(heights(chart)).toEqual([
    [10, 5, 3, 12],
    [null, 10, 12, null],
  ]);
  const [bars, base] = chart.Series.oData;
  expect(bars?.data).toMatchObject([
    { color: '#ff0000', yFormated: '<br/><b>10</b>', From: '' },
    { color: '#00ff00', From: '<br/>From 10', To: '<br/>To 15', Increase: '<br/>Increase 5' },
    { color: '#ff0000', yFmt: '-3' },
    { color: '#ff0000', yFormated: '<br/><b>12</b>' },
  ]);
  expect(bars?.eas).toEqual(['DD(0)', 'DD(1)', 'DD(2)', '']);
  expect(base).toMatchObject({ stack: bars?.stack, color: 'transparent', showInLegend: false });

  expect(heights(chartFor('15@15@15'))[0]).toEqual([15, 0.15, 0.15, 15]);
  expect(heights(chartFor('-5@-2@3'))).toEqual([
    [-5, -3, 3, 3],
    [null, -2, -2, null], // the last step has a part on either side of the axis
  ]);
});

test('whole bars show the level in between, under names of their own', () => {
  const shown = (count: number) => {
    const points = Array.from({ length: count }, (_, at) => `c${at}`).join('@');
    const levels = serieOf('Stock', points.replaceAll('c', '1'));
    const chart = chartWith('1|2|3|Q1°Sep°Q2°Sep°Year|0', points, levels);
    return [chart.AxisX.categories.join(' '), heights(chart)[0]?.join(' ')];
  };
  expect(shown(7)).toEqual(['c0 c1 c2 c3 Q1 c4 c5 c6 Q2', '10 1 1 1 13 1 1 1 16']);
  expect(shown(11)[0]).toBe('c0 c1 c2 c3 Q1 c4 c5 c6 Q2 c7 c8 c9 Cut 3 c10 Year');
});

test('the steps from one series to another lead from total to total', () => {
  const series = [serieOf('Plan', '4@6', { format: '0.0 <i>' }), serieOf('Actual', '5@8')];
  const { AxisX, Series, indName } = chartWith('255|65280|0|Total|1', 'a@b', ...series);
  expect([indName, ...AxisX.categories]).toEqual(['Plan', 'Plan', 'a', 'b', 'Actual']);
  expect(Series.oData).toMatchObject([
    { y: 10, dataF: '10.0 <i>', yFormated: '<br/><b>10.0 &lt;i&gt;</b>' },
    { y: 1, color: '#00ff00', eas: 'DD(0)', From: '<br/>From 10.0 &lt;i&gt;', To: '<br/>To 11.0 &lt;i&gt;' },
    { y: 2, Increase: '<br/>Increase 2.0 &lt;i&gt;' },
    { y: 13, isSum: true },
  ]);
});
