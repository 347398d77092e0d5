/** What each series is made from: its values, and how the definition has it drawn. */
import type { Paint } from '../colours/paint';
import type { Construction } from '../construction/construction';
import type { SerieData } from '../data/seriesData';
import { type oCG_Serie, serie as serieFormat, series as seriesFormat } from '../definition/series';
import type { SeriesColour } from '../model/chart';
import { alarmColours } from './alarmColours';
import { pointEffect } from './paints';

export interface SeriesSource {
  readonly at: number;
  readonly serie: SerieData;
  readonly word: string; // for its kind, such as "lineCurve"
  readonly settings: oCG_Serie;
  readonly colour: SeriesColour;
  readonly effect: string; // on the colours of its points
  readonly alarms: readonly Paint[] | undefined; // colour of each point
}

/** The series up to the first without any values. */
export function seriesSources(construction: Construction): SeriesSource[] {
  const { chart, aSeries } = construction;
  const words = seriesWords(chart.type);
  const settings = completeSettings(construction);
  const end = aSeries.findIndex(({ dataValues }) => dataValues.length === 0);
  return aSeries.slice(0, end < 0 ? undefined : end).map((serie, at) => {
    const word = words[at] ?? words[0] ?? '';
    const own = settings[at] ?? (settings[0] as oCG_Serie);
    const colour = chart.aSerColor[at] ?? 0;
    const isWhole = chart.bBarInc || word.includes('areaStack'); // the stretches of areas can't lie on each other
    const alarms = isWhole ? undefined : alarmColours(construction, serie);
    return { at, serie, word, settings: own, colour, effect: pointEffect(word, own.markers, chart), alarms };
  });
}

export function seriesWords(gallery: string): string[] {
  const [words = ''] = gallery.slice(gallery.indexOf('#') + 1).split('|barIncSettings|');
  return words.split('@');
}

/** Series that the definition doesn't know look like the first, with an outline in their own colour if it has one. */
function completeSettings(construction: Construction): oCG_Serie[] {
  const { chart, aSeries } = construction;
  const settings = seriesSettings(construction);
  const [first = { ...serieFormat.read(undefined), barIncColors: '' }] = settings;
  if (settings.length === 0) settings.push(first);
  if (!chart.bIWasParetto) {
    for (let at = settings.length; at < aSeries.length; at++) {
      const hasColour = ![0, 1, -1, -2].includes(Number(first.border));
      settings.push({ ...first, border: hasColour ? String(chart.aSerColor[at]) : first.border });
    }
  }
  construction.sSerProps = seriesFormat.write(settings);
  return settings;
}

export function seriesSettings({ sSerProps }: Construction): oCG_Serie[] {
  return seriesFormat.read(sSerProps);
}
