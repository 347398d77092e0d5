/** What is said of points that stand along an axis of categories. */
import { plain } from '../../../surroundings/drawing/paint';
import type { DrawnPoint } from '../../../surroundings/drawing/surface';
import { escapeMarkup } from '../../common/markup';
import { formatNumber } from '../../common/masks/formatNumber';
import type { oChart } from '../model/chart';
import type { SeriesEntry } from '../model/series';
import { categoryMarkup } from './categoryMarkup';

/** The value of the point alone. */
export function valueTexts(point: DrawnPoint, model: oChart): string {
  const { series, x, y } = point;
  const entry = model.Series.oData[series.index];
  const masks = [entry?.dataFmt ?? ''].flat();
  const mask = masks[x] || masks[0]; // a table with its indicators in rows has several
  const value = mask && y !== null ? formatNumber(y, mask) : (entry?.dataF?.[x] ?? '');
  return `<b>${escapeMarkup(series.spec.name)}</b><br>${categoryMarkup(point, model)}<br>${escapeMarkup(value)}`;
}

/** The values of all series there, that of the point among them. */
export function allSeriesTexts(point: DrawnPoint, model: oChart): string {
  const { oData } = model.Series;
  const pointed = oData[point.series.index]?.iSerDesplazaLabel;
  const rows = oData.filter(isListed).map((entry) => {
    return seriesRow(entry, point.x, entry.iSerDesplazaLabel === pointed);
  });
  return `<b class="chartTooltipTitle">${categoryMarkup(point, model)}</b><table>${rows.join('')}</table>`;
}

/** Pieces of lines that show alarms repeat what their series says. */
function isListed({ visible, showInLegend }: SeriesEntry): boolean {
  return visible !== false && showInLegend !== false;
}

function seriesRow({ name, color, dataF }: SeriesEntry, category: number, isPointed: boolean): string {
  const colour = escapeMarkup(`background:${plain(color ?? 'none')}`);
  const swatch = `<span class="circleDiv"><span class="circleSpanFill" style="${colour}"></span></span>`;
  const value = escapeMarkup(dataF?.[category] ?? '');
  return `<tr${isPointed ? ' class="isPointed"' : ''}><td>${swatch} ${escapeMarkup(name)}<td>${value}`;
}
