/** The names of the categories along their axis, and how far they reach from it. */
import { linesOfNames } from '../../../surroundings/drawing/texts/axisTexts';
import { fontOf } from '../../../surroundings/drawing/texts/fonts';
import { type Construction, versionOf } from '../construction/construction';
import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import { heightOf, widthOf } from '../model/size';
import { FontWidthPixel, shortenedLines, widest } from '../model/textSizes';
import { drawnWidth, isSliced, letterHeight, MOST_AROUND, showsCategories } from './rooms';

/** Between names and their axis. */
const GAP = 8;
/** Names that can't break leave the plot at least the rest of the chart. */
const MOST_OF_WIDTH = 0.4;
const MOST_OF_HEIGHT = 0.6;

/** Turned names that can't reach down this many lines are of no use. */
const FEWEST_LINES = 1.5;

/** Below the plot: what names need at least, and what they are given. */
export interface RoomOfNames {
  needed: number;
  given: number;
}

function isTurned({ rotation }: oAxis): boolean {
  return Number(rotation) > 5;
}

/** Clouds have values along this axis, and what stands in a legend has its number there. */
function hasNames({ bScatter, bBubbleXYZ, bPolar, legendPoint }: oChart): boolean {
  return !(bScatter || bBubbleXYZ || bPolar || legendPoint?.enabled);
}

/** The room of the names beside lying bars. Those that would take too much of the chart end early. */
export function widthOfNames(construction: Construction): number {
  const { chart } = construction;
  const { AxisX } = chart;
  const { style } = AxisX.labels.common;
  const expected = expectedLength(chart);
  AxisX.iRowsCalculated = rowsOf(construction, expected);
  if (chart.legendPoint?.enabled) return expected;
  const most = MOST_OF_WIDTH * widthOf(chart);
  AxisX.categories = AxisX.categories.map((name) => shortenedLines(name, most, style));
  const needed = FontWidthPixel(widest(AxisX.categories, style), style) + GAP;
  return Math.max(needed, Math.min(Math.floor(expected), most));
}

export function widthOfShownNames({ AxisX, legendPoint }: oChart): number {
  const { style } = AxisX.labels.common;
  return AxisX.enabled && !legendPoint?.enabled ? FontWidthPixel(widest(AxisX.categories, style), style) : 0;
}

/** Names beside lying bars are given room by how many letters they have. */
export function unusedBesideNames(construction: Construction): number {
  const shown = widthOfShownNames(construction.chart);
  return shown > 0 ? widthOfNames(construction) - shown - GAP : 0;
}

export function narrowNames({ AxisX }: oChart, width: number): void {
  AxisX.categories = AxisX.categories.map((name) => shortenedLines(name, width, AxisX.labels.common.style));
}

/** Names beside lying bars that stay on one line have room for the widest letters, unless the plot needs it. */
export function widenForNames(construction: Construction): void {
  const { chart, bHasGantt } = construction;
  const { AxisX, type, legendPoint } = chart;
  const { enabled, labels, maxDescLng = 0, iRowsCalculated = 0 } = AxisX;
  if (type !== 'bar' || !bHasGantt || !enabled || !labels.enabled) return;
  if (legendPoint?.enabled || iRowsCalculated > 2) return;
  const width = FontWidthPixel('M'.repeat(maxDescLng), labels.common.style) + 8;
  const across = drawnWidth(construction);
  const most = Math.min(MOST_OF_WIDTH * across, MOST_AROUND * across - chart.marginRight);
  chart.marginLeft = Math.max(chart.marginLeft, Math.min(width, most));
}

/** The room of the names below the plot, whose sides stand by now. */
export function heightOfNames(construction: Construction): RoomOfNames {
  const { chart } = construction;
  const { AxisX } = chart;
  const line = letterHeight(AxisX.labels);
  const expected = expectedLength(chart);
  AxisX.iRowsCalculated = rowsOf(construction, expected);
  const least = line * 1.5;
  if (chart.legendPoint?.enabled) return { needed: least, given: least };

  const rows = AxisX.iRowsCalculated * Math.floor(line) * 1.25;
  if (!hasNames(chart)) return { needed: least, given: rows };
  if (isTurned(AxisX)) {
    const needed = Math.max(least, heightOfTurned(chart) + line + GAP);
    return { needed, given: Math.max(needed, rows, Math.min(expected + 5, MOST_OF_HEIGHT * heightOf(chart))) };
  }
  const lines = linesOf(chart);
  if (lines === 1) return { needed: least, given: Math.max(least, rows) };
  const needed = lines * line + GAP;
  return { needed, given: Math.max(needed + line / 2, rows) };
}

