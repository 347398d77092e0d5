import { expect, test } from 'vitest';
import type { Construction } from '../construction/construction';
import type { oChart } from '../model/chart';
import { measureAxes } from './extents';
import { laidOut, widthOfText } from './testLayout';

function measured(construction: Construction, change: Partial<oChart['AxisY']> = {}): oChart {
  Object.assign(construction.chart.AxisY, change);
  measureAxes(construction);
  return construction.chart;
}

test('an axis knows its smallest and largest value and the width of its labels', () => {
  const { AxisY, AxisY2 } = measured(laidOut('line#line', 'a@b@c', ['-1000@5@20', '7@null@']), { bMinCalc: true });
  expect(AxisY).toMatchObject({
    minData: -1000,
    maxData2: 20,
    minAuto: -1000,
    maxFormated: '-1000.0',
    fmtIndic: '0.0',
  });
  expect(AxisY.maxData).toBe(widthOfText('-1000.0 '));
  expect(AxisY.maxPixelsSize).toBe(widthOfText('-1000.0 ') + 10);
  expect([AxisY2.minData, AxisY2.maxData]).toEqual([undefined, undefined]);
});

test('below 0, stacked values lie on each other by themselves, and areas on areas', () => {
  const gallery = 'barStack#barStack@barStack@barStack@barStack@areaStack';
  const stacks = laidOut(gallery, 'a', ['8200', '3100', '-800', '-900', '-1000']);
  expect(measured(stacks, { bMinCalc: true }).AxisY).toMatchObject({ minAuto: -1700, maxData2: 11_300 });
});

test('the labels of an axis are as wide as what it says', () => {
  const width = (gallery: string, change: Partial<oChart['AxisY']> = {}) =>
    measured(laidOut(gallery, 'a@b', ['900@9', '800@8']), change).AxisY.maxData;
  expect(width('barStack#barStack')).toBe(widthOfText('1700.0 '));
  expect(width('barStack100#barStack100')).toBe(widthOfText('100.0 '));
  expect(width('line#line', { scaleUnit: 100 })).toBe(widthOfText('9.0 '));
  expect(width('line#line', { bMaxCalc: false, dMax: 12_345 })).toBe(widthOfText('12345.0 '));
  const steps = 'barSide#barSide|barIncSettings|1|255|65280|0|Total|1|barIncSettings|';
  expect(width(steps)).toBe(widthOfText('909.0 ')); // 909 fall to 808
});

test('a percentage shows as such where numbers are shortened', () => {
  const construction = laidOut('line#line', 'a@b', ['0.2@0.4']);
  for (const entry of construction.chart.Series.oData) entry.dataFmt = ['#0%', '#0%'];
  expect(measured(construction, { format: 'Notation' }).AxisY).toMatchObject({ fmtIndic: '#0%', maxFormated: '40%' });
});

test('the widest label of a series tells how much room its labels need', () => {
  const construction = laidOut('line#line', 'a@b@c@d', ['1@222@3@4']);
  const [entry] = construction.chart.Series.oData;
  Object.assign(entry?.dataLabels ?? {}, { enabled: true });
  measured(construction);
  expect(entry?.dataLabels?.lblSerieMaxPixel).toBe(widthOfText('$222'));
});
