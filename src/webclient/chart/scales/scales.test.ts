import { afterEach, expect, test } from 'vitest';
import { page } from '../../../page';
import type { Construction } from '../construction/construction';
import { measureAxes } from '../layout/extents';
import type { oAxis } from '../model/axis';
import { oChart } from '../model/chart';
import { drawModel, modelOf } from '../options/testModel';
import { dotScale } from './dotScale';
import { valueScale } from './valueScale';

afterEach(() => {
  page.objOptions = {};
});

const automatic = { bMinCalc: true, bMaxCalc: true };
const fixed = { bMinCalc: false, bMaxCalc: false };

type Case = [
  what: string,
  min: number,
  max: number,
  axis: Partial<oAxis>,
  scale: [min?: number, max?: number, interval?: number],
];

test.each<Case>([
  ['from 0 on', 0, 1234, automatic, [0, undefined, 300]],
  ['from the smallest value on', 57, 1234, automatic, [50, undefined, 300]],
  ['in small numbers', 3.7, 30, { ...automatic, format: '#,##0.0' }, [3.7, undefined, 3.7]],
  ['below 0, where nothing is cut off', -57, 1234, automatic, [-60, undefined, 50]],
  ['below 0 in steps that short labels show', -68, 1355, { ...automatic, format: 'Notation' }, [-70, undefined, 300]],
  ['between fixed bounds', 0, 1234, { ...fixed, dMin: 0, dMax: 1000, step: 100 }, [0, 1000, 100]],
  ['between fixed bounds around 0', -90, -5, { ...fixed, dMin: -100, dMax: 10 }, [-100, 0, undefined]],
  ['between fixed bounds on both sides of 0', -90, 400, { ...fixed, dMin: -100, dMax: 500 }, [-100, 500, undefined]],
  ['between fixed bounds that all values are below', -90, -5, { ...fixed, dMin: 0, dMax: 100 }, [0, 100, undefined]],
  ['in five parts', 0, 1234, { ...automatic, numSep: 5 }, [0, 1500, 300]],
  ['in one part', 0, 1234, { ...automatic, numSep: 1 }, [0, 2000, 1000]],
  ['without a step that is far too small', 0, 1234, { ...automatic, step: 10 }, [0, undefined, 300]],
  ['as it suits', 200, 300, { bMinCalc: false, dMin: 0 }, [undefined, undefined, undefined]],
])('an axis of values is scaled %s', (_, min, max, settings, expected) => {
  const model = new oChart();
  Object.assign(model.AxisY, { minAuto: settings.bMinCalc ? min : null }, settings);
  const scale = valueScale(model.AxisY, model)?.({ min, max });
  expect([scale?.min, scale?.max, scale?.tickInterval]).toEqual(expected);
});

test('stacks of shares end at 100, and gaps leave room below', () => {
  const model = Object.assign(new oChart(), { stacking: 'percent' });
  expect(valueScale(model.AxisY, model)?.({ min: 0, max: 100 })).toMatchObject({ min: 0, max: 100 });
  const broken = new oChart();
  broken.Series.oData = [{ name: 'Sales', data: [-250, null, 1234] }];
  Object.assign(broken.AxisY, automatic, { minAuto: -250 });
  expect(valueScale(broken.AxisY, broken)?.({ min: -250, max: 1234 })).toMatchObject({ min: -400, tickInterval: 200 });
  Object.assign(broken.AxisY, { minAuto: -0.97 });
  expect(valueScale(broken.AxisY, broken)?.({ min: -0.97, max: 2.7 })).toMatchObject({ min: -0.97 });
});

test('a line in a cell fills it', () => {
  const model = Object.assign(new oChart(), { type: 'line', widerBy: 0.01 });
  Object.assign(model.AxisY, automatic, { minAuto: 12 });
  const scaleFor = valueScale(model.AxisY, model);
  const { min, tickInterval, startOnTick, endOnTick } = scaleFor?.({ min: 12, max: 87 }) ?? {};
  expect([min, tickInterval]).toEqual([expect.closeTo(11.7564), expect.closeTo(17.574)]);
  expect([startOnTick, endOnTick]).toEqual([false, false]);
  Object.assign(model, { type: 'area' });
  model.AxisY.minAuto = 118;
  const same = valueScale(model.AxisY, model)?.({ min: 118, max: 118 });
  expect(same?.min, 'an area of equal values shows').toBeLessThan(118);
});

