/** Finds the place of everything in a chart. */

import type { Chart } from './chart';
import { dialFrame, type Frame, lyingFrame, roundFrame, uprightFrame } from './frame';
import { shareCategories, standAtValues } from './kinds/bars';
import { sizeBubbles } from './kinds/dots';
import type { Series } from './series';
import { extentOf, pileUp } from './stacks';
import type { Box, ChartSettings } from './surface';
import { labelAxis } from './texts/axisTexts';
import { Legend } from './texts/legend';
import { labelPoints } from './texts/pointLabels';
import { putAboveOthers } from './texts/textsAboveOthers';
import { clearTitle, Title } from './texts/title';
import { labelStacks, type TotalText } from './texts/totals';
import { showWhole } from './texts/wholeTexts';

export interface Room {
  readonly width: number;
  readonly height: number;
  readonly plot: Box;
  readonly frame: Frame;
}

export interface Arrangement {
  readonly legend: Legend | undefined;
  readonly title: Title | undefined;
  readonly totals: readonly TotalText[];
}

const MARGIN = [10, 10, 10, 10] as const;
/** Of charts for which nobody says a size. A hidden one is fitted to its place once that shows. */
const USUAL = { width: 700, height: 370 };

/** Styles in pixels are trusted: to ask for the size of an element takes the time of a layout. */
export function measure({ spec, element, series }: Chart): Room {
  const { margin = MARGIN, dial } = spec.chart;
  const width = spec.chart.width || inPixels(element.style.width) || element.clientWidth || USUAL.width;
  const height = spec.chart.height || inPixels(element.style.height) || element.clientHeight || USUAL.height;
  const [top, right, bottom, left] = margin;
  const plot = {
    x: left,
    y: top,
    width: Math.max(width - left - right, 1),
    height: Math.max(height - top - bottom, 1),
  };
  const frame = dial ? dialFrame(plot, dial) : frameFor(spec.chart, series)(plot);
  return { width, height, plot, frame };
}

function frameFor({ type, polar }: ChartSettings, series: readonly Series[]): (plot: Box) => Frame {
  if (polar) return roundFrame;
  return type === 'bar' || series.some(({ kind }) => kind === 'bar') ? lyingFrame : uprightFrame;
}

function inPixels(length: string): number {
  return length.endsWith('px') ? Number.parseFloat(length) : 0;
}

export function arrange(chart: Chart): Arrangement {
  const visible = chart.series.filter(({ isVisible }) => isVisible).sort(byIndex);
  const stacks = pileUp(visible);
  sizeBubbles(visible);
  fitAxes(chart, visible);
  const bars = visible.filter(({ style }) => style.family === 'bars');
  if (chart.xAxis.isNamed) shareCategories(bars, chart.xAxis.band);
  else standAtValues(bars, chart.xAxis.length);
  for (const series of visible) series.style.arrange(series);
  for (const axis of chart.axes) axis.texts = labelAxis(axis);
  const onAxes = visible.filter(({ style }) => !style.hasNamedPoints);
  for (const series of onAxes) series.texts = labelPoints(series);
  const { legend } = chart.spec;
  const title = chart.spec.title?.text ? new Title(chart) : undefined;
  const totals = labelStacks(stacks);
  if (title && chart.frame.kind === 'upright') {
    clearTitle(title, [...totals, ...onAxes.flatMap(({ texts }) => texts)], chart.plot);
  }
  showWhole(chart, [...totals, ...visible.flatMap(({ texts }) => texts)]);
  showWhole(chart, putAboveOthers(onAxes, (title ? title.box.y + title.box.height : 0) - chart.plot.y));
  return { legend: legend && legend.enabled !== false ? new Legend(chart, legend) : undefined, title, totals };
}

function byIndex(one: Series, other: Series): number {
  return (one.spec.index ?? one.index) - (other.spec.index ?? other.index);
}

function fitAxes({ xAxis, yAxis, frame }: Chart, visible: readonly Series[]): void {
  let first = Number.POSITIVE_INFINITY;
  let last = Number.NEGATIVE_INFINITY;
  let radius = 0;
  for (const { points } of visible)
    for (const point of points) {
      if (point.x < first) first = point.x;
      if (point.x > last) last = point.x;
      if (point.radius && point.radius > radius) radius = point.radius;
    }
  xAxis.fit(first <= last ? { min: first, max: last } : undefined, frame.length, radius);
  for (const axis of yAxis) {
    const data = extentOf(
      visible.filter((series) => series.yAxis === axis),
      xAxis.fitted,
    );
    axis.fit(data, frame.height, radius);
  }
}
