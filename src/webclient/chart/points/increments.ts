/** Bars that show how a level changes from point to point: each step hangs between the levels that it joins. */
import { page } from '../../../page';
import { escapeMarkup } from '../../common/markup';
import { formatNumber } from '../../common/masks/formatNumber';
import type { StoredColour } from '../colours/paint';
import type { Construction } from '../construction/construction';
import type { SerieData } from '../data/seriesData';
import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import { castNumVal, getMaxOfArray } from '../model/plottedValues';
import type { ChartPoint, PointData, SeriesEntry } from '../model/series';
import { paintsOf, pointEffect } from './paints';
import { seriesEntry } from './seriesEntry';
import { type SeriesSource, seriesSettings } from './seriesSources';

export interface StepColours {
  readonly rise: StoredColour;
  readonly fall: StoredColour;
  readonly effect: string;
}

/** The chart's settings for steps. */
export interface Increments extends StepColours {
  readonly interval: number; // after every how many steps a bar shows the level reached; 0 for none
  readonly names: readonly string[]; // of these bars and, last, of the total
}

/** They stand among the words for the kinds of the series. Steps between two series are a chart of their own. */
export function readIncrements(construction: Construction): Increments | null {
  const { chart, aSeries } = construction;
  const [, block = ''] = chart.type.split('|barIncSettings|');
  const [active, fall = '', rise = '', interval = '', names = '', variant] = block.split('|');
  if (!active) return null;
  chart.bBarInc = true;
  chart.bTipoRuzet = Number(variant) === 1 && aSeries.length > 1;
  const markers = seriesSettings(construction)[0]?.markers ?? '';
  return {
    rise: Number(rise) === 0 ? fall : rise,
    fall: Number(fall) === 0 ? rise : fall,
    effect: /^32(;|$)/.test(markers) ? 'cil' : pointEffect(chart.type, markers, chart),
    interval: Number.parseInt(interval, 10) || 0,
    names: names.split('°Sep°'),
  };
}

/** The colours that a series has for its steps, or else those of the chart. */
export function stepColours(barIncColors: string, effect: string, otherwise: StepColours): StepColours {
  const [rise, fall] = barIncColors.split('@');
  return fall === undefined ? otherwise : { rise, fall, effect };
}

interface Bar {
  readonly point: number;
  readonly isLevel: boolean; // it reaches from the axis to the level of its point
  readonly isAdded: boolean; // it stands for no point of its own
}

/** The first point is a whole bar, and a total follows the last. */
function barsOf(points: number, interval: number): Bar[] {
  const last = points - 1;
  const bars = Array.from({ length: points }, (_, point): Bar[] => {
    const bar = { point, isLevel: point === 0, isAdded: false };
    const isCut = point > 0 && point < last && point % interval === 0;
    return isCut ? [bar, { point, isLevel: true, isAdded: true }] : [bar];
  });
  return [...bars.flat(), { point: last, isLevel: true, isAdded: true }];
}

/** Gives every bar its name on the axis. */
export function nameBars(axis: oAxis, { interval, names }: Increments): void {
  const bars = barsOf(axis.categories.length, interval);
  const total = names.at(-1) ?? '';
  let added = 0;
  const namesAdded = bars.map(({ isAdded }, at) => {
    if (!isAdded) return undefined;
    const name = interval > 0 && added < names.length - 1 ? names[added] : undefined;
    added++;
    return name ?? (at === bars.length - 1 ? total : `${page.ML[605]} ${added}`);
  });
  const named = (list: readonly string[]) => bars.map(({ point }, at) => namesAdded[at] ?? list[point] ?? '');
  axis.categories = named(axis.categories);
  axis.categoriesLng = named(axis.categoriesLng);
}