/** Names below a plot that needs their room end earlier, or stay on one line. Tells how much of it they leave. */
export function lowerNames(construction: Construction, wanted: number): number {
  const { chart, bHasGantt } = construction;
  const { AxisX } = chart;
  if (bHasGantt || isSliced(construction) || !showsCategories(construction) || !hasNames(chart)) return 0;
  const { needed } = heightOfNames(construction);
  const line = letterHeight(AxisX.labels);
  const most = needed - wanted - line - GAP;
  if (isTurned(AxisX) && most > FEWEST_LINES * line)
    return Math.max(needed - heightOfTurned(chart, most) - line - GAP, 0);
  Object.assign(AxisX, { rotation: 0, bWordWrap: false }); // a few level names say more than two letters of each
  return needed - heightOfNames(construction).needed;
}

/** Turned names go down to the left. They end early where the chart ends, and where they would take too much of it. */
function heightOfTurned(chart: oChart, most = MOST_OF_HEIGHT * heightOf(chart)): number {
  const { AxisX, marginLeft } = chart;
  const { style } = AxisX.labels.common;
  const angle = (Number(AxisX.rotation) * Math.PI) / 180;
  const across = Math.abs(Math.cos(angle));
  const down = Math.abs(Math.sin(angle));
  const band = bandOf(chart);
  AxisX.categories = AxisX.categories.map((name, at) => {
    const room = Math.min(most / down, (marginLeft + band * (at + 0.5)) / across);
    return shortenedLines(name, room, style);
  });
  return FontWidthPixel(widest(AxisX.categories, style), style) * down;
}

/** The room of each category along the axis. */
export function bandOf(chart: oChart): number {
  return Math.max(1, widthOf(chart) - chart.marginLeft - chart.marginRight) / chart.AxisX.categories.length;
}

function linesOf(chart: oChart): number {
  const { categories, labels, bWordWrap, labelStep } = chart.AxisX;
  const every = labelStep > 1 ? Math.ceil(labelStep) : 0;
  return bWordWrap ? linesOfNames(categories, bandOf(chart), fontOf(labels.common.style), every) : 1;
}

/** How long the longest name will be, told by its letters. A legend leaves only its number. */
function expectedLength(chart: oChart): number {
  const { AxisX, legendPoint, type } = chart;
  const { categories, labels, bWordWrap, maxDescLng = 0, maxWordWrap = 0 } = AxisX;
  const measure = (text: string) => FontWidthPixel(text, labels.common.style);
  if (legendPoint?.enabled) return 2 * measure(` ${categories.length} `);
  const length = measure('1'.repeat(maxDescLng));
  if (type !== 'bar') return length;
  if (!bWordWrap) return 1.25 * length;
  return length + (widthOf(chart) > 200 ? 10 : 0) + (maxWordWrap > 0 ? 0 : measure('X'));
}

/** One row more than names of this length need. Old charts took another one for names that just filled theirs. */
function rowsOf(construction: Construction, length: number): number {
  const { chart } = construction;
  const { categories, labelStep, bWordWrap, maxWordWrap = 0 } = chart.AxisX;
  if (!bWordWrap || !hasNames(chart)) return 2;
  const shown = Math.ceil(categories.length / (labelStep > 0 ? labelStep : 1));
  const share = length / ((bandOf(chart) * categories.length * 0.95) / shown);
  const isRecent = versionOf(construction) > 20200101;
  const rows = Math.min(isRecent ? Math.max(1, Math.round(share + 0.35)) : Math.floor(share), maxWordWrap);
  if (rows > 1) return Math.min(Math.round(share * 1.15 + 0.35), maxWordWrap) + 1;
  return rows === 1 && !isRecent ? 3 : 2;
}
