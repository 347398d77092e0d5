/** From the values of a chart to its series and points. */
import { formatNumber } from '../../common/masks/formatNumber';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import type { Construction } from '../construction/construction';
import { EFFECT } from '../definition/effects';
import { castNumVal } from '../model/plottedValues';
import type { ChartPoint, FunnelPoint, SeriesEntry } from '../model/series';
import { stretches } from './alarmColours';
import { clouds } from './clouds';
import { comparison } from './comparison';
import { type Increments, incrementSeries, nameBars, readIncrements } from './increments';
import { colourOfPoint } from './paints';
import { seriesAsSlices } from './seriesAsSlices';
import { plottedValues, pointsOf, seriesEntry } from './seriesEntry';
import { type SeriesSource, seriesSources } from './seriesSources';

export function buildSeries(construction: Construction): void {
  const { chart, aEffects } = construction;
  chart.type = aEffects[EFFECT.gallery] ?? '';
  chart.Series.oData = seriesFor(construction);
}

/** Clouds, pies and the steps between two series are put together from several series or points, others one by one. */
function seriesFor(construction: Construction): SeriesEntry[] {
  const { chart } = construction;
  if (chart.bBubble || chart.bScatter) return clouds(construction);
  const increments = readIncrements(construction);
  if (increments && chart.bTipoRuzet) return comparison(construction, increments);
  if (!increments && /pie|dona/.test(chart.type)) return seriesAsSlices(construction);

  if (increments) nameBars(chart.AxisX, increments);
  const sources = seriesSources(construction);
  const [first] = sources;
  if (first && /pyramid|funnel/.test(chart.type)) return [pyramid(first, construction)];
  if (first && chart.bIWasParetto) return pareto(first, construction);
  return sources.flatMap((source) => seriesOf(source, construction, increments));
}

function seriesOf(source: SeriesSource, construction: Construction, increments: Increments | null): SeriesEntry[] {
  if (increments) return incrementSeries(source, construction, increments);
  const points = pointsOf(source, construction);
  const entry = seriesEntry(source, points, construction);
  if (!source.alarms || !/line|area/.test(source.word)) return [entry];
  return [entry, ...stretches(entry, points as ChartPoint[])];
}

/** The points of the first series, from the top of the pyramid to its base. */
function pyramid(source: SeriesSource, construction: Construction): SeriesEntry {
  const { chart, oPyramid } = construction;
  const { serie, effect, alarms } = source;
  const { categories, categoriesLng } = chart.AxisX;
  const values = plottedValues(source, chart);
  const order = [...categories.keys()];
  if (['funnel', 'pyr', ''].includes(oPyramid.style)) order.reverse();

  chart.colors = order.map((at) => decimalColorToHTMLcolor_HC(alarms?.[at] ?? colourOfPoint(chart, at), effect, chart));
  const data = order.map((at): FunnelPoint => {
    const name = categories[at] ?? '';
    const wholeName = categoriesLng[at] ?? '';
    return [name, values[at] ?? null, serie.dataTooltip[at] ?? '', serie.dataOnClick[at] ?? '', wholeName];
  });
  const dataRC = serie.dataRC.length > 0 ? order.map((at) => serie.dataRC[at] ?? '') : [];
  return { name: serie.name, data, dataRC, tooltipInf: source.settings.tooltipInf };
}

/** The bars of the first series, and the share of the total that they have reached together. */
function pareto(source: SeriesSource, construction: Construction): SeriesEntry[] {
  const { chart } = construction;
  const paint = (at: number, effect: string) => decimalColorToHTMLcolor_HC(colourOfPoint(chart, at), effect, chart);
  const bars = source.alarms
    ? (pointsOf(source, construction) as ChartPoint[])
    : source.serie.dataValues.map(
        (value, at): ChartPoint => ({ y: castNumVal(value), color: paint(at, source.effect) }),
      );
  const total = bars.reduce((sum, { y }) => sum + (y ?? 0), 0);
  chart.dTotalParetto = total;

  let reached = 0;
  const shares = bars.map(({ y }) => {
    reached += y ?? 0;
    return total === 0 ? 0 : reached / total;
  });
  const entry = seriesEntry(source, bars, construction);
  const { name, color, colorBak, colorHTML, eas, dataRC } = entry;
  const line: SeriesEntry = {
    name,
    color,
    colorBak,
    colorHTML,
    eas,
    dataRC,
    data: shares.map((share, at) => ({ y: castNumVal(share, chart), color: paint(at, 'bubble') })),
    dataF: shares.map((share) => formatNumber(share, '#0%')),
    dataFmt: shares.map(() => '#0%'),
  };
  return [entry, line];
}