test.each<Case>([
  ['from 0 on', 0, 1234, {}, [0, undefined, 240]],
  ['a little below the first dot', 40, 1234, {}, [30, undefined, 240]],
  ['in four parts', 12, 87, { numSep: 4 }, [10, 90, 20]],
  ['in four parts that reach the last dot', 0, 1234, { numSep: 4 }, [0, 1240, 310]],
])('the axis below dots is scaled %s', (_, min, max, settings, expected) => {
  const model = new oChart();
  Object.assign(model.AxisX, automatic, settings);
  const scale = dotScale(model)?.({ min, max });
  expect([scale?.min, scale?.max, scale?.tickInterval]).toEqual(expected);
  model.Series.oData = [{ name: 'One dot' }];
  expect(dotScale(model)?.({ min: 870, max: 870 })).toMatchObject({ min: 0, max: 1000 });
});

const byItself = { bMinCalc: false, bMaxCalc: true };

test.each<[what: string, type: string, values: number[], axis: Partial<oAxis>, labels: string]>([
  ['counts', 'column', [1, 0, 2, 1], { ...byItself, format: '#,##0' }, '0 1 2 3'],
  ['counts from the smallest on', 'column', [4, 5, 7], { ...automatic, format: '#,##0' }, '3 4 5 6 7 8'],
  ['no complaints at all', 'column', [0, 0], { ...byItself, format: '#,##0' }, '0 1'],
  ['thousands', 'column', [900, 2100], { ...automatic, format: '#,##0', scaleUnit: 1000 }, '0 1 2 3'],
  ['whole shares', 'column', [0.01, 0.02], { ...byItself, format: '#0%' }, '0% 1% 2% 3%'],
  [
    'shares smaller than the mask shows',
    'column',
    [0.001, 0.004],
    { ...byItself, format: '#0%' },
    '0.0% 0.1% 0.2% 0.3% 0.4% 0.5%',
  ],
  [
    'steps finer than the mask shows',
    'column',
    [1, 2],
    { ...byItself, format: '#,##0', step: 0.5 },
    '0.0 0.5 1.0 1.5 2.0 2.5',
  ],
  ['shares near 100 %', 'line', [0.9961, 0.9989], { ...automatic, format: '#0.00%' }, '80.00% 100.00%'],
  ['small bars', 'column', [0.0075, 0.0096], { ...automatic, format: '#0.0%' }, '0.7% 0.8% 0.9% 1.0% 1.1%'],
  [
    'small values below 0',
    'line',
    [-0.0035, 0.0043],
    { ...automatic, format: '#0.0%' },
    '-0.4% -0.2% 0.0% 0.2% 0.4% 0.6%',
  ],
  ['a great loss', 'line', [-1.1247, 2.4708], { ...automatic, format: '#0%' }, '-200% -100% 0% 100% 200% 300%'],
])('an axis covers all values and tells its numbers apart: %s', (_, type, values, settings, labels) => {
  const model = modelOf(type, values.join('@'), [{ data: values }]);
  Object.assign(model.AxisY, settings);
  measureAxes({ chart: model } as Construction);
  const [axis] = drawModel(model).yAxis;
  expect(axis?.ticks.map(({ text }) => text).join(' ')).toBe(labels);
});

test('a line beside stacks of shares shows its own values; these stacks begin at 0', () => {
  const stack = { type: 'column', stack: '1Y' } as const;
  const line = { type: 'line', stacking: null, yAxis: 1 } as const;
  const model = modelOf('column', 'Tea@Coffee', [
    { ...stack, data: [1500, 900] },
    { ...stack, data: [700, 2000] },
    { ...line, data: [0.2, 0.3] },
  ]);
  Object.assign(model, { stacking: 'percent' });
  for (const axis of [model.AxisY, model.AxisY2]) Object.assign(axis, automatic, { format: '#0%' });
  measureAxes({ chart: model } as Construction);
  const labels = drawModel(model).yAxis.map(({ ticks }) => ticks.map(({ text }) => text).join(' '));
  expect(labels).toEqual(['0% 20% 40% 60% 80% 100%', '18% 24% 30% 36%']);
});

test.each<[values: [min: number, max: number], end: number]>([
  [[0.005, 0.012], 0.015],
  [[0.001, 0.004], 0.0048],
])('a single series of small dots lies on its axis', ([min, max], end) => {
  const model = new oChart();
  Object.assign(model.AxisX, automatic, { format: '#0.0%' });
  model.Series.oData = [{ name: 'Dots' }];
  expect(dotScale(model)?.({ min, max })).toMatchObject({ min: 0, max: end });
});
