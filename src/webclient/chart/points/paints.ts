/** Which light and depth the colours of points and series get. */
import { getColorEffect, getColorForPieDonaPyramid } from '../colours/effectChoice';
import type { Paint, StoredColour } from '../colours/paint';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import type { Construction } from '../construction/construction';
import type { oChart, SeriesColour } from '../model/chart';
import type { ChartPoint } from '../model/series';
import type { SeriesSource } from './seriesSources';

/** The effect on points that have a colour of their own. */
export function pointEffect(word: string, markers: string, chart: oChart): string {
  if (/bar|gantt|column/.test(word)) return markerEffect(markers, word);
  if (word.includes('line') || chart.sSparklingType === 'bullet') return '';
  return getColorForPieDonaPyramid(chart);
}

/** What a marker such as "32/soft;3;2;0;0" says. Unlike a series, points know every effect. */
function markerEffect(markers: string, word: string): string {
  if (markers.includes('32/')) return word.includes('gantt') ? 'cilGantt' : 'cil';
  const effect = /\/([^;]*)/.exec(markers)?.[1] ?? '';
  return effect === 'semiTrans' ? 'semiTrans50' : effect;
}

/** The colour of a series as a whole. */
export function seriesPaint(source: SeriesSource, { chart, oPyramid }: Construction): Paint {
  const { word, settings, colour, effect } = source;
  if (word.includes('line')) return decimalColorToHTMLcolor_HC(colour); // lines are never transparent
  let chosen: string | undefined;
  if (word.includes('area')) chosen = areaEffect(chart.PieInf.Style, Number(oPyramid.chartUpdateCtrl));
  else if (/gantt|bar|column/.test(word)) {
    chosen = getColorEffect(settings.markers, word) ?? (chart.bSemiTrans ? 'semiTrans' : undefined);
  }
  return decimalColorToHTMLcolor_HC(colour, chosen ?? effect, chart);
}

const AREA_EFFECTS: Readonly<Record<string, string>> = {
  normal: '',
  soft: 'semiTrans50',
  gradient: 'brightenGra',
  glass: 'bubble',
  radial: 'radial',
  gradientVerticalDesc: 'gradientVerticalDesc',
  gradientVerticalAsc: 'gradientVerticalAsc',
  transparent: 'transparent',
  gradianteTrans: 'gradianteTrans',
};

/** Areas share their setting with the slices of pies. Older charts have said "semiTrans" and shown plain areas. */
function areaEffect(style: string, version: number): string | undefined {
  if (style === 'semiTrans') return version > 20190501 ? 'semiTrans50' : '';
  return AREA_EFFECTS[style];
}

/** Bars with this setting are lit from one end of the plot to the other, each point for itself. */
export function plotLight({ word, settings, colour }: SeriesSource, chart: oChart): Paint | undefined {
  const { markers } = settings;
  if (!markers.includes('/gradient')) return undefined;
  if (word.includes('gantt')) return decimalColorToHTMLcolor_HC(colour, 'right_to_left', chart);
  const isLit = word.includes('bar') && markers.includes(';32;');
  return isLit ? decimalColorToHTMLcolor_HC(colour, 'top_to_bottom', chart) : undefined;
}

/** Points with their own colours take them from the list in turn. */
export function colourOfPoint({ aSerColor }: oChart, at: number): SeriesColour {
  return aSerColor[at % aSerColor.length] ?? 0;
}

/** For points beyond the list that can't share a colour: any between the two. */
export function anyColour(least: number, greatest: number): number {
  return Math.floor(least + Math.random() * (greatest - least + 1));
}

/** The colour of a point as it is painted, without its effect, and as it is stored. */
export function paintsOf(colour: StoredColour, effect: string, chart: oChart) {
  return {
    color: decimalColorToHTMLcolor_HC(colour, effect, chart),
    colorBak: decimalColorToHTMLcolor_HC(colour),
    colorHTML: colourText(colour),
  } satisfies Partial<ChartPoint>;
}

/** A stored colour with its commas. */
export function colourText(colour: StoredColour): string {
  return String(colour ?? '').replaceAll('=', ',');
}
