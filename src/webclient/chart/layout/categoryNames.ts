/** The names of the categories along their axis, and how far they reach from it. */
import { linesOfNames } from '../../../surroundings/drawing/texts/axisTexts';
import { fontOf } from '../../../surroundings/drawing/texts/fonts';
import { type Construction, versionOf } from '../construction/construction';
import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import { heightOf, widthOf } from '../model/size';
import { FontWidthPixel, shortenedLines, widest } from '../model/textSizes';
import { letterHeight } from './rooms';

/** Between names and their axis. */
const GAP = 8;
/** Names that can't break leave the plot at least the rest of the chart. */
const MOST = 0.4;

function isTurned({ rotation }: oAxis): boolean {
  return Number(rotation) > 5;
}

/** Clouds have values along this axis, and what stands in a legend has its number there. */
function hasNames({ bScatter, bBubbleXYZ, bPolar, legendPoint }: oChart): boolean {
  return !(bScatter || bBubbleXYZ || bPolar || legendPoint?.enabled);
}

/** The room of the names beside lying bars. Those that would take too much of the chart end early. */
export function widthOfNames(chart: oChart): number {
  const { AxisX } = chart;
  const { style } = AxisX.labels.common;
  if (chart.legendPoint?.enabled) return FontWidthPixel(String(AxisX.categories.length), style) + GAP;
  AxisX.categories = AxisX.categories.map((name) => shortenedLines(name, MOST * widthOf(chart), style));
  return FontWidthPixel(widest(AxisX.categories, style), style) + GAP;
}

/** The room of the names below the plot, whose sides stand by now. */
export function heightOfNames(construction: Construction): number {
  const { chart } = construction;
  const { AxisX } = chart;
  const line = letterHeight(AxisX.labels);
  AxisX.iRowsCalculated = rowsOf(construction);
  if (chart.legendPoint?.enabled) return line * 1.5;
  if (hasNames(chart) && isTurned(AxisX)) return heightOfTurned(chart) + line + GAP;
  return AxisX.iRowsCalculated * line * 1.25;
}

/** Turned names go down to the left. They end early where the chart ends, and where they would take too much of it. */
function heightOfTurned(chart: oChart): number {
  const { AxisX, marginLeft } = chart;
  const { style } = AxisX.labels.common;
  const angle = (Number(AxisX.rotation) * Math.PI) / 180;
  const [across, down] = [Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle))];
  const band = bandOf(chart);
  AxisX.categories = AxisX.categories.map((name, at) => {
    const room = Math.min((MOST * heightOf(chart)) / down, (marginLeft + band * (at + 0.5)) / across);
    return shortenedLines(name, room, style);
  });
  return FontWidthPixel(widest(AxisX.categories, style), style) * down;
}

/** The room of each category along the axis. */
export function bandOf(chart: oChart): number {
  return Math.max(1, widthOf(chart) - chart.marginLeft - chart.marginRight) / chart.AxisX.categories.length;
}

/** One row more than the names have lines. Old charts took another one for names that could break. */
function rowsOf(construction: Construction): number {
  const { chart } = construction;
  const { AxisX } = chart;
  const { categories, labels, bWordWrap } = AxisX;
  const every = AxisX.labelStep > 1 ? Math.ceil(AxisX.labelStep) : 0;
  if (!bWordWrap || !hasNames(chart) || isTurned(AxisX)) return 2;
  const lines = linesOfNames(categories, bandOf(chart), fontOf(labels.common.style), every);
  return lines === 1 && !(versionOf(construction) > 20200101) ? 3 : lines + 1;
}
