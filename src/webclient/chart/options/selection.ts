import { page } from '../../../page';
import type { ChartEvents } from '../../../surroundings/drawing/surface';
import { executeDrillDown } from '../../common/actions/drillDown';
import '../../data/stageState/charts';
import type { oChart } from '../model/chart';
import { clickTextOf } from '../model/clickTexts';

/** What the action of a point names: its table, and then the row. */
const TABLE = 1;
const ROW = 2;

/**
 * Dragging over a chart zooms into it, or chooses the points there: then the action of the first works on all rows.
 * Where no point is, what was chosen before stays: it still filters.
 */
export function selectPoints(model: oChart): ChartEvents['select'] {
  return ({ points }, { series }) => {
    if (!model.MultiSelect) return true;
    if (points.length === 0) return false;
    const chosen = new Set(points);
    for (const one of series) for (const point of one.points) point.selected = chosen.has(point);
    const actions = points.map((point) => clickTextOf(model, point)).filter(Boolean);
    page.chartMultiSelect = actions.flatMap((action) => action.split(',')[ROW] ?? []).join(',');
    if (page.chartMultiSelect) executeDrillDown(actions[0]);
    page.chartMultiSelect = ''; // only the action of a row takes it: with others, the next click would
    return false;
  };
}

/** Only these rows of the table are chosen by now, wherever that was done: no other point stays marked. */
export function unselectOtherRows(tableId: string, rows: ReadonlySet<number>): void {
  for (const chart of Object.values(page.aChartsHC)) {
    const model = chart?.spec.model;
    if (!model?.MultiSelect) continue;
    for (const point of chart?.series.flatMap(({ points }) => points) ?? []) {
      const named = point.selected ? clickTextOf(model, point).split(',') : [];
      if (named[TABLE] === `'${tableId}'` && !rows.has(Number(named[ROW]))) point.selected = false;
    }
  }
}
