import { expect, test } from 'vitest';
import type { oAxis } from '../model/axis';
import { fitLabels } from './crowdedLabels';
import { laidOut } from './testLayout';

/** The turns of the labels of each series, which are so many pixels wide, in a plot of 300 pixels. */
function turns(gallery: string, count: number, widths: number[], version = '20200401', autoRotation: 0 | 90 = 90) {
  const points = Array.from({ length: count }, (_, at) => at + 1).join('@');
  const construction = laidOut(
    gallery,
    points,
    widths.map(() => points),
    {},
    version,
  );
  const { chart } = construction;
  document.body.innerHTML = '<div id="DTD1_CHART" style="width:299px"></div>';
  Object.assign(chart, { width: 0, marginLeft: 0, marginRight: 0 });
  for (const [at, { dataLabels }] of chart.Series.oData.entries())
    Object.assign(dataLabels ?? {}, { enabled: true, rotation: '', autoRotation, lblSerieMaxPixel: widths[at] });
  fitLabels(construction);
  return chart.Series.oData.map(({ dataLabels }) => dataLabels?.rotation);
}

test('labels are turned when there is no room for them side by side', () => {
  expect(turns('barSide#barSide', 20, [10, 10])).toEqual(['', '']);
  expect(turns('barSide#barSide', 30, [10, 10])).toEqual([90, 90]);
  expect(turns('barSide#barSide', 10, [40, 1])).toEqual([90, '']);
  expect(turns('barSide#barSide', 30, [10, 10], '20190600')).toEqual(['', '']);
  expect(turns('barSide#barSide', 30, [10, 10], '20200401', 0)).toEqual(['', '']);
  expect(turns('barStack#barStack', 30, [10, 10])).toEqual(['', '']);
});

test('names are left out when the chosen step has no room for them', () => {
  const isForced = (axis: Partial<oAxis>) => {
    const points = Array.from({ length: 20 }, () => 'abcdefghij').join('@');
    const construction = laidOut('line#line', points, [points.replaceAll('abcdefghij', '1')]);
    Object.assign(construction.chart, { maximizar: true, marginLeft: 0, marginRight: 0 });
    Object.assign(construction.chart.AxisX, { labelStep: 1, iRowsCalculated: 2 }, axis);
    fitLabels(construction);
    return construction.chart.AxisX.bForceAutoStep;
  };
  expect(isForced({})).toBe(1); // 20 names of 78 pixels in 600
  for (const axis of [{ labelStep: 2 }, { labelStep: 0 }, { rotation: 90 }] as const)
    expect(isForced(axis)).toBeUndefined();
});
