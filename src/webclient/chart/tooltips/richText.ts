import type { DrawnPoint } from '../../../surroundings/drawing/surface';
import { fillTemplate } from '../../table/rowTooltips/template';
import { cellOfPoint } from '../model/cellOfPoint';
import type { oChart } from '../model/chart';
import { tableOfChart } from '../requests/elementIds';

/** A text that somebody has written for the chart, with the values of the point's table row. */
export function richText(template: string, point: DrawnPoint, model: oChart): string {
  const table = tableOfChart(model.renderTo);
  const cell = cellOfPoint(model, point);
  return table && cell ? fillTemplate(template, table, cell.row) : '';
}
