/*
 * Builds tooltip markup from the table behind a chart. The series names the columns by their ids,
 * the point leads to the row, and each column found there gives one cell with its name and text.
 * Without ids, table, row or a known column the result is empty, and the tooltip then falls back
 * to the value of the point.
 */
import type { DrawnPoint } from '../../../surroundings/drawing/surface';
import { descriptionMarkup, escapeMarkup } from '../../common/markup';
import { cellOfPoint } from '../model/cellOfPoint';
import type { oChart } from '../model/chart';
import { tableOfChart } from '../requests/elementIds';
import { categoryMarkup } from './categoryMarkup';

/** What other columns show in the row of a point, for series that ask for it. Cells keep their look. */
export function columnTexts(point: DrawnPoint, model: oChart): string {
  const ids = model.Series.oData[point.series.index]?.tooltipInf?.split(';').filter(Boolean) ?? [];
  const table = ids.length > 0 ? tableOfChart(model.renderTo) : undefined;
  const row = cellOfPoint(model, point)?.row;
  if (!table || row === undefined) return '';
  const cells = ids.flatMap((id) => {
    const column = table.aColumns[id];
    // An id that the table doesn't have is left out, and the other cells still show.
    if (!column) return [];
    const style = table.Table._get_cell_style(row, column.nColumn);
    const look = /background-image/i.test(style) ? 'chartTooltipCell hasPicture' : 'chartTooltipCell';
    const text = `${descriptionMarkup(column._getName(false))} ${table.Table._get_Textmatrix(row, column.nColumn)}`;
    return `<div class="${look}" style="${escapeMarkup(style)}">${text}</div>`;
  });
  return cells.length > 0 ? `<b class="chartTooltipTitle">${categoryMarkup(point, model)}</b>${cells.join('')}` : '';
}
