import type { StackTotal, StyledText, TotalLabels } from '../../../surroundings/drawing/surface';
import { numberFormatter } from '../../common/masks/formatNumber';
import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import type { SeriesEntry } from '../model/series';
import { isPreview } from '../requests/elementIds';
import { clockwise } from './valueAxis';

/** From the end of a stack to its total; over areas, the labels of the topmost points stand between them. */
export const TO_TOTAL = 8;
/** Where all stacks are equally high, totals stand between the plot and the title. */
const ABOVE_PLOT = 4;
const ABOVE_LABELS = 20;

/** The totals of stacks look like the labels of their series. Bars have them (1), areas (2), or both (3). */
export function stackTotals(axis: oAxis, model: oChart): TotalLabels {
  const { iTotalStacked, renderTo, AxisY, Series } = model;
  if (iTotalStacked < 1 || isPreview(renderTo)) return { enabled: false };
  const write = numberFormatter(axis.fmt || AxisY.formatPer || AxisY.format);
  const hasAreaLabels = Series.oData.some(({ type, dataLabels }) => type?.includes('area') && dataLabels?.enabled);
  const above = model.stacking === 'percent' && iTotalStacked === 1 ? ABOVE_PLOT : TO_TOTAL;
  return {
    enabled: true,
    mayTurn: true,
    ...(model.type === 'bar' ? { x: TO_TOTAL } : { y: hasAreaLabels ? -ABOVE_LABELS : -above }),
    text({ stack, kind, total }: StackTotal): StyledText | string {
      const isArea = kind.includes('area');
      if (!stack || iTotalStacked === (isArea ? 1 : 2)) return '';
      const group = Series.oData.filter((entry) => entry.stack === stack && entry.type?.includes('area') === isArea);
      return { text: write(total), style: group[0]?.dataLabels?.style, rotation: rotationOf(group) };
    },
  };
}

function rotationOf(group: readonly SeriesEntry[]): number {
  const turned = group.find(({ dataLabels }) => Number(dataLabels?.rotation) > 0);
  return clockwise(turned?.dataLabels?.rotation);
}
