/** How far the axes of values reach, and how much room their labels and those of the points need. */
import { formatNumber } from '../../common/masks/formatNumber';
import { maskForSteps, shownStep } from '../../common/masks/shownSteps';
import type { Construction } from '../construction/construction';
import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import { axisX_CategoryLimit } from '../model/drawingState';
import { type PointData, plottedValue, type SeriesEntry } from '../model/series';
import { FontWidthPixel, widest } from '../model/textSizes';
import { getAxis } from '../options/valueAxis';
import { maskOf } from '../options/valueTexts';
import { hasShares } from '../scales/seriesOnAxis';
import { numbersAtEnds } from './axisNumbers';

/** Of the room that margins leave between numbers and the edge, so much may be taken. */
const SPARE = 6;

export function measureAxes({ chart }: Construction): void {
  if (chart.sSparklingType === 'trend') return; // it has none
  const { oData } = chart.Series;
  const [step] = chart.type === 'waterfall' ? oData : [];
  if (step) measureLabels({ ...step, data: oData.map(({ y }) => y ?? null), dataF: oData.map(textOf) }, chart.AxisY);
  const series = step ? [levelsOf(oData)] : oData;
  const first: SeriesEntry[] = [];
  const second: SeriesEntry[] = [];
  for (const entry of series) if (Array.isArray(entry.data)) (entry.yAxis === 1 ? second : first).push(entry);
  measureAxis(chart.AxisY, first, chart);
  measureAxis(chart.AxisY2, second, chart);
}

/** Steps between two series lead from level to level. */
function levelsOf(steps: readonly SeriesEntry[]): SeriesEntry {
  let level = 0;
  const data = steps.map(({ y, isSum }) => {
    if (!isSum) level += y ?? 0;
    return level;
  });
  return { name: '', data, dataFmt: steps[0]?.dataFmt };
}

function textOf({ dataF = '' }: SeriesEntry): string {
  return String(dataF);
}

function measureAxis(axis: oAxis, series: readonly SeriesEntry[], chart: oChart): void {
  for (const entry of series) measureLabels(entry, axis);
  const masks = series.map(({ dataFmt }) => [dataFmt ?? ''].flat()[0] ?? '');
  axis.fmtIndic = masks.find((mask) => mask.includes('%')) ?? masks.at(-1) ?? '';

  const [min, max] = extentOf(series, chart.stacking !== null);
  if (min > max) return;
  axis.minData = min;
  axis.maxData2 = max;
  axis.minAuto = axis.bMinCalc ? min : null;

  const { style } = axis.labels.common;
  const mask = maskOf(axis);
  const ends = [max, min, axis.bMinCalc ? min : (axis.dMin ?? min), axis.bMaxCalc ? max : (axis.dMax ?? max)];
  const unit = axis.scaleUnit || 1;
  const size = Math.max(...ends.map(Math.abs)) / unit;
  // labels have more decimals where the step, or all that there is, is smaller than what the mask shows
  const fine = maskForSteps(mask, axis.step ? axis.step / unit : size < shownStep(mask) ? size / 10 : 0);
  const write = (value: number) => formatNumber(value, fine);
  const full = mask.includes('%') ? 1 : 100;
  const shown = hasShares(axis, chart) ? [full] : ends.map((end) => end / unit);
  const label = widest(shown.map(write), style);
  axis.maxData = FontWidthPixel(`${label} `, style) + (axis.opposite && chart.v3D_enabled ? 8 : 0); // further back
  if (!axis.enabled) return;
  if (!hasShares(axis, chart) && !mask.includes('Notation')) {
    const hasBars = series.some(({ type }) => /column|bar|area|waterfall/.test(type ?? chart.type));
    const data = hasBars ? { min: Math.min(min, 0), max: Math.max(max, 0) } : { min, max };
    const number = widest(numbersAtEnds(getAxis(axis, chart), data, mask, unit), style);
    axis.maxData = Math.max(axis.maxData, FontWidthPixel(number, style) - SPARE);
  }
  axis.fmt = axis.format;
  axis.maxFormated = widest(ends.map(write), style);
  axis.maxPixelsSize = axis.maxData + 10;
}

/** The smallest and the largest value. What lies on each other reaches further than each for itself, also below 0. */
function extentOf(series: readonly SeriesEntry[], isStacked: boolean): [min: number, max: number] {
  let min = Number.POSITIVE_INFINITY;
  let max = Number.NEGATIVE_INFINITY;
  const stacks = new Map<unknown, { above: number[]; below: number[] }>();
  for (const entry of series) {
    const { data, type, stack } = entry;
    const key = isStacked && stack ? `${stack} ${type?.includes('area')}` : entry; // areas don't lie on bars
    const { above, below } = stacks.get(key) ?? { above: [], below: [] };
    stacks.set(key, { above, below });
    for (const [at, point] of (data as PointData[]).entries()) {
      const value = plottedValue(point);
      if (value === null) continue;
      const pile = value < 0 ? below : above;
      const height = (pile[at] ?? 0) + value;
      pile[at] = height;
      min = Math.min(min, value, height);
      max = Math.max(max, value, height);
    }
  }
  return [min, max];
}

/** How wide the labels are. Of very many only some are measured. */
function measureLabels({ data, dataF, dataLabels }: SeriesEntry, { formatPer }: oAxis): void {
  if (!dataLabels?.enabled || !Array.isArray(dataF) || !Array.isArray(data)) return;
  const every = Math.ceil(dataF.length / axisX_CategoryLimit);
  const texts = dataF.flatMap((text, at) => {
    if (at % every !== 0) return [];
    return formatPer === 'Notation' && !text.includes('%') ? formatNumber(plottedValue(data[at]), formatPer) : text;
  });
  dataLabels.lblSerieMaxPixel = FontWidthPixel(widest(texts, dataLabels.style ?? {}), dataLabels.style);
}
