import type { DrawnPoint } from '../../../surroundings/drawing/surface';
import type { oChart } from './chart';
import type { ChartPoint, FunnelPoint } from './series';

/** What a click on a drawn point does, as its cell says it. */
export function clickTextOf({ type, parentChart, Series }: oChart, { series, index, x, data }: DrawnPoint): string {
  const { oData } = Series;
  const entry = oData[series.index];
  switch (type) {
    case 'pie':
    case 'waterfall':
      return textOf(oData[index]?.eas);
    case 'scatter':
      return textOf((data as ChartPoint).eas);
    case 'funnel':
    case 'pyramid':
      return textOf((data as FunnelPoint)[3]);
    case 'bubble':
      return textOf(entry?.eas);
    default:
      return parentChart ? textOf(entry?.eas) : textOf(entry?.eas?.[x]);
  }
}

function textOf(text: string | string[] | undefined): string {
  return typeof text === 'string' ? text.trim() : '';
}
