/** Points in the colours and with the pictures that alarms gave to their table cells. */

import { page } from '../../../page';
import { GetPath } from '../../common/requests/addresses';
import type { Paint } from '../colours/paint';
import type { Construction } from '../construction/construction';
import type { SerieData } from '../data/seriesData';
import type { ChartPoint, PointData, SeriesEntry } from '../model/series';

/** By point, "#" where the cell has no colour of its own. */
interface AlarmColours {
  readonly behind: readonly string[];
  readonly text: readonly string[];
}

export function readAlarmColours({ dataAlarmColor }: SerieData): AlarmColours | undefined {
  if (dataAlarmColor.trim() === '') return undefined;
  const [behind = '', text = ''] = dataAlarmColor.split('X');
  return { behind: behind.split(','), text: text.split(',') };
}

/** The colour of each point, when the chart shows alarms and the series has any. */
export function alarmColours(construction: Construction, serie: SerieData): Paint[] | undefined {
  const { bAlarmarGrafica, bBackColorAlarm, lDefaultColorAlarm } = construction;
  const colours = bAlarmarGrafica ? readAlarmColours(serie) : undefined;
  if (!colours) return undefined;
  const chosen = bBackColorAlarm ? colours.behind : colours.text;
  return serie.dataValues.map((_, at) => (/^#?$/.test(chosen[at] ?? '') ? lDefaultColorAlarm : (chosen[at] as string)));
}

/** The pictures of the points, when there are any. */
export function alarmImages({ dataAlarmImages }: SerieData): (ChartPoint['imgAlarm'] | undefined)[] | undefined {
  const images = dataAlarmImages.split('@');
  if (images.every((image) => image === '')) return undefined;
  const folder = `${page.sLogginFrom === 'appDashboards' ? '../../' : GetPath()}${page.repository}/images`;
  return images.map((image) => (image ? { symbol: `url(${folder}/${image})`, width: 16, height: 16 } : undefined));
}

/**
 * A line or area in several colours: one more series for each stretch, in the colour of the point that it leads to. The
 * points outside a stretch are empty and the same for all.
 */
export function stretches(serie: SeriesEntry, points: readonly ChartPoint[]): SeriesEntry[] {
  const { dataF, dataFmt, dataRC, eas, tooltipInf } = serie;
  const empty = points.map((point): ChartPoint => ({ ...point, y: null }));
  return points.slice(1).map((end, before) => {
    const data: PointData[] = [...empty];
    data.splice(before, 2, { ...(points[before] as ChartPoint) }, { ...end });
    return {
      dataF,
      dataFmt,
      dataRC,
      eas,
      tooltipInf,
      name: `${serie.name}_AlarmPto${before + 1}`,
      data,
      color: end.color,
      colorBak: end.colorBak,
      colorHTML: end.colorHTML,
      showInLegend: false,
      shadow: false,
    };
  });
}
