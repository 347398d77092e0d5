import { expect, test } from 'vitest';
import type { oChart } from '../model/chart';
import { FontWidthPixel } from '../model/textSizes';
import { measureAxes } from './extents';
import { fitMargins } from './margins';
import { widenForNames } from './roomOfNames';
import { laidOut, lineHeight, storedFont, widthOfText } from './testLayout';

type Change = (chart: oChart) => void;

/** The margins at the top, right, bottom and left. Definitions start with 40, 20, 30 and 10. */
function marginsOf(gallery: string, effects: Record<number, string> = {}, change?: Change, points = 'a@b@c') {
  const construction = laidOut(gallery, points, ['300@20@1', '100@20@1'], effects);
  const { chart } = construction;
  change?.(chart);
  measureAxes(construction);
  fitMargins(construction);
  return [chart.marginTop, chart.marginRight, chart.marginBottom, chart.marginLeft];
}

const left = widthOfText('300.0 ') + 10;
const twoLines = 2 * lineHeight * 1.25;

test('margins have room for the labels of the axes', () => {
  expect(marginsOf('line#line')).toEqual([40, 20, twoLines, left]);
  expect(marginsOf('pie#pie')).toEqual([40, 20, 30, 10]);
  const secondAxis: Change = ({ AxisY2, Series }) => {
    Object.assign(AxisY2, { enabled: true, format: '0.0' });
    Object.assign(Series.oData[1] ?? {}, { yAxis: 1 });
  };
  expect(marginsOf('line#line', {}, secondAxis)).toEqual([40, left, twoLines, left]);
});

test('names of categories are turned, or broken into lines', () => {
  const wrapping: Change = ({ AxisX }) => Object.assign(AxisX, { bWordWrap: 1 });
  const words = 'some words that fill up a line'; // each of 6 names has room for less than 10 letters
  expect(marginsOf('line#line', {}, wrapping, `${words}@b@c@d@e@f`)[2]).toBe(5 * lineHeight * 1.25);

  const turned = (name: string, rotation: number) =>
    marginsOf('line#line', {}, ({ AxisX }) => Object.assign(AxisX, { rotation }), `a@${name}`)[2];
  expect(turned('ten digits', 90)).toBe(widthOfText('ten digits') + lineHeight + 8);
  expect(turned('name of twenty chars', 30)).toBe(widthOfText('name of twenty chars') + 5);
  expect(turned('x'.repeat(80), 90)).toBeLessThanOrEqual(0.6 * 300 + lineHeight + 8);
});

test('names beside lying bars end early when they would take too much of the chart', () => {
  const left = (name: string) => marginsOf('gantt#gantt', {}, undefined, `${name}@b`)[3];
  expect(left('ten digits')).toBe(widthOfText('ten digits') + 10 + 5);
  expect(left('x'.repeat(80))).toBeLessThanOrEqual(0.4 * 600 + 8 + 5);
});

test('beside lying bars there is room for the widest letters, but not in a narrow place', () => {
  const left = (width: number) => {
    document.body.innerHTML = `<div id="DTD1_CHART" style="width:${width}px"></div>`;
    const construction = laidOut('gantt#gantt', 'ten digits@b', ['1@2']);
    Object.assign(construction.chart, { marginLeft: 50, width: 0 });
    construction.chart.AxisX.labels.common.style = { fontFamily: 'carlito', fontSize: '13px' };
    widenForNames(construction);
    return construction.chart.marginLeft;
  };
  const letters = FontWidthPixel('M'.repeat(10), { fontFamily: 'carlito', fontSize: '13px' });
  expect([left(600), left(200), left(100)]).toEqual([letters + 8, 80, 50]);
});

test('legends have their own room', () => {
  const row = lineHeight * 1.1;
  const legend = (place: string) => ({ 5: `${storedFont}${place}|0|0` });
  const item = widthOfText('0000:Series 0');
  expect(marginsOf('line#line', legend('bottom'))[2]).toBe(twoLines + row);
  expect(marginsOf('line#line', legend('left'))[3]).toBe(left + item);
  expect(marginsOf('line#line', legend('right'))[1]).toBe(20 + item);
  const titled: Change = ({ Title }) => {
    Title.enabled = true;
    Title.common.style = { fontFamily: 'monospace', fontSize: '26px' }; // twice as wide as the others
  };
  expect(marginsOf('line#line', legend('top'), titled)[0]).toBeCloseTo(widthOfText('AA') * 1.3 + 10 + row);
});

test('the legend of many series leaves half of the height, and then names have no more than they need', () => {
  const many: Change = ({ Series }) => {
    Series.oData = Array.from({ length: 200 }, (_, at) => ({ ...Series.oData[0], name: `Series ${at}` }));
  };
  const [, , bottom = 0] = marginsOf('line#line', { 5: `${storedFont}bottom|0|0` }, many);
  expect(bottom).toBeGreaterThan(100);
  expect(bottom).toBeLessThanOrEqual(300 / 2 + 1.5 * lineHeight);
});

test('a plot that is to be large has nothing around it but its texts', () => {
  expect(marginsOf('line#line', { 36: '1' })).toEqual([10, 10, twoLines, left]);
  const bare: Change = ({ AxisX, AxisY }) => {
    AxisX.enabled = false;
    AxisY.enabled = false;
  };
  expect(marginsOf('line#line', { 36: '1' }, bare)).toEqual([10, 10, 5, 10]);
});

test('totals of full stacks stand outside the plot', () => {
  const [top = 0] = marginsOf('barStack100#barStack100');
  const [, right = 0] = marginsOf('ganttStack100#ganttStack100');
  expect(marginsOf('barStack100#barStack100', { 15: '1' })[0]).toBe(top + lineHeight);
  const narrow = marginsOf('barStack100#barStack100', { 15: '1' }, undefined, 'a@'.repeat(60));
  expect(narrow[0], 'they are turned').toBe(top + widthOfText('400.0'));
  expect(marginsOf('ganttStack100#ganttStack100', { 15: '1' })[1]).toBeCloseTo(right + 5 + 1.05 * widthOfText('400.0'));
  expect(marginsOf('areaStack100#areaStack100', { 15: '2' })[0]).toBeCloseTo(40 + 2.2 * lineHeight);
});
