import { expect, test } from 'vitest';
import { page } from '../../../page';
import { getSeries } from './seriesOptions';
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

test('titles stand around the plot; without data there is only the message', () => {
  const model = modelOf('column', 'Tea', [{ data: [10] }]);
  model.Title.text = 'Sales';
  model.AxisY.title.text = 'Amount';
  page.gsNoDataMsg = 'No data';
  const texts = () => {
    drawModel(model);
    return [...document.querySelectorAll('#DTD1_CHART text')].map(({ textContent }) => textContent);
  };
  expect(texts()).toEqual(expect.arrayContaining(['Sales', 'Amount']));
  model.Series.oData = [{ name: 'Sales', data: [null] }];
  expect(texts()).toContain('No data');
  expect(texts()).not.toContain('Amount');
});

test('points with alarms show their pictures', () => {
  const imgAlarm = { symbol: 'url(red.png)', width: 16, height: 16 };
  drawModel(modelOf('column', 'Tea@Coffee', [{ data: [10, { y: 30, imgAlarm }] }]));
  const pictures = [...document.querySelectorAll('#DTD1_CHART image')];
  expect(pictures.map((picture) => picture.getAttribute('href'))).toEqual(['red.png']);
});

test('turned labels stand above their points, others are shifted', () => {
  const turned = { enabled: true, rotation: 90, lblSerieMaxPixel: 40 } as const;
  const model = modelOf('column', 'Tea', [
    { data: [10], type: 'column', dataLabels: turned },
    { data: [10], type: 'bar', dataLabels: { enabled: true, desplazaLabel: 12 } },
  ]);
  expect(getSeries(model).map(({ dataLabels }) => [dataLabels?.rotation, dataLabels?.x, dataLabels?.y])).toEqual([
    [270, undefined, expect.closeTo(-28.4)],
    [0, 12, undefined],
  ]);
});
