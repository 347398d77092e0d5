/** Bubbles and dots: each point has its place from two series, and a third may say its size. */
import { escapeMarkup } from '../../common/markup';
import type { Paint } from '../colours/paint';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import type { Construction } from '../construction/construction';
import { isInDepth } from '../construction/depth';
import type { SerieData } from '../data/seriesData';
import { castNumVal, getSymbol } from '../model/plottedValues';
import type { SeriesEntry } from '../model/series';
import { alarmColours } from './alarmColours';
import { anyColour } from './paints';
import { seriesSettings } from './seriesSources';

/** Every point is a series of its own, with its name in the legend. */
export function clouds(construction: Construction): SeriesEntry[] {
  const { chart, aSeries, aFmt } = construction;
  const [vertical, horizontal, third] = aSeries as [SerieData, SerieData, SerieData?];
  aFmt.AxisY ||= vertical.dataFormat.find(Boolean) ?? '';
  const valuesOf = (serie?: SerieData) => serie?.dataValues.map((value) => castNumVal(value, chart)) ?? [];
  const ys = valuesOf(vertical);
  const xs = valuesOf(horizontal);
  const sizes = valuesOf(third);
  if (chart.bHideLastZeros) hideLastZeros(ys, xs);

  const size = chart.bBubbleXYZ ? third : undefined;
  const colours = pointColours(construction, vertical);
  const effect = isInDepth(construction) ? 'bubble' : 'normal';
  const settings = seriesSettings(construction);
  const points = chart.AxisX.categories.map((name, at): SeriesEntry => {
    const x = xs[at] ?? null;
    const y = ys[at] ?? null;
    const color = colours[at] ?? '';
    const fillColor = decimalColorToHTMLcolor_HC(color, effect, chart);
    const eas = vertical.dataOnClick[at] ?? '';
    const dataRC = vertical.dataRC.slice(at, at + 1);
    const tooltip = tooltipOf(chart.AxisX.categoriesLng[at] ?? '', at, horizontal, vertical, size);
    if (chart.bScatter) {
      const symbol = settings[at] ? getSymbol(settings[at].markers) : 'circle';
      const texts = textsAt(at, horizontal, vertical);
      const point = { x, y, tooltip, ...texts, eas, color, marker: { symbol, radius: 5, fillColor } };
      return { name, color, marker: { symbol }, data: [point], dataRC };
    }
    return {
      name,
      showInLegend: chart.bBubbleXYZ,
      yAxis: 0,
      index: null,
      type: null,
      tooltip,
      eas,
      color,
      dataRC,
      ...(size ? textsAt(at, horizontal, vertical, size) : textsAt(at, undefined, vertical, horizontal)),
      data: [size ? [x, y, sizes[at] ?? null] : [at, y, x]],
      marker: { enabled: true, lineWidth: 0, fillColor },
    };
  });
  if (chart.bBubble && !size) return [...points, legendItem(vertical.name, colours.at(-1))];
  chart.AxisX.format = horizontal.dataFormat[0] ?? '';
  return points;
}

/** Takes out the last points that are 0 or empty both ways, up to the first that is so neither way. */
function hideLastZeros(ys: (number | null)[], xs: (number | null)[]): void {
  for (let at = ys.length - 1; at >= 0 && !(ys[at] && xs[at]); at--) {
    ys[at] ||= null;
    xs[at] ||= null;
  }
}

/** Bubbles of two series have one colour, unless the chart shows alarms. */
function pointColours(construction: Construction, vertical: SerieData): Paint[] {
  const { chart, bAlarmarGrafica, lDefaultColorAlarm } = construction;
  const alarms = alarmColours(construction, vertical);
  const isOneColour = chart.bBubble && !chart.bBubbleXYZ && !bAlarmarGrafica;
  return chart.AxisX.categories.map((_, at) => {
    if (chart.bScatter && bAlarmarGrafica) return alarms?.[at] ?? lDefaultColorAlarm;
    return decimalColorToHTMLcolor_HC(chart.aSerColor[isOneColour ? 0 : at] ?? anyColour(1, 100_000_000));
  });
}

/** The values of a point as they are shown, and their masks. */
function textsAt(at: number, ...series: (SerieData | undefined)[]): { dataF: string[]; dataFmt: string[] } {
  return {
    dataF: series.map((serie) => serie?.dataTooltip[at] ?? ''),
    dataFmt: series.map((serie) => serie?.dataFormat[at] ?? ''),
  };
}

function tooltipOf(name: string, at: number, horizontal: SerieData, vertical: SerieData, size?: SerieData): string {
  const values = [horizontal, vertical, ...(size ? [size] : [])].map((serie) => {
    return `<br>${escapeMarkup(serie.name)} ${escapeMarkup(serie.dataTooltip[at] ?? '')}`;
  });
  const title = `${escapeMarkup(vertical.name)} Vs ${escapeMarkup(horizontal.name)}`;
  return `<b>${title}</b><br>${escapeMarkup(name)}${values.join('')}`;
}

/** All bubbles of two series stand in the legend as one. */
function legendItem(name: string, color?: Paint): SeriesEntry {
  const empty = { data: [], dataF: [], dataFmt: [], index: null };
  return { name, ...empty, showInLegend: true, yAxis: 0, type: 'column', enableMouseTracking: false, color };
}
