import { expect, test } from 'vitest';
import type { Construction } from '../construction/construction';
import type { oChart } from '../model/chart';
import { finishMargins } from './finalMargins';
import { laidOut } from './testLayout';

function finished(gallery: string, margins: number[], chart: Partial<oChart> = {}, change: Partial<Construction> = {}) {
  const construction = Object.assign(laidOut(gallery, 'a@b', ['1@2']), change);
  const [marginTop, marginRight, marginBottom, marginLeft] = margins;
  Object.assign(construction.chart, { marginTop, marginRight, marginBottom, marginLeft }, chart);
  finishMargins(construction);
  return ['marginTop', 'marginRight', 'marginBottom', 'marginLeft'].map((side) => construction.chart[side as 'zoom']);
}

function withVersion(version: string): Partial<Construction> {
  return { oPyramid: { ...laidOut('pie#pie', 'a', ['1']).oPyramid, chartUpdateCtrl: version } };
}

test('margins are whole pixels, and those of pies depend on the version', () => {
  expect(finished('line#line', [20.2, 5, 6, 7.5])).toEqual([21, 5, 6, 8]);
  expect(finished('pie#pie', [20, 20, 50, 20])).toEqual([22, 22, 55, 22]);
  expect(finished('pie#pie', [20, 20, 50, 20], {}, withVersion('20190501'))).toEqual([16, 16, 40, 16]);
});

test('margins leave a plot', () => {
  const size = { width: 400, height: 300 };
  expect(finished('line#line', [240, 10, 60, 10], size)).toEqual([160, 10, 40, 10]);
  expect(finished('line#line', [200, 10, 200, 10], size)).toEqual([100, 10, 100, 10]);
  expect(finished('line#line', [240, 10, 60, 10], { ...size, bIWasParetto: true })[0]).toBe(165);
});

test('a large plot gets a little air, more for the texts around a pie', () => {
  expect(finished('line#line', [10, 5, 20, 50], { maximizar: true })).toEqual([10, 10, 25, 60]);
  const pie = (layout: string) => {
    const { PieInf } = laidOut('pie#pie', 'a', ['1']).chart;
    return finished('pie#pie', [20, 5, 5, 8], { maximizar: true, PieInf: { ...PieInf, Layout: layout.split(',') } });
  };
  expect(pie(',35,0,0,0,3')).toEqual([35, 33, 22, 42]); // 31, 30, 20 and 38, and a tenth more
  expect(pie(',35,0,0,1,0')).toEqual([24, 11, 11, 20]);
});

test('trends in value cells have no margins', () => {
  expect(finished('line#line', [10, 5, 20, 50], {}, { indexDIV: 'divCELL3_Trend' })).toEqual([0, 0, 0, 0]);
});
