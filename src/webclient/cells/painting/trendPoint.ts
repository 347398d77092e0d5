import { page } from '../../../page';
import { formatNumber } from '../../common/masks/formatNumber';
import { paintCellsCharts } from '../trends/trendCharts';
import type { Painting } from './painting';

/** Adds a point to the small chart of an element. */
export function addTrendPoint({ cell, elementId, number, format, periodText }: Painting): void {
  cell.bFilled = true;
  cell.bLoadedData = true;
  const options = page.aCellCol[elementId.split('Trend', 1).join()];
  if (!options) return;
  options.aTrendValues.push(number ?? null);
  options.aTrendValuesFmt.push(number === undefined ? null : formatNumber(number, cell.sFormat || format));
  options.aTrendDates.push(cell.InitialDate);
  options.aTrendDatesFmt.push(periodText);
  paintCellsCharts(cell.sId);
}
