import { expect, test } from 'vitest';
import type { oAxis } from '../model/axis';
import { oLegend } from '../model/legend';
import { drawModel, modelOf } from './testModel';

/** The labels of an axis from 0, or below, to the value, with a tick at every interval. */
function valueLabels(settings: Partial<oAxis>, [min, max, tickInterval]: [number, number, number], more = {}): string {
  const model = Object.assign(modelOf('column', 'Tea', [{ data: [max] }]), more);
  Object.assign(model.AxisY, settings);
  const [axis] = drawModel(model).yAxis;
  axis?.update({ min, max, tickInterval });
  return axis?.ticks.map(({ text }) => text).join(' ') ?? '';
}

test('values are labelled in the format and unit of their axis', () => {
  expect(valueLabels({ format: '#,##0;(#,##0);0.0' }, [-500, 500, 500])).toBe('(500) 0.0 500');
  expect(valueLabels({ format: '#,##0', scaleUnit: 1000 }, [0, 50000, 25000])).toBe('0 25 50');
  expect(valueLabels({ format: '#0%' }, [0, 100, 50], { stacking: 'percent' })).toBe('0% 50% 100%');
});

test('shortened labels have decimals from the first that needs one on', () => {
  expect(valueLabels({ format: 'Notation' }, [0, 7500, 2500])).toBe('0 2.5k 5.0k 7.5k');
  expect(valueLabels({ format: 'Notation' }, [0, 4000, 2000])).toBe('0 2k 4k');
  const shares = { format: 'Notation', fmtIndic: '#0%', minData: 0.1, maxData2: 0.4 };
  expect(valueLabels(shares, [0, 0.4, 0.2])).toBe('0% 20% 40%');
});

test('lying bars leave out names, counted from the last; a legend of the categories has their numbers', () => {
  const names = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h', 'i'];
  const model = modelOf('bar', names.join('@'), [{ data: names.map(() => 1) }]);
  const labels = () => drawModel(model).xAxis.ticks.map(({ text }) => text);
  model.AxisX.labelStep = 3;
  expect(labels()).toEqual(['c', 'f', 'i']);
  model.legendPoint = new oLegend('legendBox');
  expect(labels()).toEqual(['3', '6', '9']);
});

test('stacks show their totals, turned like the labels of their series', () => {
  const label = { style: { fontSize: '11px' }, rotation: 90 } as const;
  const model = modelOf('column', 'Tea@Coffee', [
    { data: [1000, 20], type: 'column', stack: '1Y', dataLabels: label },
    { data: [500, 30], type: 'column', stack: '1Y' },
    { data: [7, 7], type: 'area', stack: '1Y' },
  ]);
  Object.assign(model, { stacking: 'normal', iTotalStacked: 1 });
  const totals = () => drawModel(model).totals.map(({ text, rotation }) => [text, rotation]);
  expect(totals()).toEqual([
    ['1,500', 270],
    ['50', 270],
  ]);
  model.iTotalStacked = 2;
  expect(totals()).toEqual([
    ['7', 0],
    ['7', 0],
  ]);
});
