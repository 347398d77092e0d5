import { expect, test } from 'vitest';
import { built, chartOf, serieOf } from '../points/testData';
import { bareChart, chooseBehaviour, drawQuadrants } from './behaviourAndFrame';

const series = [serieOf('Sales', '1@2'), serieOf('Costs', '3@4')];

test('a chart moves and zooms where its definition says', () => {
  const behaviour = (zoom: string, doAnimation: string, masterDetail = 0) => {
    const construction = chartOf('line#line', 'a@b', series, { 26: zoom, 33: doAnimation });
    construction.oPyramid.masterDetail = masterDetail;
    chooseBehaviour(construction);
    const { ZoomXY, MultiSelect, animation } = construction.chart;
    return [ZoomXY, MultiSelect, Boolean(animation)];
  };
  expect(behaviour('101', '0')).toEqual([true, false, false]);
  expect(behaviour('102', '1')).toEqual([false, true, true]);
  expect(behaviour('100', '1', 1)).toEqual([false, false, false]);
});

test('small charts in cells are only a plot', () => {
  const construction = chartOf('barSide#barSide', 'a@b', series);
  Object.assign(construction.chart, { sSparklingType: 'bullet', marginLeft: 30 });
  bareChart(construction);
  const { AxisX, AxisY, marginTop, marginLeft } = construction.chart;
  expect([AxisX.enabled, AxisY.gridLineWidth, marginTop, marginLeft]).toEqual([false, 0, 8, 0]);
});

test('quadrants part a cloud in the middle, or where the definition says', () => {
  const construction = chartOf('scatter#scatter', 'a@b', series, { 20: '1' });
  construction.sAxisFrmt = construction.sAxisFrmt.replace('0||0|outside', '0|255,2,1,7|0|outside');
  built(construction);
  construction.chart.type = 'scatter';
  drawQuadrants(construction);
  const { AxisX, AxisY } = construction.chart;
  expect(AxisX.plotLines).toMatchObject([{ value: '50%', color: '#000000', width: '1', dashStyle: 'Solid' }]);
  expect(AxisY.plotLines).toMatchObject([{ value: '7', color: '#ff0000', width: '2', dashStyle: 'Dash' }]);
});
