/** The gallery words of definitions: one for the chart, "#", and one for each series, joined by "@". */
import type { ChartKind, oSeries } from '../model/series';

const WORDS: readonly (readonly [words: string, kind: ChartKind])[] = [
  ['gantt-ganttDepth-ganttStack-ganttStack100V10', 'bar'],
  ['bar-barSide-barDepth-barStack', 'column'],
  ['area-areaStack-areaStack100', 'area'],
  ['line-lineStep-radar', 'line'],
  ['funnel', 'funnel'],
  ['pyramid', 'pyramid'],
  ['pie-dona', 'pie'],
];

const CURVES_AND_CLOUDS: Readonly<Record<string, ChartKind>> = {
  areaCurve: 'areaspline',
  lineCurve: 'spline',
  bubble: 'bubble',
  scatter: 'scatter',
};

/** How a gallery word is drawn. Pieces of the words count too; what nobody knows is drawn as columns. */
export function translateGallery(word: string): ChartKind {
  const kind = WORDS.find(([words]) => words.includes(word))?.[1];
  if (kind) return kind;
  if (word.includes('|barIncSettings|1|')) return 'waterfall';
  return CURVES_AND_CLOUDS[word] ?? 'column';
}

/** Whether no series is of another kind. Those without a kind have the chart's. */
export function onlyThisGallery(kind: ChartKind, series?: Pick<oSeries, 'oData'> | null): boolean {
  return series?.oData.every(({ type }) => !type || type.includes(kind)) ?? true;
}

/** Whether all series have the same gallery word. */
export function onlyOneGallery(gallery: string): boolean {
  const words = gallery.slice(gallery.indexOf('#') + 1).split('@');
  return words.every((word) => word === words[0]);
}
