import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import type { Construction } from '../construction/construction';
import type { oChart } from '../model/chart';
import { castNumVal } from '../model/plottedValues';
import type { PointData, SeriesEntry } from '../model/series';
import { alarmImages } from './alarmColours';
import { colourText, paintsOf, plotLight, seriesPaint } from './paints';
import type { SeriesSource } from './seriesSources';

/** The values of a series, without those that the chart doesn't draw. */
export function plottedValues({ serie }: SeriesSource, chart: oChart): (number | null)[] {
  const values = serie.dataValues.map((value) => castNumVal(value, chart));
  return chart.bHideLastZeros ? values.fill(null, values.findLastIndex(Boolean) + 1) : values;
}

/** Plain numbers, unless points have colours or pictures of their own. */
export function pointsOf(source: SeriesSource, { chart }: Construction): PointData[] {
  const values = plottedValues(source, chart);
  const images = alarmImages(source.serie);
  const isLine = source.word.includes('line');
  const light = values.some((value) => Number(value) > 0) ? plotLight(source, chart) : undefined;
  return values.map((y, at) => {
    const imgAlarm = images?.[at];
    const picture = imgAlarm && { imgAlarm };
    const alarm = source.alarms?.[at];
    if (alarm) {
      const fillColor = decimalColorToHTMLcolor_HC(alarm, isLine ? 'bubble' : source.effect, chart);
      return { y, ...paintsOf(alarm, source.effect, chart), fillColor, ...picture };
    }
    if (images) return { y, ...(light && { color: light }), ...picture };
    return light && y !== null ? { y, color: light } : y;
  });
}

/** A series of such points. In the legend it has the colour of its first point when points have their own. */
export function seriesEntry(source: SeriesSource, data: PointData[], construction: Construction): SeriesEntry {
  const { serie, settings, colour } = source;
  const { sSparklingType, parentChart } = construction.chart;
  const [first] = data;
  const ownColour = first && typeof first === 'object' && 'color' in first ? first.color : undefined;
  return {
    name: serie.name,
    data,
    dataF: serie.dataTooltip,
    dataFmt: serie.dataFormat,
    dataRC: serie.dataRC,
    color: ownColour ?? seriesPaint(source, construction),
    colorBak: decimalColorToHTMLcolor_HC(colour),
    colorHTML: colourText(colour),
    eas: sSparklingType === 'trend' && parentChart ? "'pickUpThisChart(this)'" : serie.dataOnClick,
    tooltipInf: settings.tooltipInf,
    ...(sSparklingType === 'trend' && { lineWidth: 2 }),
  };
}
