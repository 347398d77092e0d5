import type { DrawnPoint } from '../../../surroundings/drawing/surface';
import type { cJovrelTable } from '../../table/model/table';
import { fillTemplate } from '../../table/rowTooltips/template';
import { cellOfPoint } from '../model/cellOfPoint';

/** A text that somebody has written for the chart, with the values of the point's table row. */
export function setAdvTextDataForChartTooltip(
  template: string,
  table: cJovrelTable | undefined,
  point: DrawnPoint,
): string {
  const model = table && point.series.chart.spec.model;
  const cell = model && cellOfPoint(model, point);
  return cell ? fillTemplate(template, table, cell.row) : '';
}
