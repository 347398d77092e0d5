import { page } from '../../../page';
import type { oChart } from '../model/chart';
import { plottedValue, type SeriesEntry } from '../model/series';

/** There is nothing to draw. In the designer, charts without values are still shown, to be worked on. */
export function isEmpty({ type, Series, AxisX }: oChart): boolean {
  const { oData } = Series;
  if (type === 'pie') return oData.every(({ y }) => !y);
  const hasNoTexts = oData.length < 2 && ![oData[0]?.dataF].flat().some(Boolean);
  if (page.bWD) return hasNoTexts;
  return oData.every(hasNoValues) || (hasNoTexts && AxisX.categories.join() === '');
}

function hasNoValues({ data }: SeriesEntry): boolean {
  return [data].flat().every((point) => plottedValue(point) === null);
}
