/** What is said of slices, steps, dots and bubbles, which tell more than a value at a category. */
import type { DrawnPoint } from '../../../surroundings/drawing/surface';
import { escapeMarkup } from '../../common/markup';
import { formatNumber } from '../../common/masks/formatNumber';
import type { oChart } from '../model/chart';
import type { ChartPoint, FunnelPoint, SeriesEntry } from '../model/series';
import { categoryMarkup } from './categoryMarkup';

/** Nothing for points of other kinds. */
export function partTexts(point: DrawnPoint, model: oChart): string | undefined {
  switch (model.type) {
    case 'pie':
      return sliceTexts(point, model);
    case 'waterfall':
      return comparisonTexts(point, model);
    case 'bubble':
      return model.Series.oData[point.series.index]?.tooltip ?? '';
    case 'scatter':
      return (point.data as ChartPoint).tooltip ?? '';
    case 'funnel':
    case 'pyramid':
      return levelTexts(point);
    default:
      return model.bBarInc ? stepTexts(point, model) : undefined;
  }
}

function sliceTexts({ index }: DrawnPoint, { Series, indName }: oChart): string {
  const slices = Series.oData.filter(({ name }) => name !== '__hidden');
  const slice = Series.oData[index];
  if (!slice) return '';
  const total = slices.reduce((sum, { y }) => sum + (y ?? 0), 0) || 1;
  const mask = [slices[0]?.dataFmt ?? ''].flat()[0] ?? '';
  const figures = `${slice.dataF} of ${formatNumber(total, mask)}`;
  const share = formatNumber((slice.y ?? 0) / total, '#0%');
  return `${heading(indName)}${heading(slice.nameLng || slice.name)}${escapeMarkup(figures)}<br>${share}`;
}

function levelTexts({ series, data, percentage }: DrawnPoint): string {
  const [name, , shown, , wholeName] = data as FunnelPoint;
  const share = formatNumber(percentage, '#0');
  return `${escapeMarkup(series.spec.name)}<br>${escapeMarkup(`${wholeName || name} (${shown})`)}<br>${share}%`;
}

/** Of a step in a series that shows how it changes. */
function stepTexts(point: DrawnPoint, model: oChart): string {
  const name = escapeMarkup(point.series.spec.name);
  return `${name}<br><b>${categoryMarkup(point, model)}</b>${changeTexts(point.data as ChartPoint)}`;
}

/** The totals of both series stand at the ends, and between them what makes the difference. */
function comparisonTexts(point: DrawnPoint, model: oChart): string {
  const { categories } = model.AxisX;
  const step = model.Series.oData[point.index];
  const name = categoryMarkup(point, model);
  if (!step) return '';
  if (point.index === 0 || point.index === categories.length - 1) return name + (step.yFormated ?? '');
  return `${escapeMarkup(`${categories.at(-1)} - ${categories[0]}`)}<br><b>${name}</b>${changeTexts(step)}`;
}

/** These are markup already. */
function changeTexts({ yFormated = '', From = '', To = '', Increase = '' }: ChartPoint | SeriesEntry): string {
  return yFormated + From + To + Increase;
}

function heading(text: string): string {
  return text && `<b>${escapeMarkup(text)}</b><br>`;
}
