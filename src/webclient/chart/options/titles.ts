/** The texts around the plot: over it the title of the chart, at the other sides those of the axes. */
import { page } from '../../../page';
import type { ChartSpec, SideTitle, TitleSpec } from '../../../surroundings/drawing/surface';
import { formattedLines } from '../../../surroundings/drawing/texts/formattedText';
import '../../table/body/emptyRow';
import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import type { oLegend } from '../model/legend';
import { heightOf } from '../model/size';
import { FontWidthPixel } from '../model/textSizes';
import { isEmpty } from './emptiness';
import { TO_TOTAL } from './stackTotals';

const ABOVE_PLOT = 2;
const ABOVE_TOTALS = 4;

export function getTitle(model: oChart): TitleSpec | undefined {
  if (isEmpty(model)) return noDataTitle(model);
  const { Title, marginTop, marginLeft, marginRight } = model;
  const { style } = Title.common;
  const line = FontWidthPixel('A', style, true);
  const lines = formattedLines(Title.text).length;
  const foot = marginTop - ABOVE_PLOT - line * (lines - 0.8) - roomAbove(model);
  return { text: Title.text, style, x: (marginLeft - marginRight) / 2, y: Math.max(foot, 0.8 * line) };
}

/** Trends in the cells of a table stay empty. */
function noDataTitle(model: oChart): TitleSpec | undefined {
  if (model.renderTo.indexOf('_Trend') > 0) return undefined;
  const style = { color: '#000000', fontSize: '16px', fontFamily: 'lato' };
  return { text: page.gsNoDataMsg, style, y: heightOf(model) / 2.2 };
}

/** Beyond what else stands there: legends at the edge of the chart, on the right the labels of the second axis. */
export function getSideTitles(model: oChart): ChartSpec['sideTitles'] {
  const { AxisX, AxisY, AxisY2, marginLeft, marginBottom } = model;
  if (model.bOnlyChart || model.sSparklingType || isEmpty(model)) return undefined;
  const write = ({ title: { text, common } }: oAxis, distance: (height: number) => number): SideTitle | undefined =>
    text ? { text, style: common.style, distance: distance(FontWidthPixel('A', common.style, true)) } : undefined;

  const totals = model.type === 'bar' ? roomForTotals(model) : 0;
  const besideAxis = AxisY2.maxPixelsSize + (totals && totals + TO_TOTAL);
  const fromLeft = marginLeft - roomForLegends(model, 'left', ({ itemWidth }) => itemWidth);
  const fromBottom = marginBottom - roomForLegends(model, 'bottom', ({ common }) => common.heightCalculated);
  return {
    left: write(AxisY, (height) => fromLeft - height / 1.5),
    right: write(AxisY2, (height) => besideAxis + height / 1.5),
    bottom: write(AxisX, (height) => fromBottom - height / 2 - 1),
  };
}

/** What stands between the title and the plot: over lying bars their second axis. */
function roomAbove(model: oChart): number {
  const { enabled, title } = model.AxisY2;
  const totals = roomForTotals(model);
  if (model.type !== 'bar') return totals && totals + ABOVE_TOTALS;
  return enabled ? 2 * FontWidthPixel('A', title.common.style, true) : 0;
}

/** The totals of stacks of 100 % stand beyond the plot. */
function roomForTotals({ tempValues }: oChart): number {
  return tempValues.addStack100 ?? 0;
}

function roomForLegends({ Legend, legendPoint }: oChart, side: string, sizeOf: (legend: oLegend) => number): number {
  return [Legend, legendPoint].reduce(
    (room, legend) => (legend?.enabled && legend.position === side ? room + sizeOf(legend) : room),
    0,
  );
}
