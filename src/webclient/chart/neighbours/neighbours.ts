import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { logFailure } from '../../common/log';
import { addCategoryLegend } from './categoryLegend';
import { addOverview } from './overview';

/** Puts beside a drawing what belongs to its chart, before anything is painted: these take their room from it. */
export function addNeighbours(chart: DrawnChart): void {
  const { model } = chart.spec;
  if (!model) return;
  for (const add of [addOverview, addCategoryLegend]) {
    try {
      add(chart, model);
    } catch (error) {
      logFailure(`${add.name}(${chart.element.id})`, error);
    }
  }
}