/** The visible bars, and below them the invisible ones that they stand on. */
export function incrementSeries(
  source: SeriesSource,
  construction: Construction,
  increments: Increments,
): SeriesEntry[] {
  const bars = barsOf(source.serie.dataValues.length, increments.interval);
  const colours = stepColours(source.settings.barIncColors, source.effect, increments);
  const [data, bases] = drawnBars(bars, source, colours, construction.chart);

  const ofBars = { ...source, serie: spread(source.serie, bars) };
  const entry = seriesEntry(ofBars, data, construction);
  const { name, dataF, dataFmt, dataRC } = entry;
  const stack = `S${source.at}`;
  const base: SeriesEntry = {
    name,
    dataF,
    dataFmt,
    dataRC,
    stack,
    data: bases,
    eas: [],
    color: 'transparent',
    colorBak: 'transparent',
    shadow: false,
    showInLegend: false,
    enableMouseTracking: false,
  };
  return [{ ...entry, stack }, base];
}

function drawnBars(
  bars: readonly Bar[],
  { serie, colour, effect }: SeriesSource,
  { rise, fall, effect: stepEffect }: StepColours,
  chart: oChart,
): [bars: ChartPoint[], bases: PointData[]] {
  const levels = serie.dataValues.map((value) => castNumVal(value) ?? 0);
  const sliver = getMaxOfArray(levels.map(Math.abs)) / 100; // so that a step of 0 can be seen
  const points: ChartPoint[] = [];
  const bases: PointData[] = [];
  for (const { point, isLevel } of bars) {
    const from = levels[point - 1] ?? 0;
    const to = levels[point] ?? 0;
    if (isLevel) {
      points.push({
        y: to || sliver,
        ...paintsOf(colour, effect, chart),
        change: to,
        yFmt: format(to),
        ...levelTexts(to, format),
      });
      bases.push(null);
    } else {
      const paints = paintsOf(to < from ? fall : rise, stepEffect, chart);
      const [base, y] = hang(from, to, sliver);
      const change = to - from;
      points.push({ y, ...paints, change, yFmt: format(change), ...stepTexts(from, to, format) });
      bases.push(base * y < 0 ? { y: base, color: paints.color } : base); // a step across the axis has two parts
    }
  }
  return [points, bases];
}

/** Where a step begins, and how far it goes on from there, away from the axis. */
function hang(from: number, to: number, sliver: number): [base: number, y: number] {
  const [low, high] = from < to ? [from, to] : [to, from];
  if (low === high) return [low, low < 0 ? -sliver : sliver];
  if (low < 0 && high > 0) return [low, high];
  return high > 0 ? [low, high - low] : [high, low - high];
}

/** What the data says of the points, for each bar. Nothing happens on a click on an added one. */
function spread(serie: SerieData, bars: readonly Bar[]): SerieData {
  const ofBars = (list: readonly string[]) => (list.length > 0 ? bars.map(({ point }) => list[point] ?? '') : []);
  return {
    ...serie,
    dataTooltip: ofBars(serie.dataTooltip),
    dataFormat: ofBars(serie.dataFormat),
    dataRC: ofBars(serie.dataRC),
    dataOnClick: bars.map(({ point, isAdded }) => (isAdded ? '' : (serie.dataOnClick[point] ?? ''))),
  };
}

function format(value: number): string {
  return formatNumber(value, '#,##0');
}

type TooltipTexts = Required<Pick<ChartPoint, 'yFormated' | 'From' | 'To' | 'Increase'>>;

/** What the tooltip of a whole bar says, in markup. */
export function levelTexts(level: number, write: (value: number) => string): TooltipTexts {
  return { yFormated: `<br/><b>${escapeMarkup(write(level))}</b>`, From: '', To: '', Increase: '' };
}

export function stepTexts(from: number, to: number, write: (value: number) => string): TooltipTexts {
  const line = (name: string, value: number) => `<br/>${name} ${escapeMarkup(write(value))}`;
  return {
    yFormated: '',
    From: line(page.ML[1008], from),
    To: line(page.ML[1009], to),
    Increase: line(page.ML.incremento, to - from),
  };
}
