import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import type { SeriesEntry } from '../model/series';

export function seriesOn(axis: oAxis, { Series, AxisY2 }: oChart): SeriesEntry[] {
  return Series.oData.filter(({ yAxis }) => (yAxis === 1) === (axis === AxisY2));
}

/** Stacks of shares reach up to 100. An axis that has only lines beside them shows the values of these. */
export function hasShares(axis: oAxis, model: oChart): boolean {
  const own = seriesOn(axis, model);
  return model.stacking === 'percent' && (own.length === 0 || own.some(({ stacking }) => stacking !== null));
}
