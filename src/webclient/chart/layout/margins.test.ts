import { expect, test } from 'vitest';
import type { oChart } from '../model/chart';
import { measureAxes } from './extents';
import { fitMargins } from './margins';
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
  const name = 'x'.repeat(30);
  const turned: Change = ({ AxisX }) => Object.assign(AxisX, { rotation: 45 });
  expect(marginsOf('line#line', {}, turned, `${name}@b`)[2]).toBe(widthOfText('1'.repeat(30)) + 5);

  // 30 letters are 235 pixels wide, and each of 6 names has 83: that makes four lines, and one more
  const wrapping: Change = ({ AxisX }) => Object.assign(AxisX, { bWordWrap: 1 });
  const words = 'some words that fill up a line';
  expect(marginsOf('line#line', {}, wrapping, `${words}@b@c@d@e@f`)[2]).toBe(5 * lineHeight * 1.25);
  expect(marginsOf('gantt#gantt', {}, turned, `${name}@b`)[3]).toBe(widthOfText(name) + 8 + 5);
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

test('a plot that is to be large has nothing around it but its texts', () => {
  expect(marginsOf('line#line', { 36: '1' })).toEqual([10, 10, twoLines, left]);
  const bare: Change = ({ AxisX, AxisY }) => {
    AxisX.enabled = false;
    AxisY.enabled = false;
  };
  expect(marginsOf('line#line', { 36: '1' }, bare)).toEqual([10, 10, 0, 10]);
});

test('totals of full stacks stand outside the plot', () => {
  const [top = 0, right = 0] = marginsOf('barStack100#barStack100');
  expect(marginsOf('barStack100#barStack100', { 15: '1' })[0]).toBe(top + lineHeight);
  expect(marginsOf('ganttStack100#ganttStack100', { 15: '1' })[1]).toBeCloseTo(right + 5 + 1.05 * widthOfText('400.0'));
  expect(marginsOf('areaStack100#areaStack100', { 15: '2' })[0]).toBeCloseTo(40 + 2.2 * lineHeight);
});
