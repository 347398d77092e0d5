import { expect, test } from 'vitest';
import type { oChart } from '../model/chart';
import { oLegend } from '../model/legend';
import type { FunnelPoint, SeriesEntry } from '../model/series';
import { drawModel, modelOf } from './testModel';

const shown = { dataLabels: { enabled: true } };

function labelsOf(model: oChart): (string | undefined)[] {
  return drawModel(model).series.flatMap(({ points }) => points.map(({ label }) => label?.text));
}

/** Three parts of four, one, and none. */
function pie(layout: string, legend = false): oChart {
  const slice = (name: string, y: number): SeriesEntry => ({ name, y, dataF: `$${y}`, ...shown });
  const model = modelOf('pie', 'Tea@Coffee@Cocoa', [slice('Tea', 30), slice('Coffee', 10), slice('Cocoa', 0)]);
  model.PieInf.Layout = layout.split(',');
  if (legend) model.Legend = new oLegend('seriesBox');
  return model;
}

test.each([
  ['a,0,1,0,0', 'Tea\n75%'], // shares
  ['a,0,0,1,0,2', 'Tea\n$30   (75%)'], // values
  ['a,0,0,1,1,2', '$30\n75%'],
  ['a,0,0,0,0,3', 'Tea\n$30'],
  ['a,0,1,0,1', '75%'], // no names
  ['a,0,1,0,1,5', '75%'],
  ['a,0,0,1,1,5', '$30'],
  ['a,0,0,0,0,0', undefined],
])('slices are labelled as their layout says: %s', (layout, first) => {
  const [tea, , cocoa] = labelsOf(pie(layout));
  expect(tea).toBe(first);
  expect(cocoa).toBeUndefined();
});

test('a legend names the slices instead of their labels, and not every slice has one', () => {
  const model = pie('a,0,1,0,0', true);
  expect(labelsOf(model)).toEqual(['75%', '25%', undefined]);
  model.AxisX.labelStep = 2;
  expect(labelsOf(model)).toEqual(['75%', undefined, undefined]);
});

test('names that end with the value say it once', () => {
  const model = pie('a,0,0,1,0,2');
  for (const slice of model.Series.oData) slice.name += `  ${slice.dataF}`;
  expect(labelsOf(model)[0]).toBe('Tea\n$30   (75%)');
});

test('the parts of a funnel are labelled like slices', () => {
  const data: FunnelPoint[] = [
    ['Tea', 30, '$30', '', ''],
    ['Coffee', 10, '$10', '', ''],
  ];
  const model = modelOf('funnel', 'Tea@Coffee', [{ data, ...shown }]);
  expect(labelsOf(model)).toEqual(['Tea\n$30', 'Coffee\n$10']);
});

test('other points show what their cells show', () => {
  const series = [{ data: [1200, 5], dataF: ['1,200 €', '5 €'], ...shown }];
  const model = modelOf('column', 'Tea@Coffee', series);
  expect(labelsOf(model)).toEqual(['1,200 €', '5 €']);
  model.labelMinToShow = 10;
  model.AxisY.formatPer = 'Notation';
  expect(labelsOf(model)).toEqual(['1.2k', undefined]);
  const shares = modelOf('line', 'Tea', [{ data: [0.24], dataF: ['24%'], ...shown }]);
  shares.AxisY.formatPer = 'Notation';
  expect(labelsOf(shares)).toEqual(['24%']);
});

test('dots and bubbles tell where they stand', () => {
  const dot = { data: [{ x: 3, y: 5, dataF: ['$3', '$5'] }], ...shown };
  expect(labelsOf(Object.assign(modelOf('scatter', 'Tea', [dot]), { bScatter: true }))).toEqual(['$3 , $5']);
  const bubble: Partial<SeriesEntry> = { data: [[0, 5, 9]], dataF: ['', '$5', '$9'], ...shown };
  expect(labelsOf(modelOf('bubble', 'Tea', [bubble]))).toEqual(['$9 , $5']);
});

test.each([
  ['column', { x: 100, y: 225 }],
  ['bar', { x: 100 }],
])('labels of %s charts can stand at a quarter of the axis', (type, place) => {
  const dataLabels = { enabled: true, desplazaLabel: '25%' };
  const model = modelOf(type, 'Tea@Coffee', [
    { type: type as 'bar', data: [20, 150], dataF: ['20', '150'], dataLabels },
  ]);
  expect(drawModel(model).series[0]?.points[0]?.label).toMatchObject(place);
});
