import { expect, test } from 'vitest';
import { getPlotOptions } from './plotOptions';
import { modelOf } from './testModel';

test.each([
  [0.5, 15, 50],
  [-2, 45, 56.7], // larger
  [2, 5, 10], // smaller
])('with a factor of %d, bubbles have from %d to %d pixels', (BubbleSizeFactor, minSize, maxSize) => {
  const model = Object.assign(modelOf('bubble', 'Tea', []), { BubbleSizeFactor });
  expect(getPlotOptions(model)?.bubble).toEqual({ minSize, maxSize: expect.closeTo(maxSize, 1) });
});

test('slices are pulled out as far as the definition says, or by a share of the plot', () => {
  const model = modelOf('pie', 'Tea', []);
  const distance = (layout: string, exploded = '') => {
    Object.assign(model.PieInf, { Layout: layout.split(','), Exp: exploded.split(',') });
    return getPlotOptions(model)?.pie?.slicedOffset;
  };
  expect([distance('a,0,0,0,0,3,0,-7'), distance('a', '0,1'), distance('a')]).toEqual([7, 5, 0]);
  model.iChartG8 = 3; // the web designer
  expect(distance('a,0,0,0,0,3,0,0')).toBe(24); // of 300 pixels
});
