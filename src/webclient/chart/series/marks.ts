/** What stands at the points of a series, and how its line or outline is drawn. */
import { translateBorderStyle } from '../colours/effectChoice';
import { makeCilinder } from '../colours/effects';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import type { Construction } from '../construction/construction';
import { getSymbol } from '../model/plottedValues';
import type { Marker, SeriesEntry } from '../model/series';
import { widthOf } from '../model/size';
import type { Look } from './settingsOfSeries';

export function setMarks(entry: SeriesEntry, { at, isPoint, settings }: Look, construction: Construction): void {
  if (isPoint) return;
  const { chart, aEffects } = construction;
  const { type } = entry;
  const [symbol = '', , width = '', dash] = settings.markers.split(';');
  const ownColour = chart.aSerColor[at];
  entry.marker = markerOf(entry, settings.markers, construction);

  if (chart.sSparklingType) {
    const [, effect] = /.\/(soft|glass|gradient)/.exec(symbol) ?? [];
    if (effect) entry.color = decimalColorToHTMLcolor_HC(ownColour, effect, chart);
    entry.marker.fillColor = entry.color;
  } else if (type === 'line' || type === 'spline') {
    if (dash !== undefined) entry.dashStyle = translateBorderStyle(dash, aEffects);
    if (dash === undefined && chart.cmd === 'IWasScatter') entry.lineWidth = 0;
    else if (dash !== undefined || Number(width) > 0) entry.lineWidth = Math.max(0, Number.parseInt(width, 10) || 0);
  }
  if (type === 'column' || type === 'bar') {
    const [style, thickness = '1'] = settings.borderStyle.split(';');
    entry.dashStyle = translateBorderStyle(style, aEffects);
    entry.borderWidth = Number.parseInt(thickness, 10) || 0;
    entry.borderColor = chart.iChartG8 === 3 ? 'transparent' : decimalColorToHTMLcolor_HC(settings.border);
  }
  if (type?.includes('area') && /^(transparent|gradianteTrans|semiTrans)$/.test(chart.PieInf.Style)) {
    entry.lineColor = decimalColorToHTMLcolor_HC(ownColour, 'normal');
    entry.lineWidth = widthOf(chart) < 200 ? 1 : 2;
  }
}

function markerOf({ type, colorBak }: SeriesEntry, markers: string, { chart }: Construction): Marker {
  const [code = '', size = ''] = markers.split(';');
  const enabled = type !== 'area' && !(Number.parseInt(code, 10) < 0) && size !== '0';
  const symbol = enabled ? getSymbol(code) : null;
  const radius = enabled ? size !== '' && Number.parseInt(size, 10) : 5;
  const fillColor = decimalColorToHTMLcolor_HC(colorBak, symbol === 'circle' ? 'bubble' : '', chart);
  return { enabled, radius, symbol, fillColor };
}

/** The marker of bars may say that they are round. What nobody sees stays so. */
export function shadePillar(entry: SeriesEntry, { isPoint, settings }: Look): void {
  const { type, colorBak, enableMouseTracking } = entry;
  const [symbol = ''] = settings.markers.split(';');
  if (isPoint || !colorBak || type?.includes('area') || enableMouseTracking === false) return;
  if (symbol.startsWith('32/') || settings.markers === '32') entry.color = makeCilinder(colorBak, type === 'bar');
}

/** Without markers there is nothing that could show the light on a colour. */
export function paintPlainLines({ chart }: Construction): void {
  for (const entry of chart.Series.oData) {
    const isLine = entry.type === 'line' || entry.type === 'spline';
    if (isLine && !entry.marker?.enabled) entry.color = entry.colorBak;
  }
}
