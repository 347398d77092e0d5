/** The points of a small chart, from the server's markup or from the values that an element has gathered. */
import { quoted } from '../../common/actions/callText';
import { dynamicSort } from '../../common/comparators/comparators';
import type { cCellCol } from '../declaration/elementOptions';
import { getCELL_idx } from '../lookups';

export interface TrendPoint {
  /** The period in words, and the value as it is shown. */
  descrip: string;
  formated_value?: string | null | undefined;
  value: number | null;
  /** What a click does. */
  eas?: string;
  /** When the period starts. */
  date?: string;
}

/** How the chart looks: its kind, and the colours of its series as a list or a text. */
export interface TrendLook {
  Gallery?: string;
  SeriesColor?: string | string[];
}

/** In the order of their dates, however they arrived. Of several values with one date, the first counts. */
export function gatheredPoints(cellId: string, options: cCellCol): TrendPoint[] {
  const { aTrendDates, aTrendDatesFmt, aTrendValues, aTrendValuesFmt } = options;
  const place = getCELL_idx(cellId);
  const points = new Map<string, TrendPoint>();
  for (const [at, date] of aTrendDates.entries()) {
    if (points.has(date)) continue;
    points.set(date, {
      descrip: aTrendDatesFmt[at] ?? '',
      formated_value: aTrendValuesFmt[at],
      value: aTrendValues[at] ?? null,
      eas: `clickCellFill(event,${place},0,${quoted(date)},${quoted(date)})`,
      date,
    });
  }
  return [...points.values()].sort(dynamicSort('date'));
}

/** The kind and the colours, as an element declares them. */
export function declaredLook({ sChartTrend }: cCellCol): TrendLook {
  const [Gallery = '', SeriesColor = ''] = sChartTrend.split('_CTSep_');
  return { Gallery, SeriesColor };
}
