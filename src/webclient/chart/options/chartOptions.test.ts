import { expect, test } from 'vitest';
import { drawModel, modelOf } from './testModel';

test('a model is drawn, and rides along', () => {
  const model = modelOf('column', 'Tea@Coffee', [
    { name: 'Sales', data: [10, 30] },
    { name: 'Costs', data: [5, { y: 20 }], type: 'line' },
  ]);
  const { series, xAxis, spec } = drawModel(model);
  expect(series.map(({ kind, points }) => [kind, points.map(({ y }) => y)])).toEqual([
    ['column', [10, 30]],
    ['line', [5, 20]],
  ]);
  expect(xAxis.ticks.map(({ text }) => text)).toEqual(['Tea', 'Coffee']);
  expect(spec.model).toBe(model);
});
