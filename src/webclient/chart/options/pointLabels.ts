/** What stands at the points of a chart. */
import type { DrawnPoint, StyledText } from '../../../surroundings/drawing/surface';
import { formatNumber } from '../../common/masks/formatNumber';
import type { oChart } from '../model/chart';
import type { BubblePoint, ChartPoint, SeriesEntry } from '../model/series';
import { isWhole } from './categoryAxis';
import { sliceTexts } from './sliceLabels';

export type PointText = (point: DrawnPoint) => string | StyledText | undefined;

export function pointTexts(model: oChart): PointText {
  if (model.sSparklingType === 'trend') return () => undefined;
  switch (model.type) {
    case 'pie':
    case 'funnel':
    case 'pyramid':
      return sliceTexts(model);
    case 'waterfall':
      return (point) => stepText(model.Series.oData[point.index], point.y, model.AxisY.formatPer);
    case 'scatter':
      return (point) => dotText(entryOf(point, model), model);
    case 'bubble':
      return (point) => bubbleText(entryOf(point, model), model);
    default:
      return (point) => valueText(point, entryOf(point, model), model);
  }
}

function entryOf({ series }: DrawnPoint, { Series }: oChart): SeriesEntry | undefined {
  return Series.oData[series.index];
}

function stepText(step: { yFmt?: string } | undefined, value: number | null, mask: string): string | undefined {
  return mask === 'Notation' ? formatNumber(value, mask) : step?.yFmt;
}

function dotText(entry: SeriesEntry | undefined, { AxisY }: oChart): string | undefined {
  const [dot] = (entry?.data ?? []) as ChartPoint[];
  if (AxisY.formatPer === 'Notation') return inShort([dot?.x, dot?.y]);
  return dot?.dataF?.join(' , ');
}

/** Bubbles over categories tell their size first. */
function bubbleText(entry: SeriesEntry | undefined, { AxisY, bBubbleXYZ }: oChart): string | undefined {
  const [bubble] = (entry?.data ?? []) as BubblePoint[];
  if (!bubble || !entry) return undefined;
  const [x, y, size] = bubble;
  if (AxisY.formatPer === 'Notation') return inShort(bBubbleXYZ ? [x, y, size] : [size, y]);
  const [shownX, shownY, shownSize] = entry.dataF ?? [];
  return (bBubbleXYZ ? [shownX, shownY, shownSize] : [shownSize, shownY]).join(' , ');
}

function inShort(values: readonly (number | null | undefined)[]): string {
  return values.map((value) => formatNumber(value, 'Notation')).join(' , ');
}

function valueText(
  { x, y, data, series }: DrawnPoint,
  entry: SeriesEntry | undefined,
  model: oChart,
): string | undefined {
  const { labelMinToShow, AxisY, AxisY2, bBarInc } = model;
  if (!entry || y === null || entry.color === 'transparent' || isWhole(series.chart.xAxis, model)) return undefined;
  if (y < labelMinToShow && labelMinToShow > 0 && /column|bar|area/.test(series.kind)) return undefined;
  const { formatPer } = entry.yAxis === 1 ? AxisY2 : AxisY;
  if (bBarInc) return stepText(data as ChartPoint, (data as ChartPoint).change ?? y, formatPer);
  const shown = entry.dataF?.[x];
  const isShort = formatPer === 'Notation' && !shown?.includes('%'); // a quarter, in short, would be 0
  const text = isShort ? formatNumber(y, formatPer) : shown;
  return text?.split(/\) (?:\n|<br *\/?>)/i)[1] ?? text; // a period may stand before it
}
