/** Writes the layers of a chart as markup. */
import type { Chart } from '../chart';
import { paintMarks } from '../interaction/highlights';
import { plotArea } from '../kinds/lines';
import { isSeen } from '../paint';
import type { Series } from '../series';
import { isStacking } from '../stacks';
import { chartClasses } from '../surface';
import { paintTexts } from '../texts/text';
import { paintTitles } from '../texts/title';
import { paintAxisLines, paintGrid } from './grid';
import { element } from './markup';
import { Paints } from './paints';
import type { Layer, Picture } from './scene';

/** What covers the others, when nothing else is said. */
const FAMILIES = ['areas', 'bars', 'shares', 'lines', 'dots'];

const SHADOW = 'filter:drop-shadow(1px 2px 2px rgb(0 0 0 / 0.3))';

const painters: Readonly<Record<Layer, (chart: Chart, paints: Paints) => string>> = {
  ground: paintGround,
  grid: paintGrid,
  series: paintSeries,
  lines: paintAxisLines,
  labels: paintLabels,
  totals: ({ totals }) => paintTexts(totals),
  axes: ({ axes }) => axes.map(({ ticks }) => paintTexts(ticks)).join(''),
  title: paintTitles,
  legend: ({ legend }, paints) => legend?.paint(paints) ?? '',
  marks: paintMarks,
};

/**
 * The layers must be painted before `paints.markup` is read, since fills and clips are gathered on
 * the way.
 */
export function paintChart(chart: Chart): Picture {
  const paints = new Paints(`chart${chart.number}`);
  const layers = Object.entries(painters).map(([name, paint]) => [name, paint(chart, paints)]);
  const { width, height, plot, title, series } = chart;
  const seen = series.filter(({ spec }) => spec.color !== 'transparent'); // others only make room
  // With `||` an empty description or title also falls through to the next choice, down to the
  // joined names of the series.
  const label = chart.spec.chart.description || title?.text || seen.map(({ spec }) => spec.name).join(', ');
  return { width, height, plot, label, layers: Object.fromEntries(layers), definitions: paints.markup };
}

/** One layer by itself, with what it refers to. */
export function paintLayer(chart: Chart, layer: Layer): string {
  // A `Paints` of its own means that the returned markup carries just the definitions this layer
  // asked for.
  const paints = new Paints(`chart${chart.number}-${layer}`);
  const markup = painters[layer](chart, paints);
  return paints.markup ? element('defs', {}, paints.markup) + markup : markup;
}

function paintGround({ spec, width, height, plot, frame }: Chart, paints: Paints): string {
  const { backgroundColor, plotBackgroundColor, borderRadius: rx } = spec.chart;
  const ground = isSeen(backgroundColor)
    ? element('rect', { width, height, rx, fill: paints.fill(backgroundColor) })
    : '';
  if (!isSeen(plotBackgroundColor)) return ground;
  const fill = paints.fill(plotBackgroundColor);
  // A round frame gets a circle around the middle of the plot, where `borderRadius` has no effect.
  if (frame.kind !== 'round') return ground + element('rect', { ...plot, rx, fill });
  const middle = { cx: plot.x + plot.width / 2, cy: plot.y + plot.height / 2 };
  return ground + element('circle', { ...middle, r: frame.height, fill });
}

/**
 * All connecting lines are written before all texts, so no line covers the label of another point.
 * A line without a width is left out.
 */
function paintLabels({ series }: Chart): string {
  const texts = series.flatMap((one) => (one.isVisible ? one.texts : []));
  const lines = texts.map(({ line }) =>
    line?.width ? element('path', { d: line.path, fill: 'none', stroke: line.colour, 'stroke-width': line.width }) : '',
  );
  return lines.join('') + paintTexts(texts);
}

/** Those that are shown, from the lowest to the one above all others. */
export function seriesInOrder({ series }: Chart): Series[] {
  // This is a copy, so the sort below doesn't disturb `chart.series`.
  const shown = series.filter(({ isVisible }) => isVisible);
  const heights = new Map(shown.filter(coversOthers).map((one) => [one, heightOf(one)]));
  // Negative when `one` is the higher: with heights 80 and 30 it gives -50, so the higher area
  // comes first and the lower is painted over it.
  const lower = (one: Series, other: Series) => (heights.get(other) ?? 0) - (heights.get(one) ?? 0);
  return shown.sort((one, other) => {
    // Height decides only between two areas that don't stack. For any other pair the `false` falls
    // through to the rank, and `zIndex` goes before both.
    const areBoth = heights.has(one) && heights.has(other);
    return levelOf(one) - levelOf(other) || (areBoth && lower(one, other)) || rankOf(one) - rankOf(other);
  });
}

/** Areas that don't lie on each other all begin at the axis: the highest would hide the others. */
function coversOthers(series: Series): boolean {
  return series.style.family === 'areas' && !isStacking(series);
}

/** On average, in pixels. */
function heightOf({ points, yAxis }: Series): number {
  // Gaps don't count towards the average. With no points left the divisor becomes 1, and the
  // height is 0 instead of NaN.
  const drawn = points.filter(({ y }) => y !== null);
  const sum = drawn.reduce((sum, { from, to }) => sum + Math.abs(yAxis.toPixels(to) - yAxis.toPixels(from)), 0);
  return sum / (drawn.length || 1);
}

/**
 * Writes exactly one group per shown series, in the order of `seriesInOrder`. `growSeries` pairs
 * the children of this layer with the same list by position, so leaving out or adding a group
 * would move the wrong series.
 */
function paintSeries(chart: Chart, paints: Paints): string {
  return seriesInOrder(chart)
    .map((one) => {
      // Only series with a point outside are clipped, so others may reach over the edge of the
      // plot, as a dot or a thick line there does.
      const isCut = one.points.some(({ isOutside }) => isOutside);
      const attributes = {
        class: chartClasses.series,
        'clip-path': isCut ? paints.clip(plotArea(one.chart)) : undefined,
        style: one.settings.shadow ? SHADOW : undefined,
      };
      return element('g', attributes, one.style.paint(one, paints));
    })
    .join('');
}

function levelOf({ spec }: Series): number {
  return Number(spec.zIndex) || 0;
}

/** In a stack, which grows from the last series up, each covers what is below it. */
function rankOf(series: Series): number {
  // An index given in the settings goes before the position in the chart. Its sign is turned in a
  // stack: of stacked areas with indexes 0 and 1, the ranks 0 and -1 paint the second one first.
  const order = series.spec.index ?? series.index;
  return FAMILIES.indexOf(series.style.family) * 10_000 + (isStacking(series) ? -order : order);
}
