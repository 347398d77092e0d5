import { expect, test } from 'vitest';
import { built, chartOf, serieOf } from '../points/testData';
import { arrangeSeries, chooseKind } from './gallery';
import { chooseView } from './view';

const series = [serieOf('Sales', '1@2'), serieOf('Costs', '3@4')];

function chartFor(gallery: string, effects: Record<number, string> = {}, version = '20200401', style = '') {
  const construction = chartOf(gallery, 'a@b', series, effects);
  Object.assign(construction.oPyramid, { chartUpdateCtrl: version, style });
  built(construction);
  for (const step of [arrangeSeries, chooseView, chooseKind]) step(construction);
  return construction.chart;
}

test('gallery words choose the kind of a chart and how it stacks', () => {
  const look = (gallery: string) => {
    const { type, stacking, labelMinToShow } = chartFor(gallery);
    return [type, stacking, labelMinToShow].join(' ');
  };
  expect(look('barStack#barStack@line')).toBe('column normal 0');
  expect(look('ganttStack100V10#ganttStack100V10')).toBe('bar percent 10');
  expect(look('barStack#barSide@barSide')).toBe('column  0');
  expect(look('areaStack#area@area')).toBe('area normal 0');
  expect(look('barSide#barSide|barIncSettings|1|255|65280|0|Total|0|barIncSettings|')).toBe('column normal 0');
  expect(look('barSide#barSide|barIncSettings|1|255|65280|0|Total|1|barIncSettings|')).toBe('waterfall  0');
});

test('some words say more', () => {
  expect(chartFor('radar#radar')).toMatchObject({ type: 'line', bPolar: true });
  expect(chartFor('ganttDepth#ganttDepth')).toMatchObject({ type: 'bar', grouping: false });
  expect(chartFor('barDepth#barDepth')).toMatchObject({ grouping: true, v3D_enabled: false });
  expect(chartFor('barDepth#barDepth', { 1: '0CLUSTER' })).toMatchObject({ grouping: false, v3D_enabled: true });
  expect(chartFor('pyramid#pyramid', {}, '', 'cone')).toMatchObject({ type: 'pyramid', neckWidth: '0%' });
  expect(chartFor('pyramid#pyramid', {}, '', 'funnel')).toMatchObject({ type: 'funnel', neckWidth: '30%' });
});

test.each([
  ['barSide#barSide', '10|20|30', '20200401', [10, 20, 30, 0]],
  ['barSide#barSide', '50', '20200401', [10, 10, 20, 25]],
  ['line#line@barSide', '50', '20200401', [10, 10, 20, 25]],
  ['gantt#gantt@line@barSide', '50', '20200401', [3, 0, 25, 0]], // several kinds are not turned
  ['pie#pie', '40', '20200401', [85, 0, 15, 0]],
  ['pie#pie', '40', '20190401', [45, 0, 40, 0]],
  ['barSide#barSide', '50', '-1', [3, 0, 25, 0]],
])('%s in three dimensions (%s, version %s) is seen from %j', (gallery, depth, version, view) => {
  const { v3D_alpha, v3D_beta, v3D_depth, v3D_viewDistance } = chartFor(gallery, { 1: '1', 2: depth }, version);
  expect([v3D_alpha, v3D_beta, v3D_depth, v3D_viewDistance]).toEqual(view);
});
