import { expect, test } from 'vitest';
import { built, chartOf, serieOf } from '../points/testData';
import { arrangeSeries, chooseKind } from './gallery';
import { paintPlainLines } from './marks';
import { mirrorBars, orderSeries, putSmallestInFront } from './seriesAndLegendOrder';
import { drawStretches, nameStretches } from './stretches';
import { styleSeries } from './styleSeries';

const series = [...'ABCD'].map((name) => serieOf(name, '1@2'));

function ordered(words: string, effects: Record<number, string> = {}, version = '20200401') {
  const construction = chartOf(`${words.split('@', 1)[0]}#${words}`, 'a@b', series, effects);
  construction.oPyramid.chartUpdateCtrl = version;
  built(construction);
  for (const step of [arrangeSeries, chooseKind, styleSeries, orderSeries, mirrorBars]) step(construction);
  return construction.chart;
}

test.each([
  ['barStack@barStack@barStack@line', '', 'C0 B1 A2 D3'],
  ['areaStack@areaStack@areaStack@areaStack', '', 'A0 B1 C2 D3'],
  ['areaStack100@areaStack100@areaStack100@areaStack100', '', 'D0 C1 B2 A3'],
  ['barStack@areaStack@barStack@areaStack', '', 'C0 D1 A2 B3'],
  ['barStack@barStack@barStack@line', 'CLUSTER', 'C4 B3 A2 D1'],
  ['barDepth@barDepth@barDepth@barDepth', 'CLUSTER', 'A4 B3 C2 D1'],
  ['barDepth@barDepth@barDepth@line', 'CLUSTER', 'A B C D1'],
  ['barSide@barSide@barSide@barSide', '', 'A B C D'],
  ['area@area@area@area', '', 'A4 B3 C2 D1'],
  ['gantt@gantt@gantt@gantt', '', 'A3 B2 C1 D0'],
])('the series %s (%s) are drawn as %s', (words, depth, order) => {
  const { oData } = ordered(words, { 1: depth }).Series;
  expect(oData.map(({ name, index }) => `${name}${index ?? ''}`).join(' ')).toBe(order);
});

test('lying bars go upwards', () => {
  const { AxisX, Series } = ordered('gantt@gantt@gantt@gantt');
  expect(AxisX.categories).toEqual(['b', 'a']);
  expect(Series.oData[0]).toMatchObject({ data: [2, 1], dataF: ['$2', '$1'], eas: ['DD(1)', 'DD(0)'] });
  expect(ordered('ganttStack@ganttStack@ganttStack@ganttStack').AxisX.categories).toEqual(['a', 'b']);
});

test('series with small values may stand in front', () => {
  const construction = chartOf('line#line', 'a@b', [serieOf('A', '50@1'), serieOf('B', '10@'), serieOf('C', '30@2')]);
  construction.oPyramid.minOnTop = '1';
  built(construction);
  putSmallestInFront(construction);
  expect(construction.chart.Series.oData.map(({ zIndex }) => zIndex)).toEqual([1, 3, 2]);
});

test('a line with alarms leaves its line and its place in the legend to its stretches', () => {
  const alarmed = serieOf('Sales', '1@2@3', { dataAlarmColor: '#111111,#222222,#333333X#,#,#' });
  const shown = (word: string) => {
    const construction = chartOf(`${word}#${word}`, 'a@b@c', [alarmed], { 16: '1', 17: '1' });
    built(construction);
    const steps = [arrangeSeries, chooseKind, styleSeries, drawStretches, paintPlainLines, nameStretches];
    for (const step of steps) step(construction);
    return construction.chart.Series.oData;
  };
  expect(shown('line')).toMatchObject([
    { name: 'Sales', lineWidth: 0, showInLegend: false, marker: { enabled: true }, data: [{ y: 1 }, {}, {}] },
    { name: 'Sales', lineWidth: 2, showInLegend: true, marker: { enabled: false }, color: '#222222' },
    { name: 'Sales', lineWidth: 2, showInLegend: false, marker: { enabled: false } },
  ]);
  expect(shown('area')[0]?.data).toMatchObject([{ y: null }, { y: null }, { y: null }]);
});
