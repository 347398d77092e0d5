/** Writes the layers of a chart as markup. */
import type { Chart } from './chart';
import { isSeen, paintAxisLines, paintGrid } from './grid';
import { plotArea } from './kinds/lines';
import { paintMarks } from './marks';
import { element } from './markup';
import { Paints } from './paints';
import type { Layer, Picture } from './scene';
import type { Series } from './series';
import { isStacking } from './stacks';
import { type Box, chartClasses } from './surface';
import { paintTexts } from './text';

/** What covers the others, when nothing else is said. */
const FAMILIES = ['areas', 'bars', 'shares', 'lines', 'dots'];

/**
 * The names here become the keys of `Picture.layers`, and the Record type demands a painter for
 * each Layer.
 */
const painters: Readonly<Record<Layer, (chart: Chart, paints: Paints) => string>> = {
  ground: paintGround,
  grid: paintGrid,
  series: paintSeries,
  lines: paintAxisLines,
  labels: ({ series }) => series.map(({ texts }) => paintTexts(texts)).join(''),
  totals: ({ totals }) => paintTexts(totals),
  axes: ({ axes }) => axes.map(({ ticks }) => paintTexts(ticks)).join(''),
  title: ({ title }) => (title ? paintTexts([title]) : ''),
  legend: ({ legend }, paints) => legend?.paint(paints) ?? '',
  marks: paintMarks,
};

/**
 * One `Paints` is shared by all painters, and its markup is read only after the last has run,
 * because painters add to it while they ask for fills and clips.
 */
export function paintChart(chart: Chart): Picture {
  const paints = new Paints(`chart${chart.number}`);
  const layers = Object.entries(painters).map(([name, paint]) => [name, paint(chart, paints)]);
  const { width, height, plot } = chart;
  return { width, height, plot, layers: Object.fromEntries(layers), definitions: paints.markup };
}

/** One layer by itself, with what it refers to. */
export function paintLayer(chart: Chart, layer: Layer): string {
  // The prefix carries the layer's name, so chart 3 uses `chart3-legend` here and `chart3` for the
  // whole picture.
  const paints = new Paints(`chart${chart.number}-${layer}`);
  const markup = painters[layer](chart, paints);
  return paints.markup ? element('defs', {}, paints.markup) + markup : markup;
}

/**
 * The plot's rectangle is written after that of the chart and so lies on it. A colour that is
 * missing, `transparent` or `none` gives no rectangle.
 */
function paintGround({ spec, width, height, plot }: Chart, paints: Paints): string {
  const { backgroundColor, plotBackgroundColor, borderRadius } = spec.chart;
  const area = (box: Box, fill: string) => element('rect', { ...box, fill, rx: borderRadius });
  return (
    (isSeen(backgroundColor) ? area({ x: 0, y: 0, width, height }, paints.fill(backgroundColor)) : '') +
    (isSeen(plotBackgroundColor) ? area(plot, paints.fill(plotBackgroundColor)) : '')
  );
}

/** Those that are shown, from the lowest to the one above all others. */
export function seriesInOrder({ series }: Chart): Series[] {
  // `filter` returns a new array, so sorting in place leaves the order of `chart.series`
  // untouched.
  return series
    .filter(({ isVisible }) => isVisible)
    .sort((one, other) => levelOf(one) - levelOf(other) || rankOf(one) - rankOf(other));
}

function paintSeries(chart: Chart, paints: Paints): string {
  return seriesInOrder(chart)
    .map((one) => {
      // A clip is asked for only if some point lies outside; otherwise marks at the edge of the
      // plot stay whole.
      const isCut = one.points.some(({ isOutside }) => isOutside);
      const attributes = {
        class: chartClasses.series,
        'clip-path': isCut ? paints.clip(plotArea(one.chart)) : undefined,
      };
      return element('g', attributes, one.style.paint(one, paints));
    })
    .join('');
}

/**
 * A missing or unreadable `zIndex` counts as 0, which keeps NaN out of the comparison.
 */
function levelOf({ spec }: Series): number {
  return Number(spec.zIndex) || 0;
}

/** In a stack, which grows from the last series up, each covers what is below it. */
function rankOf(series: Series): number {
  // The factor keeps families apart as long as indexes stay far below 10,000. Bars with index 2
  // rank 10,002, or 9,998 in a stack, where the minus sign puts later series lower.
  const order = series.spec.index ?? series.index;
  return FAMILIES.indexOf(series.style.family) * 10_000 + (isStacking(series) ? -order : order);
}
