/** The numbers at the ends of axes. These go on to the next readable ones, which may be longer than all values. */
import { fitScale, fittedTo } from '../../../surroundings/drawing/scale';
import type { AxisSpec, Range } from '../../../surroundings/drawing/surface';
import { numberFormatter } from '../../common/masks/formatNumber';
import { maskForSteps } from '../../common/masks/shownSteps';
import type { oChart } from '../model/chart';
import { type PointData, plottedValue } from '../model/series';
import { FontWidthPixel } from '../model/textSizes';
import { getAxisX } from '../options/categoryAxis';

/** How many fit is known only when the chart is drawn. */
const USUAL_TICKS = 5;

/** @param unit what the numbers are divided by */
export function numbersAtEnds(axis: AxisSpec, data: Range, mask: string, unit: number): [first: string, last: string] {
  const { min, max, interval } = fitScale(fittedTo(data, axis), data, USUAL_TICKS);
  const write = numberFormatter(maskForSteps(mask, interval / unit));
  return [write(min / unit), write(max / unit)];
}

/** How wide the last number is below dots, and below bubbles that stand at values. */
export function lastBelowDots(chart: oChart): number {
  const { AxisX, Series } = chart;
  const places = Series.oData.flatMap(({ data }) => [data].flat().flatMap((point) => placeOf(point) ?? []));
  if (places.length === 0 || !AxisX.enabled) return 0;
  const data = { min: Math.min(...places), max: Math.max(...places) };
  const mask = AxisX.formatPer || AxisX.format;
  const [, last] = numbersAtEnds(getAxisX(chart), data, mask, AxisX.scaleUnit || 1);
  return FontWidthPixel(last, AxisX.labels.common.style);
}

function placeOf(point: PointData | undefined): number | null | undefined {
  if (plottedValue(point) === null) return undefined;
  const place = Array.isArray(point) ? point[0] : typeof point === 'object' ? point?.x : undefined;
  return typeof place === 'number' ? place : undefined;
}
